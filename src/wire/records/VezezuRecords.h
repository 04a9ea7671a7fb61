/*
 * Describes the replies along the course of an exploration: start, a look at the running one,
 * shortening, cancelling and completing. Each record passes its members by key and reference to a
 * visitor in Fields, and explore_id ties most of them to the same exploration. The code that tells
 * of success or failure is called result in all of them but the shortening reply, which calls it
 * error.
 */
#pragma once
#include "wire/Record.h"

// Replies about explorations. Only one is under way at a time.

inline constexpr int friendsOnTrip = 4; // at most, besides a gardener who was recommended

struct GetRunningExploreResult_v2 {
    struct ExploreHeplerList {
        int64_t user_key = 0;
        std::string nick;
        int32_t cnt_gnarlet = 0, cnt_illust = 0, avata = 0, avata_illust = 0;
        std::string comment;
        bool is_my_friend = false;

        template <class F>
        void Fields(F& f) {
            f("user_key", user_key)("nick", nick)("cnt_gnarlet", cnt_gnarlet)("cnt_illust", cnt_illust);
            f("avata", avata)("avata_illust", avata_illust)("comment", comment)("is_my_friend", is_my_friend);
        }
    };
    int32_t result = 0; // 548: none
    // Comes again with RequestCompleteExploreResult, together with explore_id and the reward, so
    // the completed reply can be understood without keeping this one.
    bool is_unlimited_type = false;
    int32_t explore_id = 0;
    int16_t reward_item_type = 0;
    int32_t reward_item_id = 0, reward_item_count = 0;
    int32_t left_complete_in_second = 0; // seconds until it is back
    int32_t explred_count = 0, left_help_none_friend_in_second = 0;
    // The vector sets no limit of its own, and friendsOnTrip is not checked here. Since
    // is_my_friend is given for each helper, the list may hold some who are not friends.
    std::vector<ExploreHeplerList> helper_friend_list;
    int32_t use_money = 0, use_star = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("is_unlimited_type", is_unlimited_type)("explore_id", explore_id);
        f("reward_item_type", reward_item_type)("reward_item_id", reward_item_id);
        // Both times left in this record, until the return and for the help of someone who is no
        // friend, are marked as running down, because the reply describes a moment that passes.
        f("reward_item_count", reward_item_count)("left_complete_in_second", left_complete_in_second, Ticks::Down);
        f("explred_count", explred_count)("left_help_none_friend_in_second", left_help_none_friend_in_second,
                                          Ticks::Down);
        f("helper_friend_list", helper_friend_list)("use_money", use_money)("use_star", use_star);
    }
};

struct request_start_explore_result_v3 {
    // Covers three ways to pay, money, stars and an inventory item with its count, next to the
    // event that the start belongs to.
    int32_t result = 0, explore_id = 0, use_money = 0, use_star = 0, event_key = 0, event_left_enable_start_time = 0,
            event_left_enable_end_time = 0, use_inventory_item_id = 0, use_inventory_item_count = 0;
    engine::DateTime server_datetime; // of the start

    template <class F>
    void Fields(F& f) {
        f("result", result)("explore_id", explore_id)("use_money", use_money);
        f("use_star", use_star)("event_key", event_key)("event_left_enable_start_time", event_left_enable_start_time);
        f("event_left_enable_end_time", event_left_enable_end_time)("use_inventory_item_id", use_inventory_item_id);
        f("use_inventory_item_count", use_inventory_item_count)("server_datetime", server_datetime);
    }
};

// Only confirms which exploration ended; it brings no reward and no balance.
struct RequestCancelExploreResult {
    int32_t result = 0, explore_id = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("explore_id", explore_id);
    }
};

struct RequestCompleteExploreResult {
    int32_t result = 0;
    bool is_unlimited_type = false;
    int32_t explore_id = 0;
    int16_t reward_item_type = 0;
    int32_t reward_item_id = 0, reward_item_count = 0, explored_count = 0, use_star = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("is_unlimited_type", is_unlimited_type)("explore_id", explore_id);
        f("reward_item_type", reward_item_type)("reward_item_id", reward_item_id)("reward_item_count",
                                                                                  reward_item_count);
        // The key is explored_count here but explred_count in GetRunningExploreResult_v2. The
        // visitor gets this literal text, so the two must not be made alike on this side alone.
        f("explored_count", explored_count)("use_star", use_star);
    }
};

// `rest_second` are left.
struct response_explore_reduce_time_inventory {
    // Has no explore_id, so the new rest_second can only be applied to the one exploration under
    // way. The item members tell what was used to shorten it.
    int32_t error = 0, rest_second = 0, use_inventory_item_id = 0, use_inventory_item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("error", error)("rest_second", rest_second, Ticks::Down)("use_inventory_item_id", use_inventory_item_id);
        f("use_inventory_item_count", use_inventory_item_count);
    }
};
