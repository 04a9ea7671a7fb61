#include "net/PushNotificationServerBridge.h"

#include "core/Memory.h"
#include "net/Pages.h"
#include "net/ServerBridges.h"
#include "net/records/ProfileRecords.h"
#include "ui/UIControl.h"

static PushNotificationServerBridge bridge;
PushNotificationServerBridge& ServerBridges::pushNotification = bridge;

void PushNotificationServerBridge::SetPushState(Action onFailed) {
    UIControl::ShowLoading();
    const Memory& memory = Memory::Instance();
    Form form;
    form("SenderUUID", memory.uuid)("user_key", memory.userkey);
    form("Push", memory.UserData.enablePresentPush ? "Disable" : "Enable");
    Requester().RequestForStructured<response_SetOption>(
        Pages::ajax_SetOption, std::move(form), [this, onFailed](response_SetOption& reply) {
            UIControl::CloseLoading();
            if (reply.ReasonsForError == ErrorNumber::Success) {
                Memory::Instance().UserData.enablePresentPush = reply.push_ignored == 0;
                return;
            }
            Fail_Connect(reply.ReasonsForError, "error");
            const LocalDB& texts = Memory::Instance().localDB;
            UIControl::MessageBox(SoundIndex::Alert, texts.TextLoad(161), texts.TextLoad(3), Action(),
                                  AlertType::Default, "");
            if (onFailed) onFailed();
        });
}
