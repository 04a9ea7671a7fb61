#pragma once
#include "core/Game.h"

// In the place of a pot that is not open yet: its number and price.
class GardenPotBuy : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void UpdateBuyPanel(int potID, Action onClickBuyPanel);

    Image* potSprite = nullptr; // what it will look like

private:
    Label* buyPanelText = nullptr;
    Image* buyPriceIcon = nullptr;
    Label* buyPriceText = nullptr;
    Action onClieck;
};
