/*
 * Runs the window in which the player arranges his town. Show copies the stored row into
 * load_house_list, the buttons change that copy and redraw from it, and Store hands a finished
 * list to the tower manager and closes the window once that has succeeded. One choice drives the
 * detail pane, the highlights and the buttons: select_seed_id names what is shown, and
 * select_house_index says whether it came from the row (0 or more) or from the seeds (-1).
 * Handlers change the choice first and then redraw what depends on it.
 */
#include "town/UITownEditorHouse.h"

#include "core/Above.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/SearchSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/asset/Atlas.h"
#include "engine/ui/Stack.h"
#include "garden/UISearchSeed.h"
#include "town/Openers.h"
#include "town/TowerSkinManager.h"
#include "town/TownSkinController.h"
#include "town/UITownEditorHouseSlot.h"
#include "town/Words.h"
#include "ui/AtlasImage.h"
#include "ui/ShowRows.h"
#include "ui/UIGnarletIcon.h"
#include "ui/UIPublicItemSlot.h"
#include "ui/UIToggleButton.h"
#include "ui/WindowMoves.h"
#include "wire/records/SkinRecords.h"

template class engine::Kind<UITownEditorHouse>;
void UIControl::Open_TownEditorHouse() { UIBasePanel::Create<UITownEditorHouse>().Show(); }

namespace {

// Counts places, not houses: three houses and two empty plots are enough, if the limit on empty
// plots allows two.
constexpr size_t fewestHouses = 5;
constexpr float besideHouse = 40; // what shows of its neighbours
// EmptyPlots() in the header counts the literal "0", so that and this id must change together.
constexpr const char *emptyPlot = "0", *emptyPlotIcon = "house_empty";

TowerSkinManager& Towers() { return *PublicManager::Instance().towerManager; }

} // namespace

void UITownEditorHouse::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("doneButton", doneButton)("changeSkinButton", changeSkinButton);
    f("houseInButton", houseInButton)("houseOutButton", houseOutButton)("houseUpButton", houseUpButton);
    f("houseDownButton", houseDownButton)("myAvataToggle", myAvataToggle)("searchBar", searchBar);
    f("seedGrid", seedGrid)("countText", countText)("emptyText", emptyText)("detailWindow", detailWindow);
    f("detailName", detailName)("detailText", detailText)("skinMark", skinMark)("houseImage", houseImage);
    f("seedIcon", seedIcon)("gnarIcons", gnarIcons)("houseRow", houseRow)("houseSlots", houseSlots);
}

void UITownEditorHouse::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    doneButton->OnClick([this] { OnClickEditComplete(); });
    changeSkinButton->OnClick([this] { OnClickChangeTowerSkin(); });
    houseInButton->OnClick([this] { OnClickHouseIn(); });
    houseOutButton->OnClick([this] { OnClickHouseOut(); });
    houseUpButton->OnClick([this] { MoveHouse(-1); });
    houseDownButton->OnClick([this] { MoveHouse(1); });
    myAvataToggle->onValueChanged = [this](bool) { OnClickOptionMyAvata(); };
    searchBar->OnChangeSearchEvent = [this] { UpdateSeedList(); };
    searchBar->keepsChoice = false;
    // Starts with no cells; UpdateSeedList gives the real count once there is a search list for
    // SeedCell to read.
    seedGrid->Init(0, [this](ScrollGrid& grid, int index, int, int) { return SeedCell(grid, index); });
    for (size_t i = 0; i < houseSlots.size(); ++i) {
        // The index must equal the slot's place in load_house_list: clicks report it, and
        // SelectHouse compares with it.
        houseSlots[i]->index = static_cast<int>(i);
        houseSlots[i]->onClick = [this](bool isOn, int index) { OnClickHouseSlot(isOn, index); };
    }
}

// Each showing starts from the stored row, so changes that were never stored are gone.
// SelectHouse(-1) leaves select_seed_id alone, which is why the empty plot set just before it is
// what the detail pane shows first.
void UITownEditorHouse::Show() {
    spaceLimitCount = SettingInt("town_edit_space_max", 0);
    // Must not notify: the toggle's handler flips the stored setting, so telling it here would
    // turn the setting over at every showing.
    myAvataToggle->SetWithoutNotify(Memory::Instance().Town_ShowMyAvata);
    load_house_list = Memory::Instance().TowerList;
    searchBar->searchType = SeedSearchType::NoOption;
    select_seed_id = emptyPlot;
    SelectHouse(-1);
    Refresh();
    houseRow->SetOffset({});
    SeedDetailWindow();
    UIBasePanel::Show();
}

void UITownEditorHouse::Refresh() {
    UpdateSetHouseList();
    UpdateSeedList();
}

// --- The seeds to choose from

void UITownEditorHouse::UpdateSeedList() {
    searchBar->InitOptions();
    searchBar->SetUIWithLastSearch();
    searchList = SearchSystem::FindSeeds(MainSystem::GetCollectedHouseList(false), searchBar->searchType);
    // Put in after the search, so it comes first whatever the filter. Its row is empty and tests
    // false, by which SeedCell knows it.
    searchList.insert(searchList.begin(), DataRow()); // the empty plot
    seedGrid->SetCount(static_cast<int>(searchList.size()));
    seedGrid->RefreshVisible();
}

Node* UITownEditorHouse::SeedCell(ScrollGrid& grid, int index) {
    const DataRow& seed = searchList[static_cast<size_t>(index)];
    const std::string id = seed ? seed["item_id"] : Cell(emptyPlot);
    auto& cell = grid.NewCell<UIPublicItemSlot>();
    cell.resultStringA = id;
    cell.onClickItem = [this](const std::string& chosen, const std::string&) { OnClickSeedItem(chosen); };
    cell.atlasImages[0]->SetSprite(Memory::Instance().IconAtlas, seed ? seed["sprite"] : Cell(emptyPlotIcon));
    // The empty plot's label carries its tally: with two in the row and three allowed, the text is
    // given 2 and 3.
    cell.textLabels[0]->SetText(id == emptyPlot ? Format(Text(Words::EmptyPlotOfMost), {EmptyPlots(), spaceLimitCount})
                                                : MainSystem::ChangeSeedNameHard(seed["name"], false));
    // A house chosen in the row also sets select_seed_id, so without the second test its seed
    // would be marked here as well.
    cell.gameObjects[0]->SetActive(id == select_seed_id && select_house_index < 0);
    // Marks seeds that already stand in the row. The empty plot is left out, since it may stand
    // there more than once.
    cell.gameObjects[1]->SetActive(id != emptyPlot && std::ranges::count(load_house_list, id));
    return &cell.GetNode();
}

void UITownEditorHouse::OnClickSeedItem(const std::string& seedID) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Giving up the place in the row makes ShowButtons offer putting in instead of taking out and
    // moving.
    SelectHouse(-1);
    select_seed_id = seedID;
    seedGrid->RefreshVisible();
    SeedDetailWindow();
}

// Draws the pane for select_seed_id; an id for which no seed is found is shown as an empty plot.
// It ends with ShowButtons, so callers need not call that themselves.
void UITownEditorHouse::SeedDetailWindow() {
    const DataRow seed = TownSeeds::Find(select_seed_id);
    const bool isHouse = static_cast<bool>(seed), wears = Memory::Instance().TowerSkins.contains(select_seed_id);
    const bool mayDress = isHouse && Memory::Instance().TownSkin_System_Enable;
    detailName->SetText(isHouse ? std::string(seed["name"]) : Text(Words::EmptyPlot));
    detailText->SetText(isHouse ? seed.Text("discript_1") : Text(Words::WindTakesRest));
    seedIcon->SetSprite(Memory::Instance().IconAtlas, isHouse ? std::string(seed["sprite"]) : emptyPlotIcon);
    const std::string picture = isHouse ? TownSeeds::HousePicture(seed, MainSystem::IsDay()) : emptyPlotIcon;
    // House pictures and the empty plot's picture lie in different atlases. Without the atlas the
    // image keeps what it showed before.
    if (auto atlas = isHouse ? Memory::Instance().TownAtlas : Memory::Instance().IconAtlas)
        houseImage->SetSprite(atlas->Find(picture));
    skinMark->SetActive(mayDress && wears);
    changeSkinButton->GetNode().SetActive(mayDress);
    ShowResidents(select_seed_id);
    detailWindow->SetScale(Vec2{1, 0});
    WindowMoves::ShowWin_Scale(*detailWindow);
    ShowButtons();
}

void UITownEditorHouse::ShowResidents(const std::string& seedID) {
    std::vector<TownSeeds::Resident> residents = TownSeeds::Residents(seedID);
    // Taken out before the icons are dealt, so those who stay at home leave no gaps between the
    // others.
    std::erase_if(residents, [](const TownSeeds::Resident& each) { return !each.strolls; });
    ShowRows(gnarIcons, residents, [](auto& icon, const TownSeeds::Resident& resident) {
        const auto& [type, id, strolls] = resident;
        const bool owned = MainSystem::GetGnarCount(type, id) > 0;
        icon.SetIcon(WebResourceType::GnarletIcon,
                     owned ? std::string(Tables().GetGnarletData(type, id)[Memory::IconAssetField])
                           : MainSystem::EmtryIcon(type, false));
    });
}

// --- The row of houses

void UITownEditorHouse::UpdateSetHouseList() {
    emptyText->SetActive(load_house_list.empty());
    countText->SetText(Format(Text(Words::Places), {load_house_list.size()}));
    // Redraws the slots from the list without touching the choice. An id without a seed is drawn
    // as an empty plot but stays in the list.
    ShowRows(houseSlots, load_house_list, [](UITownEditorHouseSlot& slot, const std::string& house) {
        if (const DataRow seed = TownSeeds::Find(house))
            slot.Set(MainSystem::ChangeSeedName(seed["name"], false), seed["sprite"]);
        else
            slot.Set(Text(Words::EmptyPlot), emptyPlotIcon);
    });
}

void UITownEditorHouse::BringIntoView(int index) {
    // The slot's position is read just below, and a slot that was only now added has no proper one
    // until the row is laid out.
    houseRow->content->Get<engine::Row>()->RebuildNow();
    const Node& slot = houseSlots[static_cast<size_t>(index)]->GetNode();
    const float left = slot.LocalPosition().x - slot.Size().x * slot.Pivot().x, right = left + slot.Size().x;
    const float width = houseRow->GetNode().Size().x, at = houseRow->Offset().x;
    // Moves no further than needed. In a view 600 wide, a slot from 800 to 1000 allows offsets
    // from 440 to 760: 0 becomes 440, 900 becomes 760, and 500 stays. The view must be at least 80
    // wider than the slot, or the bounds given to clamp would cross.
    houseRow->SetOffset({std::clamp(at, right + besideHouse - width, left - besideHouse), 0});
}

void UITownEditorHouse::OnClickHouseSlot(bool isOn, int index) {
    // Switching a slot off keeps select_seed_id, so the same house stays in the pane, now as a
    // choice from the seeds.
    SelectHouse(isOn ? index : -1);
    seedGrid->RefreshVisible();
    SeedDetailWindow();
}

// Takes -1 or a valid place in load_house_list, so call it after the list has been changed. With
// -1 the seed last shown is kept. The slots are set silently; otherwise each would report back
// through OnClickHouseSlot.
void UITownEditorHouse::SelectHouse(int index) {
    select_house_index = index;
    if (index >= 0) select_seed_id = load_house_list[static_cast<size_t>(index)];
    for (UITownEditorHouseSlot* slot : houseSlots) slot->Select(slot->index == index);
}

void UITownEditorHouse::ShowButtons() {
    const bool chosen = select_house_index >= 0;
    houseInButton->GetNode().SetActive(!chosen && load_house_list.size() < housesInTown);
    // Both move buttons stay visible at the ends of the row too; MoveHouse refuses the step there.
    for (Button* button : {houseOutButton, houseUpButton, houseDownButton}) button->GetNode().SetActive(chosen);
}

void UITownEditorHouse::OnClickHouseIn() {
    if (load_house_list.size() >= housesInTown) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Empty plots may repeat up to the limit, while a house may stand in the row once. With a
    // limit of two, the third plot is refused because 2 >= 2.
    if (select_seed_id == emptyPlot) {
        if (EmptyPlots() >= spaceLimitCount) return Say(Format(Text(Words::MostEmptyPlots), {spaceLimitCount}));
    } else if (std::ranges::count(load_house_list, select_seed_id)) {
        return Say(Words::HouseInTownAlready);
    }
    load_house_list.push_back(select_seed_id);
    Refresh();
    // Only after Refresh has the new last place a slot to scroll to.
    BringIntoView(static_cast<int>(load_house_list.size()) - 1);
    // The pane still shows the same seed, but the button for putting in has to go once the town is
    // full.
    ShowButtons();
}

void UITownEditorHouse::OnClickHouseOut() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (select_house_index < 0) return;
    load_house_list.erase(load_house_list.begin() + select_house_index);
    // The next house slides into the gap and is chosen. Of five places, taking out 2 chooses the
    // former 3; taking out 4 leaves four, so nothing is chosen and the pane keeps the removed
    // house, ready to be put back.
    SelectHouse(select_house_index < static_cast<int>(load_house_list.size()) ? select_house_index : -1);
    Refresh();
    SeedDetailWindow();
}

// Needs a chosen house, which holds as long as the buttons show only then. The step is -1 or 1.
void UITownEditorHouse::MoveHouse(int step) {
    const int to = select_house_index + step;
    if (to < 0 || to >= static_cast<int>(load_house_list.size())) return Say(Words::CantMoveFurther);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    std::swap(load_house_list[static_cast<size_t>(select_house_index)], load_house_list[static_cast<size_t>(to)]);
    // Follows the house to its new place. The seeds need no redraw, because the row still holds
    // the same ids.
    SelectHouse(to);
    UpdateSetHouseList();
    BringIntoView(to);
}

// --- Done

void UITownEditorHouse::OnClickEditComplete() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // An empty row is a request of its own and is confirmed first; one to four places are refused
    // below.
    if (load_house_list.empty())
        return UIControl::Confirm(Text(Words::AskForFirstTown), Text(Words::OK), Bound(this, [this](bool confirmed) {
                                      if (confirmed) Store({"-1"}); // back to the town's own choice
                                  }));
    if (load_house_list.size() < fewestHouses) return Say(Words::TownNeedsFivePlaces);
    Say(Words::TownLooksLikeThis, SoundIndex::Success, Bound(this, [this] { Store(load_house_list); }));
}

// The answer comes later through the callback. On failure the window stays open with the edited
// row, so the player can try again.
void UITownEditorHouse::Store(const std::vector<std::string>& list) {
    Towers().UpdateTowerList(list, Awaited(Bound(this, [this](bool saved) {
                                 if (!saved) return Say(Words::DidNotWork);
                                 Close();
                                 MainScene::ShowMainMenu("town");
                             })));
}

// --- What takes effect at once

void UITownEditorHouse::OnClickChangeTowerSkin() {
    if (!MainSystem::IsHouseComplete(select_seed_id)) return Say(Words::HouseNotFinished);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_SkinEditorTownHouse(select_seed_id, TownSeeds::FinestHouse(TownSeeds::Find(select_seed_id)),
                                        Bound(this, &UITownEditorHouse::OnCompleteChangeTowerSkin));
}

void UITownEditorHouse::OnCompleteChangeTowerSkin(const std::string& skin) {
    // Reads select_seed_id when the skin editor reports back, so the choice must still be the
    // house it was opened for.
    Towers().UpdateTowerSkin(select_seed_id, skin, Awaited(Bound(this, [this](bool done) {
                                 if (!done) return Say(Words::DidNotWork);
                                 // Drawn again so that the skin mark follows the changed skins;
                                 // the town itself is repainted only if there is one.
                                 SeedDetailWindow();
                                 if (TownSkinController* town = UIControl::GetTownSkinController())
                                     town->UpdateBuildingSkin();
                             })));
}

void UITownEditorHouse::OnClickOptionMyAvata() {
    bool& shows = Memory::Instance().Town_ShowMyAvata;
    // Flips the stored value instead of taking the toggle's own, so the two agree only because
    // Show set the toggle from this value.
    shows = !shows;
    Save::SaveBool(SaveKeyName::TOWN_MY_GROUP_SHOW, shows);
}
