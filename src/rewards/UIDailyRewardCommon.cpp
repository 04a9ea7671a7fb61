#include "rewards/UIDailyRewardCommon.h"

#include "core/Above.h"
#include "core/MainSystem.h"
#include "net/DailyRewardServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UIControl.h"

template class engine::Kind<UIDailyRewardCommon>;
template class Opens<UIDailyRewardCommon, UIControl::Open_DailyRewardCommon>;
template class Opens<UIDailyRewardCommon, UIControl::Open_DailyRewardCommonForceReceive>;

void UIDailyRewardCommon::SetDailyReward(int day, const DataRow& reward) {
    ServerBridges::dailyReward.ReceiveDailyRewardCommon(day, reward["reward_type"], reward["reward_id"],
                                                        reward["reward_count"],
                                                        Bound(this, &UIDailyRewardCommon::OnCompleteSetDailyReward),
                                                        Bound(this, &UIDailyRewardCommon::OnFailedSetDailyReward));
}

void UIDailyRewardCommon::OnCompleteSetDailyReward(const RewardItemInfo& rewardItem) {
    UIControl::CloseLoading();
    received = {rewardItem};
    MainSystem::RewardItemMessageBox(rewardItem.type, rewardItem.id, rewardItem.count, "", Bound(this, [this] {
                                         Close();
                                         MainScene::ShowUserInfo();
                                     }));
}
