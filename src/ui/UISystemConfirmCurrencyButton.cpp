#include "ui/UISystemConfirmCurrencyButton.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "ui/Words.h"

template class engine::Kind<UISystemConfirmCurrencyButton>;

void UISystemConfirmCurrencyButton::Fields(FieldList& f) {
    f("button", button)("currencyIcon", currencyIcon)("priceValueText", priceValueText)("haveCountText", haveCountText);
}

void UISystemConfirmCurrencyButton::Created() {
    button->OnClick([this] { OnClickConfirm(); });
}

std::string UISystemConfirmCurrencyButton::IconOf(RewardItemType type, int id) {
    if (type == RewardItemType::Currency) return MainSystem::GetIconFromPriceType(id, false);
    const LocalDB& db = Tables();
    return std::string((type == RewardItemType::MaterialItem ? db.Materials : db.InventoryItems)[id]["icon"]);
}

int UISystemConfirmCurrencyButton::HaveOf(RewardItemType type, int id) {
    if (type == RewardItemType::Currency) return MainSystem::GetCurrency(id);
    return type == RewardItemType::MaterialItem ? MainSystem::GetMaterialCount(id) : MainSystem::GetItemHaveCount(id);
}

std::string UISystemConfirmCurrencyButton::PriceText(int have, int need) {
    return Format(have < need ? "<color=#f40>{0}</color>" : "{0}", {need});
}

void UISystemConfirmCurrencyButton::Set(bool show, std::string buttonText, int haveCount, int needCount,
                                        Pressed pressed) {
    showHave = show;
    onClickEvent = std::move(pressed);
    onClickEventWithItemData = nullptr;
    SetButtonText(std::move(buttonText));
    UpdatePrice(haveCount, needCount);
}

void UISystemConfirmCurrencyButton::Set(const ConfirmMoneyData& data, bool show, std::string buttonText,
                                        Pressed pressed) {
    const int currency = Number(data.currencyType);
    SetIcon(IconOf(RewardItemType::Currency, currency));
    Set(show, std::move(buttonText), MainSystem::GetCurrency(currency), data.currencyValue, std::move(pressed));
}

void UISystemConfirmCurrencyButton::Set(const ConfirmUseItemData& data, bool show,
                                        std::function<void(ConfirmUseItemData)> pressed) {
    useItemData = data;
    SetIcon(IconOf(data.itemType, data.itemID));
    Set(show, data.buttonString, HaveOf(data.itemType, data.itemID), data.itemCount, nullptr);
    onClickEventWithItemData = std::move(pressed);
}

void UISystemConfirmCurrencyButton::UpdatePrice(int haveCount, int itemCount) {
    priceValueText->SetText(PriceText(haveCount, itemCount));
    SetHaveCount(showHave, haveCount);
}

void UISystemConfirmCurrencyButton::SetButtonText(std::string text) { button->label->SetText(std::move(text)); }

void UISystemConfirmCurrencyButton::SetIcon(const std::string& spriteName) {
    currencyIcon->SetSprite(Icon(spriteName));
}

void UISystemConfirmCurrencyButton::SetPriceValueColor(Color color) {
    priceValueText->color = color;
    priceValueText->Changed();
}

void UISystemConfirmCurrencyButton::SetHaveCount(bool show, int count) {
    showHave = show;
    haveCountText->GetNode().SetActive(show);
    if (show) haveCountText->SetText(Format(Text(Words::YouHave), {count}));
}

void UISystemConfirmCurrencyButton::OnClickConfirm() {
    if (onClickEvent) onClickEvent(GetNode().SiblingIndex());
    if (onClickEventWithItemData) onClickEventWithItemData(useItemData);
}
