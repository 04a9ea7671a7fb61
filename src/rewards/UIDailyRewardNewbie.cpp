/*
 * Shows days that hold either one reward or several to choose from. InitSlots groups the rewards
 * by day; a touch goes through OnClickRewardItem straight to SetDailyReward, or by way of Choose,
 * whose window calls back with the pick. Slots, rewardIndex and the keys of rewardList count from
 * 0, while the day in the tables and the one sent to the server count from 1.
 */
#include "rewards/UIDailyRewardNewbie.h"

#include "core/SoundSystem.h"
#include "core/TableRows.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "net/DailyRewardServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "rewards/UIDailyRewardNewbieSlot.h"
#include "rewards/Words.h"

template class engine::Kind<UIDailyRewardNewbie>;

namespace {

// What the settings say of the `number`th day with a choice.
std::string ChoiceSetting(const char* name, int number) { return Setting(Format(name, {number}), "-"); }
// The setting holds the number of a text, not the text itself, hence the way through ToInt.
std::string ChoiceText(const char* name, int number) { return Text(QorExtensions::ToInt(ChoiceSetting(name, number))); }

} // namespace

void UIDailyRewardNewbie::Fields(FieldList& f) {
    UIDailyReward::Fields(f);
    f("gridList", gridList);
}

void UIDailyRewardNewbie::Created() {
    UIDailyReward::Created();
    slots = gridList->AllBelow<UIDailyRewardNewbieSlot>();
    for (size_t i = 0; i < slots.size(); ++i)
        slots[i]->onClick = [this, index = static_cast<int>(i)] { OnClickRewardItem(index); };
}

void UIDailyRewardNewbie::InitSlots() {
    rewardList.clear();
    // Day 1 lands under key 0. A day that is listed three times becomes a choice of three.
    for (const DailyReward& each : rewards.rewardList) rewardList[each.day - 1].push_back(each);
    int choice = 0;
    for (size_t i = 0; i < slots.size(); ++i) {
        const auto found = rewardList.find(static_cast<int>(i));
        slots[i]->GetNode().SetActive(found != rewardList.end());
        if (found == rewardList.end()) continue;
        const std::vector<DailyReward>& rewards = found->second;
        slots[i]->Init(rewards[0].text_day, StateOf(static_cast<int>(i)));
        if (rewards.size() == 1) {
            slots[i]->SetReward(rewards[0].reward);
            continue;
        }
        // Counts only the days with a choice, not all days: if days 2 and 5 have one, they read
        // newbie_daily_reward1_icon and newbie_daily_reward2_icon.
        ++choice;
        slots[i]->SetChoice(ChoiceSetting("newbie_daily_reward{0}_icon", choice),
                            ChoiceText("newbie_daily_reward{0}_text", choice),
                            ChoiceText("newbie_daily_reward{0}_info_text", choice));
    }
}

void UIDailyRewardNewbie::OnClickRewardItem(int index) {
    // Days before rewardIndex no longer answer. Later ones do: a choice can be looked at ahead of
    // time, while a single reward only says that it is too early.
    if (index < rewardIndex) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Cancel);
    const std::vector<DailyReward>& rewards = rewardList[index];
    if (rewards.size() > 1) return Choose(index);
    if (slots[static_cast<size_t>(index)]->ReciveState == LoginRewardState::CanGetIt)
        return SetDailyReward(rewards[0].reward);
    Say(Words::NotTimeForGift);
}

// A player who has all seeds of the day already takes what stands in their place: it comes first.
void UIDailyRewardNewbie::Choose(int index) {
    const UIDailyRewardNewbieSlot& slot = *slots[static_cast<size_t>(index)];
    const std::vector<DailyReward>& rewards = rewardList[index];
    std::vector<RewardItemInfo> choice;
    // Rows are matched by the day as the tables count it, so index 2 looks for day 3.
    for (const DataRow& row : OptionalTableRows(DBNames::DAILY_REWARD_EVENT))
        if (row["version"] == "newbie_replace" && row.Int("day") == rewards[0].day)
            choice.push_back(DailyReward::Of(row));
    for (const DailyReward& each : rewards) choice.push_back(each.reward);
    UIControl::Open_SelectSeedReward(slot.Name(), slot.InfoText, slot.ReciveState == LoginRewardState::CanGetIt, choice,
                                     Bound(this, [this](bool confirm, const RewardItemInfo& chosen) {
                                         if (confirm) SetDailyReward(chosen);
                                     }));
}

void UIDailyRewardNewbie::SetDailyReward(const RewardItemInfo& reward) {
    // Single rewards and choices both end here, so the room is checked for either before anything
    // is sent.
    if (!HasRoomFor(reward)) return;
    ServerBridges::dailyReward.ReceiveDailyRewardNewbie(rewardIndex + 1, reward,
                                                        Awaited(Bound(this, &UIDailyRewardNewbie::OnGiftSent)),
                                                        Bound(this, &UIDailyRewardNewbie::OnFailedSetDailyReward));
}
