#pragma once
#include "core/data/ClientConsts.h"

// One reward: what kind of thing, which one (for currencies 1 coin, 2 star) and how many.
struct RewardItemInfo {
    RewardItemType type = RewardItemType::None;
    int id = 0;
    int count = 0;
    bool bySkill = false; // a badge has brought it
};

// What an item or a material turned into.
using CombineRewardItem = RewardItemInfo;
