#include "net/ServerBridge.h"

#include "core/Memory.h"
#include "core/PublicManager.h"
#include "ui/UIControl.h"

void ServerBridge::Fail_Connect(int result, const std::string& message) { Log(Format("{0}, {1}", {result, message})); }

HttpRequester& ServerBridge::Requester() { return *PublicManager::Instance().m_HttpRequester; }

void ServerBridge::ShowFailure() {
    UIControl::CloseLoading();
    const LocalDB& texts = Memory::Instance().localDB;
    UIControl::MessageBox(SoundIndex::Alert, texts.TextLoad(38), texts.TextLoad(3), Action(), AlertType::Default, "");
}

// Here and not with the rest of Form, which the server has too.
Form Form::OfPlayer() {
    const Memory& memory = Memory::Instance();
    Form form;
    form("user_key", memory.userkey)("uuid", memory.uuid);
    return form;
}
