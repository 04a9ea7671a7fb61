/*
 * Fills a row with one player's data and is the base for rows that add buttons. UpdateContents
 * keeps the key, creature and picture ids for the click handlers of those rows, then sets pictures
 * and texts. Badge and emoticon have methods of their own, so they can be changed without filling
 * the whole row again.
 */
#include "social/UIFriendSlot.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/UISpriteSystem.h"
#include "social/UIFriendIllust.h"
#include "ui/AtlasImageAnimator.h"
#include "ui/UIGnarletIcon.h"

void UIFriendSlot::Fields(FieldList& f) {
    f("user_avata", user_avata)("user_name", user_name)("user_gnar_count", user_gnar_count);
    f("user_effect", user_effect)("user_badge", user_badge)("user_emoticon", user_emoticon);
    // These may stay null where a layout lacks them, hence the tests before each use below.
    f.Maybe("user_comment", user_comment).Maybe("user_time", user_time);
    f.Maybe("user_illust", user_illust).Maybe("user_illust_count", user_illust_count);
}

void UIFriendSlot::UpdateContents(const FriendSlotData& data) {
    // A list's rows are used again for others.
    if (user_illust && friend_key != data.userKey) user_illust->Clear();
    // Overwritten only after the comparison above, which needs the former player's key. A row
    // filled again for the same player keeps its picture.
    friend_key = data.userKey;
    friend_avata = data.avataID;
    friend_illust = data.illustID;

    user_avata->SetIcon(UISpriteSystem::gnarletSlot());
    const GnarletInfo creature = MainSystem::GetGnarDatafromAvata(data.avataID);
    user_avata->SetIcon(WebResourceType::GnarletIcon, creature.gnarData[Memory::IconAssetField]);
    user_name->SetText(data.nickname);
    user_gnar_count->SetText(data.gnarletCount);
    if (user_comment) user_comment->SetText(data.comment);
    if (user_illust) user_illust->LoadTextureIllustFriend(std::to_string(data.illustID));
    if (user_illust_count) user_illust_count->SetText(data.illustCount);
    // A negative number of days leaves the text blank; 0 is a real value and gets its words.
    if (user_time) user_time->SetText(data.lastLoginDays < 0 ? "" : MainSystem::LastDayText(data.lastLoginDays));
    ShowBadgeIcon(data.badgeId1);
    ShowBadgeEmoticon(data.badgeId2);
}

static void Play(AtlasImageAnimator& animator, const Cell& clip) {
    // A clip of "-" means none, and the node is hidden so that the clip of the row's former player
    // doesn't stay.
    const bool there = clip != "-";
    animator.GetNode().SetActive(there);
    if (there) animator.Play(clip);
}

void UIFriendSlot::ShowBadgeIcon(const std::string& badgeID) {
    const DataRow badge = Tables().EquipData.WithItemID[badgeID];
    // Badge and effect are judged separately, so a badge without an effect still shows.
    Play(*user_badge, badge["clip_name"]);
    Play(*user_effect, badge["effect_clip"]);
}

void UIFriendSlot::ShowBadgeEmoticon(const std::string& emoticonID) {
    Play(*user_emoticon, Tables().EquipData.WithItemID[emoticonID]["clip_name"]);
}
