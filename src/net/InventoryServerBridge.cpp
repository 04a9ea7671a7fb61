#include "net/InventoryServerBridge.h"

#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "net/Pages.h"
#include "net/ServerBridges.h"

static InventoryServerBridge bridge;
InventoryServerBridge& ServerBridges::inventory = bridge;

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
            if (reply.ReasonsForError) return Fail_Connect(reply.ReasonsForError, "");
            Memory::Instance().LoadInventoryItem.Inc(reply.use_item_id, -reply.use_item_count);
            MainSystem::ChangeCurrency(1, reply.get_money, true);
            MainSystem::ChangeCurrency(2, reply.get_star, true);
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
            if (reply.result) return Fail_Connect(reply.result, "");
            Memory::Instance().LoadMaterialItem.Inc(reply.material_id, -reply.material_count);
            MainSystem::ChangeCurrency(1, reply.money, true);
            if (callback) callback(reply);
        });
}

void InventoryServerBridge::Fail_Connect(int, const std::string&) { ShowFailure(); }
