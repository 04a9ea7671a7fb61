#include "net/ServerBridge.h"

#include "assets/ContentVersionChecker.h"
#include "core/Above.h"
#include "core/Belongings.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/Words.h"
#include "wire/Pages.h"
#include "wire/records/SeedRecords.h"

void ServerBridge::Fail_Connect(int result, const std::string& message) {
    Log(Format("{0}, {1}", {result, message}));
    Say(Words::DidNotWork);
}

HttpRequester& ServerBridge::Requester() { return *PublicManager::Instance().m_HttpRequester; }

void ServerBridge::Refuse(int result, const Action& onFailed) {
    if (result == ErrorNumber::NEED_SYNC_CURRENCY) {
        return SyncCurrency(Awaited([onFailed] {
                                Say(Words::BooksSetRight);
                                if (onFailed) onFailed();
                            }),
                            onFailed);
    }
    if (Unasked::IsOn()) { // nobody is told of what he has not asked for
        Log(Format("{0}, refused", {result}));
        if (onFailed) onFailed();
        return;
    }
    ContentVersionChecker::CheckContentVersion(Awaited([this, result, onFailed](CheckResult tables) {
        const Action failed = [onFailed] {
            if (onFailed) onFailed();
        };
        if (tables == CheckResult::VersionMiss) return failed(); // a box asks him to restart
        MainScene::ReadAnew(Awaited([this, result, failed] {
            Fail_Connect(result, "refused");
            failed();
        }));
    }));
}

void ServerBridge::SyncCurrency(Action callback, Action onFailed) {
    Ask<GetCurrencyResult>(
        Pages::ajax_GetCurrency, OfPlayer(),
        [callback = std::move(callback)](const GetCurrencyResult& reply) {
            Memory::Instance().UserData.userCoin = reply.money;
            Memory::Instance().UserData.userStar = reply.star;
            Belongings::Changed();
            if (callback) callback();
        },
        std::move(onFailed));
}

void ServerBridge::TakePrice(int coins, int stars) {
    MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), coins, false);
    MainSystem::ChangeCurrency(Number(CurrnecyType::Star), stars, false);
}

void ServerBridge::TakeItem(int id, int count) {
    if (id > 0) MainSystem::ChangeItemCount(id, false, count);
}
