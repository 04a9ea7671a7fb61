#pragma once
#include "rewards/UIDailyRewardCalendar.h"

// The calendar of four weeks that never ends. Its presents are given at once.
class UIDailyRewardCommon : public UIDailyRewardCalendar {
public:
    UIDailyRewardCommon() : UIDailyRewardCalendar(EventTypeCode::DailyLogin, Memory::Instance().LoginReward_Common) {}

protected:
    void SetDailyReward(int day, const RewardItemInfo& reward) override;

private:
    void OnCompleteSetDailyReward(const RewardItemInfo& rewardItem);
};
