/*
 * Passes presses of a button on to an action that a later Init may replace, and shows or hides its
 * price.
 */
#include "ui/UISystemCurrencySlotButton.h"

template class engine::Kind<UISystemCurrencySlotButton>;

void UISystemCurrencySlotButton::Fields(FieldList& f) {
    f("priceSlot", priceSlot)("priceIcon", priceIcon)("priceValue", priceValue)("button", button);
}

void UISystemCurrencySlotButton::Created() {
    button->OnClick([this] {
        if (onClick) onClick();
    });
}

void UISystemCurrencySlotButton::Init(Action pressed, std::string buttonText, bool usePriceSlot) {
    onClick = std::move(pressed);
    // A button without a label drops the text.
    if (button->label) button->label->SetText(std::move(buttonText));
    priceSlot->SetActive(usePriceSlot);
}
