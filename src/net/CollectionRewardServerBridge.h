#pragma once
#include "core/CollectionRecords.h"
#include "net/ServerBridge.h"
#include "wire/records/RewardRecords.h"

// Rewards for completed sets of the collection.
class CollectionRewardServerBridge : public ServerBridge {
public:
    // Which were taken, into Memory's LoadCollectionReward. A refusal is told to the player.
    void GetCollectionQuestList(Action callback, Action onFailed);
    // The caller gives the reward and notes it as taken.
    void GetCollectionReward(const CollectionRewardData& data,
                             std::function<void(RequestCompleteCollectQuestResponse&)> callback, Action onFailed);
};
