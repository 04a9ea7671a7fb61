#pragma once
#include "core/Game.h"
#include "core/InvenItemData.h"

// Sells items and materials back.
struct Inventory {
    // The player is told; then the callback.
    static void Sell(const InvenItemData& data, int sellCount, Action onComplete);
};
