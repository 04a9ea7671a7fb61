/*
 * Describes the replies about owned badges, treasure hunts and the shop. The entries of the lists
 * have a Fields of their own, so a visitor can go down into them; the rewards of a finished hunt
 * have none and are flattened into numbered names. A purchase reuses the package rows of the shop
 * list, so a change to PackageInfo changes both replies.
 */
#pragma once
#include <array>

#include "wire/Record.h"

// Replies about badges, the treasure hunt and the store.

struct BadgeInventoryListResponse {
    int32_t result = 0;
    // The badge with id 1 thus has index 0; without the shift a badge's neighbour would be shown
    // as owned.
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
            f("left_expire_second", left_expire_second, Ticks::Down)("is_complete", is_complete);
        }
    };
    int32_t result = 0;
    // The spelling "stete_list" is the name that Fields passes, so it has to stay the same at both
    // ends.
    std::vector<TreasureHuntState> stete_list;

    template <class F>
    void Fields(F& f) {
        f("result", result)("stete_list", stete_list);
    }
};

struct ResetTreasureHuntResponse {
    int32_t result = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result);
    }
};

struct response_CompleteTreasureHuntResponse_v4 {
    // Sets both the length of the array and the end of the loop in Fields, so the two can't drift
    // apart; raising it also adds names to the wire.
    static constexpr int rewards = 10;
    int32_t ReasonsForError = 0;
    int16_t treasure_hunt_slot_idx = 0;
    int32_t use_star = 0, use_inventory_item_id = 0, use_inventory_item_count = 0, reward_money = 0, reward_star = 0;
    // "reward_type_1", "reward_id_1", "reward_count_1" and so on; type 0 is none.
    struct Reward {
        int32_t type = 0, id = 0, count = 0;
    };
    std::array<Reward, rewards> reward;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("treasure_hunt_slot_idx", treasure_hunt_slot_idx)("use_star", use_star);
        f("use_inventory_item_id", use_inventory_item_id)("use_inventory_item_count", use_inventory_item_count);
        f("reward_money", reward_money)("reward_star", reward_star);
        // Names count from 1 and the array from 0: reward[0] goes as "reward_type_1", reward[9] as
        // "reward_type_10". Entries of type 0 are passed too, so f gets thirty calls here.
        for (int i = 0; i < rewards; ++i) {
            const std::string number = std::to_string(i + 1);
            // The joined names are temporaries that end with the statement, so f mustn't keep
            // their pointers.
            f(("reward_type_" + number).c_str(), reward[i].type)(("reward_id_" + number).c_str(), reward[i].id);
            f(("reward_count_" + number).c_str(), reward[i].count);
        }
    }
};

// The goods that the server sells, and what is in each.
struct ShopList_v5 {
    struct ShopInfo {
        int32_t idx = 0, id = 0;
        std::string icon, description;
        int32_t price_type = 0, price_id = 0, price_value = 0; // reward type, id and count of what is paid
        int32_t repurchasable = 0;                             // 0: each player may buy it once
        // Matters where repurchasable is 0: with both at 0 the player has had his one purchase.
        int32_t repurchasable_user = 0;                        // not 0: this player still may
        int32_t dc = 0, show_new = 0, show = 0;
        std::string iap_id; // sent back with a purchase

        template <class F>
        void Fields(F& f) {
            f("idx", idx)("id", id)("icon", icon)("description", description)("price_type", price_type);
            f("price_id", price_id)("price_value", price_value)("repurchasable", repurchasable);
            f("repurchasable_user", repurchasable_user)("dc", dc)("show_new", show_new)("show", show)("iap_id", iap_id);
        }
    };

    // One row for one kind of content: a package with three kinds takes three rows with the same
    // package_id, in a list beside the goods and not inside them.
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

// What was paid for one of them, and what it brought.
struct response_Purchase_v5 {
    int32_t ReasonsForError = 0;
    // The three go together like price_type, price_id and price_value in ShopInfo: the type says
    // what the id and the value belong to.
    int32_t payment_type = 0, payment_id = 0, payment_value = 0;
    std::vector<ShopList_v5::PackageInfo> packageinfo;
    engine::DateTime server_datetime; // of the purchase

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("payment_type", payment_type)("payment_id", payment_id);
        f("payment_value", payment_value)("packageinfo", packageinfo)("server_datetime", server_datetime);
    }
};
