#include "explore/UIFriendSlotSelect.h"

#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "ui/AtlasImageAnimator.h"
#include "ui/UIGnarletIcon.h"
#include "ui/UIToggleButton.h"

static const Kind<UIFriendSlotSelect> kind("UIFriendSlotSelect");

namespace {

// Creatures with moves of their own belong to no seed.
bool IsOfGroup(const GnarletInfo& creature, const std::string& group) {
    const bool ownMoves = creature.gnarType == GnarType::Mix && creature.gnarData["anime_asset"] != "-";
    return creature.gnarData["group"] == group && !ownMoves;
}

void Play(AtlasImageAnimator& animator, const Cell& clip) {
    animator.GetNode().SetActive(clip != "-");
    if (clip != "-") animator.Play(clip);
}

} // namespace

void UIFriendSlotSelect::Fields(FieldList& f) {
    f("user_avata", user_avata)("user_name", user_name)("user_gnar_count", user_gnar_count);
    f("user_effect", user_effect)("user_badge", user_badge)("user_emoticon", user_emoticon);
    f("groupBonusIcon", groupBonusIcon)("gnarletName", gnarletName)("reducetime", reducetime);
    f("slotBG", slotBG)("tagImage", tagImage).Maybe("checkBox", checkBox);
    f("recommendSlotColor", recommendSlotColor)("recommendTagColor", recommendTagColor);
    f("normalSlotColor", normalSlotColor)("groupBonusTagColor", groupBonusTagColor);
}

void UIFriendSlotSelect::Created() {
    if (checkBox)
        checkBox->onValueChanged = [this](bool on) {
            if (onCheck) onCheck(*this, on);
        };
}

void UIFriendSlotSelect::SetData(const SettingFriendData& player, bool isRecommended, const std::string& select_group) {
    const LocalDB& tables = Memory::Instance().localDB;
    friend_key = player.friend_key;
    friend_recommend = isRecommended;
    const GnarletInfo creature = MainSystem::GetGnarDatafromAvata(QorExtensions::ToInt(player.friend_avata));
    const int minutes = creature.gnarData.Int("vezezu_reduce");
    const bool bonus = !isRecommended && IsOfGroup(creature, select_group);
    reduce_time = isRecommended ? (minutes + 1) / 2
                  : bonus       ? minutes * QorExtensions::ToInt(tables.SettingLoad("vezezu_friend_bonus"))
                                : minutes;
    groupBonusIcon->SetActive(isRecommended || bonus);
    slotBG->color = isRecommended ? recommendSlotColor : normalSlotColor;
    tagImage->color = isRecommended ? recommendTagColor : groupBonusTagColor;
    Show(player.friend_nick, QorExtensions::ToInt(player.friend_avata), player.friend_cntgnarlet);
    ShowBadges(player.friend_badge_1,
               tables.SettingLoad("social_item_system_android") == "0" ? "0" : player.friend_badge_2);
}

void UIFriendSlotSelect::CheckSelected(bool on) { checkBox->SetWithoutNotify(on); }

int UIFriendSlotSelect::SetMyData() {
    const UserData& me = Memory::Instance().UserData;
    reduce_time = MainSystem::GetMyAvataTime();
    groupBonusIcon->SetActive(false);
    slotBG->color = normalSlotColor;
    tagImage->color = groupBonusTagColor;
    Show(me.nickname, me.avataVezezuID, std::to_string(MainSystem::GetGnarletCollectedCount(true)));
    ShowBadges(me.Equipped(UserData::EquipSlotType::MainBadge), me.Equipped(UserData::EquipSlotType::MainEmoticon));
    return reduce_time;
}

void UIFriendSlotSelect::Show(const std::string& nickname, int avataID, const std::string& gnarletCount) {
    friend_avata = avataID;
    const DataRow creature = MainSystem::GetGnarDatafromAvata(avataID).gnarData;
    user_avata->SetIcon(WebResourceType::GnarletIcon, creature["sprite"]);
    user_name->SetText(MainSystem::UnEscapeURL(nickname));
    user_gnar_count->SetText(gnarletCount);
    gnarletName->SetText(Format("{0} {1}", {creature["character_title"], creature["character_name"]}));
    reducetime->SetText(Format("-{0}", {reduce_time}));
}

void UIFriendSlotSelect::ShowBadges(const std::string& badge, const std::string& emoticon) {
    const auto& items = Memory::Instance().localDB.EquipData.WithItemID;
    Play(*user_badge, items[badge]["clip_name"]);
    Play(*user_effect, items[badge]["effect_clip"]);
    Play(*user_emoticon, items[emoticon]["clip_name"]);
}
