#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "core/data/ClientConsts.h"

// A day of a calendar: its reward, a stamp once it was taken, a veil before its time. Today's moves until it is taken.
class UIDailyRewardSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Init(std::string_view day, LoginRewardState state);
    void SetReward(const RewardItemInfo& reward);
    void OnCheckObject(); // the stamp

    LoginRewardState ReciveState = LoginRewardState::NotYet;

protected:
    Label* Day = nullptr;
    Label* itemCount = nullptr;
    Label* itemName = nullptr; // some have none
    Image* itemIconImage = nullptr;
    Node* checkObject = nullptr;
    Node* completeImage = nullptr;
    Node* nowReceiveIcon = nullptr; // around today's

private:
    Vec2 originalScaleImageIcon{1, 1};
};
