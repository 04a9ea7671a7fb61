/*
 * Shows one day of a calendar: Init sets veil, stamp and movement from the state, and SetReward
 * fills in the picture and the texts.
 */
#include "rewards/UIDailyRewardSlot.h"

#include "core/MainSystem.h"
#include "ui/RewardIcons.h"

template class engine::Kind<UIDailyRewardSlot>;

void UIDailyRewardSlot::Fields(FieldList& f) {
    f("itemCount", itemCount)("itemIconImage", itemIconImage)("checkObject", checkObject);
    // Fields named by Maybe can be absent from a layout, so Day and nowReceiveIcon are tested
    // before use.
    f("completeImage", completeImage)
        .Maybe("Day", Day)
        .Maybe("itemName", itemName)
        .Maybe("nowReceiveIcon", nowReceiveIcon);
}

// Kept before the icon first moves, so that each Init gives Beckon the same scale.
void UIDailyRewardSlot::Created() { originalScaleImageIcon = itemIconImage->GetNode().Scale(); }

void UIDailyRewardSlot::Init(std::string_view day, LoginRewardState state) {
    ReciveState = state;
    if (Day) Day->SetText(std::string(day));
    checkObject->SetActive(state == LoginRewardState::NotYet);
    completeImage->SetActive(state == LoginRewardState::AlreadyReceived);
    const bool isToday = state == LoginRewardState::CanGetIt;
    if (nowReceiveIcon) nowReceiveIcon->SetActive(isToday);
    Beckon(itemIconImage->GetNode(), originalScaleImageIcon, isToday);
}

void UIDailyRewardSlot::SetReward(const RewardItemInfo& reward) {
    MainSystem::RewardItemInfo(*itemIconImage, itemName, nullptr, reward.type, reward.id, true);
    itemCount->SetText(std::to_string(reward.count));
}

// Only the picture changes; ReciveState keeps its value until the next Init.
void UIDailyRewardSlot::OnCheckObject() { completeImage->SetActive(true); }
