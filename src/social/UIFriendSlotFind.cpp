/*
 * Adds a button to the common player row; a click passes on the key of whoever the row shows at
 * that moment, provided a handler is set.
 */
#include "social/UIFriendSlotFind.h"

#include "core/SoundSystem.h"

template class engine::Kind<UIFriendSlotFind>;

void UIFriendSlotFind::Fields(FieldList& f) {
    UIFriendSlot::Fields(f);
    f("addFriendButton", addFriendButton);
}

void UIFriendSlotFind::Created() {
    addFriendButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        if (onRequestFriend) onRequestFriend(friend_key);
    });
}
