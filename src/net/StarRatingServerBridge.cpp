/*
 * Asks the server how the review question stands and reports the player's answer to it. Both
 * requests go out with the OfPlayer form, and the replies reach the callbacks unread. The answer
 * is also kept on the device, under IsResponseReview.
 */
#include "net/StarRatingServerBridge.h"

#include "core/LocalStore.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

StarRatingServerBridge& ServerBridges::rating = bridge<StarRatingServerBridge>;

void StarRatingServerBridge::CheckReviewState(std::function<void(GetReviewStateV2Response&)> callback) {
    Requester().RequestForStructured<GetReviewStateV2Response>(Pages::ajax_GetReviewState_V2, OfPlayer(),
                                                               std::move(callback));
}

void StarRatingServerBridge::UpdateRatingApp(bool agreed, bool doNotAskAgain,
                                             std::function<void(UpdateReviewStateV2Response&)> callback) {
    Form form = OfPlayer();
    // Two separate answers: a player who declines but may be asked later sends is_agree "0" and
    // is_do_not_ask "0".
    form("is_agree", agreed ? "1" : "0")("is_do_not_ask", doNotAskAgain ? "1" : "0");
    Requester().RequestForStructured<UpdateReviewStateV2Response>(Pages::ajax_UpdateReviewState_V2, std::move(form),
                                                                  std::move(callback));
    // He has answered, whether the server hears of it or not: he is not asked again.
    Save::SaveBool("IsResponseReview", true);
}
