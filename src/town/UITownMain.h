#pragma once
#include "core/data/DataRow.h"
#include "town/UITownScreen.h"

class TownCharacterManager;
class UITownHouseEditButton;

// The town where the friends live whom the player has met: a house for each family, and some of them out for a stroll.
class UITownMain : public UITownScreen {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // The houses in their order: the player's own, or one for each of his seeds.
    static DataRows HousesToBuild(const DataRows& collected, const std::vector<std::string>& towerList);

private:
    void LoadHouseAsset() override;
    void SettingBuilding();

    TownCharacterManager* characters = nullptr;
    Button *gnarletBookButton = nullptr, *illustBookButton = nullptr, *storyBookButton = nullptr,
           *mixTownButton = nullptr;
    UITownHouseEditButton *houseEditButton = nullptr, *skinEditButton = nullptr;
    Node* emptyTown = nullptr; // what stands there instead of houses

    DataRows houseList;
};
