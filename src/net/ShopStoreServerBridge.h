#pragma once
#include "core/DataRow.h"
#include "net/ServerBridge.h"

// The in-game store's goods for coins and stars. The store marks itself as buying (ShopStore::NowBuying) and shows the
// loading cover; the mark is taken off here, the cover closed in the callback. A refusal closes it and tells the
// player.
class ShopStoreServerBridge : public ServerBridge {
public:
    // Buys the row at that index of the store's list. Where the server has other balances than the device,
    // `onFailedWithCurrency` is called in place of a refusal: it reads them anew and then runs what it was given.
    void BuyInventoryItem(const DataRows& storyInvenItemList, int buyInventoryItemIndex, Action callback,
                          std::function<void(Action followUp)> onFailedWithCurrency);
    // Read the balances, and the number of watering cans, as the server has them.
    void GetCurrencyData(Action callback);
    void GetInventoryData(Action callback);

    void Fail_Connect(int result, const std::string& message) override;

private:
    void Bought(int coins, int stars, RewardItemType type, int id, int count, const Action& callback);
};
