#pragma once
#include "net/ServerBridge.h"
#include "wire/records/ProfileRecords.h"

// What the player answered when asked for a review in the store.
class StarRatingServerBridge : public ServerBridge {
public:
    void CheckReviewState(std::function<void(GetReviewStateV2Response&)> callback);
    void UpdateRatingApp(bool agreed, bool doNotAskAgain, std::function<void(UpdateReviewStateV2Response&)> callback);
};
