/*
 * Puts up the town in two steps. LoadHouseAsset fetches the collected seeds, tells both edit
 * buttons how many there are and starts loading the characters; SettingBuilding follows when that
 * is done, sets the houses and characters and shows the screen. houseList carries the seeds from
 * the first step to the second.
 */
#include "town/UITownMain.h"

#include "assets/ContentVersionChecker.h"
#include "collection/Openers.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "town/Openers.h"
#include "town/TowerSkinManager.h"
#include "town/TownCharacterManager.h"
#include "town/TownSeeds.h"
#include "town/TownSkinController.h"
#include "town/UITownHouse.h"
#include "town/UITownHouseEditButton.h"
#include "wire/records/SkinRecords.h"

template class engine::Kind<UITownMain>;
void UIControl::Open_TownMain() { UIBaseScene::Create<UITownMain>().Show(); }

namespace {

// The books open whatever the check says: it looks after its own window.
void OpenBook(void (*open)()) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    ContentVersionChecker::CheckContentVersion([open](CheckResult) { open(); });
}

} // namespace

void UITownMain::Fields(FieldList& f) {
    UITownScreen::Fields(f);
    f("characters", characters)("gnarletBookButton", gnarletBookButton);
    f("illustBookButton", illustBookButton)("storyBookButton", storyBookButton)("mixTownButton", mixTownButton);
    f("houseEditButton", houseEditButton)("skinEditButton", skinEditButton)("emptyTown", emptyTown);
}

void UITownMain::Created() {
    UITownScreen::Created();
    gnarletBookButton->OnClick([] { OpenBook([] { UIControl::Open_CollectionBookGnarlet(); }); });
    illustBookButton->OnClick([] { OpenBook([] { UIControl::Open_CollectionBookIllust(); }); });
    storyBookButton->OnClick([] { OpenBook([] { UIControl::Open_CollectionBookStory(); }); });
    mixTownButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::CloseUIAll();
        UIControl::Open_TownMix();
    });
    houseEditButton->Init(TownEditButtonCategory::Town);
    skinEditButton->Init(TownEditButtonCategory::TownSkin);
    skins->InitBuildings(
        [this](UITownHouse& house) { OpenHouse(house.GetNode(), house.seedID, UIControl::Open_TownHouseInfo); });
}

void UITownMain::LoadHouseAsset() {
    characters->InitDot();
    houseList = MainSystem::GetCollectedHouseList(true);
    houseEditButton->SeedQuantity = skinEditButton->SeedQuantity = static_cast<int>(houseList.size());
    characters->SetCharacterDot(houseList, Memory::Instance().TowerList,
                                Awaited(Bound(this, &UITownMain::SettingBuilding)));
}

DataRows UITownMain::HousesToBuild(const DataRows& collected, const std::vector<std::string>& towerList) {
    // Without an order of his own the player gets his first seeds. The minimum keeps the end
    // inside a short list: three seeds give three houses.
    if (towerList.empty())
        return {collected.begin(), collected.begin() + std::min<size_t>(collected.size(), housesInTown)};
    DataRows houses;
    for (const std::string& id : towerList) {
        const DataRow seed = TownSeeds::Find(id);
        // An empty plot goes in as an empty row to keep its place, while an unknown id is dropped
        // without a gap: A, 0, unknown, B become A, empty, B.
        if (seed || id == "0") houses.push_back(seed);
    }
    return houses;
}

void UITownMain::SettingBuilding() {
    // TowerList is read afresh here, so the houses follow the row as it stands after loading.
    skins->UpdateBuildingSkin(HousesToBuild(houseList, Memory::Instance().TowerList));
    characters->SetDot();
    emptyTown->SetActive(houseList.empty());
    ShowPanel();
}
