#pragma once
#include "core/Memory.h"
#include "core/Tables.h"
#include "ui/UIBasePanel.h"

// What the calendars of login rewards have in common: which day it is, what each day shows, and that nobody is asked
// twice on a day. The days themselves are up to each calendar.
class UIDailyReward : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // Opens with its pictures loaded; `onClose` runs when it has gone.
    using UIBasePanel::Show;
    void Show(Action onClose);

protected:
    UIDailyReward(EventTypeCode event, const RewardDataList& rewards) : rewards(rewards), event(event) {}

    virtual void InitSlots() = 0; // fills the days
    virtual void Opened() {}      // once the window stands
    // Of the player's day, counted from 0.
    LoginRewardState StateOf(int day) const;
    const LoginProgress& Progress() const { return Memory::Instance().Calendars[event]; }
    bool CanGetIt() const { return Progress().todayState == LoginRewardState::CanGetIt; }
    // Tells the player and closes when his material store is full.
    bool HasRoomFor(const RewardItemInfo& reward);
    void OnGiftSent(); // to the mailbox
    void OnFailedSetDailyReward();

    const RewardDataList& rewards;
    Label* warningText = nullptr;
    int rewardIndex = 0;                  // the day that is next
    int lastRewardIndex = 0;              // the last that has been reached
    std::vector<RewardItemInfo> received; // flies to the player's counters when the window has gone

private:
    Button* closeButton = nullptr;
    const EventTypeCode event;
};
