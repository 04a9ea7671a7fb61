/*
 * Fills one slot of a cost list from a cost entry, taking icon, stock and price text from the
 * helpers of the currency button.
 */
#include "ui/UISystemCostSlot.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "ui/UISystemConfirmCurrencyButton.h"
#include "ui/Words.h"

template class engine::Kind<UISystemCostSlot>;

void UISystemCostSlot::Fields(FieldList& f) { f("icon", icon)("priceText", priceText)("haveText", haveText); }

void UISystemCostSlot::Show(const ConfirmUseItemData& cost) {
    // Read once, so that the price's colour and the count shown beside it agree.
    const int have = UISystemConfirmCurrencyButton::HaveOf(cost.itemType, cost.itemID);
    icon->SetSprite(Icon(UISystemConfirmCurrencyButton::IconOf(cost.itemType, cost.itemID)));
    priceText->SetText(UISystemConfirmCurrencyButton::PriceText(have, cost.itemCount));
    haveText->SetText(Format(Text(Words::YouHave), {have}));
}
