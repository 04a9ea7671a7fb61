/*
 * Opens the calendar that fits an event and does the work the calendars share. Show fixes the
 * player's day from the stored progress, loads the pictures, and then has the derived class fill
 * its days before the window appears. Rewards gathered in `received` wait until the window has
 * closed, and only then fly to the counters.
 */
#include "rewards/UIDailyReward.h"

#include "assets/ContentVersionChecker.h"
#include "core/Above.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "garden/UIMainSub.h"
#include "net/DailyRewardServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "rewards/UIDailyRewardCommon.h"
#include "rewards/UIDailyRewardEvent.h"
#include "rewards/UIDailyRewardNewbie.h"
#include "rewards/UIDailyRewardVIP.h"
#include "rewards/Words.h"
#include "ui/RewardIcons.h"

void UIControl::Open_DailyReward(EventTypeCode event, int value, Action onClose) {
    switch (event) {
    case EventTypeCode::DailyLogin:
        return UIBasePanel::Create<UIDailyRewardCommon>().Show(std::move(onClose));
    case EventTypeCode::EventDailyLogin:
        return UIBasePanel::Create<UIDailyRewardEvent>().Show(std::move(onClose));
    case EventTypeCode::NewbieDailyLogin:
        return UIBasePanel::Create<UIDailyRewardNewbie>().Show(std::move(onClose));
    case EventTypeCode::VIPDailyReward:
        return UIBasePanel::Create<UIDailyRewardVIP>().Show(value, std::move(onClose));
    default:
        // No window means no closing either, so `onClose` is not run for these events.
        return;
    }
}

void UIDailyReward::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("warningText", warningText)("closeButton", closeButton);
}

void UIDailyReward::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] {
        // While escLock is set the button does nothing. Show and a failed request clear it.
        if (!escLock) Close();
    });
}

void UIDailyReward::Show(Action onClose) {
    onClosed = [this, then = std::move(onClose)] {
        // The exchange empties the list as it hands it over, so the same rewards cannot fly twice.
        MainScene::FlyRewards(std::exchange(received, {}));
        // What is shown here reads the states of the other calendars anew, too.
        if (PublicControl::menu_Sub) PublicControl::menu_Sub->OnLoadCompleteEventList();
        if (then) then();
    };
    received.clear();
    escLock = false;
    Memory::Instance().UpdateRewardEventShownToday(event); // it may be closed on another day
    ContentVersionChecker::CheckContentVersion();
    ServerBridges::dailyReward.CheckDailyRewardEventState();
    ServerBridges::dailyReward.CheckDailyRewardNewbieState();
    const LoginProgress& progress = Progress();
    rewardIndex = progress.lastReceiveDay;
    // lastReceiveDay counts the days taken, which makes it the index of the next one. With 3 taken
    // and today's still open, both indexes are 3 and the text says day 4. If today's is among the
    // 3, the last day reached is index 2.
    lastRewardIndex = progress.todayState == LoginRewardState::AlreadyReceived ? rewardIndex - 1 : rewardIndex;
    warningText->SetText(CanGetIt() ? Format(Text(Words::TodayIsDay), {rewardIndex + 1})
                                    : Format(Text(Words::GiftsTakenUpToDay), {rewardIndex}));
    std::vector<RewardItemInfo> pictures;
    for (const DailyReward& each : rewards.rewardList) pictures.push_back(each.reward);
    // InitSlots waits for the pictures because the slots show them, and Opened waits until the
    // window stands.
    LoadRewardIcons(pictures, Awaited(Bound(this, [this] {
                        InitSlots();
                        ShowWithCallback([this] { Opened(); });
                    })));
}

LoginRewardState UIDailyReward::StateOf(int day) const {
    if (day > lastRewardIndex) return LoginRewardState::NotYet;
    // Only the day last reached depends on today's state; earlier ones count as taken.
    return day < lastRewardIndex ? LoginRewardState::AlreadyReceived : Progress().todayState;
}

bool UIDailyReward::HasRoomFor(const RewardItemInfo& reward) {
    // Other kinds of reward have no limit here. The 0 and the empty text are passed because only
    // the answer is wanted.
    if (reward.type != RewardItemType::MaterialItem || MainSystem::CheckMateInvenLimit(reward.id, 0, "")) return true;
    Say(Words::MaterialBoxFull, SoundIndex::Alert, Bound(this, [this] { Close(); }));
    return false;
}

void UIDailyReward::OnGiftSent() {
    Say(Words::GiftInMailbox, SoundIndex::Success, [] { MainScene::CheckMailCount(); });
    Close();
}

void UIDailyReward::OnFailedSetDailyReward() {
    // The lock has to go first, or the close button would stay dead while the message is up.
    escLock = false;
    Say(Words::DidNotWork, SoundIndex::Alert, Bound(this, [this] { Close(); }));
}
