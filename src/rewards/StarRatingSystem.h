#pragma once
#include "core/MonoSingleton.h"
#include "wire/records/ProfileRecords.h"

// Asks a player who has found some pictures whether he likes the game, and if so for a few words in the store. Whoever
// has answered once is not asked again.
class StarRatingSystem : public MonoSingleton<StarRatingSystem> {
public:
    void CheckReviewRating();

private:
    static bool CheckCondition();
    void OnCompleteCheckReviewRating(const GetReviewStateV2Response& reply);
    void RequestReviewRating();
    void ShowAreYouRatingForMe();
    void Answer(bool agreed);
    static void OnCompleteUpdateRatingApp(const UpdateReviewStateV2Response& reply);
};
