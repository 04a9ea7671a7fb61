#pragma once
#include "core/Game.h"
#include "core/InvenItemData.h"

// Sells items and materials back.
class Inventory : public Component {
public:
    // The player is told; then the callback.
    void Sell(const InvenItemData& data, int sellCount, Action onComplete);

private:
    static void OnCompleteSell(int soldCount, const Action& onComplete);
};
