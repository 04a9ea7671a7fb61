#pragma once
#include "net/ServerBridge.h"
#include "wire/records/FriendRecords.h"

// Friends, their presents, and what they see of the player. Others are named by keys from the lists, which the caller
// hands back as they came. A refusal is told to the player. Lists come as documents.
class FriendServerBridge : public ServerBridge {
public:
    using Document = std::function<void(const engine::XmlDocument&)>;

    // --- The player's own profile; the second stores what changed of it (an empty comment stays as it was).
    void GetUserProperties(Document callback, Action onFailed = {});
    void GetUserPropertiesOnFriendEdit(const std::string& comment, const std::string& avataID,
                                       const std::string& vezezuID, const std::string& illustID, Document callback,
                                       Action onFailed = {});
    // A name that is taken (545) or his already (532) is an answer, not a refusal.
    void ChangeNickName(const std::string& newNickName, std::function<void(ChangeNickResult&)> callback);

    // --- Finding friends
    void GetFriendList(Document callback, Action onFailed = {}); // counts go into Memory
    void GetSearchFriendList(const std::string& inputName, int currentPage, Document callback, Action onFailed = {});
    void GetRecommendFriendListToSelect(Document callback, Action onFailed = {}); // one
    void GetRecommendFriendListToFind(Document callback, Action onFailed = {});   // five
    // Tells the player how it went.
    void RequestFriend(const std::string& friendUUID, Action callback);
    void GetFriendRequestList(int currentPage, Document callback, Action onFailed = {});
    void ConfirmFriendRequest(const std::string& friendUUID, Document callback, Action onFailed = {});
    void DenyFriendRequest(const std::string& friend_userkey, Document callback, Action onFailed = {});

    // --- Letting go of them: for nothing after a while, at once for a price. The second takes the price.
    void RemoveFriend(const std::string& deleteFriendUUID,
                      std::function<void(const engine::XmlDocument&, std::string friendUUID)> callback,
                      Action onFailed = {});
    void RemoveFriend(const std::string& deleteFriendUUID, const std::vector<ConfirmUseItemData>& useItemData,
                      Action callback, Action onFailed);

    // --- Presents. What was taken the caller adds.
    void SendPresent(const std::string& friendUUID, Action callback, Action onFailed = {});
    void SendPresentAll(Document callback);
    void TakePresent(const std::string& friendUUID, std::function<void(RecvPresentFromFriendResult&)> callback,
                     Action onFailed = {});
    void TakePresentAll(std::function<void(RecvPresentFromFriendAllResult&)> callback, Action onFailed = {});
    // Coins for having helped friends explore. The caller hears of refusals too.
    void GetFriendVezezuPresent(std::function<void(RecvHelpExploreRewardResult&)> callback);

private:
    void Recommend(int count, Document callback, Action onFailed);
    void Answer(const std::string& friendUUID, const char* word, Document callback, Action onFailed);
};
