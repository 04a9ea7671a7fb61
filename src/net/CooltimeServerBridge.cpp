#include "net/CooltimeServerBridge.h"

#include "core/MainSystem.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

CooltimeServerBridge& ServerBridges::cooltime = bridge<CooltimeServerBridge>;

void CooltimeServerBridge::SyncCooltime(Action callback, Action onFailed, bool useMessageBox) {
    Requester().RequestForm(
        Pages::ajax_GetCooltimeData_v2, OfUuid("UUID"),
        [callback = std::move(callback)](const engine::XmlDocument& reply) {
            Memory::Instance().CoolTimeDatas.clear();
            const int slept = static_cast<int>(Requester().SecondsSleptOver());
            for (pugi::xml_node row : engine::FindElements(*reply, "row"))
                MainSystem::SaveCoolTimeFromServer(
                    row.attribute("id").as_int(), std::max(0, row.attribute("resttime_scalar").as_int() - slept),
                    row.attribute("endtime_scalar_origin").as_int(), row.attribute("item_id").as_int());
            if (callback) callback();
        },
        [=, this](int result) {
            if (useMessageBox) Fail_Connect(result, "error");
            if (onFailed) onFailed();
        });
}

void CooltimeServerBridge::SetCoolTime(CooltimeType type, Action callback, Action onFailed) {
    Form form = OfPlayer();
    form("id", Number(type))("item_id", 1)("star", 0)("money", 0)("endtime", 1);
    Requester().RequestForStructured<AddNewCoolTimeResult>(
        Pages::ajax_AddNewCoolTime, std::move(form),
        [callback = std::move(callback)](AddNewCoolTimeResult& reply) {
            MainSystem::SaveCoolTimeFromServer(reply.id, reply.endtime, reply.endtime, reply.item_id);
            if (callback) callback();
        },
        Quietly(std::move(onFailed)));
}
