/*
 * Runs the organic tab, where a grid of slots and a detail panel follow one chosen row id,
 * nowDetailOpenSeedIndex. Show settles that id and then fills the grid, the page slider and the
 * detail panel. A tap on a slot changes the id, redraws the visible cells and fills the detail
 * panel again.
 */
#include "garden/UIShopOrganicSeed.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "garden/UIShopOrganicSeedDetail.h"
#include "garden/UIShopOrganicSeedSlot.h"
#include "ui/UIThumbPageSlider.h"

template class engine::Kind<UIShopOrganicSeed>;

namespace {

constexpr int organicSeedsOnPage = 3;

const DataRows& OrganicSeeds() { return Tables().OrganicSeedList; }

} // namespace

void UIShopOrganicSeed::Fields(FieldList& f) { f("gridView", gridView)("pageSlider", pageSlider)("detail", detail); }

void UIShopOrganicSeed::Created() {
    gridView->Init(0, [this](ScrollGrid&, int index, int, int) { return OnGetItem(index); });
    // A step taken in the detail panel also changes how the seed looks on the shelf, so the
    // visible slots are drawn again.
    detail->onChange = [this] { gridView->RefreshVisible(); };
}

void UIShopOrganicSeed::Show(int pot, const std::string& selectIndex, bool onlyPurchase) {
    potID = pot;
    purchaseOnly = onlyPurchase;
    GetNode().SetActive(true);
    detail->GetNode().SetActive(!OrganicSeeds().empty());
    if (OrganicSeeds().empty()) return;
    auto chosen = std::ranges::find_if(OrganicSeeds(), [&](const DataRow& seed) { return seed["id"] == selectIndex; });
    if (chosen == OrganicSeeds().end()) chosen = OrganicSeeds().begin();
    // Must be set before the grid is filled, because OnGetItem compares each row with it to mark
    // the chosen slot.
    nowDetailOpenSeedIndex = (*chosen)["id"];
    gridView->SetCount(static_cast<int>(OrganicSeeds().size()), false);
    pageSlider->InitContentWithSlider();
    // Pages count from 1. The fourth seed has position 3, and 3 / 3 + 1 puts the slider on page 2.
    pageSlider->SetPageWithoutNofify(static_cast<int>(chosen - OrganicSeeds().begin()) / organicSeedsOnPage + 1);
    ShowDetail();
}

void UIShopOrganicSeed::Close() { GetNode().SetActive(false); }

void UIShopOrganicSeed::ShowDetail() {
    detail->Show(potID, Tables().GetOrganicSeedByID(nowDetailOpenSeedIndex), purchaseOnly);
}

void UIShopOrganicSeed::OnClickSeedItem(const std::string& seedIndex) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    nowDetailOpenSeedIndex = seedIndex;
    // Redraws both the slot that loses the mark and the one that gains it, if they are in view.
    gridView->RefreshVisible();
    ShowDetail();
}

Node* UIShopOrganicSeed::OnGetItem(int index) {
    const DataRow& seed = OrganicSeeds()[static_cast<size_t>(index)];
    auto& slot = gridView->NewCell<UIShopOrganicSeedSlot>();
    slot.Show(seed, seed["id"] == nowDetailOpenSeedIndex);
    slot.onClickEvent = [this](const std::string& seedIndex) { OnClickSeedItem(seedIndex); };
    return &slot.GetNode();
}
