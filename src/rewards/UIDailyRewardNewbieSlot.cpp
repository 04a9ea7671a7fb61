/*
 * Adds a button that passes touches on to onClick, and a way to show a choice in place of one
 * reward.
 */
#include "rewards/UIDailyRewardNewbieSlot.h"

#include "core/Memory.h"

template class engine::Kind<UIDailyRewardNewbieSlot>;

void UIDailyRewardNewbieSlot::Fields(FieldList& f) {
    UIDailyRewardSlot::Fields(f);
    f("slotButton", slotButton);
}

void UIDailyRewardNewbieSlot::Created() {
    UIDailyRewardSlot::Created();
    slotButton->OnClick([this] {
        if (onClick) onClick();
    });
}

void UIDailyRewardNewbieSlot::SetChoice(const std::string& icon, const std::string& name, std::string info) {
    itemIconImage->SetSprite(Icon(icon));
    itemName->SetText(name);
    // The count is emptied, as the presents to choose from may differ in theirs.
    itemCount->SetText("");
    InfoText = std::move(info);
}
