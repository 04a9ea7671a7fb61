#pragma once
#include "core/Memory.h"
#include "ui/UIBasePanel.h"

class UIDailyRewardSlot;
class UIVipIcons;

// What a pass brings its owner each day, how long it still runs, and the way to the store for who has none.
class UIDailyRewardVIP : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // `onClose` runs when it has gone.
    using UIBasePanel::Show;
    void Show(int vipID, Action onClose);
    void Close() override;

protected:
    void OnClose() override;

private:
    void ShowToday();
    void OnCompleteShow();
    Task UpdateRemainingDays();
    void OnClickGoShop();
    void OnClickGetReward();

    UIVipIcons* vipIcon = nullptr;
    Node* gridList = nullptr; // holds the slots
    Label* titleText = nullptr;
    Label* rewardText = nullptr;
    Node* expireTime = nullptr; // around its text
    Label* expireTimeText = nullptr;
    Button* closeButton = nullptr;
    Button* shopButton = nullptr;
    Button* confirmButton = nullptr;
    std::vector<UIDailyRewardSlot*> slots;

    std::array<RewardItemInfo, 2> rewardItemInfos;
    int vipID = 0;
    LoginRewardState vipState = LoginRewardState::NotYet;
    TaskHandle countdown;
};
