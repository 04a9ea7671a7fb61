// The mailbox. Letters go after some weeks; their presents are given once.
#include "Page.h"
#include "wire/Pages.h"
#include "wire/records/FriendRecords.h"
#include "wire/records/SocialRecords.h"

namespace {

MailInfo CountMail(Request& request) {
    Rows row =
        request.db.Query("SELECT COUNT(*), COALESCE(SUM(taken = 0), 0) FROM mail WHERE player = ? AND expires > ?",
                         request.player.id, request.now);
    row.Next();
    return {.count = row.Int(0), .item_not_recv_count = row.Int(1)};
}

// Those with something to take come first.
MailList_v3 ListMail(Request& request) {
    MailList_v3 reply;
    const int64_t page = std::max(1, request.Int("page"));
    for (Rows row =
             request.db.Query("SELECT id, title, message, item_type, item_id, item_count, sent, taken, expires"
                              " FROM mail WHERE player = ? AND expires > ? ORDER BY taken, id DESC LIMIT ? OFFSET ?",
                              request.player.id, request.now, lettersOnPage, (page - 1) * lettersOnPage);
         row.Next();)
        reply.mails.push_back({.idx = row.Int64(0),
                               .mail_title = request.Read(row.Text(1)),
                               .message = request.Read(row.Text(2)),
                               .item_id = row.Int(4),
                               .item_count = row.Int(5),
                               .item_type = static_cast<uint8_t>(row.Int(3)),
                               .delta_time = static_cast<int>(request.now - row.Int64(6)),
                               .is_item_recv = row.Int(7) != 0,
                               .remain_seconds = static_cast<int>(row.Int64(8) - request.now)});
    return reply;
}

RecvMailResult TakeMailedPresent(Request& request) {
    const int64_t key = request.Int64("mail_key");
    RecvMailResult reply{.mail_key = key};
    {
        Rows row = request.db.Query(
            "SELECT item_type, item_id, item_count FROM mail"
            " WHERE id = ? AND player = ? AND expires > ? AND taken = 0",
            key, request.player.id, request.now);
        if (!row.Next()) throw Refusal{ErrorNumber::NEED_SNYC_MAIL};
        reply.reward_item_type = row.Int64(0);
        reply.reward_item_id = row.Int(1);
        reply.reward_item_count = row.Int(2);
    }
    if (reply.reward_item_type != request.Int("reward_item_type") ||
        reply.reward_item_id != request.Int("reward_item_id") ||
        reply.reward_item_count != request.Int("reward_item_count"))
        throw Refusal{ErrorNumber::INVALID_REWARD_ITEM};
    request.db.Run("UPDATE mail SET taken = 1 WHERE id = ?", key);
    if (reply.reward_item_type != Number(RewardItemType::None))
        request.player.Give(static_cast<RewardItemType>(reply.reward_item_type), reply.reward_item_id,
                            reply.reward_item_count);
    return reply;
}

response_CheckMail CheckMail(Request& request) {
    Rows row = request.db.Query(
        "SELECT 1 FROM mail WHERE player = ? AND expires > ? AND taken = 0 AND item_type = ?"
        " AND item_id = ?",
        request.player.id, request.now, request.Int("item_type"), request.Int("item_id"));
    return {.exist = row.Next()};
}

const Page mailPages[] = {
    {Pages::ajax_GetMailCount_v2, {}, CountMail},
    {Pages::ajax_GetMailList_v3, {"page"}, ListMail},
    {Pages::ajax_RecvMail, {"mail_key", "reward_item_type", "reward_item_id", "reward_item_count"}, TakeMailedPresent},
    {Pages::ajax_CheckMail, {"item_type", "item_id"}, CheckMail},
};

} // namespace
