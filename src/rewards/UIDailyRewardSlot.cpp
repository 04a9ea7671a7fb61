#include "rewards/UIDailyRewardSlot.h"

#include "core/MainSystem.h"

static const Kind<UIDailyRewardSlot> kind("UIDailyRewardSlot");

void UIDailyRewardSlot::Fields(FieldList& f) {
    f("itemCount", itemCount)("itemIconImage", itemIconImage)("checkObject", checkObject);
    f("completeImage", completeImage)
        .Maybe("Day", Day)
        .Maybe("itemName", itemName)
        .Maybe("nowReceiveIcon", nowReceiveIcon);
}

void UIDailyRewardSlot::Created() { originalScaleImageIcon = itemIconImage->GetNode().Scale(); }

void UIDailyRewardSlot::Init(std::string_view day, LoginRewardState state) {
    ReciveState = state;
    if (Day) Day->SetText(std::string(day));
    checkObject->SetActive(state == LoginRewardState::NotYet);
    completeImage->SetActive(state == LoginRewardState::AlreadyReceived);
    IconTweenScale(state == LoginRewardState::CanGetIt, 1.2f);
}

void UIDailyRewardSlot::SetReward(const RewardItemInfo& reward) {
    MainSystem::RewardItemInfo(*itemIconImage, itemName, nullptr, reward.type, reward.id, true);
    itemCount->SetText(std::to_string(reward.count));
}

void UIDailyRewardSlot::OnCheckObject() { completeImage->SetActive(true); }

void UIDailyRewardSlot::IconTweenScale(bool enable, float scale) {
    if (nowReceiveIcon) nowReceiveIcon->SetActive(enable);
    Node& icon = itemIconImage->GetNode();
    engine::theTweens.Kill(icon);
    icon.SetScale(originalScaleImageIcon);
    if (enable) TweenScale(icon, originalScaleImageIcon * scale, 1).Loops(-1);
}
