#include "social/UIFriendChangeBadge.h"

#include "core/Tables.h"
#include "social/UIEquipBadgeSelect.h"
#include "social/Words.h"
#include "ui/UIControl.h"

template class engine::Kind<UIFriendChangeBadge>;
template class Opens<UIFriendChangeBadge, UIControl::Open_FriendChangeBadge>;

void UIFriendChangeBadge::Fields(FieldList& f) {
    UIProfilePicker::Fields(f);
    f("lbl_InfoText", lbl_InfoText);
}

void UIFriendChangeBadge::Created() {
    UIProfilePicker::Created();
    lbl_InfoText->SetText(Text(Words::ForFriendsToSee));
}

DataRows UIFriendChangeBadge::Choices() const { return UIEquipBadgeSelect::OwnedBadges(0); }
