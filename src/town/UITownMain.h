#pragma once
#include "core/DataRow.h"
#include "ui/UIBaseScene.h"

class TownCharacterManager;
class TownSkinController;
class UITownHouse;
class UITownHouseEditButton;

// The town where the friends live whom the player has met: a house for each family, and some of them out for a stroll.
class UITownMain : public UIBaseScene {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

    TownSkinController& Skins() const { return *skins; }
    // The houses in their order: the player's own, or one for each of his seeds.
    static DataRows HousesToBuild(const DataRows& collected, const std::vector<std::string>& towerList);

protected:
    void OnClose() override;

private:
    void LoadHouseAsset();
    void SettingBuilding();
    void ShowPanel();
    void ResetHouseFocus();
    void OnClickHouseSlot(UITownHouse& house);

    TownSkinController* skins = nullptr;
    TownCharacterManager* characters = nullptr;
    Button *gnarletBookButton = nullptr, *illustBookButton = nullptr, *storyBookButton = nullptr,
           *mixTownButton = nullptr;
    UITownHouseEditButton *houseEditButton = nullptr, *skinEditButton = nullptr;
    Node* houseFocus = nullptr; // marks the house whose window is open
    Node* emptyTown = nullptr;  // what stands there instead of houses

    DataRows houseList;
    std::string openHouseID;
};
