/*
 * Reports draws from the gacha machines to the server and books what it confirms. The caller has
 * already picked the prize and passes it in; the methods differ in how the draw is paid, by
 * waiting, with coins or stars, or with tickets, and in whether the prize is a material or an
 * inventory item. Each puts prize and payment into one form. The reply's own amounts are then
 * booked, first the prize, then the payment or the new waiting time, and the callback runs last.
 * It must be set, as it is called without a test.
 */
#include "net/GachaMachineServerBridge.h"

#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

GachaMachineServerBridge& ServerBridges::gachaMachine = bridge<GachaMachineServerBridge>;

namespace {

using enum RewardItemType;
constexpr auto freeDraw = CooltimeType::GachaMachine_Free;

// Seconds until the next free draw.
int FreeDrawWait() {
    // The setting is in minutes, and the badge skill turns it into the wait that is sent. The free
    // draws use it, and so does buying a material with coins or stars.
    const int minutes = SettingInt("combine_gacha_cooltime");
    return GameSystem::Instance().badgeSkill->GetMaterialGachaTime(minutes);
}

// The page wants the material's table key besides its id, so it is looked up here for the three
// draws that give materials.
void AddMaterial(Form& form, int id, int count) {
    form("material_table_key", Memory::Instance().LoadMaterialItem.GetTableKey(id));
    form("material_id", id)("material_count", count);
}

// A `price_type` that is neither coins nor stars makes AddPrice leave both price fields out of the
// form.
ConfirmMoneyData PriceOf(const DataRow& machine) {
    return {QorExtensions::ToCurrency(machine["price_type"]), machine.Int("price")};
}

} // namespace

// --- Free draws

void GachaMachineServerBridge::GainMaterialForCoolTime(const RewardItemInfo& prize, Action callback, Action onFailed) {
    Form form = OfPlayer();
    AddMaterial(form, prize.id, prize.count);
    form("cooltime_id", Number(freeDraw))("endtime", FreeDrawWait());
    Ask<GainMaterialForCoolTimeResult>(
        Pages::ajax_GainMaterialForCooltime, std::move(form),
        [callback = std::move(callback)](const GainMaterialForCoolTimeResult& reply) {
            MainSystem::UpdateRewardItem(MaterialItem, reply.material_id, reply.material_count);
            // The end time comes from the reply, not from the wait that was sent, so the stored
            // cooltime follows the server. It is saved before the callback, which may already show
            // the next wait.
            MainSystem::SaveCoolTimeFromServer(freeDraw, reply.endtime, reply.endtime, "0");
            callback();
        },
        std::move(onFailed));
}

void GachaMachineServerBridge::GainInventoryForCoolTime(const RewardItemInfo& prize, Action callback, Action onFailed) {
    Form form = OfPlayer();
    form("item_id", prize.id)("item_count", prize.count);
    form("cooltime_id", Number(freeDraw))("endtime", FreeDrawWait());
    Ask<GainInventoryForCoolTimeResult>(
        Pages::ajax_GainInventoryForCooltime, std::move(form),
        [callback = std::move(callback)](const GainInventoryForCoolTimeResult& reply) {
            // Same steps as for a material, but the prize is booked as an InventoryItem; with the
            // wrong type the id would be looked up among other things.
            MainSystem::UpdateRewardItem(InventoryItem, reply.item_id, reply.item_count);
            MainSystem::SaveCoolTimeFromServer(freeDraw, reply.endtime, reply.endtime, "0");
            callback();
        },
        std::move(onFailed));
}

// --- Draws for coins or stars

Form GachaMachineServerBridge::BuyItemForm(const ConfirmMoneyData& price, int id, int count) {
    Form form = OfPlayer();
    // For a price of 30 coins this adds use_star=0 and use_money=30, in that order.
    AddPrice(form, price, "use_star", "use_money");
    form("item_id", id)("item_count", count);
    return form;
}

// This page has its own words, "star" and "money", and also wants what the player holds before
// paying. Those amounts are read when the form is built. A price of 5 stars adds star=5 and
// money=0.
Form GachaMachineServerBridge::BuyMaterialForm(const ConfirmMoneyData& price, int id, int count, int endtime) {
    const UserData& user = Memory::Instance().UserData;
    Form form = OfPlayer();
    form("current_star", user.userStar)("current_money", user.userCoin);
    AddPrice(form, price, "star", "money");
    AddMaterial(form, id, count);
    form("endtime", endtime);
    return form;
}

void GachaMachineServerBridge::AcquireMaterialForCurrency(const DataRow& machine, const RewardItemInfo& prize,
                                                          Action callback, Action onFailed) {
    Ask<AcquireMaterialForCurrencyResult>(
        Pages::ajax_AcquireMaterialForCurrency,
        BuyMaterialForm(PriceOf(machine), prize.id, prize.count, FreeDrawWait()),
        [callback = std::move(callback)](const AcquireMaterialForCurrencyResult& reply) {
            MainSystem::UpdateRewardItem(MaterialItem, reply.material_id, reply.material_count);
            // TakePrice wants coins first and stars second, the reverse of the order in the form.
            TakePrice(reply.money, reply.star);
            callback();
        },
        std::move(onFailed));
}

void GachaMachineServerBridge::BuyInventoryItem(const DataRow& machine, const RewardItemInfo& prize, Action callback,
                                                Action onFailed) {
    Ask<response_BuyInventoryItem>(
        Pages::ajax_BuyInventoryItem, BuyItemForm(PriceOf(machine), prize.id, prize.count),
        [callback = std::move(callback)](const response_BuyInventoryItem& reply) {
            MainSystem::UpdateRewardItem(InventoryItem, reply.item_id, reply.item_count);
            TakePrice(reply.use_money, reply.use_star);
            callback();
        },
        std::move(onFailed));
}

// --- Draws for tickets

void GachaMachineServerBridge::AcquireMaterialForItem(const DataRow& machine, const RewardItemInfo& prize,
                                                      Action callback, Action onFailed) {
    const int ticket = machine.Int("ticket_id");
    Form form = OfPlayer();
    // The count sent is what the player holds before the tickets are taken; they leave the
    // inventory once the reply confirms the draw.
    form("current_item_count", MainSystem::GetItemHaveCount(ticket))("item_table_key", MainSystem::GetItemKey(ticket));
    form("item_id", machine["ticket_id"])("item_count", machine["ticket_count"]);
    AddMaterial(form, prize.id, prize.count);
    Ask<AcquireMaterialForItemResult>(
        Pages::ajax_AcquireMaterialForItem, std::move(form),
        [callback = std::move(callback)](const AcquireMaterialForItemResult& reply) {
            MainSystem::UpdateRewardItem(MaterialItem, reply.material_id, reply.material_count);
            TakeItem(reply.item_id, reply.item_count);
            callback();
        },
        std::move(onFailed));
}

void GachaMachineServerBridge::ChangeInventoryItemToInventoryItem(const DataRow& machine, const RewardItemInfo& prize,
                                                                  Action callback, Action onFailed) {
    Form form = OfPlayer();
    form("use_item_id", machine["ticket_id"])("use_item_count", machine["ticket_count"]);
    // Tickets are the whole payment here, so both currency fields go out as 0.
    form("get_item_id", prize.id)("get_item_count", prize.count)("use_money", 0)("use_star", 0);
    Ask<response_ChangeInventoryItemToInventoryItem>(
        Pages::ajax_ChangeInventoryItemToInventoryItem, std::move(form),
        [callback = std::move(callback)](const response_ChangeInventoryItemToInventoryItem& reply) {
            MainSystem::UpdateRewardItem(InventoryItem, reply.get_item_id, reply.get_item_count);
            // Prize and payment are both inventory items, so the two id and count pairs must not
            // be swapped: the "get" pair is added, the "use" pair is taken away.
            TakeItem(reply.use_item_id, reply.use_item_count);
            callback();
        },
        std::move(onFailed));
}
