#include "net/ServerBridge.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/Tables.h"

void ServerBridge::Fail_Connect(int result, const std::string& message) { Log(Format("{0}, {1}", {result, message})); }

HttpRequester& ServerBridge::Requester() { return *PublicManager::Instance().m_HttpRequester; }

void ServerBridge::ShowFailure() {
    Dialogs::CloseLoading();
    ShowFailureBox();
}

void ServerBridge::ShowFailureBox() {
    Dialogs::MessageBox(SoundIndex::Alert, Text(38), Text(3), Action(), AlertType::Default, "");
}

void ServerBridge::Refuse(int result, const Action& onFailed, const std::string& message) {
    Fail_Connect(result, message);
    if (onFailed) onFailed();
}

int ServerBridge::ResultOf(const engine::XmlDocument& reply) {
    return engine::FindElement(*reply, "result").text().as_int();
}

void ServerBridge::AddPrice(Form& form, const ConfirmMoneyData& price, const char* coinKey, const char* starKey) {
    const bool coins = price.currencyType == CurrnecyType::Coin, stars = price.currencyType == CurrnecyType::Star;
    if (coins || stars) form(coinKey, coins ? price.currencyValue : 0)(starKey, stars ? price.currencyValue : 0);
}

void ServerBridge::TakePrice(int coins, int stars) {
    MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), coins, false);
    MainSystem::ChangeCurrency(Number(CurrnecyType::Star), stars, false);
}

void ServerBridge::TakeItem(int id, int count) {
    if (id > 0) MainSystem::ChangeItemCount(id, false, count);
}

// Here and not with the rest of Form, which the server has too.
Form Form::OfPlayer() {
    const Memory& memory = Memory::Instance();
    Form form;
    form("user_key", memory.userkey)("uuid", memory.uuid);
    return form;
}
