#pragma once
#include "core/ConfirmData.h"
#include "core/data/DataRow.h"
#include "net/ServerBridge.h"
#include "wire/records/BadgeRecords.h"

// The badge shop, which sells badges and emoticons. The caller has drawn which badge it will be; a refusal
// is told to the player.
class RuvuveruvuServerBridge : public ServerBridge {
public:
    // At the shop's price for badges.
    void BuyBadgeItem(const std::string& resultBadgeID, std::function<void(BuyBadgeResponse&)> callback,
                      Action onFailed);
    // For tickets.
    void BuyBadgeItemWithInventoryItem(int useItemID, int useItemCount, const std::string& resultBadgeID,
                                       std::function<void(response_ChangeInventoryItemToBadgeItem&)> callback,
                                       Action onFailed);
    // At the price in its row; covers the game meanwhile.
    void BuyEmoticonItem(const DataRow& emoticon, Action callback, Action onFailed);

private:
    void Buy(const std::string& id, const ConfirmMoneyData& price, std::function<void(BuyBadgeResponse&)> callback,
             Action onFailed);
};
