// Daily quests: five a day, each with a reward, and one more on a track of days for who has done them all.
#include "Page.h"
#include "Rewards.h"
#include "wire/Pages.h"
#include "wire/records/RewardRecords.h"

namespace {

// Counts progress on the day's quests and hands out their rewards, then one step of a longer track
// once all of them are done. Progress lives in integers on the player, read and named through Day,
// while conditions and rewards come from the content by way of Row. The handlers call
// BeginDayIfNew before they read progress, since otherwise they would see yesterday's. Progress
// raises a value, Done compares it with the condition, and Reward checks a claim before TakeReward
// or TakeTrackReward gives anything.
constexpr int quests = 5;

// Quests and track steps share one list and both count in "no", so the type is needed to tell them
// apart. Without a match the row is empty and tests false, which callers rely on.
DataRow Row(const Request& request, std::string_view type, int number) {
    for (const DataRow& row : request.data.Rows(DBNames::QUEST))
        if (row["type"] == type && row.Int("no") == number) return row;
    return {};
}

// The steps must be numbered from 1 without gaps, because TakeTrackReward looks for the row
// numbered one above the count of steps taken.
int TrackLength(const Request& request) {
    return static_cast<int>(std::ranges::count_if(request.data.Rows(DBNames::QUEST),
                                                  [](const DataRow& row) { return row["type"] == "total_reward"; }));
}

// What is kept of a player's day.
struct Day {
    // Quest 3 with "_value" gives "quest_3_value". BeginDayIfNew clears by the same names, so a
    // new suffix has to be added to its list as well.
    static std::string Name(int quest, const char* what) { return "quest_" + std::to_string(quest) + what; }
    // Read from the player at each call and not kept here, so a Day made before a SetInt still
    // shows the new value.
    int Get(const std::string& name) const { return static_cast<int>(player.Int(name)); }
    int Get(int quest, const char* what) const { return Get(Name(quest, what)); }

    // Only a reference: a Day must not outlive the player it was made from.
    const Player& player;
};

// Everything but the track begins anew each midnight, the track when it has come to its end.
Day BeginDayIfNew(Request& request) {
    Player& player = request.player;
    const Day day{player};
    // Later calls on the same day stop here, so handlers can call this freely without losing
    // progress.
    if (player.Int("quest_day") == request.Today()) return day;
    player.SetInt("quest_day", request.Today());
    for (int quest = 1; quest <= quests; ++quest)
        for (const char* what : {"_value", "_taken", "_taken_vip"}) player.SetInt(Day::Name(quest, what), 0);
    const int length = TrackLength(request);
    // The two tracks advance separately, so each is tested against the length on its own.
    for (const char* track : {"quest_all", "quest_all_vip"}) {
        player.SetInt(std::string(track) + "_taken", 0);
        // With a length of 7, a count of 7 becomes 0 and the next step is 1, while a count of 3
        // stays and the next step is 4. As this waits for a new day, the full count still shows on
        // the day the track is finished.
        if (day.Get(track) >= length) player.SetInt(track, 0);
    }
    return day;
}

response_daily_quest_data GetInfo(Request& request) {
    // Even this reading page may write: the first call of a day clears the old progress before it
    // is reported.
    const Day day = BeginDayIfNew(request);
    response_daily_quest_data reply;
    for (int quest = 1; quest <= quests; ++quest)
        reply.quests[static_cast<size_t>(quest - 1)] = {day.Get(quest, "_value"), day.Get(quest, "_taken"),
                                                        day.Get(quest, "_taken_vip")};
    reply.complete_receive_reward = day.Get("quest_all_taken");
    reply.complete_receive_count = day.Get("quest_all");
    reply.complete_receive_vip_reward = day.Get("quest_all_vip_taken");
    reply.complete_receive_vip_count = day.Get("quest_all_vip");
    reply.valid_date = request.Date();
    return reply;
}

response_daily_quest_update_quest_value Progress(Request& request) {
    const int quest = request.Int("quest_number");
    const DataRow row = Row(request, "quest", quest);
    // The range is tested besides the row because BeginDayIfNew clears only quests 1 to 5.
    // Progress stored for a quest 6 would never be reset.
    if (!row || quest < 1 || quest > quests) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    const Day day = BeginDayIfNew(request);
    const int limit = row.Int("condition_value");
    // With a limit of 10, 8 stored and 5 reported, the sum 13 is cut to 10. The inner min cuts the
    // report first, so that a huge number cannot overflow the sum.
    const int value = std::min(limit, day.Get(quest, "_value") + std::min(limit, request.Count("update_value")));
    request.player.SetInt(Day::Name(quest, "_value"), value);
    return {.quest_number = quest, .update_value = value};
}

// A quest without a row is never done, so a missing row also blocks the reward of the track.
bool Done(const Request& request, const Day& day, int quest) {
    const DataRow row = Row(request, "quest", quest);
    return row && day.Get(quest, "_value") >= row.Int("condition_value");
}

// The reward of a row, if it is the one that was asked for.
RewardItemInfo Reward(Request& request, const DataRow& row, bool vip) {
    // Tested first, so a player without the pass hears of that and not of a wrong item.
    if (vip && !Rewards::HasPass(request)) throw Refusal{ErrorNumber::NOT_VIP_USER};
    const RewardItemInfo reward = vip ? Rewards::In(row, "item_vip_type", "item_vip_id", "Reward_VIP_Count")
                                      : Rewards::In(row, "item_type", "item_id", "Reward_Count");
    // What is given comes from the row; the item named in the form is only compared with it.
    // Rewards::In has already been called by now, so it has to accept an empty row.
    if (!row ||
        !Rewards::Same(reward, Rewards::Asked(request, "reward_item_type", "reward_item_id", "reward_item_count")))
        throw Refusal{ErrorNumber::INVALID_REWARD_ITEM};
    return reward;
}

response_daily_quest_receive_reward_for_quest TakeReward(Request& request) {
    const int quest = request.Int("quest_number");
    const bool vip = request.Int("vip") == 1;
    const Day day = BeginDayIfNew(request);
    // The plain reward and the pass reward have separate marks, so a player with the pass can take
    // both for one quest.
    const std::string taken = Day::Name(quest, vip ? "_taken_vip" : "_taken");
    if (!Done(request, day, quest) || day.Get(taken)) throw Refusal{ErrorNumber::NEED_SYNC};
    // Reward may throw, so it comes before anything is given or marked.
    const RewardItemInfo reward = Reward(request, Row(request, "quest", quest), vip);
    Rewards::Give(request, reward);
    request.player.SetInt(taken, 1);
    return {.quest_number = quest,
            .vip = vip,
            .reward_item_type = Number(reward.type),
            .reward_item_id = reward.id,
            .reward_item_count = reward.count};
}

response_daily_quest_completely_receive_reward TakeTrackReward(Request& request) {
    const bool vip = request.Int("vip") == 1;
    const Day day = BeginDayIfNew(request);
    const std::string track = vip ? "quest_all_vip" : "quest_all";
    // The quests have to be done, but their own rewards need not have been taken.
    for (int quest = 1; quest <= quests; ++quest)
        if (!Done(request, day, quest)) throw Refusal{ErrorNumber::NEED_SYNC};
    // One step a day on each track, however often the page is called.
    if (day.Get(track + "_taken")) throw Refusal{ErrorNumber::NEED_SYNC};
    // The count holds the steps already taken: at 3, the row numbered 4 is the one to give.
    const int step = day.Get(track) + 1;
    Rewards::Give(request, Reward(request, Row(request, "total_reward", step), vip));
    request.player.SetInt(track, step);
    request.player.SetInt(track + "_taken", 1);
    // Both tracks are reported whichever was asked for. The values are read after the writes above
    // and include the step just taken.
    return {.complete_receive_reward = day.Get("quest_all_taken"),
            .complete_receive_count = day.Get("quest_all"),
            .complete_receive_vip_reward = day.Get("quest_all_vip_taken"),
            .complete_receive_vip_count = day.Get("quest_all_vip"),
            .valid_date = request.Date()};
}

const Page questPages[] = {
    {Pages::ajax_QuestGetInfo, {}, GetInfo},
    {Pages::ajax_QuestUpdateValue, {"quest_number", "update_value"}, Progress},
    {Pages::ajax_QuestReceiveReward,
     {"quest_number", "vip", "reward_item_type", "reward_item_id", "reward_item_count"},
     TakeReward},
    {Pages::ajax_QuestReceiveRewardTotal,
     {"vip", "reward_item_type", "reward_item_id", "reward_item_count"},
     TakeTrackReward},
};

} // namespace
