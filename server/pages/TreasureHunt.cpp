// The treasure hunt. The client plays it; the server knows who may walk, what another go costs, and what the island
// holds.
#include <numeric>

#include "Page.h"
#include "PlayerRules.h"
#include "Rewards.h"
#include "core/rules/TreasureIsland.h"
#include "wire/Pages.h"
#include "wire/records/ItemRecords.h"

namespace {

// Keeps the day's walkers and settles their walks. ChangeWalkers stores six of them once a day,
// GetWalkers lists them, and CompleteHunt takes the client's report of a finished walk. It charges
// for a repeated go, works out the most steps the walk could have had, and lets Boxes measure the
// reported finds against the island. Finds that do not fit into the boxes are refused; what
// exceeds the day's limit is cut. Daily counts are stored with their day, so they lapse by
// themselves.
constexpr int walkers = 6;                         // the first is the player's own
constexpr const char* walkersDay = "treasure_day"; // of the walkers: they stay until midnight

// One row for each player and slot, so that choosing again replaces the earlier walker and sets
// done back to 0.
const Family treasureHuntFamily(R"(
CREATE TABLE IF NOT EXISTS walkers (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    slot INTEGER NOT NULL, -- from 1
    grade INTEGER NOT NULL, creature INTEGER NOT NULL, -- a kind of Owned, and its id
    done INTEGER NOT NULL,
    PRIMARY KEY (player, slot)
) WITHOUT ROWID;
)");

// `grade` is one of Owned.
DataRow WalkerOf(const Request& request, int grade, int id) {
    constexpr int normal = static_cast<int>(Owned::CreatureNormal);
    // Creature counts grades from 0, so CreatureNormal becomes 0 and the next kind 1. A lower
    // number gives an empty row, which callers treat as no such creature.
    return grade < normal ? DataRow() : request.data.Creature(grade - normal, id);
}

GetTreasureHuntStateListResponse GetWalkers(Request& request) {
    // Walkers of an earlier day are still listed, but with no time left.
    const int left = request.player.Int(walkersDay) == request.Today() ? Rewards::LeftToday(request) : 0;
    GetTreasureHuntStateListResponse reply;
    for (Rows row = request.db.Query("SELECT slot, grade, creature, done FROM walkers WHERE player = ? ORDER BY slot",
                                     request.player.id);
         row.Next();)
        reply.stete_list.push_back({.slot_idx = static_cast<int16_t>(row.Int(0)),
                                    .gnarlet_type = static_cast<int16_t>(row.Int(1)),
                                    .gnarlet_id = row.Int(2),
                                    .left_expire_second = left,
                                    .is_complete = row.Int(3) != 0});
    // Nobody has walked yet: a place without a creature asks for the first ones.
    if (reply.stete_list.empty()) reply.stete_list.push_back({.slot_idx = 1});
    return reply;
}

ResetTreasureHuntResponse ChangeWalkers(Request& request) {
    // One set a day: the day is written after the last slot has passed, and from then until
    // midnight another set is refused.
    if (request.player.Int(walkersDay) == request.Today()) throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_RESET};
    for (int slot = 1; slot <= walkers; ++slot) {
        const std::string name = "slot_" + std::to_string(slot);
        const int grade = request.Int(name + "_gnarlet_type"), id = request.Int(name + "_gnarlet_id");
        // Here the creature only has to exist. Whether the player has it is asked when the walk is
        // completed.
        if (!WalkerOf(request, grade, id)) throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_RESET};
        request.db.Run("INSERT OR REPLACE INTO walkers (player, slot, grade, creature, done) VALUES (?, ?, ?, ?, 0)",
                       request.player.id, slot, grade, id);
    }
    request.player.SetInt(walkersDay, request.Today());
    return {};
}

// Whoever was there already goes again for stars or tickets; the player's own walker does not.
void PayForAnotherGo(Request& request, int slot, const DataRow& creature,
                     response_CompleteTreasureHuntResponse_v4& reply) {
    const GameData& data = request.data;
    const int ticket = data.SettingInt("treasure_retry_ticket_id");
    // The player's own walker in slot 1 never gets a second go, and a setting of 0 turns second
    // goes off for all.
    if (slot == 1 || data.SettingInt("treasure_try_again_use") == 0)
        throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_COMPLETE};
    // The client chooses the ticket by naming it. A setting of 0 means there is no ticket, so a
    // form with 0 in that field pays in stars.
    if (ticket != 0 && request.Int("use_inventory_item_id") == ticket) {
        reply.use_inventory_item_id = ticket;
        reply.use_inventory_item_count = data.SettingInt("treasure_retry_ticket_use_count", 1);
        request.Pay(Owned::Item, ticket, reply.use_inventory_item_count);
    } else {
        // The price depends on the creature's grade: grade 2 reads
        // "treasure_try_again_cost_grade2". The client must name the same price, so that nobody
        // pays another than the one he was shown.
        reply.use_star = data.SettingInt("treasure_try_again_cost_grade" + std::string(creature["grade"]));
        if (request.Int("use_star") != reply.use_star) throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_COMPLETE};
        request.Pay(0, reply.use_star);
    }
}

// --- What one walk can find

int MostSteps(const Request& request, const PlayerRules& player, int slot, const DataRow& creature) {
    // An upper limit, not the steps really walked: CompleteHunt uses it to judge what the client
    // reports. Only slot 1 gains from friends and the pass; the others have their grade's steps
    // and the badges.
    constexpr int friendsGone = 2; // since the game last counted them
    const GameData& data = request.data;
    const int badges = player.Most([=](const BadgeSkills& worn) { return worn.TreasureSteps(slot == 1); });
    if (slot != 1) return badges + data.SettingInt("treasure_move_count_grade" + std::string(creature["grade"]));
    const bool pass = Rewards::HasPass(request, data.SettingInt("vip_step_count_plus_id"), Request::grace);
    Rows friends = request.db.Query("SELECT COUNT(*) FROM friends WHERE player = ?", request.player.id);
    friends.Next();
    // With badges worth 2, a default of 10, 4 friends and no pass this is 2 + 10 + 4 + 2 = 18.
    return badges + data.SettingInt("treasure_move_count_default", 10) + friends.Int(0) + friendsGone +
           (pass ? data.SettingInt("vip_step_count_plus_value") : 0);
}

// How much of it the player has counted today.
int64_t CountedToday(const Request& request, const std::string& what) {
    // A count from another day reads as 0, so nothing has to be reset at midnight.
    const bool isToday = request.player.Int("treasure_" + what + "_day") == request.Today();
    return isToday ? request.player.Int("treasure_" + what) : 0;
}

void CountToday(Request& request, const std::string& what, int64_t more) {
    // The sum must be taken before the day is written; the other way round, an old count would
    // pass for today's.
    const int64_t sum = CountedToday(request, what) + more;
    request.player.SetInt("treasure_" + what + "_day", request.Today());
    request.player.SetInt("treasure_" + what, sum);
}

// The island's boxes. A walk opens one a step at most; those that badges add hold what lies there, too.
class Boxes {
public:
    // Building this counts the walk's boxes as passed today, so there must be just one for each
    // walk.
    Boxes(Request& request, int steps, int fromBadges)
        : request(request), open(steps + fromBadges), fromBadges(fromBadges) {
        const std::string season = request.data.Setting("treasure_now_season_v2");
        for (const DataRow& box : request.data.Rows(DBNames::TREASURE_ITEM))
            if (box["season_v2"] == season) {
                ++count;
                // Boxes are grouped by what they hold, while count covers all boxes of the season.
                island[{box.Int("type"), box.Int("item_id")}].push_back(box.Int("item_cnt"));
            }
        // Largest first, so that Take needs the fewest boxes for an amount and refuses only what
        // could not have been found.
        for (auto& [thing, boxes] : island) std::ranges::sort(boxes, std::greater());
        constexpr int cells = TreasureIsland::places;
        // The boxes a walk meets on average, rounded up, and those from badges. If the island had
        // 100 places and 30 boxes, 15 steps would count (450 + 99) / 100 = 5.
        CountToday(request, "passed", (steps * count + cells - 1) / cells + fromBadges);
        passed = CountedToday(request, "passed");
    }

    // Opens the fewest that hold so much of it, and keeps what a day can bring. Refused when there are not as many.
    int Take(int type, int id, int found) {
        // Each call begins at the largest box again, so a thing may be taken once a walk only. The
        // number of boxes left to open is shared by all calls.
        const std::vector<int>& boxes = island[{type, id}];
        int wanted = found;
        for (size_t i = 0; wanted > 0; ++i) {
            const bool lies = i < boxes.size();
            // Past the last box only those from badges can hold more. The test for an empty list
            // has to come first, because boxes[0] is read next.
            if (boxes.empty() || boxes[0] <= 0 || open == 0 || (!lies && fromBadges == 0))
                throw Refusal{ErrorNumber::INVALID_REWARD_ITEM};
            --open;
            if (!lies) --fromBadges;
            // A box from a badge counts as the largest one. With boxes of 50, 20 and 10, finding
            // 60 opens two; finding 100 opens all three and one from a badge.
            wanted -= lies ? boxes[i] : boxes[0];
        }
        const std::string what = std::to_string(type) + '_' + std::to_string(id);
        const int64_t room = MostInADay(boxes) - CountedToday(request, what);
        // Whatever is over the day's limit is dropped without a refusal. The room may be negative,
        // as the limit depends on the boxes passed so far, and then nothing is kept.
        const int kept = static_cast<int>(std::clamp<int64_t>(room, 0, found));
        CountToday(request, what, kept);
        return kept;
    }

private:
    // No day is luckier than four islands picked clean and twice what lies in as many boxes as were passed.
    int64_t MostInADay(const std::vector<int>& boxes) const {
        const int64_t all = std::accumulate(boxes.begin(), boxes.end(), int64_t{0});
        // Rounded up, with one division at the end to lose nothing. If 10 boxes hold 80 in all and
        // 5 were passed, the limit is 80 * (40 + 10) / 10 = 400: four islands make 320, and twice
        // five average boxes 80.
        return count == 0 ? 0 : (all * (4 * count + 2 * passed) + count - 1) / count;
    }

    Request& request;
    // `open` is how many boxes this walk may still open, and `fromBadges` how many of those may go
    // beyond the boxes that lie there.
    int open, fromBadges, count = 0;
    int64_t passed = 0;                                     // today, as it happens on average
    std::map<std::pair<int, int>, std::vector<int>> island; // how much each holds, the most first
};

// All but coins and stars.
void TakeThings(Request& request, Boxes& boxes, response_CompleteTreasureHuntResponse_v4& reply) {
    for (size_t i = 0; i < reply.reward.size(); ++i) {
        const std::string number = std::to_string(i + 1);
        auto& reward = reply.reward[i];
        reward.type = request.Int("reward_type_" + number);
        // A place with type 0 is empty; later places are still read.
        if (reward.type == 0) continue;
        reward.id = request.Int("reward_id_" + number);
        // Each thing stands in one place only, so that its limit holds.
        for (size_t before = 0; before < i; ++before)
            if (reply.reward[before].type == reward.type && reply.reward[before].id == reward.id)
                throw Refusal{ErrorNumber::INVALID_REWARD_ITEM};
        // Coins and stars have fields of their own and are taken in CompleteHunt. Here they would
        // be drawn from the same boxes a second time.
        if (reward.type == Number(RewardItemType::Currency)) throw Refusal{ErrorNumber::INVALID_REWARD_ITEM};
        // The reply and the player both get what was kept, which can be less than was asked for.
        reward.count = boxes.Take(reward.type, reward.id, request.Count("reward_count_" + number));
        request.player.Give(static_cast<RewardItemType>(reward.type), reward.id, reward.count);
    }
}

response_CompleteTreasureHuntResponse_v4 CompleteHunt(Request& request) {
    const int slot = request.Int("treasure_hunt_slot_idx"), grade = request.Int("treasure_hunt_gnarlet_type"),
              id = request.Int("treasure_hunt_gnarlet_id");
    Rows walker =
        request.db.Query("SELECT done FROM walkers WHERE player = ? AND slot = ? AND grade = ? AND creature = ?",
                         request.player.id, slot, grade, id);
    // The form must name the creature that was chosen for this slot, and except in slot 1 the
    // player must still have it.
    if (!walker.Next() || (slot != 1 && request.player.Count(static_cast<Owned>(grade), id) == 0))
        throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_COMPLETE};
    response_CompleteTreasureHuntResponse_v4 reply{.treasure_hunt_slot_idx = static_cast<int16_t>(slot)};
    // Paid before Boxes counts anything, so that a go which is refused here does not raise the
    // day's limits.
    if (walker.Int(0)) PayForAnotherGo(request, slot, WalkerOf(request, grade, id), reply);

    const PlayerRules player(request);
    const int steps = MostSteps(request, player, slot, WalkerOf(request, grade, id));
    const int fromBadges = player.Most([](const BadgeSkills& badges) { return badges.TreasureBoxes(); });
    Boxes boxes(request, steps, fromBadges);
    const int money = request.Count("reward_money"), stars = request.Count("reward_star");
    // Coins also come from walking, and only the rest must lie in boxes. With 20 steps at 5 coins
    // each, 130 coins are 100 from the way and 30 from boxes.
    const int onTheWay = std::min(money, steps * request.data.SettingInt("treasure_move_get_coin"));
    reply.reward_money = onTheWay + boxes.Take(Number(RewardItemType::Currency), 1, money - onTheWay);
    reply.reward_star = boxes.Take(Number(RewardItemType::Currency), 2, stars);
    TakeThings(request, boxes, reply);
    request.player.Add(Owned::Currency, 1, reply.reward_money);
    request.player.Add(Owned::Currency, 2, reply.reward_star);
    // From now on this slot's next go is another go and has to be paid for.
    request.db.Run("UPDATE walkers SET done = 1 WHERE player = ? AND slot = ?", request.player.id, slot);
    return reply;
}

const Page treasureHuntPages[] = {
    {Pages::ajax_GetTreasureHuntStateList, {}, GetWalkers},
    {Pages::ajax_ResetTreasureHunt, {"slot_1_gnarlet_type", "slot_1_gnarlet_id"}, ChangeWalkers},
    {Pages::ajax_CompleteTreasureHunt_v4,
     {"treasure_hunt_slot_idx", "treasure_hunt_gnarlet_type", "treasure_hunt_gnarlet_id", "use_star",
      "use_inventory_item_id", "reward_money", "reward_star"},
     CompleteHunt},
};

} // namespace
