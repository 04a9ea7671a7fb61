// Timers: the pots and what grows in them, the sprinkler's level, and everything else that the player waits for.
#include "Events.h"
#include "Flowers.h"
#include "Organic.h"
#include "Page.h"
#include "PlayerRules.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

namespace {

// Lists the player's timers, starts new ones, and changes what a pot or the sprinkler holds. For a
// new timer or a change, a helper first checks the request and works out an Offer of price, item
// and seconds, or throws a Refusal; only then is the price paid and the timer written. Pots are
// sown through Flowers::Sow, while the sprinkler and new timers are set directly. An event's seed
// has no Offer: it is used up instead of paid for. Tests for groups of timers compare ranges, so
// they depend on the order of CooltimeType.
bool IsPot(CooltimeType id) {
    return id == CooltimeType::Pot_Rotation || (id >= CooltimeType::Pot_1 && id <= CooltimeType::Pot_5);
}

void GetCooltimeData(Request& request, pugi::xml_node reply) {
    for (const Player::Timer& timer : request.player.Timers()) {
        pugi::xml_node row = reply.append_child("row");
        row.append_attribute("id") = Number(timer.id);
        row.append_attribute("resttime_scalar") = timer.Left(request.now);
        // The full length, not what is left: a timer set from 1000 to 1600 reports 600 however
        // much of it has passed.
        row.append_attribute("endtime_scalar_origin") = timer.end - timer.start;
        row.append_attribute("item_id") = timer.item;
    }
}

// --- New ones

struct Offer {
    // What a checked request comes to. Left at its defaults it asks for no item and no seconds; an
    // empty price is used for what is free.
    Request::Price price;
    int item = 0, seconds = 0;
};

// Only works out the offer and changes nothing, so a refusal here leaves the player as he was. Ids
// outside the three groups below are refused.
Offer NewTimer(const Request& request, CooltimeType id) {
    const GameData& data = request.data;
    // Each price is a pair of settings: "pot4_open_price" reads "pot4_open_price_type" and
    // "pot4_open_price_value".
    auto price = [&](const std::string& setting) {
        return Request::PriceOf(data.Setting(setting + "_type"), data.SettingInt(setting + "_value"));
    };
    if (id >= CooltimeType::Pot_1 && id <= CooltimeType::Pot_5) {
        // The first three come with the tutorial.
        const bool gift = id <= CooltimeType::Pot_3 && request.Int("money") == 0 && request.Int("star") == 0;
        // Counts from 1 to match the names of the settings, so Pot_4 becomes 4. This needs Pot_1
        // to Pot_5 to be consecutive numbers.
        const int pot = Number(id) - Number(CooltimeType::Pot_1) + 1;
        // A pot that is opened has a random seed in it already, which grows as long as row 0 of
        // the seed list says. One of the first three is free only if the client expects to pay
        // nothing; otherwise it costs its price from the settings.
        return {gift ? Request::Price() : price("pot" + std::to_string(pot) + "_open_price"), RANDOM_SEED_PREFIX + 1,
                data.ById(DBNames::SEED_LIST, 0).Int("sinsundo")};
    }
    if (id == CooltimeType::GachaMachine_Free) {
        if (PlayerRules(request).Have(ConditionType::IllustCollectCount) < data.SettingInt("combine_open_illust"))
            throw Refusal{ErrorNumber::Invalid_InputParammeter};
        // No item and no seconds: this timer ends the moment it starts.
        return {price("combine_open_price")};
    }
    // These are free, hold item 1 and last one second.
    if (id >= CooltimeType::LadyBug_Small && id <= CooltimeType::Town_Present) return {{}, 1, 1};
    throw Refusal{ErrorNumber::Invalid_InputParammeter};
}

AddNewCoolTimeResult AddNewCoolTime(Request& request) {
    const auto id = static_cast<CooltimeType>(request.Int("id"));
    // Worked out before the player's timers are looked at, so an id that cannot be offered is
    // refused even if such a timer exists.
    const Offer offer = NewTimer(request, id);
    AddNewCoolTimeResult reply{.cooltime_key = Number(id), .id = Number(id)};
    // What is there already is not sold again.
    if (auto timer = request.player.FindTimer(id)) {
        reply.item_id = timer->item;
        reply.endtime = timer->Left(request.now);
        return reply;
    }
    request.Pay(offer.price);
    // The timer keeps start and end as moments, while the reply's endtime is a length in seconds.
    request.player.SetTimer({id, offer.item, request.now, request.now + offer.seconds});
    reply.item_id = offer.item;
    reply.endtime = offer.seconds;
    reply.money = offer.price.coins;
    reply.star = offer.price.stars;
    return reply;
}

// --- Seeds into pots, and a better sprinkler

Offer NextSprinkler(const Request& request, const Player::Timer& sprinkler) {
    const DataRow level = request.data.ById(DBNames::SPRINKLER, sprinkler.item);
    const int next = level.Int("upgrade");
    // The "upgrade" column names the next level, and 0 means there is none. The client has to ask
    // for exactly that level: if it says 3, only item_id 3 passes, so no level can be skipped.
    if (sprinkler.id != CooltimeType::Sprinker || next == 0 || next != request.Int("item_id"))
        throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
    return {Request::PriceOf(level["up_price_type"], level.Int("up_price")), next, 0};
}

Offer ChosenSeed(const Request& request) {
    const int seed = request.Int("item_id");
    // Seeds numbered from ORGANIC_SEED_PREFIX up go by whether they are unlocked. Any other must
    // both be owned and stand in the seed list.
    const bool owned = seed >= ORGANIC_SEED_PREFIX ? Organic::IsUnlocked(request, seed)
                                                   : request.player.Count(Owned::Seed, seed) > 0 &&
                                                         request.data.Find(DBNames::SEED_LIST, "item_id", seed);
    if (!owned) throw Refusal{ErrorNumber::NEED_SYNC_ILLUST};
    return {{}, seed, 0};
}

// The client has drawn what a random seed becomes; which one it was shows in its price and in what it can become.
Offer RandomSeed(const Request& request, const Player::Timer& pot) {
    // A pot that still has more than the slack to go is not ready for a new seed.
    if (pot.Left(request.now) > Request::slack) throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
    // Both fields are optional on this page; one that is left out counts as 0.
    auto asked = [&](const char* key) { return request.form.Has(key) ? request.Count(key) : 0; };
    const int drawn = request.Int("item_id") - RANDOM_SEED_PREFIX;
    for (const DataRow& seed : request.data.Rows(DBNames::SEED_LIST)) {
        // Rows with item_id 0 are the random seeds. The first one that can become the drawn seed
        // and costs exactly what the client named is taken, and its row gives the growing time.
        if (seed["item_id"] != "0" || !Events::CanBecome(request.data, seed, drawn)) continue;
        const Request::Price price = Request::PriceOf(seed["buy_type"], seed.Int("buy_price"));
        if (price.coins == asked("money") && price.stars == asked("star"))
            return {price, drawn + RANDOM_SEED_PREFIX, seed.Int("sinsundo")};
    }
    throw Refusal{ErrorNumber::Invalid_InputParammeter};
}

ChangeCoolTimeInfoResult ChangeCoolTimeInfo(Request& request) {
    const auto timer = request.player.FindTimer(static_cast<CooltimeType>(request.Int("id")));
    if (!timer) throw Refusal{ErrorNumber::NOT_EXIST_COOLTIME};
    const auto kind = static_cast<TimerChange>(request.Int("key_category"));
    // Only a sprinkler upgrade may name a timer that is not a pot; NextSprinkler then checks that
    // it is the sprinkler.
    if (kind != TimerChange::SprinklerUpgrade && !IsPot(timer->id)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    Offer offer;
    if (kind == TimerChange::SprinklerUpgrade)
        offer = NextSprinkler(request, *timer);
    else if (kind == TimerChange::RandomSeed)
        offer = RandomSeed(request, *timer);
    else if (kind == TimerChange::ChosenSeed)
        offer = ChosenSeed(request);
    else
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    // The offer is complete and checked by now. Paying any earlier would charge for a request that
    // is refused.
    request.Pay(offer.price);
    // Start and end are the same moment, so the new level is there without a wait.
    if (kind == TimerChange::SprinklerUpgrade)
        request.player.SetTimer({timer->id, offer.item, request.now, request.now});
    else
        Flowers::Sow(request, timer->id, offer.item, offer.seconds);
    return {.id = Number(timer->id),
            .item_id = offer.item,
            .money = offer.price.coins,
            .star = offer.price.stars,
            .endtime = offer.seconds};
}

// An event's seed costs nothing and can be planted once.
ChangeCoolTimeForEventResult ChangeCoolTimeForEvent(Request& request) {
    const auto pot = request.player.FindTimer(static_cast<CooltimeType>(request.Int("cooltime_id")));
    if (!pot || !IsPot(pot->id)) throw Refusal{ErrorNumber::NOT_EXIST_COOLTIME};
    const auto event = Events::SeedOfTheWeek(request);
    const int planted = request.Int("cooltime_item_id") - EVENT_SEED_PREFIX;
    if (!event || event->key != request.Int("event_key")) throw Refusal{ErrorNumber::NEED_SYNC_EVENT};
    // A seed whose random_set is "-" may turn into whatever CanBecome allows; any other has to be
    // exactly its own item_id.
    if (event->seed["random_set"] == "-" ? !Events::CanBecome(request.data, event->seed, planted)
                                         : event->seed.Int("item_id") != planted)
        throw Refusal{ErrorNumber::INVALID_EVENT_INFO};
    // Comes after every check on this page, so that a refused request does not cost the player his
    // seed.
    Events::UseUp(request, *event);
    const int seconds = event->seed.Int("sinsundo");
    Flowers::Sow(request, pot->id, planted + EVENT_SEED_PREFIX, seconds);
    return {.cooltime_id = Number(pot->id),
            .cooltime_item_id = planted + EVENT_SEED_PREFIX,
            .cooltime_interval = seconds,
            .event_key = event->key,
            .event_left_enable_end_time = event->left,
            .current_money = request.player.Coins(),
            .current_star = request.player.Stars()};
}

const Page timerPages[] = {
    {Pages::ajax_GetCooltimeData_v2, {}, GetCooltimeData},
    {Pages::ajax_AddNewCoolTime, {"id", "money", "star"}, AddNewCoolTime},
    {Pages::ajax_ChangeCoolTimeInfo_v2, {"id", "item_id", "key_category", "money?", "star?"}, ChangeCoolTimeInfo},
    {Pages::ajax_ChangeCoolTimeForEvent, {"event_key", "cooltime_id", "cooltime_item_id"}, ChangeCoolTimeForEvent},
};

} // namespace
