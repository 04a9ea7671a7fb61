#pragma once
#include "social/UIFriendSlot.h"

// The player himself above his friends, with the ways to change what they see of him.
class UIFriendSlotUser : public UIFriendSlot {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Init(Action onClickEdit, Action onClickEmoticon, Action onClickBadge);
    void UpdateSlot(const FriendSlotData& data);

private:
    Button *editButton = nullptr, *emoticonButton = nullptr, *badgeButton = nullptr;
    bool isSocialItemSystemOpen = false; // badges and emoticons are there
};
