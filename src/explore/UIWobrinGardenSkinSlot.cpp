/*
 * Draws one cell of the skin grid: the picture, a sale mark, the marks for day and night and, for
 * a skin that is not owned, its price or its lock. Init stores the row before it draws, because
 * ShowWorn reads it from there and the button later passes it to the handler.
 */
#include "explore/UIWobrinGardenSkinSlot.h"

#include "core/ConditionCheckSystem.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "engine/asset/Atlas.h"

static const Kind<UIWobrinGardenSkinSlot> kind("UIWobrinGardenSkinSlot");

void UIWobrinGardenSkinSlot::Fields(FieldList& f) {
    f("slotButton", slotButton)("itemImage", itemImage)("stateIconImage", stateIconImage)("wornFrame", wornFrame);
    f("dayIcon", dayIcon)("nightIcon", nightIcon)("buyItemObject", buyItemObject)("priceIcon", priceIcon);
    f("priceText", priceText)("lockedObject", lockedObject)("lockedText", lockedText);
}

void UIWobrinGardenSkinSlot::Created() {
    slotButton->OnClick([this] {
        if (onClick) onClick(row);
    });
}

void UIWobrinGardenSkinSlot::Init(const DataRow& skin, bool isOwned, std::function<void(DataRow)> onClickSlot) {
    row = skin;
    onClick = std::move(onClickSlot);
    const auto& icons = Memory::Instance().IconAtlas;
    // Without an atlas the result is null, and no lookup is tried.
    auto icon = [&](std::string_view name) { return icons ? icons->Find(std::string(name)) : nullptr; };
    itemImage->SetSprite(icon(row["sprite"]));
    MainSystem::SaleIcon(*stateIconImage, row["state"]);
    ShowWorn();

    const bool forSale = row["price_type"] != "0";
    // At most one of these two shows: an owned skin has neither, otherwise a price_type of "0"
    // brings the lock and any other value the price.
    buyItemObject->SetActive(!isOwned && forSale);
    lockedObject->SetActive(!isOwned && !forSale);
    priceIcon->SetSprite(
        icon(MainSystem::GetIconFromPriceType(Number(QorExtensions::ToCurrency(row["price_type"])), false)));
    priceText->SetText(row["price"]);
    lockedText->SetText(
        ConditionCheckSystem::Instance().StringCondition(row["con_cnv"], row["check_id_v2"], row["check_count_v2"]));
}

void UIWobrinGardenSkinSlot::ShowWorn() {
    const Memory& memory = Memory::Instance();
    const bool byDay = memory.Skin(Memory::SkinPlace::WOBRIN, true) == row["item_id"];
    const bool byNight = memory.Skin(Memory::SkinPlace::WOBRIN, false) == row["item_id"];
    // One frame serves both times: a skin worn only by day shows the frame and the day icon, one
    // worn at both times shows all three.
    wornFrame->SetActive(byDay || byNight);
    dayIcon->SetActive(byDay);
    nightIcon->SetActive(byNight);
}
