#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

struct DailyReward {
    std::string text_day;
    RewardItemInfo reward;
    int day = 0; // those of one day are to choose among

    static RewardItemInfo Of(const DataRow& row) {
        return {static_cast<RewardItemType>(row.Int("reward_type")), row.Int("reward_id"), row.Int("reward_count")};
    }
};

// A programme of daily login rewards: the common one, an event's, or the newcomers'.
struct RewardDataList {
    int rewardVersion = 0;
    std::vector<DailyReward> rewardList;
    int maxRewardCount = 0;
};

// How far the player has come with one. Before the server has told, there is nothing to take.
struct LoginProgress {
    bool isEnableRewardSystem = false;
    int lastReceiveDay = 0;
    int receiveDatetime = 0; // the day of the last receipt as the number yyyyMMdd
    LoginRewardState todayState = LoginRewardState::AlreadyReceived;
    DateTime nextTime;
};
