#include "net/CooltimeServerBridge.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

static CooltimeServerBridge bridge;
CooltimeServerBridge& ServerBridges::cooltime = bridge;

// The cover stays: whoever reads the timers is in the middle of something.
void CooltimeServerBridge::Fail_Connect(int result, const std::string& message) {
    ServerBridge::Fail_Connect(result, message);
    ShowFailureBox();
}

void CooltimeServerBridge::SyncCooltime(Action callback, Action onFailed, bool useMessageBox) {
    Form form;
    form("UUID", Memory::Instance().uuid)("user_key", Memory::Instance().userkey);
    Requester().RequestForm(
        Pages::ajax_GetCooltimeData_v2, std::move(form), [=, this](const engine::XmlDocument& reply) {
            if (int result = ResultOf(reply); result != ErrorNumber::Success) {
                if (useMessageBox) Fail_Connect(result, "error");
                if (onFailed) onFailed();
                return;
            }
            Memory::Instance().CoolTimeDatas.clear();
            for (pugi::xml_node row : engine::FindElements(*reply, "row"))
                MainSystem::SaveCoolTimeFromServer(
                    row.attribute("id").as_int(), row.attribute("resttime_scalar").as_int(),
                    row.attribute("endtime_scalar_origin").as_int(), row.attribute("item_id").as_int());
            if (callback) callback();
        });
}

void CooltimeServerBridge::SetCoolTime(CooltimeType type, Action callback, Action onFailed) {
    Form form = Form::OfPlayer();
    form("id", Number(type))("item_id", 1)("star", 0)("money", 0)("endtime", 1);
    Requester().RequestForStructured<AddNewCoolTimeResult>(
        Pages::ajax_AddNewCoolTime, std::move(form), [callback, onFailed](AddNewCoolTimeResult& reply) {
            if (reply.is_success)
                MainSystem::SaveCoolTimeFromServer(reply.id, reply.endtime, reply.endtime, reply.item_id);
            else
                Dialogs::CloseLoading();
            if (const Action& answer = reply.is_success ? callback : onFailed) answer();
        });
}
