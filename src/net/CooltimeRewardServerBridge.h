#pragma once
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"
#include "net/ServerBridge.h"
#include "wire/records/CooltimeRecords.h"

// Rewards that creatures of the garden and the town bring every so often: coins and stars, items, materials. Each
// starts its timer anew. The reward is drawn before the server is asked; what it confirms is applied here, then one of
// the callbacks comes.
class CooltimeRewardServerBridge : public ServerBridge {
public:
    using MoneyCallback = std::function<void(GainMoneyForCoolTimeResult&)>;
    using StarCallback = std::function<void(GainStarForCoolTimeResult&)>;

    // `visitor` is the row whose "cooltime" says when the next one comes.
    void GetCurrency(CooltimeType timer, const DataRow& visitor, const RewardItemInfo& reward,
                     MoneyCallback callbackMoney, StarCallback callbackStar, Action onFailed);
    void GetInventoryItem(CooltimeType timer, const DataRow& visitor, const RewardItemInfo& reward,
                          std::function<void(GainInventoryForCoolTimeResult&)> callback, Action onFailed);
    void GetMaterialItem(CooltimeType timer, const DataRow& visitor, const RewardItemInfo& reward,
                         std::function<void(GainMaterialForCoolTimeResult&)> callback, Action onFailed);
};
