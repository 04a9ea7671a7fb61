#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class AtlasImageAnimator;
class UIShopRuvuveruvu;

// A badge that the player has, with what it does; a touch puts it on.
class UIShopRuvuveruvuBadgeSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Set(UIShopRuvuveruvu& shop, const DataRow& badge, const std::string& newBadgeID);

private:
    UIShopRuvuveruvu* ruvuveruvu = nullptr;
    std::string itemID;
    Button* badgeButton = nullptr;
    AtlasImageAnimator* item = nullptr;
    Label *itemName = nullptr, *skillText_1 = nullptr, *skillText_2 = nullptr;
    Node *newIcon = nullptr, *checker = nullptr;
};
