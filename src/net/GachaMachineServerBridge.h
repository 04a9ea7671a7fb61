#pragma once
#include "core/ConfirmData.h"
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"
#include "net/ServerBridge.h"
#include "wire/records/CooltimeRecords.h"
#include "wire/records/InventoryRecords.h"

// The gacha machines. The prize is drawn before the server is asked. When the callback comes, the player has it and has
// paid. A refusal is told to the player.
class GachaMachineServerBridge : public ServerBridge {
public:
    // For free, from time to time.
    void GainMaterialForCoolTime(const RewardItemInfo& prize, Action callback, Action onFailed);
    void GainInventoryForCoolTime(const RewardItemInfo& prize, Action callback, Action onFailed);

    // At the machine's price.
    void AcquireMaterialForCurrency(const DataRow& machine, const RewardItemInfo& prize, Action callback,
                                    Action onFailed);
    void BuyInventoryItem(const DataRow& machine, const RewardItemInfo& prize, Action callback, Action onFailed);

    // Paid with the machine's tickets.
    void AcquireMaterialForItem(const DataRow& machine, const RewardItemInfo& prize, Action callback, Action onFailed);
    void ChangeInventoryItemToInventoryItem(const DataRow& machine, const RewardItemInfo& prize, Action callback,
                                            Action onFailed);

    // The forms of purchases, which the store sends too.
    static Form BuyItemForm(const ConfirmMoneyData& price, int id, int count);
    static Form BuyMaterialForm(const ConfirmMoneyData& price, int id, int count, int endtime);
};
