#pragma once
#include "core/Game.h"

// A button that may carry a price; the screen that owns it fills icon and value.
class UISystemCurrencySlotButton : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Init(Action pressed, std::string buttonText, bool usePriceSlot);

    Image* priceIcon = nullptr;
    Label* priceValue = nullptr;
    Button* button = nullptr;

private:
    Node* priceSlot = nullptr;
    Action onClick;
};
