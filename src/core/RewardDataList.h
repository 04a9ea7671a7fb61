#pragma once
#include "core/Game.h"
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// A programme of daily login rewards: the common one, an event's, or the newcomers'.
struct RewardDataList {
    int rewardVersion = 0;
    DataRows rewardList; // one row a day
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
