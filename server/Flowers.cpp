/*
 * Keeps the places of a player's pots as rows of one table, which are inserted once for a new
 * player and from then on only updated. A pot after the rotation pot is a timer of the player: its
 * item is the seed and its start the time of sowing, so that sowing writes a timer and leaves the
 * flowers alone. Planting checks the creature asked for against the seeds that the place may grow
 * now, then overwrites the row. Reading turns the stored start and end into durations counted from
 * the start.
 */
#include "Flowers.h"

#include "Page.h"
#include "PlayerRules.h"
#include "core/rules/Growth.h"

namespace {

constexpr int pots = 6, flowersInPot = Flowers::inRotationPot; // flower ids: 5 to 8 are in the first pot, and so on

// Every place of every pot has its flower from the start, for the game reads them once. Ripe weeds do not count as
// growing while their pot is closed, and are ready to be pulled when it opens.
void PlantWeeds(Request& request) {
    // Ids 1 to 24. Start and end are both now, so a weed has no time left from the first moment.
    for (int flower = 1; flower <= pots * flowersInPot; ++flower)
        request.db.Run(
            "INSERT INTO flowers (player, id, creature, rare, seed_type, start, end, seconds)"
            " VALUES (?, ?, 0, 0, 0, ?, ?, 0)",
            request.player.id, flower, request.now, request.now);
}

const Family flowerFamily(R"(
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

// Read takes the cells by position, so the order here and the numbers there must change together.
// The space at the end lets a WHERE follow.
const std::string columns = "SELECT id, creature, rare, seed_type, start, end, seconds FROM flowers ";

// endtime_scalar is a length, not a moment. A flower planted for 600 seconds and hastened by 100
// has 500 there and still 600 in endtime_scalar_origin; resttime is what has passed since the
// start.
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

// For ids above inRotationPot only: 5 to 8 give (5 - 1) / 4 - 1 = 0, thus Pot_1, and 9 gives the
// next. Ids 1 to 4 would land one below Pot_1.
CooltimeType PotOf(int flower) {
    return static_cast<CooltimeType>(Number(CooltimeType::Pot_1) + (flower - 1) / flowersInPot - 1);
}

std::string SeedBefore(CooltimeType pot) { return "seed_before_" + std::to_string(Number(pot)); }

// Whose creatures may come next: those that take turns, or the pot's; for a while also that of the seed before, for a
// harvest may come late.
DataRows SeedsAt(const Request& request, int flower) {
    const GameData& data = request.data;
    DataRows seeds;
    // The rotation pot has no timer to ask, so every seed marked for rotation counts.
    if (flower <= Flowers::inRotationPot) {
        std::ranges::copy_if(data.Rows(DBNames::SEED_LIST), std::back_inserter(seeds),
                             [](const DataRow& seed) { return seed["rotation_seed"] == "TRUE"; });
        return seeds;
    }
    auto add = [&](int planted) {
        const int item = Growth::SeedItem(planted);
        seeds.push_back(
            data.Find(item >= ORGANIC_SEED_PREFIX ? DBNames::ORGARNIC_LIST : DBNames::SEED_LIST, "item_id", item));
    };
    if (const auto pot = request.player.FindTimer(PotOf(flower))) {
        add(pot->item);
        // The grace runs from the start of the present timer, which is when Sow replaced the seed
        // before.
        if (request.now <= pot->start + Request::grace) add(static_cast<int>(request.player.Int(SeedBefore(pot->id))));
    }
    return seeds;
}

bool MayGrow(const Request& request, int flower, const DataRow& creature, int rare) {
    const bool isRare = rare == Number(GnarType::Rare);
    // Seeds list normal creatures, so a rare one is looked for by its parent.
    const int normal = creature.Int(isRare ? "parent_id" : "id");
    const bool comes = std::ranges::any_of(SeedsAt(request, flower), [&](const DataRow& seed) {
        return std::ranges::any_of(Growth::MembersOf(seed),
                                   [&](auto chance) { return chance.id == normal && chance.weight > 0; });
    });
    // A normal creature needs no more than a seed. A rare one also needs its normal form mastered
    // and the growth rules' consent.
    if (!comes || !isRare) return comes;
    const PlayerRules player(request);
    return Growth::IsMastered(request.data.ById(DBNames::GNARLET_N, normal), player) &&
           Growth::MayGrow(creature, true, player);
}

} // namespace

std::vector<Flowers::Flower> Flowers::All(const Request& request) {
    std::vector<Flower> all;
    // Places of closed pots are listed too, unlike in Find.
    for (Rows row = request.db.Query(columns + "WHERE player = ? ORDER BY id", request.player.id); row.Next();)
        all.push_back(Read(request, row));
    return all;
}

Flowers::Flower Flowers::Find(const Request& request, int id) {
    Rows row = request.db.Query(columns + "WHERE player = ? AND id = ?", request.player.id, id);
    // The row alone proves nothing, as closed pots have theirs from the start; the timer shows
    // that the pot is there.
    if (!row.Next() || (id > inRotationPot && !request.player.FindTimer(PotOf(id))))
        throw Refusal{ErrorNumber::NEED_SNYC_FLOWERS};
    return Read(request, row);
}

void Flowers::Sow(Request& request, CooltimeType pot, int seed, int seconds) {
    // Must come before SetTimer, which overwrites the old seed. SeedsAt reads this fact for
    // harvests that come late.
    if (const auto before = request.player.FindTimer(pot)) request.player.SetInt(SeedBefore(pot), before->item);
    request.player.SetTimer({pot, seed, request.now, request.now + seconds});
}

bool Flowers::IsFresh(const Request& request, int id) {
    if (id <= inRotationPot) return true;
    const auto pot = request.player.FindTimer(PotOf(id));
    // An item that is its own SeedItem stays good however old the pot is; others last until the
    // pot's end plus the grace. Without a timer nothing is fresh.
    return pot && (Growth::SeedItem(pot->item) == pot->item || request.now <= pot->end + Request::grace);
}

void Flowers::Plant(const Request& request, int id, int creature, int rare, int seedType, int seconds) {
    int shortest = Growth::weedSeconds.first;
    if (creature != 0) {
        const DataRow row = Creature(request.data, rare, creature);
        // The empty row is caught first, so MayGrow sees only creatures that exist.
        if (!row || !MayGrow(request, id, row, rare)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
        shortest = Growth::Seconds(row, request.data.SettingInt("garden_flower_growtime_min")).first;
    }
    if (seconds < shortest) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    // An update, not an insert: it relies on the row that PlantWeeds made, and does nothing for an
    // id without one.
    request.db.Run(
        "UPDATE flowers SET creature = ?, rare = ?, seed_type = ?, start = ?, end = ?, seconds = ?"
        " WHERE player = ? AND id = ?",
        creature, rare, seedType, request.now, request.now + seconds, seconds, request.player.id, id);
}

void Flowers::Hasten(const Request& request, int id, int seconds) {
    // With id 0 the last test holds for each row, with 7 only for row 7. The end stops at the
    // start: from 100 to 700, hastened by 900, it becomes 100, and the length 0 rather than
    // negative. Ripe ones are left as they are.
    request.db.Run("UPDATE flowers SET end = MAX(start, end - ?) WHERE player = ? AND end > ? AND ? IN (0, id)",
                   seconds, request.player.id, request.now, id);
}

int Flowers::ChangedToday(const Request& request) {
    const Player& player = request.player;
    // The count holds only for the day stored beside it, so that a new day starts at 0 without
    // anything being reset.
    return player.Int("flower_ads_day") == request.Today() ? static_cast<int>(player.Int("flower_ads")) : 0;
}

DataRow Flowers::Creature(const GameData& data, int rare, int id) {
    return data.ById(rare == Number(GnarType::Rare) ? DBNames::GNARLET_R : DBNames::GNARLET_N, id);
}
