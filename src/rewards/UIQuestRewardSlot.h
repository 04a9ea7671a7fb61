#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"

// A reward of the daily quests. It moves while it waits to be taken; a touch before that says what is missing.
class UIQuestRewardSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void UpdateRewardContent(const RewardItemInfo& reward);
    // `complete`: what it is given for is done.
    void SetState(bool complete, bool received);
    void SetNowEnable(bool enable); // the track's place of today

    bool isVIP = false;
    Action onClickAction; // to take it

private:
    void OnClickReward();

    Button* button = nullptr;
    Image* rewardIconIMG = nullptr;
    Label* rewardCount = nullptr;
    Node* completeImage = nullptr;
    Node* nowSprite = nullptr; // those in rows have none
    Color rewardColorComplete, rewardColorYet = Color().WithAlpha(0.34f);
    Vec2 originalScaleIconSPR{1, 1};
    bool isCompleteState = false;
};
