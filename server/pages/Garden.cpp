// The garden's flowers. The client draws what grows next; the server knows when it is ripe and what it is worth.
#include "Flowers.h"
#include "Page.h"
#include "PlayerRules.h"
#include "core/rules/Growth.h"
#include "core/rules/RePottingData.h"
#include "wire/Pages.h"

namespace {

FlowerDataList2 GetFlowerList(Request& request) { return {Flowers::All(request)}; }

GetFlowersResult GetFlowerValue(Request& request) { return {Flowers::Find(request, request.Int("pod_key"))}; }

// Checks the flower against what the client believes, credits the creature and the coins, and
// plants the next one that the client names in the same pot.
HarvestResult_v2 Harvest(Request& request) {
    const int id = request.Int("pod_id");
    const Flowers::Flower flower = Flowers::Find(request, id);
    HarvestResult_v2 reply{.pod_key = id, .pod_id = id};

    // Not ripe, or another flower than the client believes: it asks for the flower then.
    if (Flowers::Left(flower) > Request::slack || request.Int("harvest_id") != flower.gnarletid ||
        request.Int("harvest_rare") != flower.rare)
        throw Refusal{ErrorNumber::NEED_SNYC_FLOWERS};
    // A weed brings neither a creature nor coins, but its pot is planted anew below like any
    // other.
    if (!flower.IsWeed()) {
        const bool rare = flower.rare == Number(GnarType::Rare);
        const DataRow creature = Flowers::Creature(request.data, flower.rare, flower.gnarletid);
        reply.harvest_id = flower.gnarletid;
        reply.harvest_rare = flower.rare;
        const int coins = PlayerRules(request).Most(
            [&](const BadgeSkills& badges) { return badges.HarvestCoins(creature.Int("coin")); });
        // The client's sum counts only up to what the rules allow: if it claims 120 and 100 is the
        // most, 100 is paid, and the reply says so.
        reply.inc_money = std::min(request.Count("inc_money"), coins);
        request.player.Add(rare ? Owned::CreatureRare : Owned::CreatureNormal, flower.gnarletid, 1);
        request.player.Add(Owned::Currency, 1, reply.inc_money);
    }
    reply.next_id = request.Count("next_id");
    // A next_id of 0 skips the IsFresh check.
    if (reply.next_id != 0 && !Flowers::IsFresh(request, id)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    reply.next_rare = request.Count("next_rare");
    reply.next_seed_type = request.Count("next_seed_type");
    reply.next_endTime_scalar = reply.next_endTime_origin = request.Count("next_endTime_scalar");
    Flowers::Plant(request, id, reply.next_id, reply.next_rare, reply.next_seed_type, reply.next_endTime_scalar);
    return reply;
}

// The seed from which a creature comes.
DataRow SeedOf(const GameData& data, const DataRow& creature) {
    // A creature's group is the item id of its seed. The ordinary seeds are searched first, then
    // the second list. The row may come back empty, which ChangeFlower tests for.
    const Cell item = creature["group"];
    DataRow seed = data.Find(DBNames::SEED_LIST, "item_id", item);
    return seed ? seed : data.Find(DBNames::ORGARNIC_LIST, "item_id", item);
}

// How many of the seed's normal creatures the player has harvested: the more, the more is offered.
int Harvested(const Request& request, const DataRow& seed) {
    // Adds up over all members of the seed: 3 of one and 4 of another make 7. The weight isn't
    // needed here, and rare creatures don't count.
    int count = 0;
    for (const auto [id, weight] : Growth::MembersOf(seed)) count += request.player.Count(Owned::CreatureNormal, id);
    return count;
}

// The next rare creature of a pot, for the price of its seed.
IncGnarletCurrencyResult IncGnarletForCurrency(Request& request) {
    const int id = request.Int("gnarlet_id");
    const DataRow creature = Flowers::Creature(request.data, Number(GnarType::Rare), id);
    const DataRow seed = SeedOf(request.data, creature);
    const int price = seed.Int("rare_price");
    // The threshold is inclusive: with a rare_count of 10, 9 harvested are refused and 10 will do.
    // Price and threshold come from the seed's row, not from the client.
    if (request.Int("gnarlet_type") != Number(GnarType::Rare) || creature["get"] == "0" || price <= 0 ||
        Harvested(request, seed) < seed.Int("rare_count"))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    // Offered are those that he hasn't met: his other device was quicker.
    if (request.player.Count(Owned::CreatureRare, id) > 0) throw Refusal{ErrorNumber::NEED_SYNC};
    // The price is split into coins and stars by the seed's type of price; the same two numbers
    // are charged and reported.
    const Request::Price paid = Request::PriceOf(seed["rare_price_type"], price);
    request.Pay(paid);
    request.player.Add(Owned::CreatureRare, id, 1);
    return {.gnarlet_type = static_cast<int16_t>(Number(GnarType::Rare)),
            .gnarlet_id = id,
            .use_money = paid.coins,
            .use_star = paid.stars};
}

// A rare or better creature in the place of what grows.
response_ChangeFlower ChangeFlower(Request& request) {
    const int id = request.Int("pod_id"), creatureId = request.Int("gnarlet_id"), rare = request.Int("rare");
    Flowers::Find(request, id);
    const DataRow seed = SeedOf(request.data, Flowers::Creature(request.data, rare, creatureId));
    // Used twice: against the seed's change_gnar to see whether the change is open to the player,
    // and in GetUseItems to find the price.
    const int harvested = Harvested(request, seed);
    if (!seed || rare != Number(GnarType::Rare) || harvested < seed.Int("change_gnar"))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};

    response_ChangeFlower reply{.pod_key = id, .pod_id = id, .next_gnar_id = creatureId, .next_rare = rare};
    reply.next_endTime_scalar = reply.next_endTime_origin = request.Count("next_endtime_scalar");
    Flowers::Plant(request, id, creatureId, rare, 0, reply.next_endTime_scalar);

    const RePottingData prices{request.data.Rows(DBNames::RE_POTTING)};
    // Called back by GetUseItems with the costs in fixed places: coins, stars, then two items. The
    // reply repeats what was charged, place by place.
    auto pay = [&](const RePottingData::Costs& costs, const std::string&, int) {
        request.Pay(costs[0].itemCount, costs[1].itemCount);
        // An item id of 0 marks an unused place, for which nothing is taken.
        for (const ConfirmUseItemData& item : {costs[2], costs[3]})
            if (item.itemID > 0) request.Pay(Owned::Item, item.itemID, item.itemCount);
        reply.use_coin = costs[0].itemCount;
        reply.use_star = costs[1].itemCount;
        reply.use_inventory_item_id = costs[2].itemID;
        reply.use_inventory_item_count = costs[2].itemCount;
        reply.use_inventory_item_2_id = costs[3].itemID;
        reply.use_inventory_item_2_count = costs[3].itemCount;
    };
    // The price depends on the seed's grade, its item id and the number harvested. If none is
    // found, the change is refused.
    if (!prices.GetUseItems(seed["seed_grade"], seed["item_id"], harvested, pay))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    return reply;
}

// The field for the ripening time is next_endTime_scalar when harvesting and next_endtime_scalar
// when changing a flower; each handler reads its own spelling. IncGnarletForCurrency doesn't read
// the current_money and current_star sent with it.
const Page gardenPages[] = {
    {Pages::ajax_GetFlowerList, {}, GetFlowerList},
    {Pages::ajax_GetFlowerValue, {"pod_key"}, GetFlowerValue},
    {Pages::ajax_Harvest_v3,
     {"pod_id", "harvest_id", "harvest_rare", "inc_money", "next_rare", "next_id", "next_endTime_scalar",
      "next_seed_type"},
     Harvest},
    {Pages::ajax_IncGnarletForCurrency,
     {"gnarlet_type", "gnarlet_id", "current_money", "current_star"},
     IncGnarletForCurrency},
    {Pages::ajax_ChangeFlower, {"pod_id", "gnarlet_id", "rare", "next_endtime_scalar"}, ChangeFlower},
};

} // namespace
