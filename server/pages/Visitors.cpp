// What costs nothing but a wait: ladybugs, presents of the town, and the machines' free draws.
#include "Machines.h"
#include "Page.h"
#include "PlayerRules.h"
#include "engine/text/Numbers.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

namespace {

using enum RewardItemType;

// Whether this visitor comes by that timer.
bool ComesBy(const Request& request, int visitor, CooltimeType timer) {
    // Each timer has its own source for its visitor: the badges' rules for the plain ladybugs, a
    // setting for those of the event and the town. A timer not named here matches nobody, which
    // TakeFromVisitor turns into a refusal.
    switch (timer) {
    case CooltimeType::LadyBug_Small:
    case CooltimeType::LadyBug_Big:
        // The plain one, or the one that a badge calls.
        return PlayerRules(request).Any([&](const BadgeSkills& badges) { return badges.Ladybug(timer) == visitor; });
    case CooltimeType::LadyBug_Event:
        return visitor == request.data.SettingInt("ladybug_event_id");
    case CooltimeType::Town_Present:
        return visitor == request.data.SettingInt("town_present_ladybug_id");
    default:
        return false;
    }
}

// Seconds until the next one; none for a reward that nobody brings.
std::optional<int> NextVisit(const Request& request, CooltimeType timer, const RewardItemInfo& reward) {
    // Type, id and count must all equal those of one row whose visitor comes by this timer, so an
    // amount in the form that no row names ends in none.
    for (const DataRow& row : request.data.Rows(DBNames::LADYBUG_REWARD)) {
        const int visitor = row.Int("ladybug_id");
        if (row.Int("item_type") != Number(reward.type) || row.Int("item_id") != reward.id ||
            row.Int("item_count") != reward.count || !ComesBy(request, visitor, timer))
            continue;
        // Several bring the same: it is the one whose wait the client names.
        const int wait = request.data.ById(DBNames::LADYBUG, visitor).Int("cooltime");
        // With two visitors who bring the same and wait 300 and 600 seconds, an endtime of 600
        // passes over the first and returns 600 for the second. An endtime that fits neither falls
        // through to none.
        if (wait == request.Int("endtime")) return wait;
    }
    return {};
}

// None unless the lab is open and at least one machine found for this reward has use_cooltime set.
std::optional<int> NextFreeDraw(const Request& request, const RewardItemInfo& reward) {
    const DataRows machines = Machines::With(request.data, reward);
    const bool free =
        std::ranges::any_of(machines, [](const DataRow& machine) { return machine.Bool("use_cooltime"); });
    if (!free || !Machines::IsLabOpen(request)) return {};
    const int minutes = request.data.SettingInt("combine_gacha_cooltime");
    const int least =
        PlayerRules(request).Least([=](const BadgeSkills& badges) { return badges.FreeDrawWait(minutes); });
    // The client may name a longer wait than the shortest that the badges allow, but not a shorter
    // one: with least at 3000, an endtime of 3600 stays and one of 100 becomes 3000.
    return std::max(request.Int("endtime"), least);
}

// Gives the reward and starts the timer anew; how long it runs.
int TakeFromVisitor(Request& request, CooltimeType timer, int item, const RewardItemInfo& reward) {
    // A free draw is judged by the machines, all other timers by the visitors' table. Either way
    // none means that the reward is not on offer, which is refused with another error than a timer
    // that still runs. Both checks stand before Give, so a refused request brings no reward and
    // leaves the timer alone.
    const std::optional<int> wait =
        timer == CooltimeType::GachaMachine_Free ? NextFreeDraw(request, reward) : NextVisit(request, timer, reward);
    if (!wait) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    if (!Machines::IsReady(request, timer)) throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
    request.player.Give(reward.type, reward.id, reward.count);
    request.player.SetTimer({timer, item, request.now, request.now + *wait});
    return *wait;
}

// The cast checks nothing. A number without a meaning here reaches ComesBy, whose default finds no
// visitor for it.
CooltimeType Timer(const Request& request, const char* key) { return static_cast<CooltimeType>(request.Int(key)); }

GainMoneyForCoolTimeResult GainMoney(Request& request) {
    const int timer = request.Int("id"), item = request.Int("item_id"), coins = request.Count("gain_money");
    // Currency 1 is coins; GainStar passes 2 for stars. The amount is the form's own word, so it
    // has to go through TakeFromVisitor, which looks for exactly this reward before giving it.
    const int wait = TakeFromVisitor(request, Timer(request, "id"), item, {Currency, 1, coins});
    return {
        .id = timer, .item_id = item, .endtime = wait, .gain_money = coins, .current_money = request.player.Coins()};
}

// From the mascot's pocket, for a watched video: coins or stars, as much as the table lets it hold.
GainStarForCoolTimeResult GainGift(Request& request) {
    // The settings for videos are rows found by their "id", with the content in "value"; all are
    // texts and are parsed where they are used.
    const auto row = [&](const std::string& name) { return request.data.Find(DBNames::VIDREEL, "id", name)["value"]; };
    constexpr auto timer = CooltimeType::RewardVideoRandom;
    const int coins = request.Count("gain_money"), stars = request.Count("gain_star");
    // Only "2" means stars; whatever else stands there means coins.
    const bool inStars = row("Wobring_admob_R_type") == "2";
    const int gift = inStars ? stars : coins;
    bool offered = false;
    // Both ends belong to the range, and a bound that is no number counts as 0. Once a range has
    // fitted, offered stays true, so the ranges may come in any order.
    auto within = [&](std::string_view least, std::string_view most) {
        offered =
            offered || (gift >= engine::ParseInt(least).value_or(0) && gift <= engine::ParseInt(most).value_or(0));
    };
    const int ranges = engine::ParseInt(row("Wobrin_admob_reward_count")).value_or(0);
    for (int i = 1; i <= ranges; ++i) { // "50~100=70"
        const std::string_view range = row("Wobrin_admob_reward" + std::to_string(i));
        // In "50~100=70" the marks are at 2 and 6, which gives "50" and, from 3 on, three
        // characters, "100". What follows the "=" is not used here. If either mark is missing,
        // find gives npos and the test below skips the range.
        const size_t middle = range.find('~'), end = range.find('=');
        if (middle < end && end != range.npos)
            within(range.substr(0, middle), range.substr(middle + 1, end - middle - 1));
    }
    // The single pair of bounds counts only where the table names no numbered ranges.
    if (ranges <= 0) within(row("Wobring_admob_R_min"), row("Wobring_admob_R_max"));
    // The currency that is not the gift must be 0, for the reply repeats both numbers from the
    // form.
    if (!offered || (inStars ? coins : stars) != 0) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    if (!Machines::IsReady(request, timer)) throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
    // Unlike with the visitors, the wait comes from the table alone; the form's endtime is not
    // read for this gift.
    const int wait = engine::ParseInt(row("Wobrin_admob_Cooltime")).value_or(0);
    request.player.Add(Owned::Currency, inStars ? 2 : 1, gift);
    request.player.SetTimer({timer, 1, request.now, request.now + wait});
    return {.id = Number(timer),
            .item_id = 1,
            .endtime = wait,
            .gain_star = stars,
            .gain_money = coins,
            .current_star = request.player.Stars()};
}

GainStarForCoolTimeResult GainStar(Request& request) {
    // One page serves two kinds of request. The video's timer together with a gain_money field
    // means the gift from GainGift; without that field the request is checked like that of any
    // other visitor.
    if (Timer(request, "id") == CooltimeType::RewardVideoRandom && request.form.Has("gain_money"))
        return GainGift(request);
    const int timer = request.Int("id"), item = request.Int("item_id"), stars = request.Count("gain_star");
    const int wait = TakeFromVisitor(request, Timer(request, "id"), item, {Currency, 2, stars});
    return {.id = timer, .item_id = item, .endtime = wait, .gain_star = stars, .current_star = request.player.Stars()};
}

GainInventoryForCoolTimeResult GainInventory(Request& request) {
    const RewardItemInfo reward{InventoryItem, request.Int("item_id"), request.Count("item_count")};
    // This form has no separate number for the timer's item, since its item_id is the reward, so
    // the timer is set with item 1. GainMaterial does the same.
    const int wait = TakeFromVisitor(request, Timer(request, "cooltime_id"), 1, reward);
    return {.item_id = reward.id, .item_count = reward.count, .endtime = wait};
}

GainMaterialForCoolTimeResult GainMaterial(Request& request) {
    const RewardItemInfo reward{MaterialItem, request.Int("material_id"), request.Count("material_count")};
    const int wait = TakeFromVisitor(request, Timer(request, "cooltime_id"), 1, reward);
    return {.material_id = reward.id, .material_count = reward.count, .endtime = wait};
}

// gain_money carries a "?" because GainStar takes both forms, with the field and without it.
const Page visitorPages[] = {
    {Pages::ajax_GainMoneyForCoolTime, {"id", "item_id", "endtime", "gain_money"}, GainMoney},
    {Pages::ajax_GainStarForCoolTime, {"id", "item_id", "endtime", "gain_money?", "gain_star"}, GainStar},
    {Pages::ajax_GainInventoryForCooltime, {"item_id", "item_count", "cooltime_id", "endtime"}, GainInventory},
    {Pages::ajax_GainMaterialForCooltime, {"material_id", "material_count", "cooltime_id", "endtime"}, GainMaterial},
};

} // namespace
