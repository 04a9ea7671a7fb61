#include "net/InventoryServerBridge.h"

#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/Tables.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

static InventoryServerBridge bridge;
InventoryServerBridge& ServerBridges::inventory = bridge;

namespace {

using enum RewardItemType;

void Take(RewardItemType type, int id, int count) {
    if (type == MaterialItem)
        MainSystem::ChangeMaterialCount(id, -count);
    else
        MainSystem::ChangeItemCount(id, false, count);
}

// The price as the row has it. What is not for coins is for stars.
void AddCombinePrice(Form& form, const DataRow& row, const char* coinKey, const char* starKey) {
    const bool coins = row["price_type"] == "1";
    const std::string price = row["price_value"];
    form(coinKey, coins ? price : "0")(starKey, coins ? "0" : price);
}

} // namespace

void InventoryServerBridge::Fail_Connect(int, const std::string&) { ShowFailure(); }

// --- Selling

void InventoryServerBridge::SellInventoryItem(
    const InvenItemData& item, int count, int price,
    std::function<void(const response_ChangeInventoryItemToCurrency&)> callback) {
    const bool forStars = item.data.Has("sell_price_type") &&
                          QorExtensions::ToCurrency(item.data["sell_price_type"]) == CurrnecyType::Star;
    Form form = Form::OfPlayer();
    form("use_item_id", item.data["id"])("use_item_count", count);
    form("get_money", forStars ? 0 : price)("get_star", forStars ? price : 0);
    Requester().RequestForStructured<response_ChangeInventoryItemToCurrency>(
        Pages::ajax_ChangeInventoryItemToCurrency, std::move(form),
        [this, callback = std::move(callback)](const response_ChangeInventoryItemToCurrency& reply) {
            if (reply.ReasonsForError) return Fail_Connect(reply.ReasonsForError, "error");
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
    Form form = Form::OfPlayer();
    form("current_use_material_count", owned.Get(id))("use_material_table_key", owned.GetTableKey(id));
    form("use_material_id", id)("use_material_count", count)("money", price);
    Requester().RequestForStructured<SellMaterialResult>(
        Pages::ajax_SellMaterial, std::move(form),
        [this, callback = std::move(callback)](const SellMaterialResult& reply) {
            if (reply.result) return Fail_Connect(reply.result, "error");
            Take(MaterialItem, reply.material_id, reply.material_count);
            MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), reply.money, true);
            if (callback) callback(reply);
        });
}

// --- Combining

template <class Reply>
void InventoryServerBridge::Exchange(const char* page, Form form, int32_t Reply::*result, Action apply) {
    Requester().RequestForStructured<Reply>(page, std::move(form), [this, result, apply](const Reply& reply) {
        if (reply.*result) return Fail_Connect(reply.*result, "error");
        apply();
    });
}

Form InventoryServerBridge::ExchangeForm(const InvenItemData& item, const CombineRewardItem& reward) {
    const std::string use = item.type == MaterialItem ? "use_material" : "use_item";
    const std::string get = reward.type == MaterialItem ? "get_material" : "get_item";
    Form form = Form::OfPlayer();
    form(use + "_id", item.data["id"])(use + "_count", item.data["combine_cnt"]);
    form(get + "_id", reward.id)(get + "_count", reward.count);
    AddCombinePrice(form, item.data, "use_money", "use_star");
    return form;
}

// What was asked for counts, not what the reply repeats of it.
void InventoryServerBridge::ApplyCombine(const InvenItemData& item, const CombineRewardItem& reward) {
    Take(item.type, item.data.Int("id"), item.data.Int("combine_cnt"));
    MainSystem::UpdateRewardItem(reward.type, reward.id, reward.count);
    MainSystem::ChangeCurrency(item.data.Int("price_type"), item.data.Int("price_value"), false);
}

void InventoryServerBridge::CombineItem(const InvenItemData& item, const CombineRewardItem& reward,
                                        std::function<void(const CombineRewardItem&)> callback) {
    const Action apply = [item, reward, callback = std::move(callback)] {
        ApplyCombine(item, reward);
        if (callback) callback(reward);
    };
    if (item.type == InventoryItem && reward.type == InventoryItem)
        return Exchange(Pages::ajax_ChangeInventoryItemToInventoryItem, ExchangeForm(item, reward),
                        &response_ChangeInventoryItemToInventoryItem::ReasonsForError, apply);
    if (item.type == InventoryItem && reward.type == MaterialItem)
        return Exchange(Pages::ajax_ChangeInventoryItemToMaterial, ExchangeForm(item, reward),
                        &response_ChangeInventoryItemToMaterial::ReasonsForError, apply);
    if (item.type == MaterialItem && reward.type == InventoryItem)
        return Exchange(Pages::ajax_ChangeMaterialToInventoryItem, ExchangeForm(item, reward),
                        &response_ChangeMaterialToInventoryItem::ReasonsForError, apply);
    if (item.type != MaterialItem || reward.type != MaterialItem) return Fail_Connect(0, "nothing to combine");

    const Memory& memory = Memory::Instance();
    const DataSlotList& owned = memory.LoadMaterialItem;
    const int id = item.data.Int("id");
    Form form = Form::OfPlayer();
    form("current_use_material_count", owned.Get(id))("use_material_table_key", owned.GetTableKey(id));
    form("use_material_id", id)("use_material_count", item.data["combine_cnt"]);
    form("material_table_key", owned.GetTableKey(reward.id))("material_id", reward.id)("material_count", reward.count);
    form("current_money", memory.UserData.userCoin)("current_star", memory.UserData.userStar);
    AddCombinePrice(form, item.data, "money", "star");
    Exchange(Pages::ajax_AcquireMaterialForMaterial, std::move(form), &AcquireMaterialForMaterialResult::result, apply);
}

void InventoryServerBridge::CombineInventoryItemWithCooltime(const InvenItemData& item, const CombineRewardItem& reward,
                                                             Action callback) {
    constexpr auto timer = CooltimeType::Change_InventoryItem1;
    const int minutes = SettingInt("combie_inventory_item_cooltime");
    const int seconds = minutes * 60;
    Form form = Form::OfPlayer();
    form("use_item_id", item.data["id"])("use_item_count", item.data["combine_cnt"]);
    AddCombinePrice(form, item.data, "use_money", "use_star");
    form("get_reward_type", Number(reward.type))("get_reward_id", reward.id)("get_reward_count", reward.count);
    form("cooltime_id", Number(timer))("endtime", seconds);
    Exchange(Pages::ajax_ChangeInventoryItemWithCooltime, std::move(form),
             &response_ChangeInventoryWithCooltime::ReasonsForError,
             [item, reward, seconds, callback = std::move(callback)] {
                 MainSystem::SaveCoolTimeFromServer(timer, seconds, seconds, std::to_string(seconds));
                 ApplyCombine(item, reward);
                 if (callback) callback();
             });
}
