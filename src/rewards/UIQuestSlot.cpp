/*
 * Fills the row of one quest and passes touches on its two rewards to the owner together with the
 * quest they belong to. UpdateContent has to come first, because it sets the quest that the
 * touches and ReceivedRewards go by.
 */
#include "rewards/UIQuestSlot.h"

#include "core/Memory.h"
#include "rewards/UIQuestRewardSlot.h"
#include "ui/UIGaugeBar.h"

template class engine::Kind<UIQuestSlot>;

void UIQuestSlot::Fields(FieldList& f) {
    f("titleText", titleText)("rateText", rateText)("rateBar", rateBar)("check", check);
    f("reward", reward)("rewardVIP", rewardVIP);
}

void UIQuestSlot::Created() {
    for (UIQuestRewardSlot* slot : {reward, rewardVIP})
        slot->onClickAction = [this, slot] {
            // questType is read at the touch, so this handler, set once, stays right when the row
            // is given another quest.
            if (onClickReward) onClickReward(questType, slot->isVIP);
        };
}

bool UIQuestSlot::UpdateContent(const QuestData::QuestInfo& info, bool isUseVIP) {
    QuestData& quests = Memory::Instance().Quest;
    questType = info.questType;
    const QuestData::QuestState& state = quests.GetQuestState(questType);
    const int limit = quests.QuestValueLimit(questType);
    const bool complete = state.value >= limit;
    check->SetActive(complete);
    // The text stops at the limit: 12 of 10 reads "10/10". The bar gets the plain ratio, here 1.2,
    // and a limit of 0 is divided as 1.
    rateText->SetText(Format("{0}/{1}", {std::min(state.value, limit), limit}));
    rateBar->UpdateBar(static_cast<float>(state.value) / static_cast<float>(std::max(1, limit)));
    titleText->SetText(Format(info.questName, {limit}));
    reward->UpdateRewardContent(quests.QuestRewardItem(questType, false));
    reward->SetState(complete, state.reward != 0);
    rewardVIP->GetNode().SetActive(isUseVIP);
    rewardVIP->UpdateRewardContent(quests.QuestRewardItem(questType, true));
    rewardVIP->SetState(complete, state.rewardVIP != 0);
    return complete;
}

int UIQuestSlot::ReceivedRewards(bool isUseVIP) const {
    const QuestData::QuestState& state = Memory::Instance().Quest.GetQuestState(questType);
    // Gives 0 to 2; the pass reward counts only while it is in use.
    return (state.reward != 0) + (isUseVIP && state.rewardVIP != 0);
}
