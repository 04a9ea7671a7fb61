#include "net/MailServerBridge.h"

#include "core/Memory.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

static MailServerBridge bridge;
MailServerBridge& ServerBridges::mail = bridge;

static Form PlayerFirst() {
    Form form;
    form("uuid", Memory::Instance().uuid)("user_key", Memory::Instance().userkey);
    return form;
}

void MailServerBridge::Fail_Connect(int, const std::string&) { ShowFailure(); }

void MailServerBridge::GetMailCount(std::function<void(MailInfo&)> callback, Action) {
    Requester().RequestForStructured<MailInfo>(Pages::ajax_GetMailCount_v2, PlayerFirst(), std::move(callback));
}

void MailServerBridge::GetMailList(int mailPage, std::function<void(MailList_v3&)> callback, Action) {
    Form form = PlayerFirst();
    form("page", mailPage);
    Requester().RequestForStructured<MailList_v3>(Pages::ajax_GetMailList_v3, std::move(form), std::move(callback));
}

void MailServerBridge::GetAttachedItem(int64_t mailID, int itemType, int itemID, int itemCount,
                                       std::function<void(RewardItemInfo)> callback) {
    GetAttachedItemAsGetAll(mailID, itemType, itemID, itemCount, [=, this](bool ok, RewardItemInfo reward) {
        if (!ok) return Fail_Connect(0, "error");
        if (callback) callback(reward);
    });
}

void MailServerBridge::GetAttachedItemAsGetAll(int64_t mailID, int itemType, int itemID, int itemCount,
                                               std::function<void(bool, RewardItemInfo)> callback) {
    Form form = Form::OfPlayer();
    form("mail_key", mailID)("reward_item_type", itemType)("reward_item_id", itemID)("reward_item_count", itemCount);
    Requester().RequestForStructured<RecvMailResult>(
        Pages::ajax_RecvMail, std::move(form), [callback](const RecvMailResult& reply) {
            if (!callback) return;
            if (reply.result) return callback(false, {});
            callback(true, {static_cast<RewardItemType>(reply.reward_item_type), reply.reward_item_id,
                            reply.reward_item_count});
        });
}

void MailServerBridge::CheckMailItem(const std::string& itemID, std::function<void(response_CheckMail&)> callback,
                                     Action onFailed) {
    Form form = PlayerFirst();
    form("item_type", Number(RewardItemType::Seed))("item_id", itemID);
    Requester().RequestForStructured<response_CheckMail>(
        Pages::ajax_CheckMail, std::move(form), [=, this](response_CheckMail& reply) {
            Log(Format("mail with seed {0}: error {1}, there {2}", {itemID, reply.ReasonsForError, int(reply.exist)}));
            if (reply.ReasonsForError) return Refuse(reply.ReasonsForError, onFailed, "Response Error");
            if (callback) callback(reply);
        });
}
