#pragma once
#include "core/RewardItemInfo.h"
#include "net/ServerBridge.h"
#include "net/records/InventoryRecords.h"

// Turns items and materials into money. The caller shows the loading cover and closes it in his callback, which comes
// when the server has agreed; a refusal closes it and tells the player.
class InventoryServerBridge : public ServerBridge {
public:
    void SellInventoryItem(const InvenItemData& item, int count, int price,
                           std::function<void(const response_ChangeInventoryItemToCurrency&)> callback);
    void SellMaterialItem(const InvenItemData& material, int count, int price,
                          std::function<void(const SellMaterialResult&)> callback);
    void Fail_Connect(int result, const std::string& message) override;
};
