#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// What the player gets when so many have come with his code.
class UIFriendInviteRewardSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Set(const DataRow& step, bool isReached);

private:
    Image* itemImage = nullptr;
    Label *rewardDayText = nullptr, *rewardValueText = nullptr;
    Node* checkObject = nullptr;
};
