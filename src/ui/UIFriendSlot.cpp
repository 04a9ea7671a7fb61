/*
 * Fills a player's row from ids. A badge or emoticon id leads to its table row, whose clip names
 * go through PlayClip to the animators, while an avatar id leads to a creature's sprite.
 */
#include "ui/UIFriendSlot.h"

#include "core/MainSystem.h"
#include "ui/AtlasImageAnimator.h"
#include "ui/UIGnarletIcon.h"

namespace {

// An empty name or "-" hides the node and plays nothing. The node is switched both ways, so a
// later real clip brings it back.
void PlayClip(AtlasImageAnimator& view, std::string_view clip) {
    const bool any = !clip.empty() && clip != "-";
    view.GetNode().SetActive(any);
    if (any) view.Play(std::string(clip));
}

} // namespace

void UIFriendSlot::Fields(FieldList& f) {
    f("user_avata", user_avata)("user_name", user_name)("user_gnar_count", user_gnar_count);
    f("user_effect", user_effect)("user_badge", user_badge)("user_emoticon", user_emoticon);
}

void UIFriendSlot::ShowBadgeIcon(const std::string& badge_id) {
    const DataRow badge = Memory::Instance().localDB.EquipData.WithItemID[badge_id];
    PlayClip(*user_badge, badge["clip_name"]);
    PlayClip(*user_effect, badge["effect_clip"]);
}

void UIFriendSlot::ShowBadgeEmoticon(const std::string& badge_id2) {
    PlayClip(*user_emoticon, Memory::Instance().localDB.EquipData.WithItemID[badge_id2]["clip_name"]);
}

void UIFriendSlot::ShowAvata(int avataID) {
    friend_avata = avataID;
    user_avata->SetIcon(WebResourceType::GnarletIcon, MainSystem::GetGnarDatafromAvata(avataID).gnarData["sprite"]);
}
