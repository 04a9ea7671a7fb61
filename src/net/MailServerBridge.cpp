/*
 * Asks the server about the mailbox and fetches the presents in it. Nothing here changes the
 * player's counts: what comes back is handed to the callbacks. GetAttachedItem goes through
 * GetAttachedItemAsGetAll and adds only what is done on a refusal.
 */
#include "net/MailServerBridge.h"

#include "core/Memory.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

MailServerBridge& ServerBridges::mail = bridge<MailServerBridge>;

void MailServerBridge::GetMailCount(std::function<void(MailInfo&)> callback, Action onFailed) {
    if (onFailed) return Ask<MailInfo>(Pages::ajax_GetMailCount_v2, OfUuid(), std::move(callback), std::move(onFailed));
    // The request notes whether Unasked is on when it is made, so this object has to live until
    // the call below has returned.
    const Unasked byItself;
    // The empty handler is needed: without one, a reply with a result other than 0 would reach
    // `callback` as if it were good.
    Requester().RequestForStructured<MailInfo>(Pages::ajax_GetMailCount_v2, OfUuid(), std::move(callback), [](int) {});
}

void MailServerBridge::GetMailList(int mailPage, std::function<void(MailList_v3&)> callback, Action onFailed) {
    Form form = OfUuid();
    form("page", mailPage);
    Ask<MailList_v3>(Pages::ajax_GetMailList_v3, std::move(form), std::move(callback), std::move(onFailed));
}

void MailServerBridge::GetAttachedItem(int64_t mailID, int itemType, int itemID, int itemCount,
                                       std::function<void(RewardItemInfo)> callback, Action onFailed) {
    GetAttachedItemAsGetAll(mailID, itemType, itemID, itemCount, [=, this](bool ok, RewardItemInfo reward) {
        // Only a bool comes back from the shared method, so there is no code to pass on and 0
        // stands in its place.
        if (!ok) return Refuse(0, onFailed);
        if (callback) callback(reward);
    });
}

void MailServerBridge::GetAttachedItemAsGetAll(int64_t mailID, int itemType, int itemID, int itemCount,
                                               std::function<void(bool, RewardItemInfo)> callback) {
    Form form = OfPlayer();
    form("mail_key", mailID)("reward_item_type", itemType)("reward_item_id", itemID)("reward_item_count", itemCount);
    Requester().RequestForStructured<RecvMailResult>(
        Pages::ajax_RecvMail, std::move(form), [callback](const RecvMailResult& reply) {
            if (!callback) return;
            // No handler for refusals was given to the requester, so they arrive here as well and
            // must be told apart by the result. A result of 0 gives true and the reward as the
            // reply names it; any other gives false and an empty reward.
            if (reply.result) return callback(false, {});
            callback(true, {static_cast<RewardItemType>(reply.reward_item_type), reply.reward_item_id,
                            reply.reward_item_count});
        });
}

void MailServerBridge::CheckMailItem(const std::string& itemID, std::function<void(response_CheckMail&)> callback,
                                     Action onFailed) {
    Form form = OfUuid();
    form("item_type", Number(RewardItemType::Seed))("item_id", itemID);
    Ask<response_CheckMail>(Pages::ajax_CheckMail, std::move(form), std::move(callback), std::move(onFailed));
}
