/*
 * Sends watering, the sprinkler's use, its upgrade and its recharge to the server, and changes
 * local data only from the replies. Watering, the sprinkler and the free run for a new find share
 * one page and differ by the `type` in the form. Their replies carry flowers, which are stored
 * before success is looked at. Upgrading and recharging go to other pages; their handlers take the
 * price that the reply names, save the timer as ready, and only then run the callback, so that it
 * sees the new state.
 */
#include "net/WaterSprinklerServerBridge.h"

#include "core/AnalyticsKeys.h"
#include "core/Cover.h"
#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/data/QorExtensions.h"
#include "net/GardenFlowerServerBridge.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/SeedRecords.h"

namespace {

// Sent instead of the row's own reduce_time when the setting `sprinkler_Info_v2` is off.
constexpr int withoutInfo = 60; // seconds that a new find brings while the sprinkler's own time is not used

int Watercan() { return Tables().TicketItem.Watercan.itemID; }

// Each handler calls this before it tests is_success, so flowers that come with a refusal also
// replace the local ones. With an empty list nothing changes.
void KeepFlowers(const ReduceTimeResult& reply) {
    for (const auto& flower : reply.flowerDatas) MainSystem::InitFlowerData(flower);
}

// The row's reduce_time is only the starting figure: the badge skill turns it into the seconds
// that are sent. Reading the column directly would pass over the player's badges.
int ReduceTime(const DataRow& sprinkler) {
    return GameSystem::Instance().badgeSkill->GetSprinklerFlowerReduceTime(sprinkler.Int("reduce_time"));
}

// The zeros stand where a running timer would have its times, so nothing is left to wait for. The
// level is the id of a garden item, as the reply gives it: after an upgrade that is how the new
// level gets into the local data.
void SprinklerIsReady(int id, int level) { MainSystem::SaveCoolTimeFromServer(id, 0, 0, level); }

} // namespace

WaterSprinklerServerBridge& ServerBridges::waterSprinkler = bridge<WaterSprinklerServerBridge>;

// --- Watering cans

void WaterSprinklerServerBridge::UseWater(int useWaterCount, int flowerID, Action callback, Action onSync,
                                          Action onFailed) {
    // The setting is in minutes and the form wants seconds. With a setting of 10, one can is worth
    // 600 seconds, and three cans send a reduce_time of 1800.
    const int secondsPerCan = SettingInt("WateringTime") * 60;
    const FlowerData* watered = MainSystem::LoadFlowerData(flowerID);
    Form form = OfPlayer();
    form("reduce_time", useWaterCount * secondsPerCan)("type", Number(Reduction::WateringCan));
    // A flower that is not known locally gives a null pointer here, and the pot is then sent as 0.
    form("pod_key", watered ? watered->potKey : 0)("item_table_key", MainSystem::GetItemKey(Watercan()));
    form("item_id", Watercan())("item_count", useWaterCount);
    Requester().RequestForStructured<ReduceTimeResult>(
        Pages::ajax_ReduceTime_v2, std::move(form), [=, this](ReduceTimeResult& reply) {
            Log(Format("watered: {0}", {reply.is_success ? "yes" : "no"}));
            KeepFlowers(reply);
            // On a refusal no can is taken and `callback` does not run. The flower is read first
            // and the cans after it, each step starting from the one before, so `onSync` finds
            // both up to date. Both reads get the same `onFailed`.
            if (!reply.is_success)
                return ServerBridges::gardenFlower.SyncFlower(
                    flowerID, Awaited([=, this] { SyncWaterCanData(Awaited(onSync), onFailed); }), onFailed);
            // What is taken is the number in the reply, not `useWaterCount`, so the local store
            // follows what the server booked.
            TakeItem(reply.item_id, reply.item_count);
            TapjoyManager::Instance().Tapjoy_TrackEvent(Format(AnalyticsEventKey::REDUCE_TIME_FLOWER, {reply.item_id}),
                                                        AnalyticsValueString::UseItem, reply.item_count);
            if (callback) callback();
        });
}

void WaterSprinklerServerBridge::SyncWaterCanData(Action callback, Action onFailed) {
    Form form = OfPlayer();
    form("item_table_key", MainSystem::GetItemKey(Watercan()))("item_id", Watercan());
    Ask<GetInventoryResult>(
        Pages::ajax_GetInventoryValue, std::move(form),
        [callback = std::move(callback)](GetInventoryResult& reply) {
            // Sets the count instead of subtracting from it, so a local number that had drifted is
            // replaced, and doing this twice does no harm.
            MainSystem::SetInventory(reply.item_id, reply.item_count);
            if (callback) callback();
        },
        std::move(onFailed));
}

// --- The sprinkler

void WaterSprinklerServerBridge::UseSprinkler(const DataRow& sprinkler, std::function<void(ReduceTimeResult&)> callback,
                                              Action onFailed) {
    Form form = OfPlayer();
    form("type", Number(Reduction::Sprinkler))("reduce_time", ReduceTime(sprinkler));
    // The wait until the next use is worked out here, from the row's regen_time and the badges,
    // and goes along in the same request as the ripening.
    form("next_sprinkler_time", GameSystem::Instance().badgeSkill->GetSprinklerCoolTime(sprinkler.Int("regen_time")));
    Requester().RequestForStructured<ReduceTimeResult>(Pages::ajax_ReduceTime_v2, std::move(form),
                                                       [=, this](ReduceTimeResult& reply) {
                                                           KeepFlowers(reply);
                                                           // The callback gets the reply by reference, and
                                                           // is_success is read again after it, so a callback
                                                           // must leave that field as it is.
                                                           if (callback) callback(reply);
                                                           if (!reply.is_success) Refuse(0, onFailed);
                                                       });
}

void WaterSprinklerServerBridge::UseSprinkerFindNew(const DataRow& sprinkler,
                                                    std::function<void(ReduceTimeResult&)> callback, Action onFailed) {
    const bool useInfo = Tables().SettingLoad_BoolType("sprinkler_Info_v2");
    Form form = OfPlayer();
    // With the setting on, the find brings as much as a normal run at this level; with it off, 60
    // seconds whatever the level. No next_sprinkler_time is sent, unlike in UseSprinkler.
    form("reduce_time", useInfo ? ReduceTime(sprinkler) : withoutInfo)("type", Number(Reduction::NewFind));
    Requester().RequestForStructured<ReduceTimeResult>(Pages::ajax_ReduceTime_v2, std::move(form),
                                                       [=, this](ReduceTimeResult& reply) {
                                                           KeepFlowers(reply);
                                                           if (callback) callback(reply);
                                                           if (!reply.is_success) Refuse(0, onFailed);
                                                       });
}

void WaterSprinklerServerBridge::UpgradeSprinkler(const DataRow& sprinkler, const ConfirmUseItemData& price,
                                                  std::function<void(ChangeCoolTimeInfoResult&)> callback) {
    // The row passed in is the present level, and its `upgrade` column holds the id of the next
    // one. That next id is what the form asks for, so the row must have a level above it.
    const DataRow next = Tables().GardenItemData.DataWithID[sprinkler["upgrade"]];
    Form form = OfPlayer();
    form("id", Number(CooltimeType::Sprinker))("item_id", next["id"]);
    form("key_category", Number(TimerChange::SprinklerUpgrade));
    AddPrice(form, {QorExtensions::ToCurrency(price.itemID), price.itemCount}, "money", "star");
    form("endtime", 0);
    Ask<ChangeCoolTimeInfoResult>(Pages::ajax_ChangeCoolTimeInfo_v2, std::move(form),
                                  [callback = std::move(callback)](ChangeCoolTimeInfoResult& reply) {
                                      TakePrice(reply.money, reply.star);
                                      SprinklerIsReady(reply.id, reply.item_id);
                                      if (callback) callback(reply);
                                  });
}

void WaterSprinklerServerBridge::ChargeSprinkler(const DataRow& sprinkler, const ConfirmUseItemData& cost,
                                                 Action callback) {
    const bool item = cost.itemType == RewardItemType::InventoryItem;
    Form form = OfPlayer();
    form("id", Number(CooltimeType::Sprinker))("item_id", sprinkler["id"])("end_time_scalar", 0);
    // An item and a currency exclude each other. Paying with 2 of an item sends use_coin and
    // use_star as 0 and the item with count 2; paying with a currency fills the price fields and
    // sends the item's id and count as 0.
    if (item)
        form("use_coin", 0)("use_star", 0);
    else if (cost.itemType == RewardItemType::Currency)
        AddPrice(form, {QorExtensions::ToCurrency(cost.itemID), cost.itemCount}, "use_coin", "use_star");
    if (item || cost.itemType == RewardItemType::Currency)
        form("use_inventory_item_id", item ? cost.itemID : 0)("use_inventory_item_count", item ? cost.itemCount : 0);
    form("use_inventory_item_2_id", 0)("use_inventory_item_2_count", 0);
    Ask<response_ResetCooltime>(Pages::ajax_ResetCooltime, std::move(form),
                                [callback = std::move(callback)](response_ResetCooltime& reply) {
                                    // Both items and both currencies are taken as the reply states
                                    // them, so this handler need not know which way of paying was
                                    // chosen.
                                    TakeItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
                                    TakeItem(reply.use_inventory_item_2_id, reply.use_inventory_item_2_count);
                                    TakePrice(reply.use_coin, reply.use_star);
                                    SprinklerIsReady(reply.id, reply.item_id);
                                    if (callback) callback();
                                });
}
