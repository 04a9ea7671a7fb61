#include "Flowers.h"

#include "Page.h"

namespace {

constexpr int pots = 6, flowersInPot = 4; // flower ids: 1 to 4 in the rotation pot, 5 to 8 in the first, and so on
constexpr int shortestWeed = 10;          // seconds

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

Flowers::Flower Read(const Request& request, const Rows& row) {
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

int ShortestGrowth(const GameData& data, const DataRow& creature) {
    return std::min(data.SettingInt("garden_flower_growtime_min"), creature.Int("time") * 60);
}

} // namespace

std::vector<Flowers::Flower> Flowers::All(const Request& request) {
    std::vector<Flower> all;
    for (Rows row = request.db.Query(std::string(columns) + "WHERE player = ? ORDER BY id", request.player.id);
         row.Next();)
        all.push_back(Read(request, row));
    return all;
}

Flowers::Flower Flowers::Find(const Request& request, int id) {
    Rows row = request.db.Query(std::string(columns) + "WHERE player = ? AND id = ?", request.player.id, id);
    if (!row.Next()) throw Refusal{ErrorNumber::NEED_SNYC_FLOWERS};
    return Read(request, row);
}

void Flowers::Plant(const Request& request, int id, int creature, int rare, int seedType, int seconds) {
    int shortest = shortestWeed;
    if (creature != 0) {
        const DataRow row = Creature(request.data, rare, creature);
        if (!row) throw Refusal{ErrorNumber::Invalid_InputParammeter};
        shortest = ShortestGrowth(request.data, row);
    }
    if (seconds < shortest) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    request.db.Run(
        "UPDATE flowers SET creature = ?, rare = ?, seed_type = ?, start = ?, end = ?, seconds = ?"
        " WHERE player = ? AND id = ?",
        creature, rare, seedType, request.now, request.now + seconds, seconds, request.player.id, id);
}

void Flowers::Hasten(const Request& request, int id, int seconds) {
    request.db.Run("UPDATE flowers SET end = MAX(start, end - ?) WHERE player = ? AND end > ? AND ? IN (0, id)",
                   seconds, request.player.id, request.now, id);
}

DataRow Flowers::Creature(const GameData& data, int rare, int id) {
    return data.ById(rare == Number(GnarType::Rare) ? DBNames::GNARLET_R : DBNames::GNARLET_N, id);
}
