#pragma once
#include "core/ConfirmData.h"
#include "ui/UIBasePanel.h"

class UIPeek;
class UISystemConfirmCurrencyButton;

// A question with a price on each way of saying yes. It refuses nothing: the caller looks at the balance.
class UISystemConfirmCurrency : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using MoneyAnswer = std::function<void(bool confirmed, ConfirmList, ConfirmMoneyData)>;
    using ItemAnswer = std::function<void(bool confirmed, ConfirmList, ConfirmUseItemData)>;
    void ShowMoneyConfirm(std::string text, std::vector<std::string> buttons, std::vector<ConfirmMoneyData> prices,
                          MoneyAnswer answer);
    void ShowItemConfirm(std::string text, std::vector<ConfirmUseItemData> prices, ItemAnswer answer);

private:
    void ShowButtons(size_t count);

    Label* label_Text = nullptr;
    Button* cancelButton = nullptr;
    std::vector<UISystemConfirmCurrencyButton*> buttonObject;
    UIPeek* peek = nullptr;
    std::function<void(int index)> result; // -1: none of them
};
