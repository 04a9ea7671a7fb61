#include "net/GardenLadybugServerBridge.h"

#include "net/ServerBridges.h"

GardenLadybugServerBridge& ServerBridges::gardenLadyBug = bridge<GardenLadybugServerBridge>;

void GardenLadybugServerBridge::GetCurrencyWithQueue(CooltimeType timer, const DataRow& ladybug,
                                                     const RewardItemInfo& reward, MoneyCallback callbackMoney,
                                                     StarCallback callbackStar, Action onFailed) {
    if (onProcessingGetCurrency.expired()) GetCurrencyQueue = {}; // what waited when the game restarted
    GetCurrencyQueue.push([=, this](const Turn& turn) {
        GetCurrency(timer, ladybug, reward, ThenNext(turn, callbackMoney), ThenNext(turn, callbackStar),
                    ThenNext(turn, onFailed));
    });
    CheckQueueGetCurrency();
}

void GardenLadybugServerBridge::CheckQueueGetCurrency() {
    if (!onProcessingGetCurrency.expired() || GetCurrencyQueue.empty()) return;
    const Turn turn = std::make_shared<const bool>();
    onProcessingGetCurrency = turn;
    auto send = std::move(GetCurrencyQueue.front());
    GetCurrencyQueue.pop();
    send(turn);
}

void GardenLadybugServerBridge::FinishGetCurrency() {
    onProcessingGetCurrency.reset();
    CheckQueueGetCurrency();
}

template <class... Args>
std::function<void(Args...)> GardenLadybugServerBridge::ThenNext(const Turn& turn,
                                                                 std::function<void(Args...)> callback) {
    return [this, turn, callback = std::move(callback)](Args... args) {
        // Also when the callback fails: the others must not wait for ever.
        struct Next {
            GardenLadybugServerBridge& bridge;
            ~Next() { bridge.FinishGetCurrency(); }
        } next{*this};
        if (callback) callback(args...);
    };
}
