// The treasure hunt. The client plays it; the server knows who may walk, what another go costs, and what the island
// holds.
#include <cmath>

#include "Page.h"
#include "wire/Pages.h"
#include "wire/records/ItemRecords.h"

namespace {

constexpr int walkers = 6; // the first is the player's own
constexpr int mostSteps = 100;
constexpr const char* day = "treasure_day"; // of the walkers: they stay until midnight

const Family family(R"(
CREATE TABLE IF NOT EXISTS walkers (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    slot INTEGER NOT NULL, -- from 1
    grade INTEGER NOT NULL, creature INTEGER NOT NULL, -- a kind of Owned, and its id
    done INTEGER NOT NULL,
    PRIMARY KEY (player, slot)
) WITHOUT ROWID;
)");

DataRow Creature(const GameData& data, int grade, int id) {
    switch (static_cast<Owned>(grade)) {
    case Owned::CreatureNormal:
        return data.ById(DBNames::GNARLET_N, id);
    case Owned::CreatureRare:
        return data.ById(DBNames::GNARLET_R, id);
    case Owned::CreatureMix:
        return data.ById(DBNames::GNARLET_M, id);
    default:
        return {};
    }
}

GetTreasureHuntStateListResponse GetWalkers(Request& request) {
    const engine::DateTime now = request.Date();
    const int left = request.player.Int(day) == request.Today()
                         ? static_cast<int>(std::ceil(now.Date().AddDays(1).SecondsSince(now)))
                         : 0;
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
    if (request.player.Int(day) == request.Today()) throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_RESET};
    for (int slot = 1; slot <= walkers; ++slot) {
        const std::string name = "slot_" + std::to_string(slot);
        const int grade = request.Int(name + "_gnarlet_type"), id = request.Int(name + "_gnarlet_id");
        if (!Creature(request.data, grade, id)) throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_RESET};
        request.db.Run("INSERT OR REPLACE INTO walkers VALUES (?, ?, ?, ?, 0)", request.player.id, slot, grade, id);
    }
    request.player.SetInt(day, request.Today());
    return {};
}

// Who was there already goes again for stars or tickets; the player's own walker does not.
void PayForAnotherGo(Request& request, int slot, const DataRow& creature,
                     response_CompleteTreasureHuntResponse_v4& reply) {
    const GameData& data = request.data;
    const int ticket = data.SettingInt("treasure_retry_ticket_id");
    if (slot == 1 || data.SettingInt("treasure_try_again_use") == 0)
        throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_COMPLETE};
    if (ticket != 0 && request.Int("use_inventory_item_id") == ticket) {
        reply.use_inventory_item_id = ticket;
        reply.use_inventory_item_count = data.SettingInt("treasure_retry_ticket_use_count", 1);
        request.player.Add(Owned::Item, ticket, -reply.use_inventory_item_count);
    } else {
        reply.use_star = data.SettingInt("treasure_try_again_cost_grade" + std::string(creature["grade"]));
        if (request.Int("use_star") != reply.use_star) throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_COMPLETE};
        request.Pay(0, reply.use_star);
    }
}

// The most of a thing that one hunt can bring: every box with it, and what badges add.
int MostOf(const Request& request, int type, int id) {
    const std::string season = request.data.Setting("treasure_now_season_v2");
    const int extraBoxes = static_cast<int>(std::ceil(request.BadgeBonus("island_box")));
    int sum = 0, largest = 0;
    for (const DataRow& box : request.data.Rows(DBNames::TREASURE_ITEM)) {
        if (box["season_v2"] != season || box.Int("type") != type || box.Int("item_id") != id) continue;
        sum += box.Int("item_cnt");
        largest = std::max(largest, box.Int("item_cnt"));
    }
    return sum + extraBoxes * largest;
}

int Found(Request& request, const std::string& countKey, int type, int id, int more = 0) {
    const int count = request.Count(countKey);
    if (count > MostOf(request, type, id) + more) throw Refusal{ErrorNumber::INVALID_REWARD_ITEM};
    request.player.Give(static_cast<RewardItemType>(type), id, count);
    return count;
}

response_CompleteTreasureHuntResponse_v4 CompleteHunt(Request& request) {
    const int slot = request.Int("treasure_hunt_slot_idx"), grade = request.Int("treasure_hunt_gnarlet_type"),
              id = request.Int("treasure_hunt_gnarlet_id");
    Rows walker =
        request.db.Query("SELECT done FROM walkers WHERE player = ? AND slot = ? AND grade = ? AND creature = ?",
                         request.player.id, slot, grade, id);
    if (!walker.Next() || (slot != 1 && request.player.Count(static_cast<Owned>(grade), id) == 0))
        throw Refusal{ErrorNumber::TREASURE_HUNT_FAILED_COMPLETE};
    response_CompleteTreasureHuntResponse_v4 reply{.treasure_hunt_slot_idx = static_cast<int16_t>(slot)};
    if (walker.Int(0)) PayForAnotherGo(request, slot, Creature(request.data, grade, id), reply);

    reply.reward_money =
        Found(request, "reward_money", 1, 1, mostSteps * request.data.SettingInt("treasure_move_get_coin"));
    reply.reward_star = Found(request, "reward_star", 1, 2);
    for (size_t i = 0; i < reply.reward.size(); ++i) {
        const std::string number = std::to_string(i + 1);
        auto& reward = reply.reward[i];
        reward.type = request.Int("reward_type_" + number);
        if (reward.type == 0) continue;
        reward.id = request.Int("reward_id_" + number);
        // Each thing stands in one place only, so that its limit holds.
        for (size_t before = 0; before < i; ++before)
            if (reply.reward[before].type == reward.type && reply.reward[before].id == reward.id)
                throw Refusal{ErrorNumber::INVALID_REWARD_ITEM};
        if (reward.type == Number(RewardItemType::Currency)) throw Refusal{ErrorNumber::INVALID_REWARD_ITEM};
        reward.count = Found(request, "reward_count_" + number, reward.type, reward.id);
    }
    request.db.Run("UPDATE walkers SET done = 1 WHERE player = ? AND slot = ?", request.player.id, slot);
    return reply;
}

const Page pages[] = {
    {Pages::ajax_GetTreasureHuntStateList, {}, GetWalkers},
    {Pages::ajax_ResetTreasureHunt, {"slot_1_gnarlet_type", "slot_1_gnarlet_id"}, ChangeWalkers},
    {Pages::ajax_CompleteTreasureHunt_v4,
     {"treasure_hunt_slot_idx", "treasure_hunt_gnarlet_type", "treasure_hunt_gnarlet_id", "use_star",
      "use_inventory_item_id", "reward_money", "reward_star"},
     CompleteHunt},
};

} // namespace
