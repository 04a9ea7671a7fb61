#pragma once
#include "core/ConfirmData.h"
#include "core/data/DataRow.h"
#include "net/ServerBridge.h"
#include "wire/records/SkinRecords.h"

// What garden, town and mascot wear, by day and by night; buying more of it; and the houses that stand in the town.
class SkinServerBridge : public ServerBridge {
public:
    // Into Memory's GardenSkinInfo.
    void GetServerSkinData(Action onComplete, Action onFailed);
    // Changes one; who asked puts the reply into Memory (Memory::UpdateSkinInfo). `potNumber` counts for pots alone.
    void UpdateServerSkinData(bool isNight, SkinType type, const std::string& potNumber, const std::string& skinID,
                              std::function<void(response_update_garden_skin&)> onComplete, Action onFailed);

    // Buys a skin by its row; covers the game meanwhile. Where the server has other balances than the device,
    // `onSyncCurrencyData` is called in place of `onFailed`.
    void BuySkinItem(const ConfirmMoneyData& price, const DataRow& skin, Action callback, Action onFailed,
                     Action onSyncCurrencyData);

    // The seeds whose houses stand in the town, as elements "slot_1" to "slot_20"; "-1" is an empty place.
    using TowerList = HttpRequester::delegate_RecProc;
    void GetTowerList(TowerList onComplete);
    void UpdateTowerList(const std::vector<std::string>& towerList, TowerList onComplete);
    // How houses look, by seed. The callbacks hear of refusals too.
    void GetTowerSkinsData(std::function<void(response_tower_seed_skin_list&)> onComplete);
    void UpdateTowerSkin(const std::string& seedID, const std::string& skinSprite,
                         std::function<void(response_tower_seed_skin_update&)> onComplete);

    // A house's picture without its "day_" or "night_", as it is stored.
    static std::string AtAnyTime(const std::string& sprite);
};
