/*
 * Fills one row of the invitation rewards from its table row; whether the step is reached is
 * decided by the caller, and only the check mark depends on it.
 */
#include "social/UIFriendInviteRewardSlot.h"

#include "core/Memory.h"
#include "core/Tables.h"

template class engine::Kind<UIFriendInviteRewardSlot>;

void UIFriendInviteRewardSlot::Fields(FieldList& f) {
    f("itemImage", itemImage)("rewardDayText", rewardDayText)("rewardValueText", rewardValueText);
    f("checkObject", checkObject);
}

void UIFriendInviteRewardSlot::Set(const DataRow& step, bool isReached) {
    rewardDayText->SetText(step["text"]);
    rewardValueText->SetText(step["value"]);
    checkObject->SetActive(isReached);
    itemImage->SetSprite(Icon(step["icon"]));
}
