#pragma once
#include <queue>

#include "net/CooltimeRewardServerBridge.h"

// What ladybugs leave in the garden. Several can be tapped in a moment: their coins and stars go to the server one
// after the other, in that order.
class GardenLadybugServerBridge : public CooltimeRewardServerBridge {
public:
    // GetCurrency, when it is this one's turn.
    void GetCurrencyWithQueue(CooltimeType timer, const DataRow& ladybug, const RewardItemInfo& reward,
                              MoneyCallback callbackMoney, StarCallback callbackStar, Action onFailed);

private:
    // Held by the request under way; a restart of the game may drop it without an answer.
    using Turn = std::shared_ptr<const bool>;
    void CheckQueueGetCurrency();
    void FinishGetCurrency();
    template <class... Args>
    std::function<void(Args...)> ThenNext(const Turn& turn, std::function<void(Args...)> callback);

    std::queue<std::function<void(const Turn&)>> GetCurrencyQueue;
    std::weak_ptr<const bool> onProcessingGetCurrency;
};
