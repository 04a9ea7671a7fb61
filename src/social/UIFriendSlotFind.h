#pragma once
#include "social/UIFriendSlot.h"

// Somebody who might become a friend.
class UIFriendSlotFind : public UIFriendSlot {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    std::function<void(const std::string& userKey)> onRequestFriend;

private:
    Button* addFriendButton = nullptr;
};
