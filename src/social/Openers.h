#pragma once
#include "core/UserData.h"
#include "ui/UIControl.h"
#include "wire/records/SocialRecords.h"

class UIMail;

// The windows of friends, mail and badges (see UIControl).
namespace UIControl {
void Open_Friend();
void Open_FriendFind();
void Open_FriendInvite();
void Open_FriendRequest(std::function<void(bool)> onClose);
void Open_FriendUserEdit(std::function<void(bool changed)> onClose);
void Open_FriendChangeBadge();
void Open_FriendChangeEmoticon();

void Open_Mail();
void Open_MailInfo(Ref<UIMail> list, MailList_v3::Mail_v3 mail, int leftTimeSeconds, Action onReceive);

void Open_EquipBadge(Action onClose);
// The badges that fit the slot.
void Open_EquipBadgeSelect(UserData::EquipSlotType slot, std::string tip,
                           std::function<void(std::string badgeId)> onSelect);
} // namespace UIControl
