/*
 * Draws one seed of the rotation list and reports touches by its index. UpdateContents reads
 * ownership and completion afresh, so calling it again is enough to bring the slot up to date.
 */
#include "garden/UIGardenRotationPotInfoSlot.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "garden/SeedBadge.h"

template class engine::Kind<UIGardenRotationPotInfoSlot>;

void UIGardenRotationPotInfoSlot::Fields(FieldList& f) {
    f("slotButton", slotButton)("seedIcon", seedIcon)("seedName", seedName)("seedGrade", seedGrade);
    f("completeIcon", completeIcon)("buyItemObject", buyItemObject)("priceIcon", priceIcon)("priceText", priceText);
    f("aleadyBuyState", aleadyBuyState);
}

void UIGardenRotationPotInfoSlot::Created() {
    // Reads handler and index at the moment of the touch, so Init may follow later or be repeated
    // with another index. Before Init a touch does nothing.
    slotButton->OnClick([this] {
        if (onClickSlot) onClickSlot(potID);
    });
}

void UIGardenRotationPotInfoSlot::Init(int index, std::function<void(int)> onClick) {
    potID = index;
    onClickSlot = std::move(onClick);
}

void UIGardenRotationPotInfoSlot::UpdateContents(const DataRow& seed) {
    seedIcon->SetSprite(Icon(seed["sprite"]));
    seedName->SetText(MainSystem::ChangeSeedName(seed["name"], false));
    ShowSeedBadge(*seedGrade, seed, false);
    completeIcon->SetActive(MainSystem::IsComplete(Tables().GetGnarletListInSeed(seed["item_id"])));
    const bool owned = MainSystem::LoadSeedInven(seed["item_id"]);
    // Owned mark and price are opposites: exactly one of the two is active.
    aleadyBuyState->SetActive(owned);
    buyItemObject->SetActive(!owned);
    const int currency = Number(QorExtensions::ToCurrency(seed["buy_type"]));
    priceIcon->SetSprite(Icon(MainSystem::GetIconFromPriceType(currency, false)));
    priceText->SetText(std::string(seed["buy_price"]));
}
