/*
 * Shows one organic seed and leads it from sleep to planting, one step at a time. UpdateContents
 * draws the card and the conditions, then ShowStep reads the stage and offers the step that fits
 * it. Waking, finishing early and lifting the glass all go to the server through Regist, whose
 * reply redraws the panel and tells the tab through onChange; planting has a call of its own.
 * Update redraws when the player's belongings change and keeps the countdown and its price
 * current.
 */
#include "garden/UIShopOrganicSeedDetail.h"

#include "collection/Openers.h"
#include "core/MainSystem.h"
#include "core/SeedSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "garden/Openers.h"
#include "garden/Seed.h"
#include "garden/SeedShop.h"
#include "garden/UISeedCard.h"
#include "garden/Words.h"
#include "net/SeedServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UIGnarletIconBarCountCheck.h"
#include "ui/UISystemConfirmCurrencyButton.h"

template class engine::Kind<UIShopOrganicSeedDetail>;

using Stage = OrganicSeed::Stage;

namespace {

ConfirmMoneyData WakingPrice(const DataRow& seed) {
    return {static_cast<CurrnecyType>(seed.Int("unlock_price_type")), seed.Int("unlock_price")};
}

// Answers only the refusals for lack of means. Any other result passes without a word.
void OfferMore(OrganicResult result) {
    if (result == OrganicResult::Not_enough_Coin) return NeedsMore(CurrnecyType::Coin);
    if (result == OrganicResult::Not_enough_Star) return NeedsMore(CurrnecyType::Star);
    if (result == OrganicResult::Not_enough_Item) Say(Words::NotEnough);
}

} // namespace

void UIShopOrganicSeedDetail::Fields(FieldList& f) {
    f("card", card)("glass", glass)("conditionGrid", conditionGrid);
    f("detailButton", detailButton)("exploreButton", exploreButton);
    f("priceButton", priceButton)("stepButton", stepButton)("reason", reason);
}

void UIShopOrganicSeedDetail::Created() {
    // Starts with no cells; UpdateContents sets the real count, and OnGetCondition fills each one.
    conditionGrid->Init(0, [this](ScrollGrid&, int index, int, int) { return OnGetCondition(index); });
    stepButton->OnClick([this] { OnClickStep(); });
    detailButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::Open_SeedDetail(CurrentSeedDB["item_id"]);
    });
    exploreButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        SeedShop::Explore(CurrentSeedDB);
    });
}

void UIShopOrganicSeedDetail::Show(int pot, const DataRow& seed, bool onlyPurchase) {
    potID = pot;
    CurrentSeedDB = seed;
    purchaseOnly = onlyPurchase;
    UpdateContents();
}

// CurrentSeedDB must already hold the new row, since the grid's cells read their conditions from
// it.
void UIShopOrganicSeedDetail::UpdateContents() {
    card->Show(CurrentSeedDB);
    exploreButton->SetInteractable(SeedShop::CanExplore(CurrentSeedDB));
    conditionGrid->SetCount(static_cast<int>(OrganicSeed::Conditions(CurrentSeedDB).size()), false);
    ShowStep();
}

// --- Creatures

Node* UIShopOrganicSeedDetail::OnGetCondition(int index) {
    const auto& asked = OrganicSeed::Conditions(CurrentSeedDB)[static_cast<size_t>(index)];
    const GnarType type = static_cast<GnarType>(asked.type);
    auto& slot = conditionGrid->NewCell<UIGnarletIconBarCountCheck>();
    // The cell hands back its index, by which the click handler finds the same condition again.
    slot.Init([this](int i) { OnClick_ConditionGnarIcon(i); }, index, true);
    slot.SetData(asked.id, type);
    slot.SetIcon(WebResourceType::GnarletIcon, Tables().GetGnarletData(type, asked.id)["sprite"]);
    const int have = OrganicSeed::Have(asked);
    slot.SetChecker(have >= asked.count);
    slot.UpdateBarFraction(have, asked.count);
    return &slot.GetNode();
}

// Counts anew at the tap instead of trusting the drawn mark. A condition that is met opens the
// creature's own page, and one still open leads to the information on it.
void UIShopOrganicSeedDetail::OnClick_ConditionGnarIcon(int index) {
    const auto& asked = OrganicSeed::Conditions(CurrentSeedDB)[static_cast<size_t>(index)];
    const GnarType type = static_cast<GnarType>(asked.type);
    if (OrganicSeed::Have(asked) >= asked.count) return UIControl::Open_GnarletDetail(type, asked.id);
    UIControl::Open_Info(InfoType::Gnarlet, Tables().GetGnarletData(type, asked.id), "", true);
}

// --- The next step

void UIShopOrganicSeedDetail::ShowStep() {
    stage = OrganicSeed::GetStage(CurrentSeedDB);
    // A seed is paid for or free to step on, never both, so exactly one of the price button, the
    // step button and the reason is on show.
    const bool paid = stage == Stage::MayWake || stage == Stage::Waking;
    // When only buying, the pot is not looked up at all, and an awake seed then offers no
    // planting.
    const bool hasPot = !purchaseOnly && MainSystem::GetCoolTime(Memory::pot_id[static_cast<size_t>(potID)]);
    const bool free = stage == Stage::Rested || (stage == Stage::Awake && hasPot);
    // Leans on the order of the Stage values: all stages under glass must come before Rested.
    glass->SetActive(stage < Stage::Rested);
    // Puts the plain text back, which Update overwrites with the countdown while the seed is
    // waking.
    card->SetGrowingText(CurrentSeedDB.Text("discript_2"));
    priceButton->GetNode().SetActive(paid);
    stepButton->GetNode().SetActive(free);
    reason->GetNode().SetActive(!paid && !free);
    if (stage == Stage::MayWake)
        priceButton->Set(WakingPrice(CurrentSeedDB), false, Text(Words::WakeUp),
                         [this](int) { OnClickUnlockSeedStart(); });
    if (stage == Stage::Waking)
        priceButton->Set({CurrnecyType::Star, GetCompleteNowPrice()}, false, Text(Words::WakeNow),
                         [this](int) { OnClickUnlockSeedNow(); });
    stepButton->label->SetText(Text(stage == Stage::Rested ? Words::LiftTheGlass : Words::PlantNow));
    reason->SetText(Text(stage == Stage::Asleep ? Words::WakesForTheseFriends : Words::YoursAlready));
}

void UIShopOrganicSeedDetail::Update() {
    // Comes first, because a change in belongings may also change the stage that the rest of this
    // method goes by.
    if (belongings.HaveChanged()) UpdateContents();
    if (stage != Stage::Waking) return;
    const int left = OrganicSeed::SecondsLeft(CurrentSeedDB);
    // The time has run out, so the stage is read again and the next step takes the place of the
    // countdown.
    if (left == 0) return ShowStep();
    card->SetGrowingText(Format(Text(Words::OpensIn), {OrganicSeed::Countdown(left)}));
    // The price is worked out from the seconds left, so both it and the player's stars are passed
    // on afresh.
    priceButton->UpdatePrice(MainSystem::GetCurrency(Number(CurrnecyType::Star)), GetCompleteNowPrice());
}

void UIShopOrganicSeedDetail::OnClickUnlockSeedStart() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Only one seed may wake at a time. This is checked before the question, so that the player is
    // not asked to pay for a step that is closed.
    if (OrganicSeed::IsAnyWaking()) return Say(Words::AnotherIsWaking);
    // The same value goes into the question and into the request, so what the player agreed to is
    // what gets sent.
    const ConfirmMoneyData price = WakingPrice(CurrentSeedDB);
    UIControl::ConfirmPrice(Format(Text(Words::AskToWake), {Name()}), Text(Words::Buy), price,
                            Bound(this, [this, price] { Regist(OrganicSeedState::UnlockStart, price); }));
}

void UIShopOrganicSeedDetail::OnClickUnlockSeedNow() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::ConfirmPrice(Format(Text(Words::AskToWakeNow), {Name()}), Text(Words::Buy),
                            {CurrnecyType::Star, GetCompleteNowPrice()}, Bound(this, [this] {
                                // It may have fallen since the player was asked.
                                Regist(OrganicSeedState::UnlockComplete, {CurrnecyType::Star, GetCompleteNowPrice()});
                            }));
}

// The half second runs from the last reply, as Regist sets steppedAt there, and not from the last
// tap. With a reply at 10.3, planting is held back until 10.8. The other stages do not wait.
void UIShopOrganicSeedDetail::OnClickStep() {
    // The second tap of two still meant the glass, and planting would end what grows in the pot.
    if (stage == Stage::Awake && theClock.Seconds() - steppedAt < 0.5) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (stage == Stage::Awake) return OnClickPlantSeed();
    // Lifting the glass sends the same state as finishing early, but with a price of 0, which also
    // keeps the coin sound silent.
    Regist(OrganicSeedState::UnlockComplete, {CurrnecyType::Coin, 0});
}

// Sends one step to the server. The panel is redrawn before OfferMore speaks, so a message about
// missing coins or stars comes over a panel that is already up to date.
void UIShopOrganicSeedDetail::Regist(OrganicSeedState state, const ConfirmMoneyData& price) {
    if (price.currencyValue > 0) SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    // Whatever touches the panel is gathered in this bound action. The reply handler itself uses
    // only this and the result, and no member directly.
    const Action redraw = Bound(this, [this] {
        steppedAt = theClock.Seconds();
        UpdateContents();
        if (onChange) onChange();
    });
    ServerBridges::seed.RegistOrganicSeed(CurrentSeedDB["item_id"], state, price, "0", 0, [=](OrganicResult result) {
        redraw(); // after a refusal, too: all was read anew
        OfferMore(result);
    });
}

void UIShopOrganicSeedDetail::OnClickPlantSeed() {
    const std::string item = CurrentSeedDB["item_id"];
    // An organic seed grows in one pot at a time. If it grows already, the player is told whether
    // that is here or elsewhere, and nothing is sent.
    const auto growing = SeedSystem::GetGrowing(item, potID);
    if (growing != SeedSystem::Growing::Nowhere)
        return Say(growing == SeedSystem::Growing::Here ? Words::OrganicGrowsHere : Words::OrganicGrowsElsewhere);
    // Pot and name are copied for the reply, as the panel may show another seed by then. A failure
    // is passed on as an empty name.
    ServerBridges::seed.PlantOrganicSeed(potID, item,
                                         Awaited([pot = potID, name = Name()](const ChangeCoolTimeInfoResult& reply) {
                                             Seed::Planted(pot, reply.is_success ? name : "");
                                         }));
}
