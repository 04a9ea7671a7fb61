// The garden's flowers. The client draws what grows next; the server knows when it is ripe and what it is worth.
#include "Page.h"
#include "net/Pages.h"
#include "net/records/FlowerRecords.h"

namespace {

constexpr int pots = 6, flowersInPot = 4; // flower ids: 1 to 4 in the rotation pot, 5 to 8 in the first, and so on
constexpr int slack = 3;                  // seconds by which a client's clock may be ahead

// Every place of every pot has its flower from the start, for the game reads them once. Ripe weeds do not count as
// growing while their pot is closed, and are ready to be pulled when it opens.
void PlantWeeds(Request& request) {
    for (int flower = 1; flower <= pots * flowersInPot; ++flower)
        request.db.Run("INSERT INTO flowers VALUES (?, ?, 0, 0, 0, ?, ?, 0)", request.player.id, flower, request.now,
                       request.now);
}

const Family family(R"(
CREATE TABLE IF NOT EXISTS flowers (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    id INTEGER NOT NULL,
    creature INTEGER NOT NULL, rare INTEGER NOT NULL, seed_type INTEGER NOT NULL,
    start INTEGER NOT NULL, end INTEGER NOT NULL, -- seconds since 1970; water brings the end nearer
    seconds INTEGER NOT NULL, -- the whole growth, unwatered
    PRIMARY KEY (player, id)
) WITHOUT ROWID;
)",
                    PlantWeeds);

constexpr std::string_view columns = "SELECT id, creature, rare, seed_type, start, end, seconds FROM flowers ";

FlowerDataList2::FlowerData Read(const Request& request, const Rows& row) {
    return {.pod_key = row.Int(0),
            .podid = row.Int(0),
            .gnarletid = row.Int(1),
            .starttime_vector = Request::Date(row.Int64(4)),
            .endtime_scalar = static_cast<int>(row.Int64(5) - row.Int64(4)),
            .endtime_scalar_origin = row.Int(6),
            .rare = row.Int(2),
            .seedtype = row.Int(3),
            .resttime = static_cast<int>(std::max<int64_t>(0, request.now - row.Int64(4)))};
}

FlowerDataList2 GetFlowerList(Request& request) {
    FlowerDataList2 list;
    for (Rows row = request.db.Query(std::string(columns) + "WHERE player = ? ORDER BY id", request.player.id);
         row.Next();)
        list.flowerDatas.push_back(Read(request, row));
    return list;
}

HarvestResult_v2 Harvest(Request& request) {
    const int id = request.Int("pod_id");
    Rows row = request.db.Query(std::string(columns) + "WHERE player = ? AND id = ?", request.player.id, id);
    if (!row.Next()) throw Refusal{ErrorNumber::NEED_SNYC_FLOWERS};
    FlowerDataList2::FlowerData flower = Read(request, row);
    HarvestResult_v2 reply{.pod_key = id, .pod_id = id};

    // Not ripe, or another flower than the client believes: mostly a harvest that is sent again. The answer tells what
    // really grows there.
    int left = flower.endtime_scalar - flower.resttime;
    if (left > slack || request.Int("harvest_id") != flower.gnarletid || request.Int("harvest_rare") != flower.rare) {
        request.result = ErrorNumber::NEED_SNYC_FLOWERS;
        reply.next_id = flower.gnarletid;
        reply.next_rare = flower.rare;
        reply.next_seed_type = flower.seedtype;
        reply.next_endTime_scalar = std::max(0, left);
        reply.next_endTime_origin = flower.endtime_scalar_origin;
        return reply;
    }
    if (flower.gnarletid > 0) {
        bool rare = flower.rare == Number(GnarType::Rare);
        DataRow creature = request.data.ById(rare ? DBNames::GNARLET_R : DBNames::GNARLET_N, flower.gnarletid);
        // Badges raise what a harvest brings, by no more than this.
        int coins = std::min(request.Count("inc_money"), creature.Int("coin") * 3 + 100);
        request.player.Add(rare ? Owned::CreatureRare : Owned::CreatureNormal, flower.gnarletid, 1);
        request.player.Add(Owned::Currency, 1, coins);
        reply.harvest_id = flower.gnarletid;
        reply.harvest_rare = flower.rare;
        reply.inc_money = coins;
    }
    reply.next_id = request.Count("next_id");
    reply.next_rare = request.Count("next_rare");
    reply.next_seed_type = request.Count("next_seed_type");
    reply.next_endTime_scalar = reply.next_endTime_origin = request.Count("next_endTime_scalar");
    if (reply.next_id > 0 &&
        !request.data.ById(reply.next_rare == 1 ? DBNames::GNARLET_R : DBNames::GNARLET_N, reply.next_id))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    request.db.Run(
        "UPDATE flowers SET creature = ?, rare = ?, seed_type = ?, start = ?, end = ?, seconds = ?"
        " WHERE player = ? AND id = ?",
        reply.next_id, reply.next_rare, reply.next_seed_type, request.now, request.now + reply.next_endTime_scalar,
        reply.next_endTime_scalar, request.player.id, id);
    return reply;
}

const Page pages[] = {
    {Pages::ajax_GetFlowerList, {}, GetFlowerList},
    {Pages::ajax_Harvest_v3,
     {"pod_id", "harvest_id", "harvest_rare", "inc_money", "next_rare", "next_id", "next_endTime_scalar",
      "next_seed_type"},
     Harvest},
};

} // namespace
