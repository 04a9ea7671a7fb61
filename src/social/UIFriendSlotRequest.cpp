/*
 * Turns the two buttons of a request row into one yes-or-no answer, handed with the row's
 * friend_key to onAnswer; while no onAnswer is set, a touch only makes its sound.
 */
#include "social/UIFriendSlotRequest.h"

#include "core/SoundSystem.h"

template class engine::Kind<UIFriendSlotRequest>;

void UIFriendSlotRequest::Fields(FieldList& f) {
    UIFriendSlot::Fields(f);
    f("acceptRequestButton", acceptRequestButton)("removeRequestButton", removeRequestButton);
}

void UIFriendSlotRequest::Created() {
    acceptRequestButton->OnClick([this] { Answer(true); });
    removeRequestButton->OnClick([this] { Answer(false); });
}

void UIFriendSlotRequest::Answer(bool accept) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (onAnswer) onAnswer(friend_key, accept);
}
