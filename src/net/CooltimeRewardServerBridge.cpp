#include "net/CooltimeRewardServerBridge.h"

#include "core/MainSystem.h"
#include "wire/Pages.h"

namespace {

Form CurrencyForm(CooltimeType timer, const DataRow& visitor) {
    const std::optional<Cooltime> running = MainSystem::GetCoolTime(timer);
    Form form = OfPlayer();
    form("id", Number(timer))("item_id", running ? running->itemID : "1")("endtime", visitor["cooltime"]);
    return form;
}

template <class Reply>
void ApplyCurrency(const Reply& reply, int coins, int stars) {
    MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), coins, true);
    MainSystem::ChangeCurrency(Number(CurrnecyType::Star), stars, true);
    MainSystem::SaveCoolTimeFromServer(reply.id, reply.endtime, reply.endtime, reply.item_id);
}

void ApplyThing(CooltimeType timer, int seconds, RewardItemType type, int id, int count) {
    MainSystem::UpdateRewardItem(type, id, count);
    MainSystem::SaveCoolTimeFromServer(timer, seconds, seconds, "1");
}

} // namespace

void CooltimeRewardServerBridge::GetCurrency(CooltimeType timer, const DataRow& visitor, const RewardItemInfo& reward,
                                             MoneyCallback callbackMoney, StarCallback callbackStar, Action onFailed) {
    Form form = CurrencyForm(timer, visitor);
    if (reward.id == Number(CurrnecyType::Coin)) {
        form("gain_money", reward.count);
        return Ask<GainMoneyForCoolTimeResult>(
            Pages::ajax_GainMoneyForCoolTime, std::move(form),
            [=](GainMoneyForCoolTimeResult& reply) {
                ApplyCurrency(reply, reply.gain_money, 0);
                if (callbackMoney) callbackMoney(reply);
            },
            onFailed);
    }
    form("gain_money", 0)("gain_star", reward.count);
    Ask<GainStarForCoolTimeResult>(
        Pages::ajax_GainStarForCoolTime, std::move(form),
        [=](GainStarForCoolTimeResult& reply) {
            ApplyCurrency(reply, reply.gain_money, reply.gain_star);
            if (callbackStar) callbackStar(reply);
        },
        onFailed);
}

void CooltimeRewardServerBridge::GetInventoryItem(CooltimeType timer, const DataRow& visitor,
                                                  const RewardItemInfo& reward,
                                                  std::function<void(GainInventoryForCoolTimeResult&)> callback,
                                                  Action onFailed) {
    Form form = OfPlayer();
    form("item_id", reward.id)("item_count", reward.count);
    form("cooltime_id", Number(timer))("endtime", visitor["cooltime"]);
    Ask<GainInventoryForCoolTimeResult>(
        Pages::ajax_GainInventoryForCooltime, std::move(form),
        [=](GainInventoryForCoolTimeResult& reply) {
            ApplyThing(timer, reply.endtime, RewardItemType::InventoryItem, reply.item_id, reply.item_count);
            if (callback) callback(reply);
        },
        onFailed);
}

void CooltimeRewardServerBridge::GetMaterialItem(CooltimeType timer, const DataRow& visitor,
                                                 const RewardItemInfo& reward,
                                                 std::function<void(GainMaterialForCoolTimeResult&)> callback,
                                                 Action onFailed) {
    Form form = OfPlayer();
    form("material_table_key", Memory::Instance().LoadMaterialItem.GetTableKey(reward.id));
    form("material_id", reward.id)("material_count", reward.count);
    form("cooltime_id", Number(timer))("endtime", visitor["cooltime"]);
    Ask<GainMaterialForCoolTimeResult>(
        Pages::ajax_GainMaterialForCooltime, std::move(form),
        [=](GainMaterialForCoolTimeResult& reply) {
            ApplyThing(timer, reply.endtime, RewardItemType::MaterialItem, reply.material_id, reply.material_count);
            if (callback) callback(reply);
        },
        onFailed);
}
