#pragma once
#include "rewards/UIDailyReward.h"

class UIDailyRewardNewbieSlot;

// The newcomers' first days. A touch on today's takes its present, which comes by mail, or opens the choice.
class UIDailyRewardNewbie : public UIDailyReward {
public:
    UIDailyRewardNewbie() : UIDailyReward(EventTypeCode::NewbieDailyLogin, Tables().LoginReward_Newbie) {}
    void Fields(FieldList& f) override;
    void Created() override;

protected:
    void InitSlots() override;

private:
    void OnClickRewardItem(int index);
    void Choose(int index);
    void SetDailyReward(const RewardItemInfo& reward);

    Node* gridList = nullptr; // holds the days
    std::vector<UIDailyRewardNewbieSlot*> slots;
    std::map<int, std::vector<DailyReward>> rewardList; // by day, from 0: more than one to choose among
};
