#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class AtlasImageAnimator;

// One emoticon of a set; paler when the player does not have it.
class UIShopRuvuveruvuEmoticonSetSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Set(const DataRow& emoticon, bool preview);

    std::function<void(const std::string& itemID)> onClick;

private:
    std::string itemID;
    AtlasImageAnimator* itemClip = nullptr;
    Button* slotButton = nullptr;
};
