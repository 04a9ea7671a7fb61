#pragma once
#include "core/RewardItemInfo.h"
#include "net/ServerBridge.h"
#include "wire/records/RewardRecords.h"

// What a watched video brings: presents of the mascot, a shorter exploration, another flower in the rotation pot. Call
// it when the video has ended. A refusal is told to the player.
class AdServerBridge : public ServerBridge {
public:
    // How many videos today and when the next, into Memory's Ads_ fields.
    void GetAdsState(Action onComplete, Action onFailConnect);
    // The mascot's fixed present, and the one drawn from his pocket. The player has it when the callback comes.
    using Present = std::function<void(RewardItemInfo)>;
    void GetVidReelReward(Present callback, Action onFailed);
    void GetAdmobReward(Present callback, Action onFailed);
    // The caller applies the reply.
    void ReduceVezezuWithAd(std::function<void(response_explore_reduce_time_commercial&)> callback, Action onFailed);
    void ChangeFlowerWithAds(int flowerID, Action onComplete, Action onFailed);
};
