#pragma once
#include "core/DataRow.h"
#include "ui/UIBaseScene.h"

class TownSkinController;
class TownStreet;
class UITownMixHouseBlock;

// The street next to the town, where the combined friends live: each has its place on one of the blocks.
class UITownMix : public UIBaseScene {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

protected:
    void OnClose() override;

private:
    void LoadHouseAsset();
    void SettingBuilding();
    float SetBlocks(); // the place of the last one
    void ResetFocus();
    void OnClick_OpenInfo(UITownMixHouseBlock& block);

    Button* backButton = nullptr;
    Label* countText = nullptr;
    TownSkinController* skins = nullptr;
    TownStreet* street = nullptr;
    Node *blockRow = nullptr, *blockFocus = nullptr;
    std::vector<UITownMixHouseBlock*> houseBlocks;

    DataRows strollers; // the owned friends who are out today
    std::string openBlockID;
};
