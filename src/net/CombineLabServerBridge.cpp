#include "net/CombineLabServerBridge.h"

#include "core/AnalyticsKeys.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Recipes.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

namespace {

ConfirmMoneyData Price(std::string_view type, std::string_view value) {
    return {QorExtensions::ToCurrency(type), QorExtensions::ToInt(value)};
}

void TakeMaterial(int id, int count) {
    if (id > 0) MainSystem::ChangeMaterialCount(id, -count);
}

} // namespace

CombineLabServerBridge& ServerBridges::combineLab = bridge<CombineLabServerBridge>;

void CombineLabServerBridge::CombineGnarlet(const DataRow& recipe,
                                            std::function<void(CompositeGnarletResult&)> callback, Action onFailed) {
    const Memory& memory = Memory::Instance();
    Form form = OfPlayer();
    int place = 0;
    for (const auto& [type, id, count, bySkill] : MaterialsOf(recipe)) {
        const std::string use = Format("use{0}_material_", {++place});
        form(use + "table_key", id > 0 ? memory.LoadMaterialItem.GetTableKey(id) : 0)(use + "id", id);
        form(use + "count", count);
        form("current_" + use + "count", id > 0 ? memory.LoadMaterialItem.Get(id) : 0);
    }
    form("current_star", memory.UserData.userStar)("current_money", memory.UserData.userCoin);
    AddPrice(form, Price(recipe["price_type"], recipe["price_value"]), "star", "money");
    form("gnarlet_composite_id", recipe["result_id"]);
    Ask<CompositeGnarletResult>(
        Pages::ajax_CompositeGnarlet, std::move(form),
        [callback = std::move(callback)](CompositeGnarletResult& reply) {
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
        },
        std::move(onFailed));
}

void CombineLabServerBridge::SetCombineCooltime(std::function<void(AddNewCoolTimeResult&)> callback) {
    Form form = OfPlayer();
    form("id", Number(CooltimeType::GachaMachine_Free))("item_id", 0);
    AddPrice(form, Price(Setting("combine_open_price_type"), Setting("combine_open_price_value")), "star", "money");
    form("endtime", 0);
    Ask<AddNewCoolTimeResult>(
        Pages::ajax_AddNewCoolTime, std::move(form),
        [callback](AddNewCoolTimeResult& reply) {
            MainSystem::SaveCoolTimeFromServer(reply.id, 0, 0, reply.item_id);
            TakePrice(reply.money, reply.star);
            if (callback) callback(reply);
        },
        [callback] {
            AddNewCoolTimeResult nothing;
            if (callback) callback(nothing);
        });
}
