#pragma once
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

// For what a sprinkler is full again at once. Type None: not on offer.
namespace Sprinkler {

inline RewardItemInfo Refill(const DataRow& level) {
    const int type = level.Int("charging_item_type");
    if (type == 0) return {};
    return {type == 2 ? RewardItemType::InventoryItem : RewardItemType::Currency, level.Int("charging_item_id"),
            level.Int("charging_item_cnt")};
}

// The best one has no upgrade to buy: its price fills it up.
inline RewardItemInfo RefillOfBest(const DataRow& level) {
    if (level["upgrade"] != "0") return {};
    return {RewardItemType::Currency, level.Int("up_price_type"), level.Int("up_price")};
}

} // namespace Sprinkler
