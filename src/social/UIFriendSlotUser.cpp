/*
 * Fills the player's own row and leaves what its three buttons do to the caller. One setting, read
 * in Created, decides both whether badges and emoticons can be touched and whether UpdateSlot
 * offers to add them.
 */
#include "social/UIFriendSlotUser.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "ui/AtlasImageAnimator.h"

template class engine::Kind<UIFriendSlotUser>;

void UIFriendSlotUser::Fields(FieldList& f) {
    UIFriendSlot::Fields(f);
    f("editButton", editButton)("emoticonButton", emoticonButton)("badgeButton", badgeButton);
}

void UIFriendSlotUser::Created() {
    isSocialItemSystemOpen = Setting("social_item_system_android") == "1";
    emoticonButton->SetInteractable(isSocialItemSystemOpen);
    badgeButton->SetInteractable(isSocialItemSystemOpen);
}

void UIFriendSlotUser::Init(Action onClickEdit, Action onClickEmoticon, Action onClickBadge) {
    // Each action is copied into its button's handler and called there untested, so all three must
    // be set.
    for (const auto& [button, then] :
         {std::pair{editButton, onClickEdit}, {emoticonButton, onClickEmoticon}, {badgeButton, onClickBadge}})
        button->SetClick([then = then] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            then();
        });
}

void UIFriendSlotUser::UpdateSlot(const FriendSlotData& data) {
    UpdateContents(data);
    if (!isSocialItemSystemOpen) return;
    for (const auto& [clip, worn] : {std::pair{user_badge, data.badgeId1}, {user_emoticon, data.badgeId2}}) {
        // An id of "0" means nothing is worn there, so the clip is switched on to play the add
        // button instead.
        if (worn != "0") continue;
        clip->GetNode().SetActive(true);
        clip->Play("0_add_button");
    }
}
