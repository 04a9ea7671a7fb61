#include "net/GachaMachineServerBridge.h"

#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/Tables.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

static GachaMachineServerBridge bridge;
GachaMachineServerBridge& ServerBridges::gachaMachine = bridge;

namespace {

// Seconds until the next free draw.
int FreeDrawWait() {
    const int minutes = SettingInt("combine_gacha_cooltime");
    return GameSystem::Instance().badgeSkill->GetMaterialGachaTime(minutes);
}

void AddMaterial(Form& form, int id, int count) {
    form("material_table_key", Memory::Instance().LoadMaterialItem.GetTableKey(id));
    form("material_id", id)("material_count", count);
}

// Here stars come first.
void AddPriceOfStars(Form& form, const ConfirmMoneyData& price, const char* starKey, const char* coinKey) {
    const bool coins = price.currencyType == CurrnecyType::Coin, stars = price.currencyType == CurrnecyType::Star;
    if (coins || stars) form(starKey, stars ? price.currencyValue : 0)(coinKey, coins ? price.currencyValue : 0);
}

ConfirmMoneyData PriceOf(std::string_view currencyType, const DataRow& machine) {
    return {QorExtensions::ToCurrency(currencyType), machine.Int("price")};
}

} // namespace

void GachaMachineServerBridge::Fail_Connect(int result, const std::string& message) {
    ServerBridge::Fail_Connect(result, message);
    ShowFailure();
}

// --- Free draws

void GachaMachineServerBridge::GainMaterialForCoolTime(const RewardItemInfo& prize,
                                                       Callback<GainMaterialForCoolTimeResult> callback) {
    Form form = Form::OfPlayer();
    AddMaterial(form, prize.id, prize.count);
    form("cooltime_id", Number(CooltimeType::GachaMachine_Free))("endtime", FreeDrawWait());
    Requester().RequestForStructured<GainMaterialForCoolTimeResult>(Pages::ajax_GainMaterialForCooltime,
                                                                    std::move(form), std::move(callback));
}

void GachaMachineServerBridge::GainInventoryForCoolTime(const RewardItemInfo& prize,
                                                        Callback<GainInventoryForCoolTimeResult> callback) {
    Form form = Form::OfPlayer();
    form("item_id", prize.id)("item_count", prize.count);
    form("cooltime_id", Number(CooltimeType::GachaMachine_Free))("endtime", FreeDrawWait());
    Requester().RequestForStructured<GainInventoryForCoolTimeResult>(Pages::ajax_GainInventoryForCooltime,
                                                                     std::move(form), std::move(callback));
}

// --- Draws for coins or stars

Form GachaMachineServerBridge::BuyItemForm(const ConfirmMoneyData& price, int id, int count) {
    Form form = Form::OfPlayer();
    AddPriceOfStars(form, price, "use_star", "use_money");
    form("item_id", id)("item_count", count);
    return form;
}

Form GachaMachineServerBridge::BuyMaterialForm(const ConfirmMoneyData& price, int id, int count, int endtime) {
    const UserData& user = Memory::Instance().UserData;
    Form form = Form::OfPlayer();
    form("current_star", user.userStar)("current_money", user.userCoin);
    AddPriceOfStars(form, price, "star", "money");
    AddMaterial(form, id, count);
    form("endtime", endtime);
    return form;
}

void GachaMachineServerBridge::AcquireMaterialForCurrency(std::string_view currencyType, const DataRow& machine,
                                                          const RewardItemInfo& prize,
                                                          Callback<AcquireMaterialForCurrencyResult> callback,
                                                          Action onFailed) {
    Requester().RequestForStructured<AcquireMaterialForCurrencyResult>(
        Pages::ajax_AcquireMaterialForCurrency,
        BuyMaterialForm(PriceOf(currencyType, machine), prize.id, prize.count, FreeDrawWait()),
        [=, this](AcquireMaterialForCurrencyResult& reply) {
            if (reply.result) return Refuse(reply.result, onFailed);
            if (callback) callback(reply);
        });
}

void GachaMachineServerBridge::BuyInventoryItem(std::string_view currencyType, const DataRow& machine,
                                                const RewardItemInfo& prize,
                                                Callback<response_BuyInventoryItem> callback, Action onFailed) {
    Requester().RequestForStructured<response_BuyInventoryItem>(
        Pages::ajax_BuyInventoryItem, BuyItemForm(PriceOf(currencyType, machine), prize.id, prize.count),
        [=, this](response_BuyInventoryItem& reply) {
            if (reply.ReasonsForError) return Refuse(reply.ReasonsForError, onFailed);
            if (callback) callback(reply);
        });
}

// --- Draws for tickets

void GachaMachineServerBridge::AcquireMaterialForItem(const DataRow& machine, const RewardItemInfo& prize,
                                                      Callback<AcquireMaterialForItemResult> callback,
                                                      Action onFailed) {
    const int ticket = machine.Int("ticket_id");
    Form form = Form::OfPlayer();
    form("current_item_count", MainSystem::GetItemHaveCount(ticket))("item_table_key", MainSystem::GetItemKey(ticket));
    form("item_id", machine["ticket_id"])("item_count", machine["ticket_count"]);
    AddMaterial(form, prize.id, prize.count);
    Requester().RequestForStructured<AcquireMaterialForItemResult>(Pages::ajax_AcquireMaterialForItem, std::move(form),
                                                                   [=, this](AcquireMaterialForItemResult& reply) {
                                                                       if (reply.result)
                                                                           return Refuse(reply.result, onFailed);
                                                                       if (callback) callback(reply);
                                                                   });
}

void GachaMachineServerBridge::ChangeInventoryItemToInventoryItem(
    const DataRow& machine, const RewardItemInfo& prize, Callback<response_ChangeInventoryItemToInventoryItem> callback,
    Action onFailed) {
    Form form = Form::OfPlayer();
    form("use_item_id", machine["ticket_id"])("use_item_count", machine["ticket_count"]);
    form("get_item_id", prize.id)("get_item_count", prize.count)("use_money", 0)("use_star", 0);
    Requester().RequestForStructured<response_ChangeInventoryItemToInventoryItem>(
        Pages::ajax_ChangeInventoryItemToInventoryItem, std::move(form),
        [=, this](response_ChangeInventoryItemToInventoryItem& reply) {
            if (reply.ReasonsForError) return Refuse(reply.ReasonsForError, onFailed);
            if (callback) callback(reply);
        });
}
