/*
 * Exchanges what the player owns, items and materials, for currency or for other items and
 * materials. Each public method fills a form, sends it to its page and leaves the local counts and
 * balances alone until the answer's handler runs; the caller's callback comes after these changes.
 * Selling applies the numbers in the reply, combining those that were asked for. CombineItem picks
 * page and record by the two types, while the variant with a cooltime has one page for all rewards
 * and starts a timer too.
 */
#include "net/InventoryServerBridge.h"

#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

InventoryServerBridge& ServerBridges::inventory = bridge<InventoryServerBridge>;

namespace {

using enum RewardItemType;

// The two counters are told differently: a material gets a signed change, an item a plain count
// with false. Taking 3 passes -3 for a material, and false with 3 for an item. Any type but
// MaterialItem is treated as an inventory item, so callers must sort out other types before.
void Take(RewardItemType type, int id, int count) {
    if (type == MaterialItem)
        MainSystem::ChangeMaterialCount(id, -count);
    else
        MainSystem::ChangeItemCount(id, false, count);
}

ConfirmMoneyData CombinePrice(const DataRow& row) {
    return {QorExtensions::ToCurrency(row["price_type"]), row.Int("price_value")};
}

} // namespace

// --- Selling

void InventoryServerBridge::SellInventoryItem(
    const InvenItemData& item, int count, int price,
    std::function<void(const response_ChangeInventoryItemToCurrency&)> callback) {
    // A row without sell_price_type sells for coins, as does one with any currency but stars.
    // Has() must come first, so that the column is read only where it exists.
    const bool forStars = item.data.Has("sell_price_type") &&
                          QorExtensions::ToCurrency(item.data["sell_price_type"]) == CurrnecyType::Star;
    Form form = OfPlayer();
    form("use_item_id", item.data["id"])("use_item_count", count);
    // Both fields go out, and one of them is 0: a price of 50 in stars gives get_money 0 and
    // get_star 50. The price is sent as it was given, not multiplied by the count.
    form("get_money", forStars ? 0 : price)("get_star", forStars ? price : 0);
    Ask<response_ChangeInventoryItemToCurrency>(
        Pages::ajax_ChangeInventoryItemToCurrency, std::move(form),
        [callback = std::move(callback)](const response_ChangeInventoryItemToCurrency& reply) {
            // What is taken and paid comes from the reply, not from the arguments. The callback
            // runs last, so it finds the new counts and balances.
            Take(InventoryItem, reply.use_item_id, reply.use_item_count);
            MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), reply.get_money, true);
            MainSystem::ChangeCurrency(Number(CurrnecyType::Star), reply.get_star, true);
            if (callback) callback(reply);
        });
}

void InventoryServerBridge::SellMaterialItem(const InvenItemData& material, int count, int price,
                                             std::function<void(const SellMaterialResult&)> callback) {
    const int id = material.data.Int("id");
    const DataSlotList& owned = Memory::Instance().LoadMaterialItem;
    Form form = OfPlayer();
    // The count is the one owned before the sale, since nothing is subtracted until the answer is
    // there. It goes out with the table key of the same material.
    form("current_use_material_count", owned.Get(id))("use_material_table_key", owned.GetTableKey(id));
    form("use_material_id", id)("use_material_count", count)("money", price);
    Ask<SellMaterialResult>(Pages::ajax_SellMaterial, std::move(form),
                            [callback = std::move(callback)](const SellMaterialResult& reply) {
                                Take(MaterialItem, reply.material_id, reply.material_count);
                                // Materials bring coins only: neither this form nor the handler
                                // has a field for stars.
                                MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), reply.money, true);
                                if (callback) callback(reply);
                            });
}

// --- Combining

template <class Reply>
void InventoryServerBridge::Exchange(const char* page, Form form, Action apply) {
    // Reply only names the record that is expected. Its content is not used, because `apply`
    // already holds all that has to be changed.
    Ask<Reply>(page, std::move(form), [apply = std::move(apply)](const Reply&) { apply(); });
}

// The field names follow from the types: an item that becomes a material gives use_item_id,
// use_item_count, get_material_id and get_material_count. Material into material does not come
// through here, as its page has other names.
Form InventoryServerBridge::ExchangeForm(const InvenItemData& item, const CombineRewardItem& reward) {
    const std::string use = item.type == MaterialItem ? "use_material" : "use_item";
    const std::string get = reward.type == MaterialItem ? "get_material" : "get_item";
    Form form = OfPlayer();
    form(use + "_id", item.data["id"])(use + "_count", item.data["combine_cnt"]);
    form(get + "_id", reward.id)(get + "_count", reward.count);
    AddPrice(form, CombinePrice(item.data), "use_money", "use_star");
    return form;
}

// What was asked for counts, not what the reply repeats of it.
void InventoryServerBridge::ApplyCombine(const InvenItemData& item, const CombineRewardItem& reward) {
    // The row must be the one the form was made from, or the local counts part from what was asked
    // for. With a combine_cnt of 5, a reward count of 2 and a price of 100, five of the row's id
    // go, two of the reward come and 100 is paid.
    Take(item.type, item.data.Int("id"), item.data.Int("combine_cnt"));
    MainSystem::UpdateRewardItem(reward.type, reward.id, reward.count);
    // Here false pays, where selling passes true to receive. The type is the row's plain number,
    // so the column has to use the same numbers as CurrnecyType.
    MainSystem::ChangeCurrency(item.data.Int("price_type"), item.data.Int("price_value"), false);
}

void InventoryServerBridge::CombineItem(const InvenItemData& item, const CombineRewardItem& reward,
                                        std::function<void(const CombineRewardItem&)> callback) {
    // Item and reward are copied into the action, since the answer comes after this method has
    // returned and the caller's references may be gone by then. One action serves all four pages:
    // the local changes differ by type only inside ApplyCombine.
    const Action apply = [item, reward, callback = std::move(callback)] {
        ApplyCombine(item, reward);
        if (callback) callback(reward);
    };
    if (item.type == InventoryItem && reward.type == InventoryItem)
        return Exchange<response_ChangeInventoryItemToInventoryItem>(Pages::ajax_ChangeInventoryItemToInventoryItem,
                                                                     ExchangeForm(item, reward), apply);
    if (item.type == InventoryItem && reward.type == MaterialItem)
        return Exchange<response_ChangeInventoryItemToMaterial>(Pages::ajax_ChangeInventoryItemToMaterial,
                                                                ExchangeForm(item, reward), apply);
    if (item.type == MaterialItem && reward.type == InventoryItem)
        return Exchange<response_ChangeMaterialToInventoryItem>(Pages::ajax_ChangeMaterialToInventoryItem,
                                                                ExchangeForm(item, reward), apply);
    // After the three branches above only material into material may go on. Other pairs, such as
    // an item with a Seed as reward, end here before anything is sent or changed.
    if (item.type != MaterialItem || reward.type != MaterialItem) return Fail_Connect(0, "nothing to combine");

    const Memory& memory = Memory::Instance();
    const DataSlotList& owned = memory.LoadMaterialItem;
    const int id = item.data.Int("id");
    Form form = OfPlayer();
    form("current_use_material_count", owned.Get(id))("use_material_table_key", owned.GetTableKey(id));
    form("use_material_id", id)("use_material_count", item.data["combine_cnt"]);
    // This page also wants the reward's table key, besides the count and key of the material that
    // is used up.
    form("material_table_key", owned.GetTableKey(reward.id))("material_id", reward.id)("material_count", reward.count);
    form("current_money", memory.UserData.userCoin)("current_star", memory.UserData.userStar);
    AddPrice(form, CombinePrice(item.data), "money", "star");
    Exchange<AcquireMaterialForMaterialResult>(Pages::ajax_AcquireMaterialForMaterial, std::move(form), apply);
}

void InventoryServerBridge::CombineInventoryItemWithCooltime(const InvenItemData& item, const CombineRewardItem& reward,
                                                             Action callback) {
    constexpr auto timer = CooltimeType::Change_InventoryItem1;
    const int minutes = SettingInt("combie_inventory_item_cooltime");
    // The setting counts minutes, the form and the timer seconds: 30 becomes 1800.
    const int seconds = minutes * 60;
    Form form = OfPlayer();
    // What is used up is named as an item here whatever its type is, while ApplyCombine goes by
    // item.type. So call this with inventory items only.
    form("use_item_id", item.data["id"])("use_item_count", item.data["combine_cnt"]);
    AddPrice(form, CombinePrice(item.data), "use_money", "use_star");
    // The reward's type is sent as a number instead of being part of the field names, which is why
    // one page serves all reward types.
    form("get_reward_type", Number(reward.type))("get_reward_id", reward.id)("get_reward_count", reward.count);
    form("cooltime_id", Number(timer))("endtime", seconds);
    Ask<response_ChangeInventoryWithCooltime>(
        Pages::ajax_ChangeInventoryItemWithCooltime, std::move(form),
        [item, reward, seconds, callback = std::move(callback)](const response_ChangeInventoryWithCooltime& reply) {
            // The timer gets what is left by the reply's server time, and beside it the full
            // length. It is saved before the callback, so a caller that draws its rows anew there
            // finds it running.
            MainSystem::SaveCoolTimeFromServer(timer, ServerClock::SecondsLeft(seconds, reply.server_datetime), seconds,
                                               std::to_string(seconds));
            ApplyCombine(item, reward);
            if (callback) callback();
        });
}
