/*
 * Shows one skin as a cell and passes a touch on it to whoever filled it. Set keeps its own copy
 * of the row, which the click handler and the picture read later, so it has to run before
 * SetItemSprite. What is worn is marked by separate calls.
 */
#include "town/UISkinEditorSlot.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "engine/asset/Atlas.h"
#include "ui/SkinPlacement.h"
#include "ui/SkinShop.h"

template class engine::Kind<UISkinEditorSlot>;

void UISkinEditorSlot::Fields(FieldList& f) {
    f("buyButton", buyButton)("picture", picture)("badge", badge)("nameText", nameText)("select", select);
    f("priceNote", priceNote)("priceIcon", priceIcon)("priceText", priceText)("lockCover", lockCover);
    f("lockNote", lockNote)("lockText", lockText)("dayMark", dayMark)("nightMark", nightMark)("fxMark", fxMark);
}

void UISkinEditorSlot::Created() {
    buyButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        if (onClickBuy) onClickBuy(row);
    });
}

void UISkinEditorSlot::Set(const DataRow& skin, std::function<void(const DataRow&)> onClick) {
    row = skin;
    onClickBuy = std::move(onClick);
    nameText->SetText(row.Text("name"));
    SetItemSprite(row["sprite"]);
    MainSystem::SaleIcon(*badge, row["state"]);
    fxMark->SetActive(row["fx_day"] != "-" || row["fx_night"] != "-");

    // Three cases: an owned skin has neither cover nor note, one not owned shows its price, or, if
    // its price_type is "0", the condition that unlocks it.
    const bool owned = SkinShop::IsOwned(row), forSale = row["price_type"] != "0";
    lockCover->SetActive(!owned);
    priceNote->SetActive(!owned && forSale);
    lockNote->SetActive(!owned && !forSale);
    if (priceNote->Active()) SkinShop::ShowPrice(row, *priceIcon, *priceText);
    if (lockNote->Active()) lockText->SetText(SkinShop::Condition(row));
}

void UISkinEditorSlot::SetItemSprite(const std::string& name) {
    const auto& atlas = Memory::Instance().TownAtlas;
    // The type comes from the row given to Set. Without a loaded atlas the picture is null.
    SkinPlacement::InSlot(static_cast<SkinType>(row.Int("type"))).Show(*picture, atlas ? atlas->Find(name) : nullptr);
}

void UISkinEditorSlot::SetWorn(bool day, bool night) {
    dayMark->SetActive(day);
    nightMark->SetActive(night);
}

void UISkinEditorSlot::SetFrame(bool isOn) { select->SetActive(isOn); }
