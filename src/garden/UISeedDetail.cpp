/*
 * Runs the window about one seed and its relations. UpdateCurrentSeedDetail fills the upper card
 * and then the list, whose first seed fills the lower card. A press on a slot changes only the
 * lower card, while the move to detail puts that seed on top and builds the list anew from its own
 * relations. Before a card turns to another seed, its heart sends what was changed. Closing goes
 * through MoveToSeedShop as well, with the seed then on top.
 */
#include "garden/UISeedDetail.h"

#include "core/EventManager.h"
#include "core/MainSystem.h"
#include "core/SeedOf.h"
#include "core/SoundSystem.h"
#include "engine/ui/Layouts.h"
#include "garden/Openers.h"
#include "garden/SeedShop.h"
#include "garden/UIRelateSeedSlot.h"
#include "garden/UISeedCard.h"
#include "garden/UISeedHeart.h"
#include "ui/ShowRows.h"

template class engine::Kind<UISeedDetail>;

namespace {

bool IsOrganic(const DataRow& seed) { return seed["seed_type"] == "organic"; }

// Item id "0" gives an empty row without asking SeedOf; callers test the row as a bool.
DataRow FindSeed(const std::string& itemID) { return itemID == "0" ? DataRow() : SeedOf(itemID); }

// With "1" a seed is listed for everybody, with "2" only for a player who has it.
bool IsListed(const DataRow& seed) {
    return seed["show"] == "1" || (seed["show"] == "2" && MainSystem::LoadSeedInven(seed["item_id"]));
}

bool IsInShop(const DataRow& seed) {
    return IsListed(seed) || EventManager::Instance().IsItEventSeed(seed.Int("item_id"));
}

} // namespace

void UIControl::Open_SeedDetail(std::string seedItemID) {
    // Tested before the window is made, so an unknown id leaves a warning and no empty window.
    if (!FindSeed(seedItemID)) return Warn("no seed has the item id " + seedItemID);
    UIBasePanel::Create<UISeedDetail>().Show(seedItemID);
}

void UISeedDetail::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("confirmButton", confirmButton)("exploreButton", exploreButton);
    f("currentShopButton", currentShopButton)("relateShopButton", relateShopButton);
    f("moveToDetailButton", moveToDetailButton)("current", current)("relate", relate)("relatePanel", relatePanel);
    f("noRelatePanel", noRelatePanel)("relateStrip", relateStrip);
}

void UISeedDetail::Created() {
    UIBasePanel::Created();
    auto onTouch = [](Button& button, auto then) {
        button.OnClick([then] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            then();
        });
    };
    cancelButton->OnClick([this] { Close(); });
    confirmButton->OnClick([this] { Close(); });
    // These read the two rows at the press, so they follow when another seed is shown.
    onTouch(*exploreButton, [this] { SeedShop::Explore(CurrentSeedDB); });
    onTouch(*currentShopButton, [this] { MoveToSeedShop(CurrentSeedDB); });
    onTouch(*relateShopButton, [this] { MoveToSeedShop(RelateSeedDB); });
    onTouch(*moveToDetailButton, [this] { OnClickMoveToDetail(); });
}

void UISeedDetail::Show(const std::string& seedItemID) {
    prevSeedItemID = seedItemID;
    UpdateCurrentSeedDetail(FindSeed(seedItemID));
    Show();
}

void UISeedDetail::UpdateCurrentSeedDetail(const DataRow& seed) {
    CurrentSeedDB = seed;
    current->Show(seed);
    exploreButton->SetInteractable(SeedShop::CanExplore(seed));
    currentShopButton->SetInteractable(IsInShop(seed));
    // Has to stay last: OnClickMoveToDetail passes RelateSeedDB itself as `seed`, and the list's
    // update overwrites it.
    UpdateRelateSeedList();
}

void UISeedDetail::UpdateRelateSeedList() {
    DataRows seeds;
    // Organic seeds are left out unless listed; others stay even if the shop lacks them, and then
    // only their shop button is disabled.
    for (const std::string& id : MainSystem::GetRelateSeeds(CurrentSeedDB["relate"]))
        if (const DataRow seed = FindSeed(id); seed && (!IsOrganic(seed) || IsListed(seed))) seeds.push_back(seed);

    // Slots are added and never removed: after 5 seeds and then 3 there are still 5, ready for a
    // longer list.
    while (relateSlots.size() < seeds.size()) {
        auto& slot = engine::theLayouts.Build<UIRelateSeedSlot>("widgets/RelateSeedSlot", *relateStrip);
        slot.onClickEvent = [this](const std::string& id) { OnClickRelateSeed(id); };
        relateSlots.push_back(&slot);
    }
    // The first slot is marked because the lower card is about to show the first seed.
    ShowRows(relateSlots, seeds,
             [](UIRelateSeedSlot& slot, const DataRow& seed, size_t index) { slot.Show(seed, index == 0); });
    UpdateRelateSeedDetail(seeds.empty() ? DataRow() : seeds[0]);
}

void UISeedDetail::UpdateRelateSeedDetail(const DataRow& seed) {
    // Stored even when empty, since ApplySeedheartPoints goes by it to pass over the lower heart.
    RelateSeedDB = seed;
    relatePanel->SetActive(static_cast<bool>(seed));
    noRelatePanel->SetActive(!seed);
    if (!seed) return;
    relate->Show(seed);
    relateShopButton->SetInteractable(IsInShop(seed));
}

void UISeedDetail::OnClickRelateSeed(const std::string& seedItemID) {
    relate->heart->ApplySeedheartPoint();
    UpdateRelateSeedDetail(FindSeed(seedItemID));
}

void UISeedDetail::OnClickMoveToDetail() {
    ApplySeedheartPoints();
    UpdateCurrentSeedDetail(RelateSeedDB);
}

void UISeedDetail::ApplySeedheartPoints() {
    current->heart->ApplySeedheartPoint();
    if (RelateSeedDB) relate->heart->ApplySeedheartPoint();
}

void UISeedDetail::Close() { MoveToSeedShop(CurrentSeedDB); }

void UISeedDetail::MoveToSeedShop(const DataRow& seed) {
    ApplySeedheartPoints();
    // The base is named outright: a plain Close() would be this class's own and lead back here
    // without end.
    UIBasePanel::Close();
    // The last argument tells whether the player ends on another seed: opened with 12 and left at
    // 15 it is true, left at 12 false.
    SeedShop::ShowSeed(seed["id"], IsOrganic(seed), seed["item_id"] != prevSeedItemID);
}

void UISeedDetail::OnClose() {
    // After MoveToSeedShop there is nothing more to send, as each heart has noted the value it
    // sent.
    ApplySeedheartPoints();
    UIBasePanel::OnClose();
}
