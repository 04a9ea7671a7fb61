#include "net/CombineLabServerBridge.h"

#include "core/AnalyticsKeys.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

namespace {

CombineLabServerBridge bridge;

constexpr std::array places = {"1", "2", "3"};

// Whatever is not paid in coins is paid in stars.
void AddLabPrice(Form& form, std::string_view priceType, std::string_view price) {
    const bool coins = priceType == "1";
    form("star", coins ? "0" : price)("money", coins ? price : "0");
}

void TakeMaterial(int id, int count) {
    if (id > 0) MainSystem::ChangeMaterialCount(id, -count);
}

} // namespace

CombineLabServerBridge& ServerBridges::combineLab = bridge;

void CombineLabServerBridge::Fail_Connect(int result, const std::string& message) {
    ServerBridge::Fail_Connect(result, message);
    ShowFailure();
}

void CombineLabServerBridge::CombineGnarlet(const DataRow& recipe,
                                            std::function<void(CompositeGnarletResult&)> callback, Action onFailed) {
    const Memory& memory = Memory::Instance();
    Form form = Form::OfPlayer();
    for (const std::string place : places) {
        const std::string use = "use" + place + "_material_";
        const int id = recipe.Int("mate" + place + "_id");
        form(use + "table_key", id > 0 ? memory.LoadMaterialItem.GetTableKey(id) : 0)(use + "id", id);
        form(use + "count", id > 0 ? recipe.Int("mate" + place + "_cnt") : 0);
        form("current_" + use + "count", id > 0 ? memory.LoadMaterialItem.Get(id) : 0);
    }
    form("current_star", memory.UserData.userStar)("current_money", memory.UserData.userCoin);
    AddLabPrice(form, recipe["price_type"], recipe["price_value"]);
    form("gnarlet_composite_id", recipe["result_id"]);
    Requester().RequestForStructured<CompositeGnarletResult>(
        Pages::ajax_CompositeGnarlet, std::move(form), [this, callback, onFailed](CompositeGnarletResult& reply) {
            if (reply.result != ErrorNumber::Success) {
                Fail_Connect(reply.result, "error");
                if (onFailed) onFailed();
                return;
            }
            MainSystem::AddGnarletCount(GnarType::Mix, reply.gnarlet_composite_id, 1);
            TakePrice(reply.money, reply.star);
            TapjoyManager& statistics = TapjoyManager::Instance();
            if (reply.money > 0)
                statistics.Tapjoy_TrackEvent(AnalyticsEventKey::COMBINE_MIX_COIN, AnalyticsValueString::UseCoin,
                                             reply.money);
            if (reply.star > 0)
                statistics.Tapjoy_TrackEvent(AnalyticsEventKey::COMBINE_MIX_STAR, AnalyticsValueString::UseStar,
                                             reply.star);
            TakeMaterial(reply.use1_material_id, reply.use1_material_count);
            TakeMaterial(reply.use2_material_id, reply.use2_material_count);
            TakeMaterial(reply.use3_material_id, reply.use3_material_count);
            if (callback) callback(reply);
        });
}

void CombineLabServerBridge::SetCombineCooltime(std::function<void(AddNewCoolTimeResult&)> callback) {
    Form form = Form::OfPlayer();
    form("id", Number(CooltimeType::GachaMachine_Free))("item_id", 0);
    AddLabPrice(form, Setting("combine_open_price_type"), Setting("combine_open_price_value"));
    form("endtime", 0);
    Requester().RequestForStructured<AddNewCoolTimeResult>(
        Pages::ajax_AddNewCoolTime, std::move(form), [callback](AddNewCoolTimeResult& reply) {
            if (reply.is_success) {
                MainSystem::SaveCoolTimeFromServer(reply.id, 0, 0, reply.item_id);
                TakePrice(reply.money, reply.star);
            }
            if (callback) callback(reply);
        });
}
