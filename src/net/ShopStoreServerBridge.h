#pragma once
#include "core/data/DataRow.h"
#include "net/ServerBridge.h"
#include "wire/records/ItemRecords.h"

// The in-game store's goods for coins and stars: those of the game's tables one by one, and the server's own packages,
// passes and larger packs. A refusal is told to the player.
class ShopStoreServerBridge : public ServerBridge {
public:
    // Buys the row at that index of the store's list. Where the server has other balances than the device, nobody is
    // told, and `onFailedWithCurrency` reads them anew.
    void BuyInventoryItem(const DataRows& storyInvenItemList, int buyInventoryItemIndex, Action callback,
                          Action onFailedWithCurrency);

    // What the server sells, into ShopStore. A refusal is the caller's to tell.
    void GetStoreData(std::function<void(ShopList_v5&)> onCatalogue, Action onFailed);
    // Buys of that, by the row's idx and iap_id. When the goods have changed since they were listed,
    // `onFailedConnection` gets 1; `onFailedPurchase` is for balances that differ, as above.
    void PurchaseOnServer(int idx, const std::string& iapID, Action onComplete, Action onFailedPurchase,
                          std::function<void(int code)> onFailedConnection);

    // Read the balances, and the number of watering cans, as the server has them.
    void GetCurrencyData(Action callback);
    void GetInventoryData(Action callback);

private:
    static void Thank(int coins, int stars);
    static void Bought(int coins, int stars, RewardItemType type, int id, int count, const Action& callback);
};
