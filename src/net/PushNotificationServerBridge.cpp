/*
 * Switches the announcing of presents at the server, and changes the local flag only once the
 * server has agreed.
 */
#include "net/PushNotificationServerBridge.h"

#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "net/ServerBridges.h"
#include "net/Words.h"
#include "wire/Pages.h"
#include "wire/records/ProfileRecords.h"

PushNotificationServerBridge& ServerBridges::pushNotification = bridge<PushNotificationServerBridge>;

void PushNotificationServerBridge::SetPushState(Action onFailed) {
    const Memory& memory = Memory::Instance();
    Form form = OfUuid("SenderUUID");
    // Asks for the opposite of the present state: true sends "Disable".
    form("Push", memory.UserData.enablePresentPush ? "Disable" : "Enable");
    Requester().RequestForStructured<response_SetOption>(
        Pages::ajax_SetOption, std::move(form), Awaited([onFailed](response_SetOption& reply) {
            if (reply.ReasonsForError == ErrorNumber::Success) {
                // The reply says it the other way round: a push_ignored of 0 stores true. After a
                // refusal the flag keeps its old value.
                Memory::Instance().UserData.enablePresentPush = reply.push_ignored == 0;
                return;
            }
            Say(Words::NotificationsUnchanged);
            if (onFailed) onFailed();
        }));
}
