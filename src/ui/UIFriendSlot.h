#pragma once
#include "core/Game.h"

class AtlasImageAnimator;
class UIGnarletIcon;

// Base of the rows that show a player: his creature, his name, and the badge and emoticon that he wears.
class UIFriendSlot : public Component {
public:
    void Fields(FieldList& f) override;

    // By item id; "0" hides them.
    void ShowBadgeIcon(const std::string& badge_id);
    void ShowBadgeEmoticon(const std::string& badge_id2);
    // The creature behind an avatar id.
    void ShowAvata(int avataID);

    std::string friend_key;
    int friend_avata = 0;
    UIGnarletIcon* user_avata = nullptr;
    Label *user_name = nullptr, *user_gnar_count = nullptr;

private:
    AtlasImageAnimator *user_effect = nullptr, *user_badge = nullptr, *user_emoticon = nullptr;
};
