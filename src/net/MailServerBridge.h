#pragma once
#include "core/RewardItemInfo.h"
#include "net/ServerBridge.h"
#include "wire/records/FriendRecords.h"
#include "wire/records/SocialRecords.h"

// The mailbox. Callers give the presents; a refusal is told to the player.
class MailServerBridge : public ServerBridge {
public:
    // Without `onFailed` nobody waits for the number: when it can't be had, the player is not told.
    void GetMailCount(std::function<void(MailInfo&)> callback, Action onFailed = {});
    void GetMailList(int mailPage, std::function<void(MailList_v3&)> callback, Action onFailed = {}); // pages from 1
    // Mail and present as the list has them; a notice has type 0.
    void GetAttachedItem(int64_t mailID, int itemType, int itemID, int itemCount,
                         std::function<void(RewardItemInfo)> callback, Action onFailed = {});
    // As one of many: the caller hears of refusals, the player does not.
    void GetAttachedItemAsGetAll(int64_t mailID, int itemType, int itemID, int itemCount,
                                 std::function<void(bool ok, RewardItemInfo)> callback);
    // Whether a seed waits in the mailbox already.
    void CheckMailItem(const std::string& itemID, std::function<void(response_CheckMail&)> callback,
                       Action onFailed = {});
};
