/*
 * Sends the requests around friends and sorts their answers. The methods build a form that opens
 * with the player's key and uuid, under the uuid word their page uses, add their own fields and
 * hand it to Ask, or to the requester itself where a method treats refusals its own way. The
 * counts of the friend list, a newly accepted friend and the price of a paid removal are booked
 * before the caller's callback runs, so that it sees the new state.
 */
#include "net/FriendServerBridge.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/text/Numbers.h"
#include "net/ServerBridges.h"
#include "net/Words.h"
#include "wire/GlobalConsts.h"
#include "wire/Pages.h"

FriendServerBridge& ServerBridges::friend_ = bridge<FriendServerBridge>;

namespace {

// Both ways of taking presents end their form with these two fields. The form comes by value, so a
// caller can move a half-built one in and pass the result straight on.
Form WithCan(Form form) {
    const int can = Tables().TicketItem.Watercan.itemID;
    form("item_table_key", MainSystem::GetItemKey(can))("item_id", can);
    return form;
}

} // namespace

// --- The player's own profile

void FriendServerBridge::GetUserProperties(Document callback, Action onFailed) {
    Form form = OfUuid();
    form("cnt_Gnarlet", MainSystem::GetGnarletCollectedCount(true))("cnt_Illust", MainSystem::GetIllustHaveCount());
    Ask(Pages::ajax_GetUserProperties_v3, std::move(form), std::move(callback), std::move(onFailed));
}

void FriendServerBridge::GetUserPropertiesOnFriendEdit(const std::string& comment, const std::string& avataID,
                                                       const std::string& vezezuID, const std::string& illustID,
                                                       Document callback, Action onFailed) {
    Form form = OfUuid();
    // Leaving the field out is what keeps the old comment. The three ids below have no such test
    // and are sent even when empty.
    if (!comment.empty()) form("Comment", MainSystem::EscapeURL(comment));
    form("Avata", avataID)("Avata2", vezezuID)("AvataIllust", illustID);
    Ask(Pages::ajax_GetUserProperties_v3, std::move(form), std::move(callback), std::move(onFailed));
}

void FriendServerBridge::ChangeNickName(const std::string& newNickName,
                                        std::function<void(ChangeNickResult&)> callback) {
    Form form = OfPlayer();
    form("use_star", Setting("friend_nick_change_price"));
    form("nick", MainSystem::EscapeURL(newNickName));
    // Not through Ask, because two refusals have to come back to the caller as answers. `callback`
    // goes to both handlers and must be set: the second one calls it untested.
    Requester().RequestForStructured<ChangeNickResult>(
        Pages::ajax_ChangeNick, std::move(form), callback, [this, callback](int result) {
            if (result != ErrorNumber::Duplicated_Nick_Name && result != ErrorNumber::SAME_NICK) return Refuse(result);
            // A refusal brings nothing but its number, so a reply is made up here to carry it. Its
            // other fields keep their defaults; the caller should read `result` first.
            ChangeNickResult reply;
            reply.result = result;
            callback(reply);
        });
}

// --- Finding friends

void FriendServerBridge::GetFriendList(Document callback, Action onFailed) {
    auto read = [callback = std::move(callback)](const engine::XmlDocument& reply) {
        auto keep = [&](const char* name, int& into) {
            // When no number can be read, the old one is written back, so an incomplete answer
            // does not wipe a count in Memory.
            into = engine::ParseInt(engine::FindElement(*reply, name).text().as_string()).value_or(into);
        };
        keep("friend_count", Memory::Instance().friendcount);
        keep("maxfriend_count", Memory::Instance().friendMax);
        if (callback) callback(reply);
    };
    Ask(Pages::ajax_GetFriendList_v2, OfUuid(), read, std::move(onFailed));
}

void FriendServerBridge::GetSearchFriendList(const std::string& inputName, int currentPage, Document callback,
                                             Action onFailed) {
    Form form = OfUuid("UUID_Player");
    form("NickName", MainSystem::EscapeURL(inputName))("CurrentPage", currentPage);
    Ask(Pages::ajax_GetFoundedUsers, std::move(form), std::move(callback), std::move(onFailed));
}

// Both public variants come here and differ in nothing but the count they ask for, 1 or 5.
void FriendServerBridge::Recommend(int count, Document callback, Action onFailed) {
    Form form = OfUuid("UUID_Player");
    form("count", count);
    Ask(Pages::ajax_GetRecommandedUsers, std::move(form), std::move(callback), std::move(onFailed));
}
void FriendServerBridge::GetRecommendFriendListToSelect(Document callback, Action onFailed) {
    Recommend(1, std::move(callback), std::move(onFailed));
}
void FriendServerBridge::GetRecommendFriendListToFind(Document callback, Action onFailed) {
    Recommend(5, std::move(callback), std::move(onFailed));
}

void FriendServerBridge::RequestFriend(const std::string& friendUUID, Action callback) {
    Form form = OfPlayer("uuid_sender");
    form("uuid_receiver", friendUUID);
    auto read = [callback](const engine::XmlDocument& reply) {
        // A missing code reads as -1. With a code that matches none of the four below the player
        // is told nothing, but the callback still runs.
        const auto code = static_cast<FriendAsked>(engine::FindElement(*reply, "error").attribute("code").as_int(-1));
        if (code == FriendAsked::Sent) Say(Words::FriendRequestSent, SoundIndex::Success);
        if (code == FriendAsked::AskedBefore) Say(Words::AskedAlready);
        if (code == FriendAsked::Friend) Say(Words::FriendsAlready);
        if (code == FriendAsked::Impossible) Say(Words::CantAskThisGardener);
        if (callback) callback();
    };
    // A full friend list is treated like an answer: the player gets its own message and the
    // callback runs. After other refusals the callback is not called, and there is no second
    // handler to tell the caller.
    Requester().RequestForm(Pages::ajax_RequestFriend, std::move(form), read, [this, callback](int result) {
        if (result != ErrorNumber::FRIEND_FULL) return Refuse(result);
        Say(Words::FriendListFull);
        if (callback) callback();
    });
}

void FriendServerBridge::GetFriendRequestList(int currentPage, Document callback, Action onFailed) {
    Form form = OfUuid();
    form("CurrentPage", currentPage);
    Ask(Pages::ajax_GetRequestedFriendList, std::move(form), std::move(callback), std::move(onFailed));
}

// Accepting and denying are one request; `word` is "YES" or "NO" and goes out under "Confirm".
void FriendServerBridge::Answer(const std::string& friendUUID, const char* word, Document callback, Action onFailed) {
    Form form = OfPlayer("UUID_Player");
    form("UUID_Friend", friendUUID)("Confirm", word);
    Ask(Pages::ajax_ConfirmFriendRequest, std::move(form), std::move(callback), std::move(onFailed));
}
void FriendServerBridge::ConfirmFriendRequest(const std::string& friendUUID, Document callback, Action onFailed) {
    auto agreed = [callback = std::move(callback)](const engine::XmlDocument& reply) {
        // An answer can arrive and still not mean a new friend: the count goes up, say from 12 to
        // 13, when the root's text is exactly "SUCCESS". Other texts leave it alone and reach the
        // callback all the same, so the caller has to read the document himself.
        if (std::string_view(reply->document_element().text().as_string()) == "SUCCESS")
            ++Memory::Instance().friendcount;
        if (callback) callback(reply);
    };
    Answer(friendUUID, "YES", agreed, std::move(onFailed));
}
void FriendServerBridge::DenyFriendRequest(const std::string& friend_userkey, Document callback, Action onFailed) {
    // The key goes out under "UUID_Friend", just as when accepting, so it must be the same kind of
    // key from the request list.
    Answer(friend_userkey, "NO", std::move(callback), std::move(onFailed));
}

// --- Letting go of them

void FriendServerBridge::RemoveFriend(const std::string& deleteFriendUUID,
                                      std::function<void(const engine::XmlDocument&, std::string)> callback,
                                      Action onFailed) {
    Form form = OfPlayer("UUID_Player");
    form("UUID_Friend", deleteFriendUUID);
    // Captures by copy, since the caller's string may be gone by the time the answer comes. The
    // key is handed back so that the caller knows which friend the answer is about.
    auto answered = [=](const engine::XmlDocument& reply) {
        if (callback) callback(reply, deleteFriendUUID);
    };
    Ask(Pages::ajax_RemoveFriend, std::move(form), answered, std::move(onFailed));
}

void FriendServerBridge::RemoveFriend(const std::string& deleteFriendUUID,
                                      const std::vector<ConfirmUseItemData>& useItemData, Action callback,
                                      Action onFailed) {
    int coins = 0, stars = 0, item = 0, itemCount = 0;
    // Coins and stars add up over the entries, but the form has room for one kind of item, so a
    // later inventory entry replaces an earlier one. 100 coins, 50 coins and 3 of item 7 become
    // coins 150, stars 0, item 7, count 3. Entries of other types are passed over, and what does
    // not occur is sent as 0.
    for (const ConfirmUseItemData& cost : useItemData) {
        if (cost.itemType == RewardItemType::InventoryItem) {
            item = cost.itemID;
            itemCount = cost.itemCount;
        } else if (cost.itemType == RewardItemType::Currency) {
            if (cost.itemID == Number(CurrnecyType::Coin)) coins += cost.itemCount;
            if (cost.itemID == Number(CurrnecyType::Star)) stars += cost.itemCount;
        }
    }
    Form form = OfUuid();
    form("use_coin", coins)("use_star", stars)("use_inventory_item_id", item)("use_inventory_item_count", itemCount);
    form("uuid_friend", deleteFriendUUID);
    Requester().RequestForStructured<response_remove_friend_by_items>(
        Pages::ajax_RemoveFriendByItem, std::move(form), [=, this](const response_remove_friend_by_items& reply) {
            // The placeholders are indexes into the list, so {4}, the count, can stand before {3},
            // the item's id.
            Log(Format("friend removed: error {0}, {1} coins, {2} stars, {4} of item {3}",
                       {reply.error, reply.use_coin, reply.use_star, reply.use_inventory_item_id,
                        reply.use_inventory_item_count}));
            if (reply.error) {
                // Relies on the shortage codes lying side by side in ErrorNumber, from coins up to
                // inventory items. A code put between them would be told to the player as a
                // shortage too.
                const bool poor =
                    reply.error >= ErrorNumber::NOT_ENOUGH_COIN && reply.error <= ErrorNumber::NOT_ENOUGH_INVEN_ITEM;
                // Refuse gets `onFailed` along with the code, whereas the shortage below has its
                // own message and must call `onFailed` itself.
                if (!poor) return Refuse(reply.error, onFailed);
                Say(Words::NotEnough);
                if (onFailed) onFailed();
                return;
            }
            // Takes what the reply says was used, not what was asked for, and does so after the
            // error test, so a refused removal costs nothing here.
            TakeItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
            TakePrice(reply.use_coin, reply.use_star);
            if (callback) callback();
        });
}

// --- Presents

void FriendServerBridge::SendPresent(const std::string& friendUUID, Action callback, Action onFailed) {
    Form form = OfPlayer("UUID_Player");
    form("UUID_Friend", friendUUID)("nick", MainSystem::EscapeURL(Memory::Instance().UserData.nickname));
    auto sent = [=, this](const engine::XmlDocument& reply) {
        // An answer that counts no present sent, or has no count at all, is handled as a refusal
        // with code 0. `onFailed` is therefore needed twice, here and in Ask, and is copied rather
        // than moved.
        if (engine::FindElement(*reply, "totalsent").attribute("count").as_int() == 0) return Refuse(0, onFailed);
        if (callback) callback();
    };
    Ask(Pages::ajax_SendAPresent, std::move(form), sent, onFailed);
}

void FriendServerBridge::SendPresentAll(Document callback) {
    Form form = OfPlayer("UUID_Player");
    form("nick_name", Memory::Instance().UserData.nickname);
    // No failure handler is passed, so the caller's callback is all he can hear from.
    Ask(Pages::ajax_SendPresentsToAll, std::move(form), std::move(callback));
}

void FriendServerBridge::TakePresent(const std::string& friendUUID,
                                     std::function<void(RecvPresentFromFriendResult&)> callback, Action onFailed) {
    Form form = OfPlayer();
    form("uuid_friend", friendUUID);
    // The field order is the player, the friend, then the can. The reply goes to the caller
    // untouched; nothing is added to the inventory here.
    Ask<RecvPresentFromFriendResult>(Pages::ajax_RecvPresentFromFriend, WithCan(std::move(form)), std::move(callback),
                                     std::move(onFailed));
}

void FriendServerBridge::TakePresentAll(std::function<void(RecvPresentFromFriendAllResult&)> callback,
                                        Action onFailed) {
    Ask<RecvPresentFromFriendAllResult>(Pages::ajax_RecvPresentFromFriendAll, WithCan(OfPlayer()), std::move(callback),
                                        std::move(onFailed));
}

void FriendServerBridge::GetFriendVezezuPresent(std::function<void(RecvHelpExploreRewardResult&)> callback) {
    // Goes to the requester without Ask, and nothing in this method sorts the answer before the
    // caller sees it.
    Requester().RequestForStructured<RecvHelpExploreRewardResult>(Pages::ajax_RecvHelpExploreReward, OfUuid(),
                                                                  std::move(callback));
}
