/*
 * Fetches balances and profile, and reports the player's progress. The two reads hand the raw XML
 * to the caller. UpdateUserProperty uses the same page as the read at game start, but its form
 * carries only what changed, and Memory remembers the counts last reported so that the next call
 * can compare.
 */
#include "net/UserDataServerBridge.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

namespace {

// The highest avatar id that still has to be converted.
constexpr int lastOldAvata = 9999;

} // namespace

UserDataServerBridge& ServerBridges::userData = bridge<UserDataServerBridge>;

void UserDataServerBridge::GetUserData(Reply callback) {
    Requester().RequestForm(Pages::ajax_GetUserData_v3, OfPlayer(), std::move(callback));
}

void UserDataServerBridge::GetUserPropertyOnGameStart(Reply callback) {
    const Memory& memory = Memory::Instance();
    Form form = OfUuid();
    form("ContentsVersion", Setting("Version_contents"))("BuildNo", memory.BuildVersion);
    form("DeviceType", 1)("PushToken", memory.PushToken);
    Requester().RequestForm(Pages::ajax_GetUserProperties_v3, std::move(form), std::move(callback));
}

void UserDataServerBridge::UpdateUserProperty(Action onComplete) {
    const Memory& memory = Memory::Instance();
    // Counted once, before sending: the callback stores these very numbers, not the counts at the
    // time of the reply.
    const int gnarlets = MainSystem::GetGnarletCollectedCount(true), illusts = MainSystem::GetIllustHaveCount();
    Form form = OfUuid();
    if (gnarlets != memory.SetGnarletCountTemp) form("cnt_Gnarlet", gnarlets);
    if (illusts != memory.SetIllustCountTemp) form("cnt_Illust", illusts);
    auto renew = [&](const char* key, int avata) {
        // An id of 9999 or less is sent converted by the tables; from 10000 on the key is left out
        // of the form.
        if (avata <= lastOldAvata) form(key, Tables().ConvertAvataID(avata));
    };
    renew("Avata", memory.UserData.avataID);
    renew("Avata2", memory.UserData.avataVezezuID);
    auto told = [=](const engine::XmlDocument&) {
        // Noted only after a reply. If the request fails the old counts stay, so the difference is
        // sent again by the next call, while onComplete runs either way.
        Memory::Instance().SetGnarletCountTemp = gnarlets;
        Memory::Instance().SetIllustCountTemp = illusts;
        if (onComplete) onComplete();
    };
    // What was found meanwhile is told the next time.
    Requester().RequestForm(Pages::ajax_GetUserProperties_v3, std::move(form), told, [onComplete](int) {
        if (onComplete) onComplete();
    });
}
