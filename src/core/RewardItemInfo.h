#pragma once
#include "core/ClientConsts.h"
#include "core/DataRow.h"

// One reward: what kind of thing, which one (for currencies 1 coin, 2 star) and how many.
struct RewardItemInfo {
    RewardItemType type = RewardItemType::None;
    int id = 0;
    int count = 0;
};

// What an item or a material turned into.
using CombineRewardItem = RewardItemInfo;

// One entry of the inventory's item or material list, as the item screens hand it on.
struct InvenItemData {
    RewardItemType type = RewardItemType::None;
    DataRow data; // the item's table row
};

// A prize of a gacha machine.
struct GachaRewardData {
    RewardItemType rewardType = RewardItemType::None;
    int reward_ID = 0;
    int reward_Count = 0;
};
