#include "net/FriendServerBridge.h"

#include "core/Above.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "engine/text/Numbers.h"
#include "net/ServerBridges.h"
#include "wire/GlobalConsts.h"
#include "wire/Pages.h"

static FriendServerBridge bridge;
FriendServerBridge& ServerBridges::friend_ = bridge;

namespace {

// Each page has its own word for the player, and its own order.
Form IdentityFirst(const char* word = "uuid") {
    Form form;
    form(word, Memory::Instance().uuid)("user_key", Memory::Instance().userkey);
    return form;
}
Form KeyFirst(const char* word) {
    Form form;
    form("user_key", Memory::Instance().userkey)(word, Memory::Instance().uuid);
    return form;
}

Form WithCan(Form form) {
    const int can = Tables().TicketItem.Watercan.itemID;
    form("item_table_key", MainSystem::GetItemKey(can))("item_id", can);
    return form;
}

} // namespace

void FriendServerBridge::Fail_Connect(int result, const std::string& message) {
    ServerBridge::Fail_Connect(result, message);
    ShowFailure();
}

// --- The player's own profile

void FriendServerBridge::GetUserProperties(Document callback, Action) {
    Form form = IdentityFirst();
    form("cnt_Gnarlet", MainSystem::GetGnarletCollectedCount(true))("cnt_Illust", MainSystem::GetIllustHaveCount());
    Requester().RequestForm(Pages::ajax_GetUserProperties_v3, std::move(form), std::move(callback));
}

void FriendServerBridge::GetUserPropertiesOnFriendEdit(const std::string& comment, const std::string& avataID,
                                                       const std::string& vezezuID, const std::string& illustID,
                                                       Document callback, Action) {
    Form form = IdentityFirst();
    if (!comment.empty()) form("Comment", MainSystem::EscapeURL(comment));
    form("Avata", avataID)("Avata2", vezezuID)("AvataIllust", illustID);
    Requester().RequestForm(Pages::ajax_GetUserProperties_v3, std::move(form), std::move(callback));
}

void FriendServerBridge::ChangeNickName(const std::string& newNickName,
                                        std::function<void(ChangeNickResult&)> callback) {
    Form form = Form::OfPlayer();
    form("use_star", Setting("friend_nick_change_price"));
    form("nick", MainSystem::EscapeURL(newNickName));
    Requester().RequestForStructured<ChangeNickResult>(Pages::ajax_ChangeNick, std::move(form), std::move(callback));
}

// --- Finding friends

void FriendServerBridge::GetFriendList(Document callback, Action onFailed) {
    Requester().RequestForm(Pages::ajax_GetFriendList_v2, IdentityFirst(), [=, this](const engine::XmlDocument& reply) {
        if (const int result = ResultOf(reply)) return Refuse(result, onFailed);
        auto read = [&](const char* name, int& into) {
            into = engine::ParseInt(engine::FindElement(*reply, name).text().as_string()).value_or(into);
        };
        read("friend_count", Memory::Instance().friendcount);
        read("maxfriend_count", Memory::Instance().friendMax);
        if (callback) callback(reply);
    });
}

void FriendServerBridge::GetSearchFriendList(const std::string& inputName, int currentPage, Document callback, Action) {
    Form form = IdentityFirst("UUID_Player");
    form("NickName", MainSystem::EscapeURL(inputName))("CurrentPage", currentPage);
    Requester().RequestForm(Pages::ajax_GetFoundedUsers, std::move(form), std::move(callback));
}

void FriendServerBridge::Recommend(int count, Document callback, Action onFailed) {
    Form form = IdentityFirst("UUID_Player");
    form("count", count);
    Requester().RequestForm(Pages::ajax_GetRecommandedUsers, std::move(form),
                            [=, this](const engine::XmlDocument& reply) {
                                if (const int result = ResultOf(reply)) return Refuse(result, onFailed);
                                if (callback) callback(reply);
                            });
}
void FriendServerBridge::GetRecommendFriendListToSelect(Document callback, Action onFailed) {
    Recommend(1, std::move(callback), std::move(onFailed));
}
void FriendServerBridge::GetRecommendFriendListToFind(Document callback, Action onFailed) {
    Recommend(5, std::move(callback), std::move(onFailed));
}

void FriendServerBridge::RequestFriend(const std::string& friendUUID, Action callback) {
    Form form = KeyFirst("uuid_sender");
    form("uuid_receiver", friendUUID);
    Requester().RequestForm(Pages::ajax_RequestFriend, std::move(form), [callback](const engine::XmlDocument& reply) {
        const std::string code = engine::FindElement(*reply, "error").attribute("code").as_string();
        if (code == "0") Say(131, SoundIndex::Success);
        if (code == "1") Say(132);
        if (code == "2") Say(159);
        if (code == "3") Say(160);
        if (callback) callback();
    });
}

void FriendServerBridge::GetFriendRequestList(int currentPage, Document callback, Action) {
    Form form = IdentityFirst();
    form("CurrentPage", currentPage);
    Requester().RequestForm(Pages::ajax_GetRequestedFriendList, std::move(form), std::move(callback));
}

void FriendServerBridge::Answer(const std::string& friendUUID, const char* word, Document callback) {
    Form form = KeyFirst("UUID_Player");
    form("UUID_Friend", friendUUID)("Confirm", word);
    Requester().RequestForm(Pages::ajax_ConfirmFriendRequest, std::move(form), std::move(callback));
}
void FriendServerBridge::ConfirmFriendRequest(const std::string& friendUUID, Document callback) {
    Answer(friendUUID, "YES", std::move(callback));
}
void FriendServerBridge::DenyFriendRequest(const std::string& friend_userkey, Document callback) {
    Answer(friend_userkey, "NO", std::move(callback));
}

// --- Letting go of them

void FriendServerBridge::RemoveFriend(const std::string& deleteFriendUUID,
                                      std::function<void(const engine::XmlDocument&, std::string)> callback) {
    Form form = KeyFirst("UUID_Player");
    form("UUID_Friend", deleteFriendUUID);
    Requester().RequestForm(Pages::ajax_RemoveFriend, std::move(form), [=](const engine::XmlDocument& reply) {
        if (callback) callback(reply, deleteFriendUUID);
    });
}

void FriendServerBridge::RemoveFriend(const std::string& deleteFriendUUID,
                                      const std::vector<ConfirmUseItemData>& useItemData, Action callback) {
    int coins = 0, stars = 0, item = 0, itemCount = 0;
    for (const ConfirmUseItemData& cost : useItemData) {
        if (cost.itemType == RewardItemType::InventoryItem) {
            item = cost.itemID;
            itemCount = cost.itemCount;
        } else if (cost.itemType == RewardItemType::Currency) {
            if (cost.itemID == Number(CurrnecyType::Coin)) coins += cost.itemCount;
            if (cost.itemID == Number(CurrnecyType::Star)) stars += cost.itemCount;
        }
    }
    Form form = IdentityFirst();
    form("use_coin", coins)("use_star", stars)("use_inventory_item_id", item)("use_inventory_item_count", itemCount);
    form("uuid_friend", deleteFriendUUID);
    Requester().RequestForStructured<response_remove_friend_by_items>(
        Pages::ajax_RemoveFriendByItem, std::move(form), [=](const response_remove_friend_by_items& reply) {
            Log(Format("friend removed: error {0}, {1} coins, {2} stars, {4} of item {3}",
                       {reply.error, reply.use_coin, reply.use_star, reply.use_inventory_item_id,
                        reply.use_inventory_item_count}));
            if (reply.error == ErrorNumber::Success) {
                TakeItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
                TakePrice(reply.use_coin, reply.use_star);
                MainScene::ShowUserInfo();
                Dialogs::CloseLoading();
                Say(125);
            } else if (reply.error >= ErrorNumber::NOT_ENOUGH_COIN &&
                       reply.error <= ErrorNumber::NOT_ENOUGH_INVEN_ITEM) {
                Dialogs::CloseLoading();
                Say(374);
            } else {
                ShowFailure();
            }
            if (callback) callback();
        });
}

// --- Presents

void FriendServerBridge::SendPresent(const std::string& friendUUID, Action callback) {
    Form form = KeyFirst("UUID_Player");
    form("UUID_Friend", friendUUID)("nick", MainSystem::EscapeURL(Memory::Instance().UserData.nickname));
    Requester().RequestForm(Pages::ajax_SendAPresent, std::move(form), [=, this](const engine::XmlDocument& reply) {
        if (engine::FindElement(*reply, "totalsent").attribute("count").as_int() == 0) return Fail_Connect(0, "");
        if (callback) callback();
    });
}

void FriendServerBridge::SendPresentAll(Document callback) {
    Form form = KeyFirst("UUID_Player");
    form("nick_name", Memory::Instance().UserData.nickname);
    Requester().RequestForm(Pages::ajax_SendPresentsToAll, std::move(form), std::move(callback));
}

void FriendServerBridge::TakePresent(const std::string& friendUUID,
                                     std::function<void(RecvPresentFromFriendResult&)> callback) {
    Form form = Form::OfPlayer();
    form("uuid_friend", friendUUID);
    Requester().RequestForStructured<RecvPresentFromFriendResult>(
        Pages::ajax_RecvPresentFromFriend, WithCan(std::move(form)), [=, this](RecvPresentFromFriendResult& reply) {
            if (reply.result) return Fail_Connect(0, "");
            if (callback) callback(reply);
        });
}

void FriendServerBridge::TakePresentAll(std::function<void(RecvPresentFromFriendAllResult&)> callback) {
    Requester().RequestForStructured<RecvPresentFromFriendAllResult>(Pages::ajax_RecvPresentFromFriendAll,
                                                                     WithCan(Form::OfPlayer()),
                                                                     [=, this](RecvPresentFromFriendAllResult& reply) {
                                                                         if (reply.result) return Fail_Connect(0, "");
                                                                         if (callback) callback(reply);
                                                                     });
}

void FriendServerBridge::GetFriendVezezuPresent(std::function<void(RecvHelpExploreRewardResult&)> callback) {
    Requester().RequestForStructured<RecvHelpExploreRewardResult>(Pages::ajax_RecvHelpExploreReward, IdentityFirst(),
                                                                  std::move(callback));
}
