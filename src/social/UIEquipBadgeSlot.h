#pragma once
#include "core/Game.h"
#include "core/UserData.h"
#include "core/data/DataRow.h"

class AtlasImageAnimator;

// A place for a badge in the badge window.
class UIEquipBadgeSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    // The tip says what badges in this place are good for.
    void Init(std::function<void(UserData::EquipSlotType, const std::string& tip)> click) {
        onClick = std::move(click);
    }
    // An empty row is an empty place.
    void ShowBadge(const DataRow& badge);

    UserData::EquipSlotType slotType = UserData::EquipSlotType::MainBadge;

private:
    std::function<void(UserData::EquipSlotType, const std::string&)> onClick;
    int categoryInfoTextId = 0;
    Button* slotButton = nullptr;
    AtlasImageAnimator* badgeIcon = nullptr;
    Node* nameObject = nullptr;
    Label *badgeItemName = nullptr, *categoryText = nullptr;
};
