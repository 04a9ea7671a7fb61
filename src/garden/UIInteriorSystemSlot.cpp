#include "garden/UIInteriorSystemSlot.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/asset/Atlas.h"
#include "garden/Words.h"
#include "ui/LoopScrollRectToggle.h"
#include "ui/SkinPlacement.h"
#include "ui/SkinShop.h"

template class engine::Kind<UIInteriorSystemSlot>;

void UIInteriorSystemSlot::Fields(FieldList& f) {
    f("tryButton", tryButton)("buyButton", buyButton)("detailButton", detailButton)("picture", picture)("badge", badge);
    f("nameText", nameText)("priceIcon", priceIcon)("priceText", priceText);
    f("dayMark", dayMark)("nightMark", nightMark)("fxMark", fxMark)("lockCover", lockCover);
}

void UIInteriorSystemSlot::Created() {
    toggleForLoopScrollRect = GetNode().Get<LoopScrollRectToggle>();
    tryButton->OnClick([this] {
        if (!onClickPreview) return;
        if (toggleForLoopScrollRect) toggleForLoopScrollRect->Toggle();
        onClickPreview(slotIndex, row);
    });
    buyButton->OnClick([this] { Pass(onClickBuy); });
    detailButton->OnClick([this] { Pass(onClickDetail); });
}

void UIInteriorSystemSlot::Pass(const std::function<void(const DataRow&)>& handler) const {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (handler) handler(row);
}

bool UIInteriorSystemSlot::Set(int index, const DataRow& skinRow, bool isStorePackage) {
    row = skinRow;
    slotIndex = index;
    ShowPicture(static_cast<SkinType>(row.Int("type")));
    fxMark->SetActive(row["fx_day"] != "-" || row["fx_night"] != "-");
    const bool owned = SkinShop::IsOwned(row), forSale = row["price_type"] != "0", unlocks = !owned && !forSale;
    lockCover->SetActive(!owned);
    ShowButtons(!owned && forSale, owned || !forSale);
    if (!owned && forSale) SkinShop::ShowPrice(row, *priceIcon, *priceText);
    detailButton->label->SetText(!unlocks         ? Text(Words::Details)
                                 : isStorePackage ? Text(Words::OnlyInPackage)
                                                  : SkinShop::Condition(row));
    MainSystem::SaleIcon(*badge, unlocks ? "-" : std::string_view(row["state"]));
    return owned;
}

void UIInteriorSystemSlot::SetForPackage(int index, const DataRow& setRow) {
    row = setRow;
    slotIndex = index;
    ShowPicture(SkinType::Set);
    fxMark->SetActive(false);
    lockCover->SetActive(false);
    detailButton->label->SetText(Text(Words::Store));
    ShowButtons(false, QorExtensions::ToBoolean(row["store"]));
    MainSystem::SaleIcon(*badge, row["state"]);
}

void UIInteriorSystemSlot::ShowPicture(SkinType type) {
    const auto& atlas = Memory::Instance().SkinsAtlas;
    SkinPlacement::InSlot(type).Show(*picture, atlas ? atlas->Find(row["sprite"]) : nullptr);
    nameText->SetText(row.Text("name"));
}

void UIInteriorSystemSlot::ShowButtons(bool buy, bool detail) {
    buyButton->GetNode().SetActive(buy);
    detailButton->GetNode().SetActive(detail);
}

void UIInteriorSystemSlot::SetWorn(bool day, bool night) {
    dayMark->SetActive(day);
    nightMark->SetActive(night);
}

void UIInteriorSystemSlot::ToggleOn(bool on) {
    if (!toggleForLoopScrollRect) return;
    if (on)
        toggleForLoopScrollRect->Toggle();
    else
        toggleForLoopScrollRect->ChangeSelect(false);
}
