#pragma once
#include <map>
#include <string>

#include "wire/GlobalConsts.h"

// The player's profile and balances, as the server last told them or a confirmed reply changed them.
struct UserData {
    // Where a badge or emoticon is worn; the badge in a slot improves that rule of the game (see EquipBadgeSkill).
    enum class EquipSlotType {
        MainBadge = 1,
        MainEmoticon = 2,
        Harvest = 3,
        Sprinkler = 4,
        Material = 5,
        Explorer = 6,
        Treasuer = 7,
        LadyBugSmall = 8,
        LadyBugBig = 9,
        TEMP = 10
    };

    int userCoin = 0;
    int userStar = 0;
    AccountType accountType = AccountType::GUEST;
    std::string userID;            // login id; empty for guests
    std::string nickname, comment; // URL-escaped: decode to show them
    int avataID = 0;
    int avataVezezuID = 0; // the creature that goes exploring
    int illustID = 0;
    std::string gnarCount, illustCount;             // as the server last reported them
    std::map<EquipSlotType, std::string> equipSlot; // item ids; "0" is an empty slot
    std::string createTime;
    bool enablePresentPush = false;

    // "0" for an empty slot and one that is not known.
    const std::string& Equipped(EquipSlotType slot) const {
        static const std::string nothing = "0";
        auto found = equipSlot.find(slot);
        return found == equipSlot.end() ? nothing : found->second;
    }
};
