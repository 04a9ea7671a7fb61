#pragma once
#include "social/UIFriendSlot.h"

// A friend: a touch on his creature or picture tells where to find it, and there are presents to send and to take.
// While friends are being let go, a button for that stands in their place.
class UIFriendSlotFriend : public UIFriendSlot {
public:
    using Handler = std::function<void(const std::string& friendKey)>;

    void Fields(FieldList& f) override;
    void Created() override;
    void Init(Handler onRemoveFriend, Handler onSendPresent, Handler onTakePresent);
    void UpdateSlot(const FriendSlotData& data);
    void UpdateDeleteMode(bool on);

private:
    void OnClickPresentSend();
    void OnClickPresentTake();
    void OnClickDeleteFriend();
    void OnClickAvata();
    void OnClickIllust();

    Handler OnRemoveFriendEvent, OnPresentSendEvent, OnPresentTakeEvent;
    Button *illustButton = nullptr, *showAvataButton = nullptr, *sendPresentButton = nullptr,
           *takePresentButton = nullptr, *deleteFriendButton = nullptr;
    Node *presents = nullptr, *sendIcon = nullptr, *sentIcon = nullptr;
};
