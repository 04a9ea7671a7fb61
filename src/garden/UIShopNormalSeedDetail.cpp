/*
 * Fills the panel for one chosen seed and carries out the action open for it. Show looks up the
 * row by its "id" and makes a Seed from it; that Seed calls back into ShowSeedInfo to draw the
 * panel and into UpdateCooltimeDescript to rewrite the time line, and Update passes its ticks on
 * to it. ShowAction works out the action and stores it, and the click handlers go by that stored
 * value instead of working it out again, so what a tap does matches what was last drawn.
 */
#include "garden/UIShopNormalSeedDetail.h"

#include "core/EventManager.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Growth.h"
#include "garden/Openers.h"
#include "garden/SeedShop.h"
#include "garden/UISeedCard.h"
#include "garden/UISeedHeart.h"
#include "garden/UIShopNormalSeedSlot.h"
#include "garden/Words.h"
#include "net/MailServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UIProbInfoButton.h"

template class engine::Kind<UIShopNormalSeedDetail>;

namespace {

// Describes the pot for SeedActionFor. A pot without a timer gives only its number and leaves the
// other fields at their defaults. A timer counts as this seed only if both its type is NormalSeed
// and its item id matches. A timer whose end has passed still marks the pot as taken; only the
// last field turns false.
SeedPot PotState(int pot, const std::string& itemID) {
    const auto timer = MainSystem::GetCoolTime(Memory::pot_id[static_cast<size_t>(pot)]);
    if (!timer) return {pot};
    return {pot, true, timer->seedType == SeedType::NormalSeed && timer->itemID == itemID,
            timer->endTime.SecondsSince(DateTime::UtcNow()) > 0};
}

} // namespace

void UIShopNormalSeedDetail::Fields(FieldList& f) {
    f("seedPanel", seedPanel)("noSeedPanel", noSeedPanel)("card", card)("members", members)("mystery", mystery)(
        "memberSlots", memberSlots);
    f("priceButton", priceButton)("priceCaption", priceCaption)("priceIcon", priceIcon)("priceLabel", priceLabel);
    f("plantButton", plantButton)("plantAllButton", plantAllButton)("reason", reason)("detailButton", detailButton);
    f("exploreButton", exploreButton)("probInfo", probInfo);
}

void UIShopNormalSeedDetail::Created() {
    // Both looks of the button share one handler, because the stored action and not the button
    // decides what happens.
    priceButton->OnClick([this] { OnClickAction(); });
    plantButton->OnClick([this] { OnClickAction(); });
    plantAllButton->OnClick([this] { CurrentSeed->PlantSeedAll(); });
    detailButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        ApplySeedheartPoint(); // the window shows it too
        UIControl::Open_SeedDetail(CurrentSeedDB["item_id"]);
    });
    exploreButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        SeedShop::Explore(CurrentSeedDB);
    });
}

void UIShopNormalSeedDetail::Update() {
    if (CurrentSeed) CurrentSeed->Update();
}

void UIShopNormalSeedDetail::Show(int pot, const std::string& seedIndex, bool purchaseOnly) {
    PotID = pot;
    PurchaseOnly = purchaseOnly;
    // Dropped before the early return below, so that after an empty index Update has no old seed
    // left to run.
    CurrentSeed.reset();
    CurrentSeedDB = Tables().GetSeedById(seedIndex);
    seedPanel->SetActive(!seedIndex.empty());
    noSeedPanel->SetActive(seedIndex.empty());
    if (seedIndex.empty()) return;
    const bool isEvent = EventManager::Instance().IsItEventSeed(CurrentSeedDB.Int("item_id"));
    CurrentSeed = Seed::Make(pot, seedIndex, isEvent, purchaseOnly);
    CurrentSeed->Set([this](SeedType kind) { ShowSeedInfo(kind); },
                     [this](double secondsLeft) { UpdateCooltimeDescript(secondsLeft); });
}

void UIShopNormalSeedDetail::ApplySeedheartPoint(const Action& callback) { card->heart->ApplySeedheartPoint(callback); }

// Draws all that depends on the row. The card is filled first, so that the growing text set
// afterwards for event and random seeds is the one that stays.
void UIShopNormalSeedDetail::ShowSeedInfo(SeedType kind) {
    const DataRow& seed = CurrentSeedDB;
    card->Show(seed);
    if (kind == SeedType::EventSeed) card->SetGrowingText(Format(Text(Words::SeasonSeed), {seed.Text("discript_2")}));
    if (kind == SeedType::RandomSeed) UpdateCooltimeDescript(CurrentSeed->GetCTime());

    // An item id of "0" marks a row that stands for no seed of its own. Such a row has nothing to
    // open or explore, so both buttons go. A row can be a group as well, and then its members are
    // shown in place of the mystery picture.
    const bool isDrawn = seed["item_id"] == "0", isGroup = seed["seed_type"] == "group";
    detailButton->GetNode().SetActive(!isDrawn);
    exploreButton->GetNode().SetActive(!isDrawn);
    exploreButton->SetInteractable(SeedShop::CanExplore(seed));
    members->SetActive(isGroup);
    mystery->SetActive(isDrawn && !isGroup);
    if (isGroup) ShowMembers();
    if (isGroup)
        probInfo->GetNode().SetActive(false); // a bundle shows its odds itself
    else
        probInfo->Init(isDrawn ? seed["id"] : "");
    ShowAction(kind);
}

// Chooses the action and shows exactly one of the price button, the plant button and the reason.
// The button for planting all comes on top of the plant button, and only for a plain Plant.
void UIShopNormalSeedDetail::ShowAction(SeedType kind) {
    const std::string item = CurrentSeedDB["item_id"];
    // "0" is no real item, so the inventory is not asked about it and such a row never counts as
    // owned.
    const bool owned = item != "0" && MainSystem::LoadSeedInven(item);
    const SeedPot pot = PotState(PotID, item);
    action = SeedActionFor(kind, owned, pot, PurchaseOnly);

    // PlantRandom costs money at the moment of planting, so it wears the price button too, but
    // with the caption for planting.
    const bool paid = action == SeedAction::Buy || action == SeedAction::PlantRandom;
    priceButton->GetNode().SetActive(paid);
    plantButton->GetNode().SetActive(!paid && action != SeedAction::None);
    plantAllButton->GetNode().SetActive(action == SeedAction::Plant);
    reason->GetNode().SetActive(action == SeedAction::None);
    if (paid) {
        priceCaption->SetText(Text(action == SeedAction::Buy ? Words::Buy : Words::Plant));
        priceLabel->SetText(CurrentSeedDB["buy_price"]);
        const int currency = Number(QorExtensions::ToCurrency(CurrentSeedDB["buy_type"]));
        priceIcon->SetSprite(Icon(MainSystem::GetIconFromPriceType(currency, false)));
    }
    // The first match wins: growing in this pot, then owned, then the advice to wait for the soil.
    // With PurchaseOnly the pot does not matter, so an owned seed that grows here is still
    // reported as owned.
    reason->SetText(Text(pot.growsThis && !PurchaseOnly ? Words::GrowsInThisPot
                         : owned                        ? Words::YoursAlready
                                                        : Words::PlantWhenSoilWilted));
}

// A member's chance is its weight out of the sum of all weights: weights 1 and 3 give 25% and 75%.
// Each is rounded by itself, so the figures need not add up to 100; three equal weights show 33%
// each.
void UIShopNormalSeedDetail::ShowMembers() {
    const auto members = Growth::MembersOf(CurrentSeedDB);
    int all = 0;
    for (const auto& member : members) all += member.weight;
    for (size_t i = 0; i < memberSlots.size(); ++i)
        memberSlots[i]->ShowMember(Tables().GetSeedByItemID(std::to_string(members[i].id)),
                                   UIShopNormalSeedSlot::Percent(members[i].weight, all));
}

// The fraction is cut off before the split: 3725.9 seconds become 3725, shown as 1, 2 and 5. At
// zero or below, the row's own text comes back.
void UIShopNormalSeedDetail::UpdateCooltimeDescript(double secondsLeft) {
    const int left = static_cast<int>(secondsLeft);
    card->SetGrowingText(secondsLeft > 0 ? Format(Text(Words::SeedTimeLeft), {left / 3600, left / 60 % 60, left % 60})
                                         : CurrentSeedDB.Text("discript_2"));
}

// The cast holds only as long as PlantSide is chosen for nothing but a SideSeed. Whatever is
// neither PlantSide nor Buy ends in PlantSeed, and that includes PlantRandom with its price.
void UIShopNormalSeedDetail::OnClickAction() {
    if (action == SeedAction::PlantSide)
        return std::static_pointer_cast<SideSeed>(CurrentSeed)->OpenSideSeedPotSelect();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (action == SeedAction::Buy) return OnClickBuySeed();
    CurrentSeed->PlantSeed();
}

// A seed that waits in the mailbox must not be paid for.
void UIShopNormalSeedDetail::OnClickBuySeed() {
    // The handler keeps its own share of the Seed and does not use the panel. If the player picks
    // another seed before the reply comes, the purchase is still for the one that was asked about.
    ServerBridges::mail.CheckMailItem(CurrentSeedDB["item_id"],
                                      Awaited([seed = CurrentSeed](const response_CheckMail& reply) {
                                          if (reply.exist) return Say(Words::SeedWaitsInMailbox);
                                          seed->BuySeed();
                                      }));
}
