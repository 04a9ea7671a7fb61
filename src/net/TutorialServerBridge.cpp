/*
 * Starts a cooltime on a pot at no cost, with a fixed seed item, and saves the server's reply
 * through MainSystem before the callback runs. A failure goes to onFailed by way of Quietly.
 */
#include "net/TutorialServerBridge.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

TutorialServerBridge& ServerBridges::tutorial = bridge<TutorialServerBridge>;

void TutorialServerBridge::SetPotCoolTime(CooltimeType pot, Action callback, Action onFailed) {
    const DataRows& seeds = Tables().SeedList;
    Form form = OfPlayer();
    form("id", Number(pot))("item_id", RANDOM_SEED_PREFIX + 1)("star", 0)("money", 0);
    // The duration is the sinsundo of the first row in SeedList; with no rows loaded, "0" is sent
    // instead of reading from an empty list.
    form("endtime", seeds.empty() ? Cell("0") : seeds.front()["sinsundo"]);
    Requester().RequestForStructured<AddNewCoolTimeResult>(
        Pages::ajax_AddNewCoolTime, std::move(form),
        [callback = std::move(callback)](AddNewCoolTimeResult& reply) {
            MainSystem::SaveCoolTimeFromServer(reply.id, reply.endtime, reply.endtime, reply.item_id);
            if (callback) callback();
        },
        Quietly(std::move(onFailed)));
}
