#pragma once
#include "core/InvenItemData.h"
#include "core/RewardItemInfo.h"
#include "net/ServerBridge.h"
#include "wire/records/InventoryRecords.h"

// Turns items and materials into money or into other things. The callback comes when the server has
// agreed; a refusal is told to the player.
class InventoryServerBridge : public ServerBridge {
public:
    void SellInventoryItem(const InvenItemData& item, int count, int price,
                           std::function<void(const response_ChangeInventoryItemToCurrency&)> callback);
    void SellMaterialItem(const InvenItemData& material, int count, int price,
                          std::function<void(const SellMaterialResult&)> callback);

    // The reward is what the combine panel has drawn; the row says how many are used up, and the price. Only items and
    // materials combine, and only into each other: anything else counts as refused.
    void CombineItem(const InvenItemData& item, const CombineRewardItem& reward,
                     std::function<void(const CombineRewardItem&)> callback);
    // For rows that all have to wait once one of them was combined.
    void CombineInventoryItemWithCooltime(const InvenItemData& item, const CombineRewardItem& reward, Action callback);

private:
    template <class Reply>
    void Exchange(const char* page, Form form, Action apply);
    static Form ExchangeForm(const InvenItemData& item, const CombineRewardItem& reward);
    static void ApplyCombine(const InvenItemData& item, const CombineRewardItem& reward);
};
