/*
 * Describes the replies about badges and gives the slot number a text form of its own. Fields
 * hands the members to a visitor by name, and the two overloads declared here turn a slot into its
 * name and back. Ids and amounts are plain integers.
 */
#pragma once
#include "wire/GlobalConsts.h"
#include "wire/Record.h"

// Replies about badges and emoticons, which share their ids.

// Slots travel by their names, "BadgeSlot1" to "BadgeSlot10".
bool ReadValue(pugi::xml_node element, BadgeSlotNumber& value);
// Doesn't check its argument: 11 would become "BadgeSlot11", which ReadValue refuses.
std::string ValueText(BadgeSlotNumber value);

struct ChangeBadgeResponse {
    int32_t result = 0;
    int16_t badgeId = 0; // 0: the slot is empty now
    BadgeSlotNumber badgeSlotNumber = BadgeSlotNumber::BadgeSlot1;

    template <class F>
    void Fields(F& f) {
        f("result", result)("badgeId", badgeId)("badgeSlotNumber", badgeSlotNumber);
    }
};

struct BuyBadgeResponse {
    int32_t result = 0;
    int16_t badgeId = 0;
    int32_t useStar = 0, useMoney = 0, currentMoney = 0, currentStar = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("badgeId", badgeId)("useStar", useStar);
        f("useMoney", useMoney)("currentMoney", currentMoney)("currentStar", currentStar);
    }
};

// Tells what was spent and gained but no balance, unlike BuyBadgeResponse; the badge id has 32
// bits here and 16 there.
struct response_ChangeInventoryItemToBadgeItem {
    int32_t ReasonsForError = 0, use_inventory_item_id = 0, use_inventory_item_count = 0, get_badge_id = 0,
            use_money = 0, use_star = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("use_inventory_item_id", use_inventory_item_id)(
            "use_inventory_item_count", use_inventory_item_count);
        f("get_badge_id", get_badge_id)("use_money", use_money)("use_star", use_star);
    }
};
