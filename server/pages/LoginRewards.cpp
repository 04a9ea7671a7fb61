// Presents for coming back: the calendar that never ends, those of events and newcomers, and those of passes.
#include "Page.h"
#include "Rewards.h"
#include "wire/Pages.h"
#include "wire/records/RewardRecords.h"
#include "wire/records/SocialRecords.h"

namespace {

using enum RewardItemType;

// --- The common calendar: four weeks, each with something better on its last day.

constexpr RewardItemInfo month[] = {
    {Currency, 1, 100},      {InventoryItem, 140, 2}, {Currency, 1, 150},      {Currency, 2, 1},
    {InventoryItem, 7, 1},   {Currency, 1, 200},      {Currency, 2, 5},        {Currency, 1, 150},
    {InventoryItem, 140, 3}, {Currency, 1, 200},      {Currency, 2, 2},        {InventoryItem, 10, 1},
    {Currency, 1, 250},      {InventoryItem, 4, 1},   {Currency, 1, 200},      {InventoryItem, 140, 3},
    {Currency, 1, 250},      {Currency, 2, 2},        {InventoryItem, 7, 2},   {Currency, 1, 300},
    {Currency, 2, 8},        {Currency, 1, 250},      {InventoryItem, 140, 5}, {Currency, 1, 300},
    {Currency, 2, 3},        {InventoryItem, 8, 1},   {Currency, 1, 400},      {Currency, 2, 15},
};
constexpr int days = static_cast<int>(std::size(month));

LoginRewardInfoList GetCalendar(Request&) {
    LoginRewardInfoList reply;
    for (int day = 1; day <= days; ++day) {
        const RewardItemInfo& reward = month[day - 1];
        reply.loginRewardList.push_back({.loginDay = static_cast<int16_t>(day),
                                         .itemID = reward.id,
                                         .itemType = static_cast<int16_t>(reward.type),
                                         .itemCount = reward.count});
    }
    return reply;
}

int NextDay(const Request& request) { return static_cast<int>(request.player.Int("login_day")) % days + 1; }
bool TakenToday(const Request& request) { return request.player.Int("login_date") == request.Today(); }

Replies::LoginRewardState GetLoginState(Request& request) {
    return {.nextLoginRewardDay = static_cast<int16_t>(NextDay(request)),
            .leftNextLoginRewardSecond = TakenToday(request) ? Rewards::LeftToday(request) : 0};
}

LoginRewardAcquireResponse TakeLoginReward(Request& request) {
    const int day = NextDay(request);
    if (TakenToday(request) || request.Int("rewardLoginDay") != day)
        throw Refusal{ErrorNumber::NEED_SYNC_LOGINREWARD_DAY};
    const RewardItemInfo& reward = month[day - 1];
    if (!Rewards::Same(reward, Rewards::Asked(request, "rewardItemType", "rewardItemID", "rewardItemCount")))
        throw Refusal{ErrorNumber::NEED_SYNC_LOGINREWARD_ITEM};
    Rewards::Give(request, reward);
    request.player.SetInt("login_day", day);
    request.player.SetInt("login_date", request.Today());
    return {.rewardLoginDay = static_cast<int16_t>(day),
            .rewardItemType = static_cast<int16_t>(reward.type),
            .rewardItemID = reward.id,
            .rewardItemCount = reward.count};
}

// --- Events and newcomers: days and presents are in the tables, each version of them is for once.

struct Calendar {
    std::string name;           // of what is kept about it
    const char* versionSetting; // the one that runs
    bool isNewbie;

    std::string Version(const Request& request) const {
        return isNewbie ? "newbie" : request.data.Setting(versionSetting);
    }
};
const Calendar event{"event_login", "event_daily_version", false}, newbie{"newbie_login", "newbie_daily_version", true};

template <class Reply, const Calendar& calendar>
Reply GetCalendarState(Request& request) {
    const Player& player = request.player;
    Reply reply;
    reply.version = static_cast<int>(player.Int(calendar.name + "_version"));
    reply.day = static_cast<int>(player.Int(calendar.name + "_day"));
    reply.receive_date = Request::Date(player.Int(calendar.name + "_time"));
    return reply;
}

template <class Reply, const Calendar& calendar>
Reply ResetCalendar(Request& request) {
    const int version = request.Int("version");
    if (version != request.data.SettingInt(calendar.versionSetting)) throw Refusal{ErrorNumber::NEED_SYNC_DAILYREWARD};
    // Once for each version: nobody begins again to take everything twice.
    if (request.player.Int(calendar.name + "_version") != version) {
        request.player.SetInt(calendar.name + "_version", version);
        request.player.SetInt(calendar.name + "_day", 0);
    }
    return {};
}

DataRows RowsOf(const Request& request, std::string_view version, int day) {
    DataRows rows;
    for (const DataRow& row : request.data.Rows(DBNames::DAILY_REWARD_EVENT))
        if (row["version"] == version && row.Int("day") == day) rows.push_back(row);
    return rows;
}

// The presents to choose from. Who has all the seeds of a choice may have something else in their place.
DataRows Offered(const Request& request, const Calendar& calendar, int day) {
    DataRows rows = RowsOf(request, calendar.Version(request), day);
    const bool hasAll = rows.size() > 1 && std::ranges::all_of(rows, [&](const DataRow& row) {
                            return row.Int("reward_type") == Number(Seed) &&
                                   request.player.Count(Owned::Seed, row.Int("reward_id")) > 0;
                        });
    if (hasAll) std::ranges::copy(RowsOf(request, "newbie_replace", day), std::back_inserter(rows));
    return rows;
}

template <class Reply, const Calendar& calendar>
Reply TakeFromCalendar(Request& request) {
    Player& player = request.player;
    // The one that runs has been begun: else its days could be taken before, and once more after that.
    if (player.Int(calendar.name + "_version") != request.data.SettingInt(calendar.versionSetting))
        throw Refusal{ErrorNumber::NEED_SYNC_DAILYREWARD};
    const int64_t last = player.Int(calendar.name + "_time");
    const int day = static_cast<int>(player.Int(calendar.name + "_day")) + 1;
    if (day > 1 && Request::Date(last).DayCode() == request.Today())
        throw Refusal{ErrorNumber::NEED_SYNC_LOGINREWARD_DAY};
    const RewardItemInfo asked = Rewards::Asked(request, "reward_item_type", "reward_item_id", "reward_item_count");
    const bool offered = std::ranges::any_of(Offered(request, calendar, day), [&](const DataRow& row) {
        return Rewards::Same(asked, Rewards::In(row, "reward_type", "reward_id", "reward_count"));
    });
    if (!offered) throw Refusal{ErrorNumber::NEED_SYNC_LOGINREWARD_ITEM};
    player.SendMail(request.now, request.Text("mail_title"), request.Text("mail_message"), asked.type, asked.id,
                    asked.count);
    player.SetInt(calendar.name + "_day", day);
    player.SetInt(calendar.name + "_time", request.now);
    Reply reply;
    reply.reward_item_type = Number(asked.type);
    reply.reward_item_id = asked.id;
    reply.reward_item_count = asked.count;
    reply.day = day;
    reply.receive_date = request.Date();
    return reply;
}

// --- Passes

response_request_daily_reward_for_vip TakeWithPass(Request& request) {
    const int pass = request.Int("subscription_type");
    if (!Rewards::HasPass(request, pass)) throw Refusal{ErrorNumber::NOT_A_SUBSCRIBER};
    const std::string last = "pass_reward_" + std::to_string(pass);
    if (Request::Date(request.player.Int(last)).DayCode() == request.Today())
        throw Refusal{ErrorNumber::RECEIVED_REWARD_ALREADY};
    const DataRow row = request.data.ById(DBNames::VIP, pass);
    const RewardItemInfo first = Rewards::In(row, "item1_type", "item1_id", "Reward1_Count");
    const RewardItemInfo second = Rewards::In(row, "item2_type", "item2_id", "Reward2_Count");
    Rewards::Give(request, first);
    Rewards::Give(request, second);
    request.player.SetInt(last, request.now);
    return {.subscription_type = pass,
            .reward_type_1 = Number(first.type),
            .reward_id_1 = first.id,
            .reward_count_1 = first.count,
            .reward_type_2 = Number(second.type),
            .reward_id_2 = second.id,
            .reward_count_2 = second.count,
            .reward_last_update = request.Date()};
}

const Page::Keys present = {"reward_item_type", "reward_item_id", "reward_item_count", "mail_title", "mail_message"};

const Page loginRewardPages[] = {
    {Pages::ajax_GetLoginRewardInfoList, {}, GetCalendar},
    {Pages::ajax_GetLoginRewardState, {}, GetLoginState},
    {Pages::ajax_AcquireLoginReward,
     {"rewardLoginDay", "rewardItemType", "rewardItemID", "rewardItemCount"},
     TakeLoginReward},
    {Pages::ajax_GetStateEventLoginReward, {}, GetCalendarState<response_GetStateEvetLoginReard, event>},
    {Pages::ajax_GetStateNewbieLoginReward, {}, GetCalendarState<response_GetStateNewbieLoginReward, newbie>},
    {Pages::ajax_ResetEventLoginReward, {"version"}, ResetCalendar<response_ResetEventLoginReward, event>},
    {Pages::ajax_ResetNewbieLoginReward, {"version"}, ResetCalendar<response_ResetNewbieLoginReward, newbie>},
    {Pages::ajax_ReceiveEventLoginReward, present, TakeFromCalendar<response_ReveiveEventLoginReward, event>},
    {Pages::ajax_ReceiveNewbieLoginReward, present, TakeFromCalendar<response_ReceiveNewbieLoginReward, newbie>},
    {Pages::ajax_RequestDailyRewardForVIP,
     {"subscription_type", "reward_type_1", "reward_id_1", "reward_count_1", "reward_type_2", "reward_id_2",
      "reward_count_2"},
     TakeWithPass},
};

} // namespace
