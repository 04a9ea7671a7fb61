/*
 * Lets the player choose an amount in whole bundles and hands it to Inventory::Sell. The choice is
 * kept as a number of bundles, sellStep, and UpdateContent works out pieces and price from it. The
 * buttons get there through Choose, and a change of belongings through Update. Show has to set the
 * item and the bundle size before the first UpdateContent.
 */
#include "collection/UIInventorySell.h"

#include "collection/Inventory.h"
#include "collection/Openers.h"
#include "collection/UIInventorySlot.h"
#include "collection/Words.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Selling.h"
#include "ui/AtlasImage.h"

template class engine::Kind<UIInventorySell>;
void UIControl::Open_InventorySell(InvenItemData item) { UIBasePanel::Create<UIInventorySell>().Show(item); }

void UIInventorySell::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("addButton", addButton)("removeButton", removeButton);
    f("confirmButton", confirmButton)("icon", icon)("priceIcon", priceIcon)("saleIcon", saleIcon);
    f("nameText", nameText)("countText", countText)("minimumText", minimumText)("priceText", priceText);
}

void UIInventorySell::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    addButton->OnClick([this] { OnClickItemSellAdd(); });
    removeButton->OnClick([this] { OnClickItemSellRemove(); });
    confirmButton->OnClick([this] { OnClickConfirmSellItem(); });
}

void UIInventorySell::Show(InvenItemData item) {
    Data = std::move(item);
    const DataRow& row = Data.data;
    // At least 1, since UpdateContent divides by it: a row with 0 is sold piece by piece.
    sellMinimumCount = std::max(1, row.Int("sell_count"));
    sellStep = 0;

    const Memory& memory = Memory::Instance();
    const CurrnecyType currency =
        row.Has("sell_price_type") ? QorExtensions::ToCurrency(row["sell_price_type"]) : CurrnecyType::Coin;
    nameText->SetText(row["name"]);
    icon->SetSprite(memory.IconAtlas, row["icon"]);
    priceIcon->SetSprite(memory.IconAtlas, MainSystem::GetIconFromPriceType(Number(currency), false));
    minimumText->GetNode().SetActive(sellMinimumCount > 1);
    minimumText->SetText(Format(Text(Words::SoldInBundles), {sellMinimumCount}));
    MainSystem::SaleIcon(*saleIcon, row["sale_sell"]);
    UpdateContent(false);
    UIBasePanel::Show();
}

void UIInventorySell::UpdateContent(bool animationText) {
    haveCount = UIInventorySlot::OwnedCount(Data);
    // The stock may have shrunk since the choice was made. With bundles of 10, 3 chosen and 25
    // left, 25 / 10 allows 2 bundles, so 20 pieces; with fewer than 10 left it falls to 0.
    sellStep = std::min(sellStep, haveCount / sellMinimumCount);
    const int pieces = sellStep * sellMinimumCount;
    countText->SetText(Format("{0}/{1}", {pieces, haveCount}));
    priceText->SetText(std::to_string(Selling::Price(Data.data, pieces)));
    // One bump at a time: touches during the tween change the texts but start no second tween on
    // the same scale.
    if (!animationText || isAnimationNow) return;
    isAnimationNow = true;
    priceText->GetNode().SetScale(1.5f);
    TweenScale(priceText->GetNode(), {1, 1}, 0.1f).Ease(Ease::InOutQuad).Then(Bound(this, [this] {
        isAnimationNow = false;
    }));
}

void UIInventorySell::OnClickItemSellAdd() {
    // Needs a whole further bundle: with 25 owned in bundles of 10, going from 2 to 3 would take
    // 30.
    if (haveCount >= sellMinimumCount * (sellStep + 1)) Choose(sellStep + 1);
}

void UIInventorySell::OnClickItemSellRemove() {
    // Stops at one bundle. 0 is the state before the first touch on add, or when the stock no
    // longer fills a bundle.
    if (sellStep > 1) Choose(sellStep - 1);
}

void UIInventorySell::Choose(int steps) {
    sellStep = steps;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UpdateContent(true);
}

void UIInventorySell::OnClickConfirmSellItem() {
    // Sold already.
    if (panelState == UIPanelState::Closing) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (sellStep <= 0) return Say(Words::ChooseHowMany);
    Inventory::Sell(Data, sellStep * sellMinimumCount, Awaited(Bound(this, [this] { Close(); })));
}
