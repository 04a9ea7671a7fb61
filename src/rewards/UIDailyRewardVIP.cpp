/*
 * Opens for one pass: Show reads its row, sets the texts and two rewards, starts the countdown and
 * loads the icons before the window appears. ShowToday paints slots and button from the day's
 * state, and runs again from the WatchDay callback. The confirm button asks the server while the
 * state is CanGetIt and otherwise just closes. Close notes the window as shown today, and OnClose
 * stops the countdown.
 */
#include "rewards/UIDailyRewardVIP.h"

#include "assets/ContentVersionChecker.h"
#include "core/ServerClock.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "net/DailyRewardServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "rewards/UIDailyRewardSlot.h"
#include "rewards/Words.h"
#include "ui/RewardIcons.h"
#include "ui/UIVipIcons.h"

template class engine::Kind<UIDailyRewardVIP>;

namespace {

VipState& Passes() { return Memory::Instance().VIP_Data; }

RewardItemInfo RewardOf(const DataRow& pass, const char* type, const char* id, const char* count) {
    return {static_cast<RewardItemType>(pass.Int(type)), pass.Int(id), pass.Int(count)};
}

} // namespace

void UIDailyRewardVIP::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("vipIcon", vipIcon)("gridList", gridList)("titleText", titleText)("rewardText", rewardText);
    f("expireTime", expireTime)("expireTimeText", expireTimeText);
    f("closeButton", closeButton)("shopButton", shopButton)("confirmButton", confirmButton);
}

void UIDailyRewardVIP::Created() {
    UIBasePanel::Created();
    // A window left open across the change of day is painted anew, which keeps vipState and the
    // button's caption in step.
    ServerClock::WatchDay(*this, [this] { ShowToday(); });
    slots = gridList->AllBelow<UIDailyRewardSlot>();
    closeButton->OnClick([this] { Close(); });
    shopButton->OnClick([this] { OnClickGoShop(); });
    confirmButton->OnClick([this] { OnClickGetReward(); });
}

void UIDailyRewardVIP::Show(int id, Action onClose) {
    // Stored first, since an unknown pass closes the window a few lines below.
    onClosed = std::move(onClose);
    ContentVersionChecker::CheckContentVersion();
    vipID = id;
    // Both buttons stay hidden until OnCompleteShow, so neither can be pressed while the icons
    // load.
    shopButton->GetNode().SetActive(false);
    confirmButton->GetNode().SetActive(false);
    const DataRow pass = Tables().VipLocalData[vipID];
    if (!pass) {
        Say(Words::PassNotFound);
        return Close();
    }
    rewardItemInfos = {RewardOf(pass, "item1_type", "item1_id", "Reward1_Count"),
                       RewardOf(pass, "item2_type", "item2_id", "Reward2_Count")};
    titleText->SetText(pass["Title"]);
    rewardText->SetText(pass.Text("Comment"));
    vipIcon->UpdateVIPIcon(vipID);
    const bool isActive = Passes().IsEnableVIP(vipID);
    expireTime->SetActive(isActive);
    countdown.Stop();
    // Started for an active pass only: UpdateRemainingDays ends by closing the window, which would
    // shut it at once on a player without one.
    if (isActive) countdown = Start(UpdateRemainingDays());

    LoadRewardIcons({rewardItemInfos.begin(), rewardItemInfos.end()}, Awaited(Bound(this, [this] {
                        ShowToday();
                        ShowWithCallback([this] { OnCompleteShow(); });
                    })));
}

void UIDailyRewardVIP::ShowToday() {
    vipState = Passes().IsRewardAcquisition(vipID);
    confirmButton->label->SetText(Text(vipState == LoginRewardState::CanGetIt ? Words::Take : Words::Close));
    for (size_t i = 0; i < slots.size(); ++i) {
        // A reward of type None or with id 0 counts as absent, so a pass with one reward shows one
        // slot. Slots beyond the two rewards are hidden too.
        const bool isThere =
            i < rewardItemInfos.size() && rewardItemInfos[i].type != RewardItemType::None && rewardItemInfos[i].id != 0;
        slots[i]->GetNode().SetActive(isThere);
        if (!isThere) continue;
        slots[i]->Init("", vipState);
        slots[i]->SetReward(rewardItemInfos[i]);
    }
}

void UIDailyRewardVIP::OnCompleteShow() {
    shopButton->GetNode().SetActive(!Passes().IsEnableVIP(vipID));
    confirmButton->GetNode().SetActive(true);
}

Task UIDailyRewardVIP::UpdateRemainingDays() {
    // The pass is looked up anew each second instead of being kept across the wait, so the pointer
    // is never older than one round.
    while (const VipState::VIP* pass = Passes().GetVIP(vipID)) {
        // A tick is 100 nanoseconds.
        constexpr int64_t ticksPerSecond = 10'000'000;
        const int64_t left = (pass->expireDate.Ticks() - ServerClock::Now().Ticks()) / ticksPerSecond;
        if (left <= 0) break;
        // With 93784 seconds left this gives 1 day, 2 hours, 3 minutes and 4 seconds.
        expireTimeText->SetText(
            Format(Text(Words::PassTimeLeft), {left / 86400, left / 3600 % 24, left / 60 % 60, left % 60}));
        co_await Seconds(1);
    }
    // Reached when the time has run out or the pass is no longer found.
    Close();
}

// --- What the player does

void UIDailyRewardVIP::OnClickGoShop() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_ShopStore(StoreCategory::Package);
    Close();
}

void UIDailyRewardVIP::OnClickGetReward() {
    if (vipState != LoginRewardState::CanGetIt) return Close();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Hidden so that a second press cannot send a second request while the answer is awaited.
    confirmButton->GetNode().SetActive(false);
    countdown.Stop(); // the answer closes the window
    auto given = [this] {
        Say(Words::TookTodaysGifts, SoundIndex::Success);
        Close();
    };
    // A failure closes the window as well, but without the message and sound of success.
    ServerBridges::dailyReward.GetDailyRewardVIPState(vipID, rewardItemInfos[0], rewardItemInfos[1], Bound(this, given),
                                                      Bound(this, [this] { Close(); }));
}

// --- The end

void UIDailyRewardVIP::Close() {
    Memory::Instance().UpdateRewardEventShownToday(EventTypeCode::VIPDailyReward);
    UIBasePanel::Close();
}

void UIDailyRewardVIP::OnClose() {
    countdown.Stop();
    UIBasePanel::OnClose();
}
