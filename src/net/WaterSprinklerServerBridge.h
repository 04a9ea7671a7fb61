#pragma once
#include "core/ConfirmData.h"
#include "core/data/DataRow.h"
#include "net/ServerBridge.h"
#include "wire/records/CooltimeRecords.h"
#include "wire/records/FlowerRecords.h"

// What makes flowers ripen sooner: watering cans for one, the sprinkler for all. The sprinkler's own timer runs while
// it fills up; rows are its levels in the table of garden items.
class WaterSprinklerServerBridge : public ServerBridge {
public:
    // A refusal reads the flower and then the cans again: `onSync` follows when both are done, `onFailed` when not.
    void UseWater(int useWaterCount, int flowerID, Action callback, Action onSync, Action onFailed);
    void SyncWaterCanData(Action callback, Action onFailed);

    // The callback gets the reply, also a refusal's; then `onFailed` follows.
    void UseSprinkler(const DataRow& sprinkler, std::function<void(ReduceTimeResult&)> callback, Action onFailed);
    // The free one for a newly found creature.
    void UseSprinkerFindNew(const DataRow& sprinkler, std::function<void(ReduceTimeResult&)> callback, Action onFailed);
    void UpgradeSprinkler(const DataRow& sprinkler, const ConfirmUseItemData& price,
                          std::function<void(ChangeCoolTimeInfoResult&)> callback);
    // Ready again at once.
    void ChargeSprinkler(const DataRow& sprinkler, const ConfirmUseItemData& cost, Action callback);
};
