// Explorations. The client works out price and time with all that shortens them; the server holds both to what they can
// be at most, and brings the reward home when the time is over.
#include "Explorations.h"

#include "Events.h"
#include "Friendship.h"
#include "Page.h"
#include "PlayerRules.h"
#include "Rewards.h"
#include "core/GnarletInfo.h"
#include "core/rules/Companions.h"
#include "core/rules/EarlyEnd.h"
#include "core/rules/Growth.h"
#include "wire/Pages.h"
#include "wire/records/VezezuRecords.h"

namespace {

const Family explorationFamily(R"(
CREATE TABLE IF NOT EXISTS explorations ( -- under way, one a player
    player INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE,
    exploration INTEGER NOT NULL, end INTEGER NOT NULL,
    coins INTEGER NOT NULL, stars INTEGER NOT NULL -- paid
);
CREATE TABLE IF NOT EXISTS companions (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    place INTEGER NOT NULL, -- 0: recommended by the game, no friend
    helper INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    avatar INTEGER NOT NULL,
    PRIMARY KEY (player, place)
) WITHOUT ROWID;
)");
const Family helperFamily("CREATE INDEX IF NOT EXISTS companions_helper ON companions (helper)", nullptr, nullptr, 5);

struct Trip {
    int id = 0;
    DataRow row;  // empty when the table has it no more: it can be ended all the same
    int left = 0; // seconds
    int coins = 0, stars = 0;
};

std::optional<Trip> UnderWay(const Request& request) {
    Rows trip =
        request.db.Query("SELECT exploration, end, coins, stars FROM explorations WHERE player = ?", request.player.id);
    if (!trip.Next()) return {};
    return Trip{trip.Int(0), request.data.ById(DBNames::VEZEZU_LIST, trip.Int(0)),
                static_cast<int>(std::max<int64_t>(0, trip.Int64(1) - request.now)), trip.Int(2), trip.Int(3)};
}

Trip Expect(const Request& request) {
    const auto trip = UnderWay(request);
    if (!trip) throw Refusal{ErrorNumber::NotExistRunningExpore};
    if (trip->id != request.Int("explore_id")) throw Refusal{ErrorNumber::InvalidExplorationID};
    return *trip;
}

void End(Request& request) {
    request.db.Run("DELETE FROM explorations WHERE player = ?", request.player.id);
    request.db.Run("DELETE FROM companions WHERE player = ?", request.player.id);
}

// --- Start

// What the player was shown: not less than his badges and pass can make of it.
Request::Price StartPrice(const Request& request, const PlayerRules& player, const DataRow& row) {
    const int price = row.Int("start_price");
    if (row["start_price_type"] != "1") return {.stars = price};
    const GameData& data = request.data;
    const bool hasPass = Rewards::HasPass(request, data.SettingInt("vip_vezezu_price_dc_id"), Request::grace);
    const int pass = hasPass ? data.SettingInt("vip_vezezu_price_dc_value") : 0;
    const int pictures = player.Have(ConditionType::IllustCollectCount);
    const int least =
        player.Least([=](const BadgeSkills& badges) { return badges.TripPrice("1", price, pictures, pass); });
    return {.coins = std::clamp(request.Count("use_money"), least, std::max(least, price))};
}

// By their normal creatures: not fewer than he has finished.
int FinishedSeeds(const Request& request) {
    auto met = [&](const Growth::Chance& each) {
        return each.id == 0 || request.player.Count(Owned::CreatureNormal, each.id) > 0;
    };
    return static_cast<int>(std::ranges::count_if(request.data.Rows(DBNames::SEED_LIST), [&](const DataRow& seed) {
        return seed["random_set"] != "-" && seed["random_set"] != "0" &&
               std::ranges::all_of(Growth::MembersOf(seed), met);
    }));
}

// The same for its time, of which explorers have saved so many minutes.
int StartSeconds(const Request& request, const PlayerRules& player, const DataRow& row, int saved, int tickets) {
    const int seeds = FinishedSeeds(request);
    const int minutes =
        player.Least([&](const BadgeSkills& badges) { return badges.TripMinutes(row.Int("time"), seeds); });
    const int64_t left = minutes - saved - int64_t{tickets} * request.data.SettingInt("explorer_ticket_reduce_time");
    const int least = static_cast<int>(std::max<int64_t>(0, left)) * 60;
    return std::clamp(request.Count("explore_deltatime_second"), least, std::max(least, row.Int("time") * 60));
}

struct Explorer {
    int avatar = GnarIDToAvataID(GnarType::Normal, 1);
    GnarType grade = GnarType::Normal;
    DataRow creature;
};

// Whoever shows a creature that he hasn't met goes as the first of all, as newcomers do.
Explorer ExplorerOf(const Request& request, const Player& player, int avatar) {
    const int grade = avatar / 10000 - 1, id = avatar % 10000;
    const DataRow creature = request.data.Creature(grade, id);
    if (!creature || player.Count(static_cast<Owned>(Number(Owned::CreatureNormal) + grade), id) == 0)
        return {.creature = request.data.Creature(0, 1)};
    return {avatar, static_cast<GnarType>(grade), creature};
}

int SavedByOwnExplorer(const Request& request) {
    const Player& player = request.player;
    const int64_t explorer = player.Int("Avata2");
    return ExplorerOf(request, player, static_cast<int>(explorer ? explorer : player.Int("Avata")))
        .creature.Int("vezezu_reduce");
}

// A friend helps one at a time, and is thanked for the last time before.
bool IsFree(const Request& request, const Player& helper) {
    if (!helper.Int("neighbour") && helper.Int(Explorations::helpCount) > 0) return false;
    return !request.db
                .Query("SELECT 1 FROM explorations JOIN companions USING (player) WHERE helper = ? AND end > ?",
                       helper.id, request.now + Request::slack)
                .Next();
}

// Notes who comes along. How many minutes they save.
int TakeCompanions(Request& request, const DataRow& trip) {
    const DataRow leader = request.data.Creature(trip.Int("go_gnar_type"), trip.Int("go_gnar_id"));
    const std::string family = leader ? leader["group"] : Cell("0");
    int count = 0, saved = 0;
    for (int place = 0; place <= friendsOnTrip; ++place) {
        const std::string suffix = place == 0 ? "none_friend" : "friend_" + std::to_string(place);
        const std::string& handle = request.Text("user_key_" + suffix);
        if (handle == "0" || handle.empty()) continue;
        const auto helper = Player::ByHandle(request.db, handle);
        if (!helper || helper->id == request.player.id) throw Refusal{ErrorNumber::CannotHelpedExploreFriend};
        const bool mayHelp =
            place == 0 ? WasRecommended(request, *helper) : AreFriends(request, *helper) && IsFree(request, *helper);
        ++count;
        if (!mayHelp || count > trip.Int("friend")) throw Refusal{ErrorNumber::CannotHelpedExploreFriend};
        const Explorer explorer = ExplorerOf(request, *helper, request.Int("user_avata_" + suffix));
        const int added = request.db.Run(
            "INSERT INTO companions (player, place, helper, avatar) SELECT ?, ?, ?, ? WHERE NOT EXISTS"
            " (SELECT 1 FROM companions WHERE player = ? AND helper = ?)",
            request.player.id, place, helper->id, explorer.avatar, request.player.id, helper->id);
        if (added == 0) throw Refusal{ErrorNumber::CannotHelpedExploreFriend};
        saved += place == 0 ? Companions::SavedByStranger(explorer.creature)
                            : Companions::SavedByFriend(explorer.grade, explorer.creature, family,
                                                        request.data.SettingInt("vezezu_friend_bonus"));
    }
    return saved;
}

// Coins wait for them where they are at home.
void ThankCompanions(Request& request) {
    std::vector<Player> helpers;
    for (Rows row = request.db.Query("SELECT helper FROM companions WHERE player = ?", request.player.id); row.Next();)
        helpers.emplace_back(request.db, row.Int64(0));
    for (Player& helper : helpers) {
        if (!GetsOneMore(request, helper, "thanks_today")) continue;
        helper.SetInt(Explorations::helpCount, helper.Int(Explorations::helpCount) + 1);
        helper.SetInt(Explorations::helpCoins,
                      helper.Int(Explorations::helpCoins) + request.data.SettingInt("tahmum_help_price"));
    }
}

request_start_explore_result_v3 Start(Request& request) {
    const int id = request.Int("explore_id"), tickets = request.Count("use_inventory_item_count");
    const int ticket = tickets > 0 ? request.Int("use_inventory_item_id") : 0;
    const DataRow row = request.data.ById(DBNames::VEZEZU_LIST, id);
    if (!row || row["get"] == "0") throw Refusal{ErrorNumber::InvalidExplorationID};
    if (UnderWay(request)) throw Refusal{ErrorNumber::ExistRunningExplore};
    const PlayerRules player(request);
    if (player.IsDone(row)) throw Refusal{ErrorNumber::AlradyCompletedExplore};
    if (PlayerView::IsOfEvent(row) ? !Events::IsOpen(request, row) : !player.MaySetOff(row))
        throw Refusal{ErrorNumber::InvalidExplorationID};
    if (tickets > 0 && ticket != request.data.SettingInt("explorer_ticket_id"))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};

    const Request::Price price = StartPrice(request, player, row);
    const int saved = SavedByOwnExplorer(request) + TakeCompanions(request, row);
    const int seconds = StartSeconds(request, player, row, saved, tickets);
    request.Pay(price);
    request.Pay(Owned::Item, ticket, tickets);
    request.db.Run("INSERT INTO explorations (player, exploration, end, coins, stars) VALUES (?, ?, ?, ?, ?)",
                   request.player.id, id, request.now + seconds, price.coins, price.stars);
    return {.explore_id = id,
            .use_money = price.coins,
            .use_star = price.stars,
            .use_inventory_item_id = ticket,
            .use_inventory_item_count = tickets,
            .server_datetime = request.Date()};
}

// --- On the way

GetRunningExploreResult_v2 GetExploration(Request& request) {
    const auto trip = UnderWay(request);
    if (!trip) throw Refusal{ErrorNumber::NotExistRunningExpore};
    const int id = trip->id;
    GetRunningExploreResult_v2 reply{.is_unlimited_type = trip->row["limit"] == "1",
                                     .explore_id = id,
                                     .reward_item_type = static_cast<int16_t>(trip->row.Int("reward_type")),
                                     .reward_item_id = trip->row.Int("reward_id"),
                                     .reward_item_count = trip->row.Int("reward_count"),
                                     .left_complete_in_second = trip->left,
                                     .explred_count = request.player.Count(Owned::Exploration, id),
                                     .use_money = trip->coins,
                                     .use_star = trip->stars};
    constexpr std::string_view companions =
        "SELECT helper, avatar, EXISTS (SELECT 1 FROM friends WHERE player = companions.player AND friend = helper)"
        " FROM companions WHERE player = ? ORDER BY place";
    for (Rows row = request.db.Query(companions, request.player.id); row.Next();) {
        const Player helper(request.db, row.Int64(0));
        reply.helper_friend_list.push_back({.user_key = std::stoll(helper.Handle()),
                                            .nick = helper.Text("nick"),
                                            .cnt_gnarlet = static_cast<int>(helper.Int("cnt_Gnarlet")),
                                            .cnt_illust = static_cast<int>(helper.Int("cnt_Illust")),
                                            .avata = row.Int(1),
                                            .avata_illust = static_cast<int>(helper.Int("AvataIllust")),
                                            .comment = helper.Text("Comment"),
                                            .is_my_friend = row.Int(2) != 0});
    }
    return reply;
}

response_explore_reduce_time_inventory UseTickets(Request& request) {
    const GameData& data = request.data;
    const int ticket = request.Int("use_inventory_item_id"), count = request.Count("use_inventory_item_count");
    if (count == 0 || ticket != data.SettingInt("explorer_ticket_id"))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    const auto trip = UnderWay(request);
    if (trip && PlayerView::IsOfEvent(trip->row)) throw Refusal{ErrorNumber::InvalidExplorationID};
    request.Pay(Owned::Item, ticket, count);
    const int64_t most = int64_t{count} * data.SettingInt("explorer_ticket_reduce_time") * 60;
    const int seconds = static_cast<int>(std::min<int64_t>(request.Count("reduce_time"), most));
    return {.rest_second = Explorations::Hasten(request, seconds),
            .use_inventory_item_id = ticket,
            .use_inventory_item_count = count};
}

// --- Its end

RequestCancelExploreResult Cancel(Request& request) {
    const Trip trip = Expect(request);
    if (trip.left == 0) throw Refusal{ErrorNumber::AlradyCompletedExplore}; // he would lose what they have found
    const int percent = request.data.SettingInt("vezezu_return_rate");
    request.ExpectSameTables(); // he was told what comes back
    auto back = [&](const char* key, int paid) {
        return std::min(request.Count(key), EarlyEnd::FareBack(paid, percent));
    };
    request.player.Add(Owned::Currency, 1, back("return_money", trip.coins));
    request.player.Add(Owned::Currency, 2, back("return_star", trip.stars));
    End(request);
    return {.explore_id = trip.id};
}

RequestCompleteExploreResult CompleteExploration(Request& request) {
    const Trip trip = Expect(request);
    const int stars = trip.left <= Request::slack
                          ? 0
                          : EarlyEnd::TripPrice(trip.left, request.data.SettingInt("vezezu_complete_price"));
    if (trip.left > Request::slack && request.Count("use_star") < std::max(1, stars))
        throw Refusal{ErrorNumber::CannotSuccessExplore};
    request.Pay(0, stars);
    const int id = trip.id;
    RequestCompleteExploreResult reply{.is_unlimited_type = trip.row["limit"] == "1",
                                       .explore_id = id,
                                       .explored_count = request.player.Count(Owned::Exploration, id) + 1,
                                       .use_star = stars};
    auto bring = [&](int type, int what, int count) {
        reply.reward_item_type = static_cast<int16_t>(type);
        reply.reward_item_id = what;
        reply.reward_item_count = count;
        request.player.Give(static_cast<RewardItemType>(type), what, count);
    };
    if (trip.row["reward_type"] != "-")
        bring(trip.row.Int("reward_type"), trip.row.Int("reward_id"), trip.row.Int("reward_count"));
    else if (const int fare = trip.coins + trip.stars; !trip.row && fare > 0)
        bring(Number(RewardItemType::Currency), trip.coins > 0 ? 1 : 2, fare); // there is nothing to find any more
    request.player.Set(Owned::Exploration, id, reply.explored_count);
    ThankCompanions(request);
    End(request);
    return reply;
}

const Page explorationPages[] = {
    {Pages::ajax_StartExploreV3,
     {"explore_id", "use_money", "explore_deltatime_second", "use_inventory_item_id", "use_inventory_item_count"},
     Start},
    {Pages::ajax_GetRunningExploreState_v2, {}, GetExploration},
    {Pages::ajax_ReduceVezezuWithItem,
     {"reduce_time", "use_inventory_item_id", "use_inventory_item_count"},
     UseTickets},
    {Pages::ajax_CancelExplore_v2, {"explore_id", "return_money", "return_star"}, Cancel},
    {Pages::ajax_CompleteExplore, {"explore_id", "use_star"}, CompleteExploration},
};

} // namespace

int Explorations::Hasten(Request& request, int seconds) {
    const auto trip = UnderWay(request);
    if (!trip) throw Refusal{ErrorNumber::NotExistRunningExpore};
    const int left = std::max(0, trip->left - seconds);
    request.db.Run("UPDATE explorations SET end = ? WHERE player = ?", request.now + left, request.player.id);
    return left;
}
