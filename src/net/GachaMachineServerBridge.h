#pragma once
#include "core/ConfirmData.h"
#include "core/RewardItemInfo.h"
#include "net/ServerBridge.h"
#include "wire/records/CooltimeRecords.h"
#include "wire/records/InventoryRecords.h"

// The gacha machines. The prize is drawn before the server is asked; what it confirms the caller puts into the
// inventory himself, and he closes the loading cover. A refusal closes it and tells the player, but for free draws:
// their callback gets every reply.
class GachaMachineServerBridge : public ServerBridge {
public:
    template <class Reply>
    using Callback = std::function<void(Reply&)>;

    void GainMaterialForCoolTime(const RewardItemInfo& prize, Callback<GainMaterialForCoolTimeResult> callback);
    void GainInventoryForCoolTime(const RewardItemInfo& prize, Callback<GainInventoryForCoolTimeResult> callback);

    // `currencyType` is the machine's "price_type".
    void AcquireMaterialForCurrency(std::string_view currencyType, const DataRow& machine, const RewardItemInfo& prize,
                                    Callback<AcquireMaterialForCurrencyResult> callback, Action onFailed);
    void BuyInventoryItem(std::string_view currencyType, const DataRow& machine, const RewardItemInfo& prize,
                          Callback<response_BuyInventoryItem> callback, Action onFailed);

    // Paid with the machine's tickets.
    void AcquireMaterialForItem(const DataRow& machine, const RewardItemInfo& prize,
                                Callback<AcquireMaterialForItemResult> callback, Action onFailed);
    void ChangeInventoryItemToInventoryItem(const DataRow& machine, const RewardItemInfo& prize,
                                            Callback<response_ChangeInventoryItemToInventoryItem> callback,
                                            Action onFailed);

    void Fail_Connect(int result, const std::string& message) override;

    // The forms of purchases, which the store sends too.
    static Form BuyItemForm(const ConfirmMoneyData& price, int id, int count);
    static Form BuyMaterialForm(const ConfirmMoneyData& price, int id, int count, int endtime);
};
