// Watering cans for one flower, the sprinkler for all.
#include "Flowers.h"
#include "Page.h"
#include "PlayerRules.h"
#include "core/rules/Sprinkler.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"
#include "wire/records/SeedRecords.h"

namespace {

// The sprinkler is there from the start, and full.
void GiveSprinkler(Request& request) { request.player.SetTimer({CooltimeType::Sprinker, 1, request.now, request.now}); }
// The timer that GiveSprinkler sets begins and ends at the same moment, so nothing is left to wait
// and the first use is open at once.
const Family wateringFamily("", GiveSprinkler);

// Refuses instead of answering with none, so callers can use the timer without a test. They get a
// copy: a change has to go back through SetTimer.
Player::Timer FindSprinkler(const Request& request) {
    auto timer = request.player.FindTimer(CooltimeType::Sprinker);
    if (!timer) throw Refusal{ErrorNumber::NOT_EXIST_COOLTIME};
    return *timer;
}

// The table gives the power of the sprinkler he has, and the badges may raise it. The form may ask
// for less but not for more: with most at 600, 900 becomes 600 and 300 stays.
int SprinklerPower(const Request& request) {
    const int power = request.data.ById(DBNames::SPRINKLER, FindSprinkler(request).item).Int("reduce_time");
    const int most = PlayerRules(request).Most([=](const BadgeSkills& badges) { return badges.SprinklerPower(power); });
    return std::min(request.Count("reduce_time"), most);
}

void Water(Request& request, ReduceTimeResult& reply) {
    const int can = request.data.SettingInt("default_watercan_item_id", 140), count = request.Count("item_count");
    // The form names the flower by its pod_key, while Hasten and the second Find below take its
    // podid.
    const Flowers::Flower flower = Flowers::Find(request, request.Int("pod_key"));
    if (request.Int("item_id") != can || count == 0) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    reply.pod_key = flower.pod_key;
    // Nothing is poured over a ripe flower, nor from cans that he does not have.
    if (Flowers::Left(flower) > 0 && request.player.Count(Owned::Item, can) >= count) {
        // All the cans named are used up, even if fewer would have made the flower ripe.
        request.player.Add(Owned::Item, can, -count);
        reply.item_id = can;
        reply.item_count = count;
        // Two cans at a WateringTime of 30 make 2 * 30 * 60 = 3600 seconds; a flower with 1000
        // left is hastened by 1000 only. The product is taken in 64 bits, as a large count could
        // overflow an int, and the minimum is back in range before the cast.
        reply.reduce_time = static_cast<int>(
            std::min<int64_t>(Flowers::Left(flower), int64_t{count} * request.data.SettingInt("WateringTime") * 60));
        Flowers::Hasten(request, flower.podid, reply.reduce_time);
    } else {
        // This sets the result instead of throwing, so that the reply still goes out with the
        // flower as the server has it and the client can correct its own.
        request.result = ErrorNumber::NEED_SNYC_FLOWERS;
    }
    // Found anew, because the copy from above does not show what Hasten has changed.
    reply.flowerDatas = {Flowers::Find(request, flower.podid)};
}

void Sprinkle(Request& request, ReduceTimeResult& reply) {
    Player::Timer sprinkler = FindSprinkler(request);
    // A client whose clock runs slightly ahead is not turned away: up to Request::slack may still
    // be left.
    if (sprinkler.Left(request.now) <= Request::slack) {
        const int minutes = request.data.ById(DBNames::SPRINKLER, sprinkler.item).Int("regen_time");
        const int least =
            PlayerRules(request).Least([=](const BadgeSkills& badges) { return badges.SprinklerWait(minutes); });
        reply.reduce_time = SprinklerPower(request);
        // The shortest wait that the badges allow is the floor, and the form can only lengthen it.
        // With least at 1800, a form that says 600 gets 1800.
        reply.next_sprinkler_time = std::max(least, request.Count("next_sprinkler_time"));
        // The 0 stands where Water passes a podid: this shower is for all the flowers.
        Flowers::Hasten(request, 0, reply.reduce_time);
        request.player.SetTimer(
            {CooltimeType::Sprinker, sprinkler.item, request.now, request.now + reply.next_sprinkler_time});
    } else {
        request.result = ErrorNumber::NEED_SYNC_COOLTIME;
        // Too early: the reply carries the wait that is really left, in the same field that
        // otherwise holds the new one.
        reply.next_sprinkler_time = sprinkler.Left(request.now);
    }
    reply.flowerDatas = Flowers::All(request);
}

// What the player has found so far: creatures of all grades, and those he has mastered.
int Finds(const Request& request) {
    size_t finds = request.player.All(Owned::CreatureRare).size() + request.player.All(Owned::CreatureMix).size();
    // A normal creature counts once when found and once more when mastered. With a master_count of
    // 10, nine of them make 1 and ten make 2; a master_count of 0 means that there is no second
    // find.
    for (auto [id, count] : request.player.All(Owned::CreatureNormal)) {
        const int master = request.data.ById(DBNames::GNARLET_N, id).Int("master_count");
        finds += master > 0 && count >= master ? 2 : 1;
    }
    return static_cast<int>(finds);
}

// Each find brings one shower, whenever its window is closed.
void SprinkleForFind(Request& request, ReduceTimeResult& reply) {
    // find_showers is the number of showers already taken, and each call takes one. With 4 taken
    // and 6 finds, two more calls succeed and the third is answered with NEED_SNYC_FLOWERS. The
    // sprinkler's own timer is not touched.
    const int64_t showers = request.player.Int("find_showers");
    if (showers < Finds(request)) {
        request.player.SetInt("find_showers", showers + 1);
        reply.reduce_time = SprinklerPower(request);
        Flowers::Hasten(request, 0, reply.reduce_time);
    } else {
        request.result = ErrorNumber::NEED_SNYC_FLOWERS;
    }
    reply.flowerDatas = Flowers::All(request);
}

ReduceTimeResult ReduceTime(Request& request) {
    // The type goes back in the reply and picks the handler; the other fields keep their defaults
    // unless the handler fills them.
    ReduceTimeResult reply{.type = request.Int("type")};
    if (reply.type == Number(Reduction::Sprinkler))
        Sprinkle(request, reply);
    else if (reply.type == Number(Reduction::WateringCan))
        Water(request, reply);
    else if (reply.type == Number(Reduction::NewFind))
        SprinkleForFind(request, reply);
    else
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    return reply;
}

GetInventoryResult GetInventoryValue(Request& request) {
    const int item = request.Count("item_id");
    return {.item_id = item, .item_count = request.player.Count(Owned::Item, item)};
}

// Full again at once, for one of the prices that the table asks: the one that the form names.
response_ResetCooltime ResetCooltime(Request& request) {
    const Player::Timer sprinkler = FindSprinkler(request);
    // The form must name the sprinkler that he has now, so a client that still shows another one
    // can't pay for it.
    if (request.Int("id") != Number(CooltimeType::Sprinker) || request.Int("item_id") != sprinkler.item)
        throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
    response_ResetCooltime reply{.id = Number(sprinkler.id), .item_id = sprinkler.item};
    if (sprinkler.Left(request.now) == 0) return reply; // full already: nothing to pay for
    const DataRow level = request.data.ById(DBNames::SPRINKLER, sprinkler.item);
    const RewardItemInfo ways[] = {Sprinkler::Refill(level), Sprinkler::RefillOfBest(level)};
    // The first way that fits the form wins. An item is matched by its id, a currency by its
    // price: {Currency, 2, 30} needs use_star to be 30. A form that shows an outdated price
    // therefore fits nothing and is refused before he pays.
    const auto way = std::ranges::find_if(ways, [&](const RewardItemInfo& each) {
        auto names = [&](const char* key, int value) { return request.form.Has(key) && request.Int(key) == value; };
        if (each.type == RewardItemType::InventoryItem) return names("use_inventory_item_id", each.id);
        return each.type == RewardItemType::Currency && names(each.id == 1 ? "use_coin" : "use_star", each.count);
    });
    if (way == std::end(ways)) throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
    // What is paid comes from the table's row, not from the form. The cast needs RewardItemType
    // and Owned to have the same numbers for items and currency.
    request.Pay(static_cast<Owned>(way->type), way->id, way->count);
    if (way->type == RewardItemType::InventoryItem) {
        reply.use_inventory_item_id = way->id;
        reply.use_inventory_item_count = way->count;
    } else {
        (way->id == 1 ? reply.use_coin : reply.use_star) = way->count;
    }
    // Beginning and end are the same again, as in GiveSprinkler, so the next Sprinkle finds
    // nothing left to wait.
    request.player.SetTimer({sprinkler.id, sprinkler.item, request.now, request.now});
    return reply;
}

// The fields with "?" belong to some of the types only: pod_key, item_id and item_count are read
// by Water, next_sprinkler_time by Sprinkle.
const Page wateringPages[] = {
    {Pages::ajax_ReduceTime_v2,
     {"type", "reduce_time", "next_sprinkler_time?", "pod_key?", "item_id?", "item_count?"},
     ReduceTime},
    {Pages::ajax_GetInventoryValue, {"item_id"}, GetInventoryValue},
    {Pages::ajax_ResetCooltime, {"id", "item_id"}, ResetCooltime},
};

} // namespace
