// The player's options, his word on the game, and coupons.
#include "Page.h"
#include "Rewards.h"
#include "wire/Pages.h"
#include "wire/records/ProfileRecords.h"

namespace {

// Keeps the push choice and the review answer as integers on the player, and trades a coupon
// serial for a letter with a reward. The handlers take what they need from the form, throw a
// Refusal on input they cannot use, and otherwise return a reply struct. UpdateReviewState writes
// the three values that GetReviewState reads back. UseCoupon joins the coupon rows of the content
// with the coupons_used table, and profilePages ties handlers to pages.
response_SetOption SetOption(Request& request) {
    // What is stored is the negation: "Disable" gives 1 and "Enable" gives 0. Other text is
    // refused before the stored value is touched.
    const bool ignore = request.Text("Push") == "Disable";
    if (!ignore && request.Text("Push") != "Enable") throw Refusal{ErrorNumber::Invalid_InputParammeter};
    request.player.SetInt("ignore_push", ignore);
    return {.push_ignored = ignore};
}

GetReviewStateV2Response GetReviewState(Request& request) {
    const Player& player = request.player;
    // The time of the answer also serves as the flag: 0 means no answer yet, and then the interval
    // is 0 too. Answered at 1000 and asked at 1600, it is 600.
    const int64_t answered = player.Int("review_answered");
    return {.IsUpdated = answered != 0,
            .IsDoNotAsk = player.Int("review_never") != 0,
            .IsAgree = player.Int("review_agreed") != 0,
            .LastUpdateIntervalSecond = answered ? request.now - answered : 0};
}

UpdateReviewStateV2Response UpdateReviewState(Request& request) {
    const bool agreed = request.Text("is_agree") == "1", never = request.Text("is_do_not_ask") == "1";
    // A repeated answer overwrites the time, so the interval starts over.
    request.player.SetInt("review_answered", request.now);
    request.player.SetInt("review_agreed", agreed);
    request.player.SetInt("review_never", never);
    return {.IsAgree = agreed, .IsDoNotAsk = never};
}

// --- Coupons: one of each event for each player.

const Family profileFamily(R"(
CREATE TABLE IF NOT EXISTS coupons_used (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    event INTEGER NOT NULL, serial TEXT NOT NULL,
    PRIMARY KEY (player, event)
) WITHOUT ROWID;
DROP TABLE IF EXISTS coupons; -- the first files held them; they stand among the content now
)");

AcquireCouponReward UseCoupon(Request& request) {
    const std::string& serial = request.Text("coupon_serial");
    const DataRow coupon = request.data.Find("db_coupon", "serial", serial);
    if (!coupon) throw Refusal{ErrorNumber::COUPON_INVALID};
    const int event = coupon.Int("event");
    // Looked up by event, not by serial. With serials A and B of one event, after A is used, A
    // again gives COUPON_ALREADY_USED and B gives COUPON_ALREADY_USED_SAME_EVENT.
    Rows used =
        request.db.Query("SELECT serial FROM coupons_used WHERE player = ? AND event = ?", request.player.id, event);
    if (used.Next())
        throw Refusal{used.Text(0) == serial ? ErrorNumber::COUPON_ALREADY_USED
                                             : ErrorNumber::COUPON_ALREADY_USED_SAME_EVENT};
    // The last day itself still counts, and a coupon without one does not expire. Being tested
    // after use, a spent coupon is reported as used even when its day has passed.
    if (request.Today() > coupon.Int("last_day", INT_MAX)) throw Refusal{ErrorNumber::COUPON_ALREADY_EXPIRED};
    request.db.Run("INSERT INTO coupons_used (player, event, serial) VALUES (?, ?, ?)", request.player.id, event,
                   serial);
    const RewardItemInfo reward = Rewards::In(coupon);
    request.player.SendMail(request.now, Request::Bilingual("쿠폰 선물이 왔어요!", "Your coupon is here!"), serial,
                            reward.type, reward.id, reward.count);
    return {.item_id = reward.id, .item_type = static_cast<int16_t>(reward.type), .item_count = reward.count};
}

const Page profilePages[] = {
    {Pages::ajax_SetOption, {"Push"}, SetOption},
    {Pages::ajax_GetReviewState_V2, {}, GetReviewState},
    {Pages::ajax_UpdateReviewState_V2, {"is_agree", "is_do_not_ask"}, UpdateReviewState},
    {Pages::ajax_AcquireCouponReward, {"coupon_serial"}, UseCoupon},
};

} // namespace
