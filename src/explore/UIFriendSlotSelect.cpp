/*
 * Fills one row of the companion list and works out how many minutes that person's creature saves.
 * SetData() serves friends and recommended players, SetMyData() the player himself; both pass the
 * data to UpdateContents(), set reduce_time and the colours, and leave the creature's name and
 * minutes to ShowCreature(). Ticking the box is reported through onCheck, with the slot itself as
 * argument.
 */
#include "explore/UIFriendSlotSelect.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Companions.h"
#include "ui/UIToggleButton.h"

template class engine::Kind<UIFriendSlotSelect>;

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
            // The handler is looked up at the time of the click, so it can be set or replaced
            // after Created().
            if (onCheck) onCheck(*this, on);
        };
}

void UIFriendSlotSelect::SetData(const SettingFriendData& player, bool isRecommended, const std::string& select_group) {
    const bool emoticons = Setting("social_item_system_android") != "0";
    // Comes first, because the lines below read friend_avata to find the creature of this row.
    UpdateContents({.userKey = player.friend_key,
                    .nickname = MainSystem::UnEscapeURL(player.friend_nick),
                    .avataID = QorExtensions::ToInt(player.friend_avata),
                    .gnarletCount = player.friend_cntgnarlet,
                    .badgeId1 = player.friend_badge_1,
                    .badgeId2 = emoticons ? player.friend_badge_2 : "0"});
    friend_recommend = isRecommended;
    const GnarletInfo creature = MainSystem::GetGnarDatafromAvata(friend_avata);
    // The creature's group matters for a friend's minutes, not for a stranger's.
    reduce_time = isRecommended ? Companions::SavedByStranger(creature.gnarData)
                                : Companions::SavedByFriend(creature.gnarType, creature.gnarData, select_group,
                                                            SettingInt("vezezu_friend_bonus"));
    // A recommended player shows the tag whether or not his creature is related to the group.
    groupBonusIcon->SetActive(isRecommended ||
                              Companions::IsRelated(creature.gnarType, creature.gnarData, select_group));
    slotBG->color = isRecommended ? recommendSlotColor : normalSlotColor;
    tagImage->color = isRecommended ? recommendTagColor : groupBonusTagColor;
    ShowCreature();
}

// Sets the tick without raising onCheck. Needs a checkBox, which the player's own row doesn't
// have.
void UIFriendSlotSelect::CheckSelected(bool on) { checkBox->SetWithoutNotify(on); }

// The colours and the icon are set here as well, as SetData() doesn't run for this row.
int UIFriendSlotSelect::SetMyData() {
    FriendSlotData me = FriendSlotData::GetMyData();
    me.avataID = Memory::Instance().UserData.avataVezezuID; // the one that explores
    me.gnarletCount = std::to_string(MainSystem::GetGnarletCollectedCount(true));
    UpdateContents(me);
    reduce_time = MainSystem::GetMyAvataTime();
    groupBonusIcon->SetActive(false);
    slotBG->color = normalSlotColor;
    tagImage->color = groupBonusTagColor;
    ShowCreature();
    return reduce_time;
}

// Call it after reduce_time is set: 15 shows as "-15".
void UIFriendSlotSelect::ShowCreature() {
    const DataRow creature = MainSystem::GetGnarDatafromAvata(friend_avata).gnarData;
    gnarletName->SetText(MainSystem::GnarletName(creature));
    reducetime->SetText(Format("-{0}", {reduce_time}));
}
