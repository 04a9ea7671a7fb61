/*
 * Describes three replies, two of them with lists of nested records. Each struct names its members
 * to a visitor through `Fields`, and the nested records have a `Fields` of their own so that list
 * elements can be visited in the same way. Members start at zero, false or empty.
 */
#pragma once
#include "net/Record.h"

// Replies about badges, the treasure hunt and the store.

struct BadgeInventoryListResponse {
    int32_t result = 0;
    // Positions count from 0 while item ids count from 1: the badge with id 1 is at position 0,
    // and the one with id 10 at position 9. Leaving out the shift would show the neighbouring
    // badge as owned.
    std::vector<int64_t> badgeInventoryList; // owned badges by item id - 1, packed: see BitUtil

    template <class F>
    void Fields(F& f) {
        f("result", result)("badgeInventoryList", badgeInventoryList);
    }
};

struct GetTreasureHuntStateListResponse {
    struct TreasureHuntState {
        int16_t slot_idx = 0, gnarlet_type = 0;
        int32_t gnarlet_id = 0, left_expire_second = 0;
        bool is_complete = false;

        template <class F>
        void Fields(F& f) {
            f("slot_idx", slot_idx)("gnarlet_type", gnarlet_type)("gnarlet_id", gnarlet_id);
            f("left_expire_second", left_expire_second)("is_complete", is_complete);
        }
    };
    int32_t result = 0;
    std::vector<TreasureHuntState> stete_list;

    template <class F>
    void Fields(F& f) {
        // The key is spelt just like the member, and it has to keep these letters for the list to
        // be matched.
        f("result", result)("stete_list", stete_list);
    }
};

// Unlike the two replies above, this one has no `result`, so a caller cannot test it for a refusal
// code.
struct ShopList_v5 {
    struct ShopInfo {
        int32_t idx = 0, id = 0;
        std::string icon, description;
        int32_t price_type = 0, price_id = 0, price_value = 0, repurchasable = 0, repurchasable_user = 0, dc = 0,
                show_new = 0, show = 0;

        template <class F>
        void Fields(F& f) {
            f("idx", idx)("id", id)("icon", icon)("description", description)("price_type", price_type);
            f("price_id", price_id)("price_value", price_value)("repurchasable", repurchasable);
            f("repurchasable_user", repurchasable_user)("dc", dc)("show_new", show_new)("show", show);
        }
    };

    struct PackageInfo {
        int32_t package_id = 0, item_type = 0, item_id = 0, item_amount = 0;

        template <class F>
        void Fields(F& f) {
            f("package_id", package_id)("item_type", item_type)("item_id", item_id)("item_amount", item_amount);
        }
    };
    std::string m_Version;
    int32_t market_type = 0;
    std::vector<ShopInfo> shopInfos;
    std::vector<PackageInfo> packageinfo;

    template <class F>
    void Fields(F& f) {
        f("m_Version", m_Version)("market_type", market_type)("shopInfos", shopInfos)("packageinfo", packageinfo);
    }
};
