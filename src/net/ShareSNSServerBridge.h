#pragma once
#include "net/ServerBridge.h"

// Creatures that the player shows to friends elsewhere: each is rewarded once.
class ShareSNSServerBridge : public ServerBridge {
public:
    // Into Memory's SNSResult lists.
    void GetSNSSharedState(Action callback, Action onFailed);
    // The reward comes by mail. Whatever the outcome, the sharing may go on; note the creature as rewarded
    // (MainSystem::SaveSNSResult) for the result 0 alone.
    void GetSNSShardReward(GnarType gnarletType, const std::string& gnarletID,
                           std::function<void(int result)> callback);
};
