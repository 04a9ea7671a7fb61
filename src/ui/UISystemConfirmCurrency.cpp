#include "ui/UISystemConfirmCurrency.h"

#include "core/data/QorExtensions.h"
#include "ui/UIControl.h"
#include "ui/UIPeek.h"
#include "ui/UISystemConfirmCurrencyButton.h"

template class engine::Kind<UISystemConfirmCurrency>;

void UIControl::ConfirmItem(std::string text, std::vector<ConfirmUseItemData> prices,
                            std::function<void(bool confirmed, ConfirmList, ConfirmUseItemData)> answer) {
    UIBasePanel::Create<UISystemConfirmCurrency>().ShowItemConfirm(text, prices, answer);
}

void UIControl::ConfirmCurrency(std::string text, std::vector<std::string> buttons,
                                std::vector<ConfirmMoneyData> prices, PriceAnswer answer) {
    UIBasePanel::Create<UISystemConfirmCurrency>().ShowMoneyConfirm(text, buttons, prices, answer);
}

void UIControl::ConfirmCurrency(std::string text, std::string button, CurrnecyType currency, int value,
                                PriceAnswer answer) {
    ConfirmCurrency(std::move(text), std::vector{std::move(button)}, std::vector{ConfirmMoneyData{currency, value}},
                    std::move(answer));
}

void UIControl::ConfirmCurrency(std::string text, std::string button, std::string_view currency, std::string_view value,
                                PriceAnswer answer) {
    ConfirmCurrency(std::move(text), std::move(button), QorExtensions::ToCurrency(currency),
                    QorExtensions::ToInt(value), std::move(answer));
}

void UIControl::ConfirmPrice(std::string text, std::string button, ConfirmMoneyData price, Action then) {
    ConfirmCurrency(std::move(text), std::move(button), price.currencyType, price.currencyValue,
                    [then = std::move(then)](bool confirmed, ConfirmList, const ConfirmMoneyData& asked) {
                        if (confirmed && CanPay(asked)) then();
                    });
}

namespace {

// Tells the caller which of his prices was chosen; an empty one with a no.
template <class Price>
std::function<void(int)> AnswerWith(std::vector<Price> prices, std::function<void(bool, ConfirmList, Price)> answer) {
    return [prices = std::move(prices), answer = std::move(answer)](int index) {
        if (!answer) return;
        if (index < 0)
            answer(false, ConfirmList::Result1, {});
        else
            answer(true, static_cast<ConfirmList>(index), prices[static_cast<size_t>(index)]);
    };
}

} // namespace

void UISystemConfirmCurrency::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("label_Text", label_Text)("cancelButton", cancelButton)("buttonObject", buttonObject)("peek", peek);
}

void UISystemConfirmCurrency::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
}

void UISystemConfirmCurrency::ShowMoneyConfirm(std::string text, std::vector<std::string> buttons,
                                               std::vector<ConfirmMoneyData> prices, MoneyAnswer answer) {
    label_Text->SetText(std::move(text));
    const size_t count = std::min({buttons.size(), prices.size(), buttonObject.size()});
    for (size_t i = 0; i < count; ++i)
        buttonObject[i]->Set(prices[i], false, std::move(buttons[i]),
                             [this](int index) { CloseWith(Tell(result, index)); });
    result = AnswerWith(std::move(prices), std::move(answer));
    ShowButtons(count);
}

void UISystemConfirmCurrency::ShowItemConfirm(std::string text, std::vector<ConfirmUseItemData> prices,
                                              ItemAnswer answer) {
    label_Text->SetText(std::move(text));
    const size_t count = std::min(prices.size(), buttonObject.size());
    for (size_t i = 0; i < count; ++i)
        buttonObject[i]->Set(prices[i], prices[i].itemType != RewardItemType::Currency,
                             [this, i](const ConfirmUseItemData&) { CloseWith(Tell(result, static_cast<int>(i))); });
    result = AnswerWith(std::move(prices), std::move(answer));
    ShowButtons(count);
}

void UISystemConfirmCurrency::ShowButtons(size_t count) {
    onClosed = Tell(result, -1);
    for (size_t i = 0; i < buttonObject.size(); ++i) buttonObject[i]->GetNode().SetActive(i < count);
    Show();
    peek->Show();
}
