/*
 * Lists the rotation seeds in a scrolling grid and sells those the player lacks. Show sets the
 * number of cells, and the grid asks for each by its index in the RotationSeeds table. A touch on
 * a seed not yet owned leads to a mailbox check, then a price question, then the purchase, after
 * which the visible cells are drawn again. The touched row is kept in seedDB, because the purchase
 * happens several callbacks later.
 */
#include "garden/UIGardenRotationPotInfo.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "garden/GardenPot.h"
#include "garden/Openers.h"
#include "garden/PointAt.h"
#include "garden/UIGardenRotationPotInfoSlot.h"
#include "net/MailServerBridge.h"
#include "net/SeedServerBridge.h"
#include "net/ServerBridges.h"

template class engine::Kind<UIGardenRotationPotInfo>;

void UIGardenRotationPotInfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("changePotButton", changePotButton)("spriteArrowLeft", spriteArrowLeft);
    f("spriteArrowRight", spriteArrowRight)("mLoopGridView", mLoopGridView)("stand", stand);
}

void UIGardenRotationPotInfo::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    changePotButton->OnClick([this] { OnClickChangePot(); });
    // Starts with no cells; the count is set in Show from the seed table.
    mLoopGridView->Init(0, [this](ScrollGrid&, int index, int, int) { return OnGetItemByRowColumn(index); });
}

void UIGardenRotationPotInfo::Show(const GardenPot& pot) {
    changePotButton->GetNode().SetActive(Tables().SkinData.IsEnableSkinList(SkinType::RotationPot));
    mLoopGridView->SetCount(static_cast<int>(Tables().RotationSeeds.size()));
    const Vec2 place = pot.focusTarget->WorldPosition();
    PointAt(place, place.y, *stand, *mainPanel);
    Show();
}

void UIGardenRotationPotInfo::Update() {
    // Arrows appear only if there is something to scroll. At a share of 0.05 only the right one
    // shows, at 0.5 both, at 0.95 only the left.
    const bool scrolls = mLoopGridView->Furthest().x > 0;
    const float at = mLoopGridView->Share().x;
    spriteArrowLeft->SetActive(scrolls && at >= 0.1f);
    spriteArrowRight->SetActive(scrolls && at <= 0.9f);
}

// Each closing route releases the event focus before the base class does its part.
void UIGardenRotationPotInfo::Close() {
    UIControl::CloseEventFocus();
    UIBasePanel::Close();
}

void UIGardenRotationPotInfo::CloseWithoutSound(Action onCompleteClose) {
    UIControl::CloseEventFocus();
    UIBasePanel::CloseWithoutSound(std::move(onCompleteClose));
}

void UIGardenRotationPotInfo::OnClickChangePot() {
    CloseWithoutSound({});
    UIControl::Open_InteriorSystem(InteriorType::PotRotation);
}

// --- Seeds

Node* UIGardenRotationPotInfo::OnGetItemByRowColumn(int index) {
    // The index serves both as the row to draw and as the number the slot hands back when touched,
    // so the two must stay in step.
    auto& slot = mLoopGridView->NewCell<UIGardenRotationPotInfoSlot>();
    slot.Init(index, [this](int touched) { OnClickSeedSlot(touched); });
    slot.UpdateContents(Tables().RotationSeeds[static_cast<size_t>(index)]);
    return &slot.GetNode();
}

void UIGardenRotationPotInfo::OnClickSeedSlot(int index) {
    seedDB = Tables().RotationSeeds[static_cast<size_t>(index)];
    // A seed already owned needs no purchase, so the touch ends here.
    if (MainSystem::LoadSeedInven(seedDB["item_id"])) return;
    CheckMailItem(seedDB);
}

// Asks the mailbox before offering the price, so a player whose seed is already waiting there
// isn't led to pay for it. The row is captured by value, as the reply arrives later.
void UIGardenRotationPotInfo::CheckMailItem(const DataRow& seed) {
    auto ask = [this, seed](response_CheckMail& reply) {
        if (reply.exist) return Say(Words::SeedWaitsInMailbox);
        UIControl::ConfirmPrice(Format(Text(Words::AskToBuy), {seed["name"]}), Text(Words::Buy),
                                {QorExtensions::ToCurrency(seed["buy_type"]), seed.Int("buy_price")},
                                Bound(this, &UIGardenRotationPotInfo::BuySeed));
    };
    ServerBridges::mail.CheckMailItem(seed["item_id"], Awaited(Bound(this, ask)),
                                      Bound(this, [this] { CloseWithoutSound({}); }));
}

void UIGardenRotationPotInfo::BuySeed() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    // Handed over for two of the three outcomes; redrawing the cells reads ownership anew and
    // replaces the price with the owned mark.
    auto settled = [this] { mLoopGridView->RefreshVisible(); };
    ServerBridges::seed.BuySeed(seedDB, Awaited(Bound(this, settled)), Bound(this, [this] { CloseWithoutSound({}); }),
                                Bound(this, settled));
}
