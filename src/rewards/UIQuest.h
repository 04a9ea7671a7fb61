#pragma once
#include "core/RewardItemInfo.h"
#include "ui/UIBasePanel.h"

class UIQuestRewardSlot;
class UIQuestSlot;

// Today's quests, and the track of days on which all were done. Both give a second reward to holders of a pass.
class UIQuest : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    // Appears once the server has what it refused earlier, and has told how far the player is.
    void Show() override;
    void Close() override;
    void UpdateQuestList();

protected:
    void OnClose() override;

private:
    void SetUp();
    void UpdateTrack(const std::vector<UIQuestRewardSlot*>& slots, bool isVIP, int completed);
    void OnClick_GetReward(QuestType quest, bool isVIP);
    void OnClick_GetTotalReward(size_t index, bool isVIP);
    Action Taken(const RewardItemInfo& reward); // for the bridge, once it has given it
    void OnRefused();

    Button* closeButton = nullptr;
    std::vector<UIQuestSlot*> questSlots;
    std::vector<UIQuestRewardSlot*> totalRewardSlots, totalRewardVIPSlots;
    std::vector<Node*> completeContents; // of the track
    std::vector<Node*> vipContents;
    Node* completeText = nullptr; // nothing is left for today

    bool isRewardVIP = false, isUseCompleteReward = false;
    std::vector<RewardItemInfo> taken; // since it was opened
};
