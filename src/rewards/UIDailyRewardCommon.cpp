/*
 * Asks the server for the day's common reward and, when it answers, shows that reward in a message
 * box.
 */
#include "rewards/UIDailyRewardCommon.h"

#include "core/Cover.h"
#include "core/MainSystem.h"
#include "net/DailyRewardServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"

template class engine::Kind<UIDailyRewardCommon>;

void UIControl::Open_DailyRewardCommonForceReceive(Action onClose) {
    UIBasePanel::Create<UIDailyRewardCommon>().Show(onClose);
}

void UIDailyRewardCommon::SetDailyReward(int day, const RewardItemInfo& reward) {
    ServerBridges::dailyReward.ReceiveDailyRewardCommon(
        day, reward, Awaited(Bound(this, &UIDailyRewardCommon::OnCompleteSetDailyReward)),
        Bound(this, &UIDailyRewardCommon::OnFailedSetDailyReward));
}

void UIDailyRewardCommon::OnCompleteSetDailyReward(const RewardItemInfo& rewardItem) {
    received = {rewardItem};
    // Close is handed to the box as its callback instead of being called here, so the calendar
    // stays until the box runs it.
    MainSystem::RewardItemMessageBox(rewardItem.type, rewardItem.id, rewardItem.count, "",
                                     Bound(this, [this] { Close(); }));
}
