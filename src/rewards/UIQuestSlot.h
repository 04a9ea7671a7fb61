#pragma once
#include "core/QuestData.h"

class UIGaugeBar;
class UIQuestRewardSlot;

// One of today's quests: how far the player is, and its rewards.
class UIQuestSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // True when it is done.
    bool UpdateContent(const QuestData::QuestInfo& info, bool isUseVIP);
    int ReceivedRewards(bool isUseVIP) const; // how many of them are taken

    std::function<void(QuestType, bool isVIP)> onClickReward;

private:
    Label* titleText = nullptr;
    Label* rateText = nullptr;
    UIGaugeBar* rateBar = nullptr;
    Node* check = nullptr;
    UIQuestRewardSlot* reward = nullptr;
    UIQuestRewardSlot* rewardVIP = nullptr;
    QuestType questType = QuestType::HarvestGnarlet;
};
