/*
 * Builds one kind of record from three sources: the attributes of a friend element, the child
 * elements of a user element, and the player's own data in Memory. Names and comments are
 * unescaped on the way in, and counts that come empty are stored as "0". What a source doesn't
 * fill in keeps the default from the struct. Whether badges are filled in hangs on a setting,
 * which the builders don't test alike.
 */
#include "social/FriendSlotData.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"

namespace {

std::string SocialItems() { return Setting("social_item_system_android"); }

std::string OrNone(std::string id) { return id.empty() ? "0" : id; }

// The cast cuts off and doesn't round: "4320" minutes give 3 days, "4319" still 2.
int Days(const std::string& minutes) { return static_cast<int>(QorExtensions::ToSingle(minutes) / 60 / 24); }

} // namespace

FriendSlotData FriendSlotData::SetXML(pugi::xml_node friendNode) {
    auto text = [&](const char* name) { return std::string(friendNode.attribute(name).as_string()); };
    FriendSlotData data;
    data.userKey = text("fuuid");
    data.nickname = MainSystem::UnEscapeURL(text("friendname"));
    data.comment = MainSystem::UnEscapeURL(text("comment"));
    data.avataID = QorExtensions::ToInt(text("friendavata"));
    data.illustID = QorExtensions::ToInt(text("avataillust"));
    data.gnarletCount = OrNone(text("cntgnarlet"));
    data.illustCount = OrNone(text("cntillust"));
    data.didIsEndPresent = OrNone(text("didisendapresent")) != "0";
    data.isThereMyPresent = OrNone(text("istheremypresent")) != "0";
    // Here nothing but "1" counts, while for the two presents above any text but an empty one or
    // "0" does.
    data.isExploreHelpReward = text("is_explore_help_reward") == "1";
    // A missing logintime turns into "0" and so into 0 days; OfUser keeps -1 in that case.
    data.lastLoginDays = Days(OrNone(text("logintime")));
    if (SocialItems() != "1") return data;
    data.badgeId1 = OrNone(text("badge_slot_1"));
    data.badgeId2 = OrNone(text("badge_slot_2"));
    return data;
}

FriendSlotData FriendSlotData::OfUser(pugi::xml_node user) {
    auto text = [&](const char* name) { return std::string(user.child(name).text().as_string()); };
    FriendSlotData data;
    data.userKey = text("uuid");
    data.nickname = MainSystem::UnEscapeURL(text("nickname"));
    data.comment = MainSystem::UnEscapeURL(text("comment"));
    data.avataID = QorExtensions::ToInt(text("avata"));
    data.gnarletCount = OrNone(text("cnt_gnarlet"));
    data.badgeId1 = OrNone(text("badge_slot_1"));
    // The first badge is taken whatever the setting says, the second unless it is "0"; SetXML
    // takes neither unless it is "1".
    if (SocialItems() != "0") data.badgeId2 = OrNone(text("badge_slot_2"));
    if (user.child("logintime")) data.lastLoginDays = Days(OrNone(text("logintime")));
    return data;
}

FriendSlotData FriendSlotData::GetMyData() {
    const Memory& memory = Memory::Instance();
    const UserData& user = memory.UserData;
    FriendSlotData data;
    data.userKey = memory.userkey;
    data.nickname = MainSystem::UnEscapeURL(user.nickname);
    data.comment = MainSystem::UnEscapeURL(user.comment);
    data.avataID = user.avataID;
    data.illustID = user.illustID;
    data.gnarletCount = OrNone(user.gnarCount);
    data.illustCount = OrNone(user.illustCount);
    if (SocialItems() != "1") return data;
    data.badgeId1 = user.Equipped(UserData::EquipSlotType::MainBadge);
    data.badgeId2 = user.Equipped(UserData::EquipSlotType::MainEmoticon);
    return data;
}
