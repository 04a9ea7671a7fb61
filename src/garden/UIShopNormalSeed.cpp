/*
 * Runs the shop's shelves of seeds. A change of kind, a search and Show all end in UpdateSeedList,
 * which filters the seeds, settles the chosen one, sizes the grid, turns to the right page and
 * fills the detail. The choice is kept as the seed's table id and not as its place, so it outlasts
 * a new filter as long as the seed is still listed. Before the detail is shown anew, a changed
 * rating is sent.
 */
#include "garden/UIShopNormalSeed.h"

#include "core/MainSystem.h"
#include "core/SearchSystem.h"
#include "core/SoundSystem.h"
#include "garden/UISearchSeed.h"
#include "garden/UIShopNormalSeedDetail.h"
#include "garden/UIShopNormalSeedSlot.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIThumbPageSlider.h"

template class engine::Kind<UIShopNormalSeed>;

// Read by the place of a button in `categories`, so the layout must keep this order and have no
// more than four.
static constexpr std::array categoryOf = {SeedType::Total, SeedType::NormalSeed, SeedType::SideSeed,
                                          SeedType::EventSeed};
static constexpr int seedsOnPage = 8;

void UIShopNormalSeed::Fields(FieldList& f) {
    f("categories", categories)("searchBar", searchBar)("gridView", gridView)("pageSlider", pageSlider);
    f("detail", detail);
}

void UIShopNormalSeed::Created() {
    for (size_t i = 0; i < categories.size(); ++i)
        categories[i]->Init(static_cast<int>(i), [this](int index) { OnClickCategory(index); });
    gridView->Init(0, [this](ScrollGrid&, int index, int, int) { return OnGetItem(index); });
    searchBar->OnChangeSearchEvent = [this] { UpdateSeedList(); };
}

void UIShopNormalSeed::Show(int pot, const std::string& selectIndex, bool onlyPurchase, bool useDefaultCategory) {
    potID = pot;
    nowDetailOpenSeedIndex = selectIndex;
    showPurchasableOnly = onlyPurchase;
    // Read once for each Show; the slots are compared with this copy until the next one.
    LoadPotCoolTimeData = MainSystem::GetCoolTime(Memory::pot_id[static_cast<size_t>(pot)]);
    GetNode().SetActive(true);
    if (useDefaultCategory) {
        category = SeedType::Total;
        searchBar->Forget();
    }
    UpdateSeedList();
}

void UIShopNormalSeed::Close() {
    ApplySeedheartPoint();
    GetNode().SetActive(false);
    nowDetailOpenSeedIndex.clear();
}

void UIShopNormalSeed::UpdateSeedList() {
    ApplySeedheartPoint(); // the seed above the shelves is shown anew
    // Set without notice, so that marking the button does not lead back here through
    // OnClickCategory.
    for (size_t i = 0; i < categories.size(); ++i)
        if (categoryOf[i] == category) categories[i]->SetWithoutNotify(true);
    // Has to come before the search, which reads searchType: the kept choice may be loaded into it
    // here.
    searchBar->InitOptions();
    searchBar->SetUIWithLastSearch();
    searchList =
        SearchSystem::FindSeeds(SearchSystem::SeedsInShop(category, showPurchasableOnly), searchBar->searchType);

    auto chosen =
        std::ranges::find_if(searchList, [this](const DataRow& seed) { return seed["id"] == nowDetailOpenSeedIndex; });
    // A seed that was filtered out gives way to the first. In an empty list begin is also end, so
    // the next line must not read through it.
    if (chosen == searchList.end()) chosen = searchList.begin();
    nowDetailOpenSeedIndex = searchList.empty() ? "" : std::string((*chosen)["id"]);
    // Only now, since OnGetItem reads both the new list and the chosen id.
    gridView->SetCount(static_cast<int>(searchList.size()), false);
    pageSlider->InitContentWithSlider();
    // Pages count from 1: place 7 gives 7 / 8 + 1 = 1, place 8 gives page 2, and an empty list
    // gives page 1.
    pageSlider->SetPageWithoutNofify(static_cast<int>(chosen - searchList.begin()) / seedsOnPage + 1);
    ShowInfo();
}

void UIShopNormalSeed::ShowInfo() { detail->Show(potID, nowDetailOpenSeedIndex, showPurchasableOnly); }

void UIShopNormalSeed::ApplySeedheartPoint() { detail->ApplySeedheartPoint(); }

void UIShopNormalSeed::OnClickCategory(int index) {
    category = categoryOf[static_cast<size_t>(index)];
    UpdateSeedList();
}

void UIShopNormalSeed::OnClickSeedItem(const std::string& seedIndex) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    ApplySeedheartPoint(); // also when it is the same seed: it is shown anew
    nowDetailOpenSeedIndex = seedIndex;
    // The list itself has not changed, so drawing the visible cells again is enough to move the
    // mark.
    gridView->RefreshVisible();
    ShowInfo();
}

Node* UIShopNormalSeed::OnGetItem(int index) {
    const DataRow& seed = searchList[static_cast<size_t>(index)];
    auto& slot = gridView->NewCell<UIShopNormalSeedSlot>();
    // The kind is compared as well as the id, so a pot with another kind of seed marks nothing;
    // nor does a pot without a record.
    const bool growsHere = LoadPotCoolTimeData && LoadPotCoolTimeData->seedType == SeedType::NormalSeed &&
                           LoadPotCoolTimeData->itemID == seed["item_id"];
    slot.Show(seed, growsHere, seed["id"] == nowDetailOpenSeedIndex);
    slot.onClickEvent = [this](const std::string& seedIndex) { OnClickSeedItem(seedIndex); };
    return &slot.GetNode();
}
