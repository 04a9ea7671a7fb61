/*
 * Fills the common picker with the badges that the player owns and puts a line of text above his
 * choice, once the picker's own Fields and Created have run.
 */
#include "social/UIFriendChangeBadge.h"

#include "core/Tables.h"
#include "social/Openers.h"
#include "social/UIEquipBadgeSelect.h"
#include "social/Words.h"

template class engine::Kind<UIFriendChangeBadge>;
void UIControl::Open_FriendChangeBadge() { UIBasePanel::Create<UIFriendChangeBadge>().Show(); }

void UIFriendChangeBadge::Fields(FieldList& f) {
    UIProfilePicker::Fields(f);
    f("lbl_InfoText", lbl_InfoText);
}

void UIFriendChangeBadge::Created() {
    UIProfilePicker::Created();
    lbl_InfoText->SetText(Text(Words::ForFriendsToSee));
}

DataRows UIFriendChangeBadge::Choices() const { return UIEquipBadgeSelect::OwnedBadges(0); }
