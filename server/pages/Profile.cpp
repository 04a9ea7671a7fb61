// The player's options, his word on the game, and coupons.
#include "Page.h"
#include "wire/Pages.h"
#include "wire/records/ProfileRecords.h"

namespace {

response_SetOption SetOption(Request& request) {
    const bool ignore = request.Text("Push") == "Disable";
    if (!ignore && request.Text("Push") != "Enable") throw Refusal{ErrorNumber::Invalid_InputParammeter};
    request.player.SetInt("ignore_push", ignore);
    return {.push_ignored = ignore};
}

GetReviewStateV2Response GetReviewState(Request& request) {
    const Player& player = request.player;
    const int64_t answered = player.Int("review_answered");
    return {.IsUpdated = answered != 0,
            .IsDoNotAsk = player.Int("review_never") != 0,
            .IsAgree = player.Int("review_agreed") != 0,
            .LastUpdateIntervalSecond = answered ? request.now - answered : 0};
}

UpdateReviewStateV2Response UpdateReviewState(Request& request) {
    const bool agreed = request.Text("is_agree") == "1", never = request.Text("is_do_not_ask") == "1";
    request.player.SetInt("review_answered", request.now);
    request.player.SetInt("review_agreed", agreed);
    request.player.SetInt("review_never", never);
    return {.IsAgree = agreed, .IsDoNotAsk = never};
}

// --- Coupons: one of each event for each player. Whoever runs the server adds them to the table.

void PrintCoupons(Request& request) {
    struct {
        const char* serial;
        int event;
        RewardItemType type;
        int item, count;
        int64_t days; // 0 without an end
    } const coupons[] = {{"PLUMWICK", 1, RewardItemType::Currency, 2, 10, 0},
                         {"WATERME", 2, RewardItemType::InventoryItem, 140, 5, 0},
                         {"FIRSTWEEK", 3, RewardItemType::Currency, 1, 500, 7}};
    for (const auto& each : coupons)
        request.db.Run("INSERT INTO coupons VALUES (?, ?, ?, ?, ?, ?)", each.serial, each.event, each.type, each.item,
                       each.count, each.days ? request.now + each.days * 86400 : 0);
}

const Family profileFamily(R"(
CREATE TABLE IF NOT EXISTS coupons (
    serial TEXT PRIMARY KEY, -- in capitals
    event INTEGER NOT NULL,
    item_type INTEGER NOT NULL, item_id INTEGER NOT NULL, item_count INTEGER NOT NULL,
    expires INTEGER NOT NULL -- seconds since 1970; 0 never
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS coupons_used (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    event INTEGER NOT NULL, serial TEXT NOT NULL,
    PRIMARY KEY (player, event)
) WITHOUT ROWID;
)",
                           nullptr, PrintCoupons);

AcquireCouponReward UseCoupon(Request& request) {
    const std::string& serial = request.Text("coupon_serial");
    Rows coupon =
        request.db.Query("SELECT event, item_type, item_id, item_count, expires FROM coupons WHERE serial = ?", serial);
    if (!coupon.Next()) throw Refusal{ErrorNumber::COUPON_INVALID};
    const int event = coupon.Int(0), count = coupon.Int(3);
    Rows used =
        request.db.Query("SELECT serial FROM coupons_used WHERE player = ? AND event = ?", request.player.id, event);
    if (used.Next())
        throw Refusal{used.Text(0) == serial ? ErrorNumber::COUPON_ALREADY_USED
                                             : ErrorNumber::COUPON_ALREADY_USED_SAME_EVENT};
    if (coupon.Int64(4) != 0 && coupon.Int64(4) <= request.now) throw Refusal{ErrorNumber::COUPON_ALREADY_EXPIRED};
    if (count <= 0) throw Refusal{ErrorNumber::COUPON_NOTEXIST_REWARD};
    request.db.Run("INSERT INTO coupons_used VALUES (?, ?, ?)", request.player.id, event, serial);
    request.player.SendMail(request.now, Request::Bilingual("쿠폰 선물이 왔어요!", "Your coupon is here!"), serial,
                            static_cast<RewardItemType>(coupon.Int(1)), coupon.Int(2), count);
    return {.item_id = coupon.Int(2), .item_type = static_cast<int16_t>(coupon.Int(1)), .item_count = count};
}

const Page profilePages[] = {
    {Pages::ajax_SetOption, {"Push"}, SetOption},
    {Pages::ajax_GetReviewState_V2, {}, GetReviewState},
    {Pages::ajax_UpdateReviewState_V2, {"is_agree", "is_do_not_ask"}, UpdateReviewState},
    {Pages::ajax_AcquireCouponReward, {"coupon_serial"}, UseCoupon},
};

} // namespace
