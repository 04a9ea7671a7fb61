#pragma once
#include "core/ConfirmData.h"
#include "core/Game.h"

// One of the things that a dialog asks for: its picture, how many, and how many the player has.
class UISystemCostSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Show(const ConfirmUseItemData& cost);

private:
    Image* icon = nullptr;
    Label* priceText = nullptr;
    Label* haveText = nullptr;
};
