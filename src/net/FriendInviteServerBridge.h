#pragma once
#include "net/ServerBridge.h"
#include "wire/records/FriendRecords.h"
#include "wire/records/SocialRecords.h"

// Invitations: the player's code, and whose code he came with. Refusals are told to the
// player.
class FriendInviteServerBridge : public ServerBridge {
public:
    void GetRecommendState(std::function<void(RecommendStateResult&)> callback);
    void GetRecommendRewardInfoList(std::function<void(RecommendRewardInfoListResult&)> callback);
    // An unknown code (612) and a second one (613) are answers, not refusals.
    void RegistRecommendTarget(const std::string& target_user_public_serial,
                               std::function<void(RecommendRegisterTargetResult&)> callback);
};
