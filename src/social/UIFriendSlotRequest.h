#pragma once
#include "social/UIFriendSlot.h"

// Somebody who would like to be a friend.
class UIFriendSlotRequest : public UIFriendSlot {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    std::function<void(const std::string& userKey, bool accept)> onAnswer;

private:
    void Answer(bool accept);

    Button *acceptRequestButton = nullptr, *removeRequestButton = nullptr;
};
