#include "net/GardenPotServerBridge.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

static GardenPotServerBridge bridge;
GardenPotServerBridge& ServerBridges::gardenPot = bridge;

void GardenPotServerBridge::Fail_Connect(int, const std::string&) { ShowFailure(); }

void GardenPotServerBridge::BuyPot(const ConfirmMoneyData& price, Action callback, int potIndex) {
    Form form = Form::OfPlayer();
    form("id", Number(Memory::pot_id.at(static_cast<size_t>(potIndex))))("item_id", RANDOM_SEED_PREFIX + 1);
    form("endtime", Tables().GetSeedById("0")["sinsundo"]);
    if (price.currencyType == CurrnecyType::Star) form("star", price.currencyValue)("money", 0);
    if (price.currencyType == CurrnecyType::Coin) form("star", 0)("money", price.currencyValue);
    Requester().RequestForStructured<AddNewCoolTimeResult>(
        Pages::ajax_AddNewCoolTime, std::move(form), [this, callback](AddNewCoolTimeResult& reply) {
            if (!reply.is_success) return Fail_Connect(0, "error");
            MainSystem::SaveCoolTimeFromServer(reply.id, reply.endtime, reply.endtime, reply.item_id);
            TakePrice(reply.money, reply.star);
            if (callback) callback();
        });
}
