#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"

// Sells items and materials back.
class Inventory : public Component {
public:
    // `sellMinimumCount` items make one bundle at the row's price. The player is told; then the callback.
    void Sell(const InvenItemData& data, int sellCount, Action onComplete, int sellMinimumCount);

private:
    static void OnCompleteSell(int soldCount, const Action& onComplete);
};
