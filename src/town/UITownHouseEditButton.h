#pragma once
#include "core/Game.h"

// Leads to one of the town's editors, once the player has enough houses to arrange.
class UITownHouseEditButton : public Component {
public:
    void Created() override;
    void Init(TownEditButtonCategory newCategory) { category = newCategory; }

    int SeedQuantity = 0; // the player's houses

private:
    void OnClickEdit();
    TownEditButtonCategory category = TownEditButtonCategory::Town;
};
