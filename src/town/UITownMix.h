#pragma once
#include "core/data/DataRow.h"
#include "town/UITownScreen.h"

class TownStreet;
class UITownMixHouseBlock;

// The street next to the town, where the combined friends live: each has its place on one of the blocks.
class UITownMix : public UITownScreen {
public:
    void Fields(FieldList& f) override;
    void Created() override;

private:
    void LoadHouseAsset() override;
    void SettingBuilding();
    float SetBlocks(); // the place of the last one

    Button* backButton = nullptr;
    Label* countText = nullptr;
    TownStreet* street = nullptr;
    Node* blockRow = nullptr;
    std::vector<UITownMixHouseBlock*> houseBlocks;

    DataRows strollers; // the owned friends who are out today
};
