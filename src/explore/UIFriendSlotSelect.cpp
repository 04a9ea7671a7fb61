#include "explore/UIFriendSlotSelect.h"

#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "ui/UIToggleButton.h"

static const Kind<UIFriendSlotSelect> kind("UIFriendSlotSelect");

namespace {

// Creatures with moves of their own belong to no seed.
bool IsOfGroup(const GnarletInfo& creature, const std::string& group) {
    const bool ownMoves = creature.gnarType == GnarType::Mix && creature.gnarData["anime_asset"] != "-";
    return creature.gnarData["group"] == group && !ownMoves;
}

} // namespace

void UIFriendSlotSelect::Fields(FieldList& f) {
    UIFriendSlot::Fields(f);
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
    ShowAvata(QorExtensions::ToInt(player.friend_avata));
    const GnarletInfo creature = MainSystem::GetGnarDatafromAvata(friend_avata);
    const int minutes = creature.gnarData.Int("vezezu_reduce");
    const bool bonus = !isRecommended && IsOfGroup(creature, select_group);
    reduce_time = isRecommended ? (minutes + 1) / 2
                  : bonus       ? minutes * QorExtensions::ToInt(tables.SettingLoad("vezezu_friend_bonus"))
                                : minutes;
    groupBonusIcon->SetActive(isRecommended || bonus);
    slotBG->color = isRecommended ? recommendSlotColor : normalSlotColor;
    tagImage->color = isRecommended ? recommendTagColor : groupBonusTagColor;

    user_name->SetText(MainSystem::UnEscapeURL(player.friend_nick));
    user_gnar_count->SetText(player.friend_cntgnarlet);
    ShowCreature(creature.gnarData);
    ShowBadgeIcon(player.friend_badge_1);
    ShowBadgeEmoticon(tables.SettingLoad("social_item_system_android") == "0" ? "0" : player.friend_badge_2);
}

void UIFriendSlotSelect::ShowCreature(const DataRow& creature) {
    gnarletName->SetText(Format("{0} {1}", {creature["character_title"], creature["character_name"]}));
    reducetime->SetText(Format("-{0}", {reduce_time}));
}

void UIFriendSlotSelect::CheckSelected(bool on) { checkBox->SetWithoutNotify(on); }

int UIFriendSlotSelect::SetMyData() {
    const UserData& me = Memory::Instance().UserData;
    ShowAvata(me.avataVezezuID);
    reduce_time = MainSystem::GetMyAvataTime();
    groupBonusIcon->SetActive(false);
    slotBG->color = normalSlotColor;
    tagImage->color = groupBonusTagColor;
    user_name->SetText(MainSystem::UnEscapeURL(me.nickname));
    user_gnar_count->SetText(std::to_string(MainSystem::GetGnarletCollectedCount(true)));
    ShowCreature(MainSystem::GetGnarDatafromAvata(me.avataVezezuID).gnarData);
    ShowBadgeIcon(me.Equipped(UserData::EquipSlotType::MainBadge));
    ShowBadgeEmoticon(me.Equipped(UserData::EquipSlotType::MainEmoticon));
    return reduce_time;
}
