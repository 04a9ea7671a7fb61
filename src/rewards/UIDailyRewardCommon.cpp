#include "rewards/UIDailyRewardCommon.h"

#include "core/MainSystem.h"
#include "net/DailyRewardServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UIControl.h"

template class engine::Kind<UIDailyRewardCommon>;
template class Opens<UIDailyRewardCommon, UIControl::Open_DailyRewardCommon>;
template class Opens<UIDailyRewardCommon, UIControl::Open_DailyRewardCommonForceReceive>;

void UIDailyRewardCommon::SetDailyReward(int day, const RewardItemInfo& reward) {
    ServerBridges::dailyReward.ReceiveDailyRewardCommon(
        day, reward, Awaited(Bound(this, &UIDailyRewardCommon::OnCompleteSetDailyReward)),
        Bound(this, &UIDailyRewardCommon::OnFailedSetDailyReward));
}

void UIDailyRewardCommon::OnCompleteSetDailyReward(const RewardItemInfo& rewardItem) {
    received = {rewardItem};
    MainSystem::RewardItemMessageBox(rewardItem.type, rewardItem.id, rewardItem.count, "",
                                     Bound(this, [this] { Close(); }));
}
