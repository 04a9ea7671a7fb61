#pragma once
#include "core/Game.h"
#include "social/FriendSlotData.h"

class AtlasImageAnimator;
class UIFriendIllust;
class UIGnarletIcon;

// A player in a list: his creature, his name and words, what he has found, and the badge and emoticon that he shows.
// Layouts leave out what a list has no room for.
class UIFriendSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void UpdateContents(const FriendSlotData& data);

    // By item id; "0" and what the table doesn't have show nothing.
    void ShowBadgeIcon(const std::string& badgeID);
    void ShowBadgeEmoticon(const std::string& emoticonID);

    std::string friend_key;
    int friend_avata = 0, friend_illust = 0;

protected:
    AtlasImageAnimator *user_effect = nullptr, *user_badge = nullptr, *user_emoticon = nullptr;

private:
    UIGnarletIcon* user_avata = nullptr;
    UIFriendIllust* user_illust = nullptr;
    Label *user_name = nullptr, *user_comment = nullptr, *user_gnar_count = nullptr, *user_illust_count = nullptr,
          *user_time = nullptr;
};
