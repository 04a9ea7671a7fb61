#pragma once
#include "core/data/DataRow.h"

// Items and materials are sold back in bundles of "sell_count" pieces, each bundle for "sell_price".
namespace Selling {

inline bool IsForSale(const DataRow& thing) { return thing.Int("sell_count") > 0 && thing.Int("sell_price") > 0; }

inline int Price(const DataRow& thing, int pieces) {
    return IsForSale(thing) ? pieces / thing.Int("sell_count") * thing.Int("sell_price") : 0;
}

} // namespace Selling
