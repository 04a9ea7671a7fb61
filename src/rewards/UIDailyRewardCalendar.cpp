/*
 * Fills the day slots and runs one button, which takes today's present or closes the window. A
 * press checks the state and the room in the player's store, then plays the stamp on today's slot;
 * SetDailyReward of the derived class runs only when that tween has ended. Slots and rewards share
 * rewardIndex, which counts from 0.
 */
#include "rewards/UIDailyRewardCalendar.h"

#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "rewards/UIDailyRewardSlot.h"
#include "rewards/Words.h"
#include "ui/ShowRows.h"

void UIDailyRewardCalendar::Fields(FieldList& f) {
    UIDailyReward::Fields(f);
    f("getRewardButton", getRewardButton)("completeEffect", completeEffect)("gridList", gridList);
}

void UIDailyRewardCalendar::Created() {
    UIDailyReward::Created();
    slots = gridList->AllBelow<UIDailyRewardSlot>();
    getRewardButton->OnClick([this] { OnClickGetRewardItem(); });
}

void UIDailyRewardCalendar::InitSlots() {
    completeEffect->SetActive(false);
    getRewardButton->GetNode().SetActive(false);
    getRewardButton->label->SetText(Text(CanGetIt() ? Words::TakeTodaysGift : Words::OK));
    ShowRows(slots, rewards.rewardList, [this](UIDailyRewardSlot& slot, const DailyReward& gift, size_t day) {
        slot.Init(gift.text_day, StateOf(static_cast<int>(day)));
        slot.SetReward(gift.reward);
    });
}

void UIDailyRewardCalendar::OnClickGetRewardItem() {
    const auto today = static_cast<size_t>(rewardIndex);
    // The index must fit both lists: with 28 slots and 28 rewards, a rewardIndex of 28 closes the
    // window instead of reading past the end.
    if (!CanGetIt() || today >= std::min(slots.size(), rewards.rewardList.size())) return Close();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (!HasRoomFor(rewards.rewardList[today].reward)) return;
    getRewardButton->GetNode().SetActive(false);
    escLock = true; // until it has been given
    PlayCheckEffect(*slots[today]);
}

const Node& UIDailyRewardCalendar::Reveal(const UIDailyRewardSlot& day) { return day.GetNode(); }

void UIDailyRewardCalendar::PlayCheckEffect(UIDailyRewardSlot& slot) {
    // Reveal has to come before the position is read, as an override may turn a page first.
    completeEffect->SetWorldPosition(Reveal(slot).WorldPosition());
    completeEffect->SetScale(3);
    completeEffect->SetActive(true);
    TweenScale(*completeEffect, {1.2f, 1.2f}, 0.6f).Ease(Ease::OutBounce).Then([this, &slot] {
        FinishCheckEffect(slot);
    });
}

void UIDailyRewardCalendar::FinishCheckEffect(UIDailyRewardSlot& slot) {
    completeEffect->SetActive(false);
    slot.OnCheckObject();
    // The day is sent counted from 1: rewardIndex 4 goes out as day 5 with the reward at index 4.
    SetDailyReward(rewardIndex + 1, rewards.rewardList[static_cast<size_t>(rewardIndex)].reward);
}
