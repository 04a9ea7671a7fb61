#pragma once
#include "core/Belongings.h"
#include "social/FriendSlotData.h"
#include "ui/UIBaseScene.h"

class UIFriendSlotUser;

// The friends' screen: what others see of the player, and his friends, who send each other a watering can a day. Coins
// for having helped friends explore are taken as soon as the list tells of them.
class UIFriend : public UIBaseScene {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override {
        if (belongings.HaveChanged()) ShowCans();
    }
    void Show() override;

    // After the player has changed his badge or emoticon; nothing before the screen was first opened.
    static void UpdateMySlot();
    // There may be new friends.
    static void Reload();

private:
    void ShowFriendList(bool mode_delete);
    void OnListRefused();
    void UpdateFriendSlot(pugi::xml_node reply);
    void ShowCans();
    void CheckRequests();
    void TakeHelpCoins();
    void SetDeleteMode(bool on);

    void SendPresent(const std::string& friendKey);
    void TakePresent(const std::string& friendKey);
    void RemoveFriend(const std::string& friendKey);
    void OfferPaidRemoval(const std::string& friendKey);

    void OnClickRequestFriend();
    void OnClickPresentSendAll();
    void OnClickPresentTakeAll();

    // A number that waits on a button.
    struct Mark {
        Node* node = nullptr;
        Label* label = nullptr;
        int count = 0;
        void Set(int newCount);
    };

    UIFriendSlotUser* mySlot = nullptr;
    Label *Object_Friend_Count = nullptr, *Object_Water_Count = nullptr;
    Button *findFriendButton = nullptr, *requestFriendButton = nullptr, *deleteFriendButton = nullptr,
           *sendPresentAllButton = nullptr, *takePresentAllButton = nullptr, *ruvuveruvuButton = nullptr,
           *retryButton = nullptr;
    Image* DeleteFriendToggleSprite = nullptr;
    Mark requests, presentsToSend, presentsToTake;
    ScrollGrid* mLoopGridView = nullptr;
    Node *emptyText = nullptr, *retryPanel = nullptr;

    bool Mode_delete = false;
    std::vector<FriendSlotData> totalFriendList;
    Belongings belongings;
};
