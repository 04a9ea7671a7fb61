/*
 * Draws one quest reward and decides what a touch on it does. The owner gives it content with
 * UpdateRewardContent and its condition with SetState, and takes the touch through onClickAction,
 * which is reached only when the reward is done and still waiting.
 */
#include "rewards/UIQuestRewardSlot.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "rewards/Words.h"
#include "ui/RewardIcons.h"

template class engine::Kind<UIQuestRewardSlot>;

void UIQuestRewardSlot::Fields(FieldList& f) {
    f("button", button)("rewardIconIMG", rewardIconIMG)("rewardCount", rewardCount)("completeImage", completeImage);
    f.Maybe("nowSprite", nowSprite)("isVIP", isVIP);
    f("rewardColorComplete", rewardColorComplete)("rewardColorYet", rewardColorYet);
}

void UIQuestRewardSlot::Created() {
    // Kept before any movement starts, so that Beckon has the true size to work from.
    originalScaleIconSPR = rewardIconIMG->GetNode().Scale();
    button->OnClick([this] { OnClickReward(); });
}

void UIQuestRewardSlot::UpdateRewardContent(const RewardItemInfo& reward) {
    MainSystem::RewardItemInfo(*rewardIconIMG, nullptr, nullptr, reward.type, reward.id, true);
    rewardCount->SetText(std::to_string(reward.count));
}

void UIQuestRewardSlot::SetState(bool complete, bool received) {
    isCompleteState = complete;
    completeImage->SetActive(received);
    rewardIconIMG->color = complete ? rewardColorComplete : rewardColorYet;
    rewardIconIMG->Changed();
    Beckon(rewardIconIMG->GetNode(), originalScaleIconSPR, complete && !received);
}

void UIQuestRewardSlot::SetNowEnable(bool enable) {
    if (nowSprite) nowSprite->SetActive(enable);
}

void UIQuestRewardSlot::OnClickReward() {
    const Memory& memory = Memory::Instance();
    auto tell = [&](int text) { Say(text); };
    // The visible check mark doubles as the record of a taken reward, so SetState must have run
    // before a touch means anything. The checks go from taken to not done to no pass, and the
    // first that fits ends the touch.
    if (completeImage->Active()) return;
    if (!isCompleteState) return tell(Words::QuestNotDone);
    if (isVIP && !memory.VIP_Data.IsEnableVIP()) return tell(Words::ForRoyalGardeners);
    if (onClickAction) onClickAction();
}
