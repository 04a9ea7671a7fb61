#pragma once
#include "core/Game.h"
#include "core/UserData.h"
#include "core/data/DataRow.h"

class AtlasImageAnimator;

// A badge or an emoticon to choose; a check tells the one that is worn.
class UIEquipSelectSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Init(std::function<void(const std::string& itemID)> click) { onClick = std::move(click); }
    virtual void UpdateContents(const DataRow& item, UserData::EquipSlotType place) = 0;

protected:
    void Show(const DataRow& item, UserData::EquipSlotType place);

    AtlasImageAnimator* itemClip = nullptr;

private:
    std::function<void(const std::string&)> onClick;
    std::string id;
    Button* slotButton = nullptr;
    Node* getCheck = nullptr;
};
