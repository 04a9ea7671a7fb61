#include "net/GardenPotServerBridge.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

GardenPotServerBridge& ServerBridges::gardenPot = bridge<GardenPotServerBridge>;

void GardenPotServerBridge::BuyPot(const ConfirmMoneyData& price, Action callback, int potIndex) {
    Form form = OfPlayer();
    form("id", Number(Memory::pot_id.at(static_cast<size_t>(potIndex))))("item_id", RANDOM_SEED_PREFIX + 1);
    form("endtime", Tables().GetSeedById("0")["sinsundo"]);
    AddPrice(form, price, "star", "money");
    Ask<AddNewCoolTimeResult>(
        Pages::ajax_AddNewCoolTime, std::move(form), [callback = std::move(callback)](AddNewCoolTimeResult& reply) {
            MainSystem::SaveCoolTimeFromServer(reply.id, reply.endtime, reply.endtime, reply.item_id);
            TakePrice(reply.money, reply.star);
            if (callback) callback();
        });
}
