// Watering cans for one flower, the sprinkler for all.
#include <cmath>

#include "Flowers.h"
#include "Page.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"
#include "wire/records/SeedRecords.h"

namespace {

// The sprinkler is there from the start, and full.
void GiveSprinkler(Request& request) { request.player.SetTimer({CooltimeType::Sprinker, 1, request.now, request.now}); }
const Family family("", GiveSprinkler);

Player::Timer Sprinkler(const Request& request) {
    auto timer = request.player.FindTimer(CooltimeType::Sprinker);
    if (!timer) throw Refusal{ErrorNumber::NOT_EXIST_COOLTIME};
    return *timer;
}

int BadgeSeconds(const Request& request, std::string_view skill) {
    return static_cast<int>(std::lround(request.BadgeBonus(skill) * 60));
}

int SprinklerPower(const Request& request) {
    const int power = request.data.ById(DBNames::SPRINKLER, Sprinkler(request).item).Int("reduce_time");
    return std::min(request.Count("reduce_time"), power + BadgeSeconds(request, "sprinkler_pow"));
}

void Water(Request& request, ReduceTimeResult& reply) {
    const int can = request.data.SettingInt("default_watercan_item_id", 140), count = request.Count("item_count");
    const Flowers::Flower flower = Flowers::Find(request, request.Int("pod_key"));
    if (request.Int("item_id") != can || count == 0) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    reply.pod_key = flower.pod_key;
    // Nothing is poured over a ripe flower, nor from cans that he does not have.
    if (Flowers::Left(flower) > 0 && request.player.Count(Owned::Item, can) >= count) {
        request.player.Add(Owned::Item, can, -count);
        reply.item_id = can;
        reply.item_count = count;
        reply.reduce_time = static_cast<int>(
            std::min<int64_t>(Flowers::Left(flower), int64_t{count} * request.data.SettingInt("WateringTime") * 60));
        Flowers::Hasten(request, flower.podid, reply.reduce_time);
    } else {
        request.result = ErrorNumber::NEED_SNYC_FLOWERS;
    }
    reply.flowerDatas = {Flowers::Find(request, flower.podid)};
}

void Sprinkle(Request& request, ReduceTimeResult& reply) {
    Player::Timer sprinkler = Sprinkler(request);
    if (sprinkler.Left(request.now) <= Flowers::slack) {
        const int refill = request.data.ById(DBNames::SPRINKLER, sprinkler.item).Int("regen_time") * 60;
        reply.reduce_time = SprinklerPower(request);
        reply.next_sprinkler_time =
            std::max({0, request.Count("next_sprinkler_time"), refill - BadgeSeconds(request, "sprinkler_time")});
        Flowers::Hasten(request, 0, reply.reduce_time);
        request.player.SetTimer(
            {CooltimeType::Sprinker, sprinkler.item, request.now, request.now + reply.next_sprinkler_time});
    } else {
        request.result = ErrorNumber::NEED_SYNC_COOLTIME;
        reply.next_sprinkler_time = sprinkler.Left(request.now);
    }
    reply.flowerDatas = Flowers::All(request);
}

// What the player has found so far: creatures of all grades, and those he has mastered.
int Finds(const Request& request) {
    size_t finds = request.player.All(Owned::CreatureRare).size() + request.player.All(Owned::CreatureMix).size();
    for (auto [id, count] : request.player.All(Owned::CreatureNormal)) {
        const int master = request.data.ById(DBNames::GNARLET_N, id).Int("master_count");
        finds += master > 0 && count >= master ? 2 : 1;
    }
    return static_cast<int>(finds);
}

// Each find brings one shower, whenever its window is closed.
void SprinkleForFind(Request& request, ReduceTimeResult& reply) {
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
    ReduceTimeResult reply{.type = request.Int("type")};
    if (reply.type == 1)
        Sprinkle(request, reply);
    else if (reply.type == 3)
        Water(request, reply);
    else if (reply.type == 4)
        SprinkleForFind(request, reply);
    else
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    return reply;
}

GetInventoryResult GetInventoryValue(Request& request) {
    const int item = request.Count("item_id");
    return {.item_id = item, .item_count = request.player.Count(Owned::Item, item)};
}

// Full again at once, for what the table asks.
response_ResetCooltime ResetCooltime(Request& request) {
    const Player::Timer sprinkler = Sprinkler(request);
    const DataRow level = request.data.ById(DBNames::SPRINKLER, sprinkler.item);
    const int type = level.Int("charging_item_type"), count = level.Int("charging_item_cnt");
    if (request.Int("id") != Number(CooltimeType::Sprinker) || request.Int("item_id") != sprinkler.item || type == 0)
        throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
    response_ResetCooltime reply{.id = Number(sprinkler.id), .item_id = sprinkler.item};
    if (sprinkler.Left(request.now) == 0) return reply; // full already: nothing to pay for
    if (type == Number(RewardItemType::Currency)) {
        const Request::Price price = Request::PriceOf(level["charging_item_id"], count);
        request.Pay(price);
        reply.use_coin = price.coins;
        reply.use_star = price.stars;
    } else {
        reply.use_inventory_item_id = level.Int("charging_item_id");
        reply.use_inventory_item_count = count;
        request.player.Add(Owned::Item, reply.use_inventory_item_id, -count);
    }
    request.player.SetTimer({sprinkler.id, sprinkler.item, request.now, request.now});
    return reply;
}

const Page pages[] = {
    {Pages::ajax_ReduceTime_v2,
     {"type", "reduce_time", "next_sprinkler_time?", "pod_key?", "item_id?", "item_count?"},
     ReduceTime},
    {Pages::ajax_GetInventoryValue, {"item_id"}, GetInventoryValue},
    {Pages::ajax_ResetCooltime, {"id", "item_id"}, ResetCooltime},
};

} // namespace
