// What players make of their items and materials: money, or other things.
#include "Machines.h"
#include "Page.h"
#include "core/rules/Selling.h"
#include "wire/Pages.h"
#include "wire/records/InventoryRecords.h"

namespace {

using enum RewardItemType;

const char* TableOf(RewardItemType type) {
    return type == MaterialItem ? DBNames::MATERIAL_LIST : DBNames::INVENTORY_ITEM;
}

DataRow Thing(const Request& request, RewardItemType type, int id) {
    const DataRow row = request.data.ById(TableOf(type), id);
    if (!row) throw Refusal{ErrorNumber::INVALID_TABLE_KEY};
    return row;
}

// --- Selling

int SellingPrice(const DataRow& thing, int count) {
    if (!Selling::IsForSale(thing) || count % thing.Int("sell_count"))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    return Selling::Price(thing, count);
}

response_ChangeInventoryItemToCurrency SellItem(Request& request) {
    const int id = request.Int("use_item_id"), count = request.Count("use_item_count");
    const DataRow item = Thing(request, InventoryItem, id);
    request.Pay(Owned::Item, id, count);
    const bool stars = item["sell_price_type"] == "2" || item["sell_price_type"] == "star";
    const int price = SellingPrice(item, count);
    request.player.Add(Owned::Currency, stars ? 2 : 1, price);
    return {.use_item_id = id, .use_item_count = count, .get_money = stars ? 0 : price, .get_star = stars ? price : 0};
}

SellMaterialResult SellMaterial(Request& request) {
    const int id = request.Int("use_material_id"), count = request.Count("use_material_count");
    request.Pay(Owned::Material, id, count);
    const int price = SellingPrice(Thing(request, MaterialItem, id), count);
    request.player.Add(Owned::Currency, 1, price);
    return {.material_id = id, .material_count = count, .money = price};
}

// --- Combining. The client draws what comes out; it must be something that can.

bool CanBecome(const GameData& data, const DataRow& source, const RewardItemInfo& reward) {
    auto is = [&](const DataRow& row, const char* type, const char* id, const char* count) {
        return row.Int(type) == Number(reward.type) && row.Int(id) == reward.id && row.Int(count) == reward.count;
    };
    if (is(source, "main_result_type", "main_result_item", "main_result_count")) return true;
    const Cell key = source["result_random_key"];
    return key != "-" && std::ranges::any_of(data.Rows(DBNames::MATERIAL_RESULT), [&](const DataRow& row) {
               return row["key"] == key && is(row, "item_type", "item_id", "item_count");
           });
}

struct Combined {
    int count;
    Request::Price price;
};

Combined Combine(Request& request, RewardItemType type, int id, const RewardItemInfo& reward, bool waits = false) {
    const DataRow source = Thing(request, type, id);
    if (!CanBecome(request.data, source, reward) || source.Bool("combine_cooltime") != waits)
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    const Combined combined{source.Int("combine_cnt"),
                            Request::PriceOf(source["price_type"], source.Int("price_value"))};
    request.Pay(static_cast<Owned>(type), id, combined.count);
    request.Pay(combined.price);
    request.player.Give(reward.type, reward.id, reward.count);
    return combined;
}

response_ChangeInventoryItemToInventoryItem ItemToItem(Request& request) {
    const int id = request.Int("use_item_id");
    const RewardItemInfo reward{InventoryItem, request.Int("get_item_id"), request.Count("get_item_count")};
    // Tickets are put into machines on this page too.
    const int tickets = Machines::PutTicket(request, id, reward);
    const Combined combined = tickets > 0 ? Combined{tickets, {}} : Combine(request, InventoryItem, id, reward);
    return {.use_item_id = id,
            .use_item_count = combined.count,
            .get_item_id = reward.id,
            .get_item_count = reward.count,
            .use_money = combined.price.coins,
            .use_star = combined.price.stars};
}

response_ChangeInventoryItemToMaterial ItemToMaterial(Request& request) {
    const int id = request.Int("use_item_id");
    const RewardItemInfo reward{MaterialItem, request.Int("get_material_id"), request.Count("get_material_count")};
    const Combined combined = Combine(request, InventoryItem, id, reward);
    return {.use_item_id = id,
            .use_item_count = combined.count,
            .get_material_item_id = reward.id,
            .get_material_item_count = reward.count,
            .use_money = combined.price.coins,
            .use_star = combined.price.stars};
}

response_ChangeMaterialToInventoryItem MaterialToItem(Request& request) {
    const int id = request.Int("use_material_id");
    const RewardItemInfo reward{InventoryItem, request.Int("get_item_id"), request.Count("get_item_count")};
    const Combined combined = Combine(request, MaterialItem, id, reward);
    return {.use_material_id = id,
            .use_material_count = combined.count,
            .get_item_id = reward.id,
            .get_item_count = reward.count,
            .use_money = combined.price.coins,
            .use_star = combined.price.stars};
}

AcquireMaterialForMaterialResult MaterialToMaterial(Request& request) {
    const int id = request.Int("use_material_id");
    const RewardItemInfo reward{MaterialItem, request.Int("material_id"), request.Count("material_count")};
    const Combined combined = Combine(request, MaterialItem, id, reward);
    return {.use_material_id = id,
            .use_material_count = combined.count,
            .money = combined.price.coins,
            .star = combined.price.stars,
            .material_id = reward.id,
            .material_count = reward.count};
}

response_ChangeInventoryWithCooltime ItemWithCooltime(Request& request) {
    constexpr auto timer = CooltimeType::Change_InventoryItem1;
    if (!Machines::IsReady(request, timer)) throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
    const int id = request.Int("use_item_id");
    const RewardItemInfo reward{static_cast<RewardItemType>(request.Int("get_reward_type")),
                                request.Int("get_reward_id"), request.Count("get_reward_count")};
    const Combined combined = Combine(request, InventoryItem, id, reward, true);
    const int seconds = request.data.SettingInt("combie_inventory_item_cooltime") * 60;
    request.player.SetTimer({timer, 1, request.now, request.now + seconds});
    return {.use_item_id = id,
            .use_item_count = combined.count,
            .use_money = combined.price.coins,
            .use_star = combined.price.stars,
            .get_reward_type = Number(reward.type),
            .get_reward_id = reward.id,
            .get_reward_count = reward.count,
            .server_datetime = request.Date()};
}

const Page inventoryPages[] = {
    {Pages::ajax_ChangeInventoryItemToCurrency, {"use_item_id", "use_item_count"}, SellItem},
    {Pages::ajax_SellMaterial, {"use_material_id", "use_material_count"}, SellMaterial},
    {Pages::ajax_ChangeInventoryItemToInventoryItem, {"use_item_id", "get_item_id", "get_item_count"}, ItemToItem},
    {Pages::ajax_ChangeInventoryItemToMaterial,
     {"use_item_id", "get_material_id", "get_material_count"},
     ItemToMaterial},
    {Pages::ajax_ChangeMaterialToInventoryItem, {"use_material_id", "get_item_id", "get_item_count"}, MaterialToItem},
    {Pages::ajax_AcquireMaterialForMaterial,
     {"use_material_id", "material_id", "material_count", "current_money", "current_star"},
     MaterialToMaterial},
    {Pages::ajax_ChangeInventoryItemWithCooltime,
     {"use_item_id", "get_reward_type", "get_reward_id", "get_reward_count"},
     ItemWithCooltime},
};

} // namespace
