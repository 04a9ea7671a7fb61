#pragma once
#include "core/ConfirmData.h"
#include "core/data/DataRow.h"
#include "net/ServerBridge.h"
#include "wire/records/CooltimeRecords.h"
#include "wire/records/SeedRecords.h"

// Seeds: buying them and planting them. A planted seed is the pot's timer, which carries the seed's item id.
// `potIndex` is a PotID.
class SeedServerBridge : public ServerBridge {
public:
    using Planted = std::function<void(ChangeCoolTimeInfoResult&)>;

    // Where the balances turn out to differ from the server's, `onSyncCurrencyData` is called in place of `onFailed`,
    // once they are right again and the player has been told.
    void BuySeed(const DataRow& seed, Action callback, Action onFailed, Action onSyncCurrencyData);
    // The same for anything of the seed shop, skins included.
    void BuyIllust(const std::string& illustID, const ConfirmMoneyData& price, Action callback, Action onFailed,
                   Action onSyncCurrencyData);

    // The callback hears of a refusal too; then all timers are read again.
    void PlantSeedOnPot(int potIndex, const DataRow& seed, Planted callback);
    // Draws which seed it becomes.
    void PlantRandomSeed(int potIndex, const DataRow& randomSeed, Planted callback);
    void PlantEventSeed(int potIndex, int lastItemID, const DataRow& seed,
                        std::function<void(ChangeCoolTimeForEventResult&)> callback);

    // Registration times come by the device's clock.
    void GetOrganicSeed(std::function<void(response_GetOrganicSeed&)> callback);
    // Covers the game meanwhile. Of `Failed` the player has been told.
    void RegistOrganicSeed(const std::string& seedID, OrganicSeedState state, const ConfirmMoneyData& useCurrency,
                           const std::string& useInventoryItem, int useInventoryItemCount,
                           std::function<void(OrganicResult)> resultHandler);
    void PlantOrganicSeed(int potIndex, const std::string& itemID, Planted callback);

private:
    static void AddSeedPrice(Form& form, const DataRow& seed);
    // On success `count` tells the statistics.
    void SendPlanting(Form form, std::function<void(const ChangeCoolTimeInfoResult&)> count, Planted callback);
    static void CountChosenSeed(const ChangeCoolTimeInfoResult& reply);
};
