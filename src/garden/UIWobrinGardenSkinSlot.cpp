/*
 * Shows one look of the mascot as a cell of the wardrobe's list. Init fills the cell and keeps the
 * row and the click function; the button, bound in Created, passes that row to that function.
 */
#include "garden/UIWobrinGardenSkinSlot.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "garden/UIWobrinGardenSkin.h"
#include "ui/SkinShop.h"

template class engine::Kind<UIWobrinGardenSkinSlot>;

void UIWobrinGardenSkinSlot::Fields(FieldList& f) {
    f("slotButton", slotButton)("itemImage", itemImage)("stateIconImage", stateIconImage)("wornFrame", wornFrame);
    f("dayIcon", dayIcon)("nightIcon", nightIcon)("buyItemObject", buyItemObject)("priceIcon", priceIcon);
    f("priceText", priceText)("lockedObject", lockedObject)("lockedText", lockedText);
}

void UIWobrinGardenSkinSlot::Created() {
    slotButton->OnClick([this] {
        // Both are read at the touch, so a cell that is filled again acts for its latest row.
        if (onClick) onClick(row);
    });
}

void UIWobrinGardenSkinSlot::Init(const DataRow& skin, bool isOwned, std::function<void(DataRow)> onClickSlot) {
    row = skin;
    onClick = std::move(onClickSlot);
    itemImage->SetSprite(Icon(row["sprite"]));
    MainSystem::SaleIcon(*stateIconImage, row["state"]);
    ShowWorn();

    // A look that is not owned shows its price, or with price_type "0" the condition for getting
    // it. An owned one shows neither.
    const bool forSale = row["price_type"] != "0";
    buyItemObject->SetActive(!isOwned && forSale);
    lockedObject->SetActive(!isOwned && !forSale);
    SkinShop::ShowPrice(row, *priceIcon, *priceText);
    lockedText->SetText(SkinShop::Condition(row));
}

void UIWobrinGardenSkinSlot::ShowWorn() {
    const bool byDay = UIWobrinGardenSkin::IsWorn(row, true);
    const bool byNight = UIWobrinGardenSkin::IsWorn(row, false);
    wornFrame->SetActive(byDay || byNight);
    dayIcon->SetActive(byDay);
    nightIcon->SetActive(byNight);
}
