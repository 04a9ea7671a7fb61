#pragma once
#include "core/ConfirmData.h"
#include "core/PlayerRecords.h"
#include "core/rules/RePottingData.h"
#include "net/ServerBridge.h"
#include "wire/records/FlowerRecords.h"

// The garden's flowers. At each harvest the client draws what grows next and for how long, and the server records it.
class GardenFlowerServerBridge : public ServerBridge {
public:
    // All flowers, at start.
    void GetFlowerData(Action callback, Action onFailed);
    // One flower as the server has it.
    void SyncFlower(int flowerID, Action callback, Action onFailed);
    // Coins and creature are added before the callback.
    void HarvestFlower(int flowerID, bool isRotationFlower, const Cooltime& pot,
                       std::function<void(HarvestResult_v2&)> callback, Action onFailed);
    // The next rare creature of a pot, for currency.
    void GetRareGnarlet(const ConfirmMoneyData& price, const std::string& nextRareGnarletID,
                        std::function<void(IncGnarletCurrencyResult&)> callback);
    // Puts a rare or better creature of the seed in the place of what grows.
    void ChangeFlowerToRareOrHigher(int flowerID, const DataRow& seed, const RePottingData::Costs& costs,
                                    Action callback);
    static int DrawGrowTime(const DataRow& gnarlet); // seconds

private:
    // What a flower grows after a harvest.
    struct Next {
        std::string id;
        GnarType rare = GnarType::Normal;
        int seconds = 0;
    };
    static Next DrawNext(bool isRotationFlower, const Cooltime& pot);
};
