#pragma once
#include <pugixml.hpp>
#include <string>

// Another player, as the server's lists tell of him, or the player himself as the others see him.
struct FriendSlotData {
    std::string userKey; // names him to the server
    std::string nickname, comment;
    int avataID = 0, illustID = 0;
    std::string gnarletCount = "0", illustCount = "0";
    std::string badgeId1 = "0", badgeId2 = "0"; // the badge and the emoticon that he shows
    int lastLoginDays = -1;                     // -1: not told

    // Of friends only.
    bool didIsEndPresent = false;     // he has had today's present
    bool isThereMyPresent = false;    // one from him waits
    bool isExploreHelpReward = false; // coins wait for having helped

    // An element of the friend list, and one of a list of users.
    static FriendSlotData SetXML(pugi::xml_node friendNode);
    static FriendSlotData OfUser(pugi::xml_node user);
    static FriendSlotData GetMyData();
};
