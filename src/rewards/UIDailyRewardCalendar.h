#pragma once
#include "rewards/UIDailyReward.h"

class UIDailyRewardSlot;

// A calendar with one button, which takes today's present, or closes the window when there is none.
class UIDailyRewardCalendar : public UIDailyReward {
public:
    void Fields(FieldList& f) override;
    void Created() override;

protected:
    using UIDailyReward::UIDailyReward;
    void InitSlots() override;
    void Opened() override { ShowButton(); }
    void ShowButton() { getRewardButton->GetNode().SetActive(true); }
    // Brings the day into view; the stamp comes down in the middle of what it gives.
    virtual const Node& Reveal(const UIDailyRewardSlot& day);
    virtual void SetDailyReward(int day, const RewardItemInfo& reward) = 0; // asks the server for it

    std::vector<UIDailyRewardSlot*> slots;

private:
    void OnClickGetRewardItem();
    void PlayCheckEffect(UIDailyRewardSlot& slot);
    void FinishCheckEffect(UIDailyRewardSlot& slot);

    Button* getRewardButton = nullptr;
    Node* completeEffect = nullptr;
    Node* gridList = nullptr; // holds the days
};
