#pragma once
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// One entry of the inventory's item or material list, as the item screens hand it on.
struct InvenItemData {
    RewardItemType type = RewardItemType::None;
    DataRow data; // the item's table row
};
