#pragma once
#include "rewards/UIDailyRewardCalendar.h"

// The calendar of an event, a page for each day. Its presents come by mail.
class UIDailyRewardEvent : public UIDailyRewardCalendar {
public:
    UIDailyRewardEvent() : UIDailyRewardCalendar(EventTypeCode::EventDailyLogin, Tables().LoginReward_Event) {}
    void Fields(FieldList& f) override;

protected:
    void InitSlots() override;
    void Opened() override;
    const Node& Reveal(const UIDailyRewardSlot& day) override;
    void SetDailyReward(int day, const RewardItemInfo& reward) override;

private:
    void ShowEvent();
    Task ShowCloseButton();
    Pager* scrollSnap = nullptr;
    Label* titleText = nullptr;
    Image* eventImage = nullptr;
};
