/*
 * Describes the answers about nicknames, friends, presents, invitations and letters, as structs
 * whose Fields hands the members to a visitor under their wire names. Where a record has an
 * outcome, it is a plain number called result, error or ReasonsForError. What that number means
 * depends on the request, so the caller has to match it with the right enum.
 */
#pragma once
#include "wire/Record.h"

// Replies about friends, invitations and mail; their lists are in SocialRecords.h.

struct ChangeNickResult {
    int32_t result = 0, use_star = 0;
    std::string nick;

    template <class F>
    void Fields(F& f) {
        f("result", result)("use_star", use_star)("nick", nick);
    }
};

struct response_remove_friend_by_items {
    int32_t error = 0, use_coin = 0, use_star = 0, use_inventory_item_id = 0, use_inventory_item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("error", error)("use_coin", use_coin)("use_star", use_star)("use_inventory_item_id", use_inventory_item_id);
        f("use_inventory_item_count", use_inventory_item_count);
    }
};

// How it ended to ask a gardener to be a friend ("error"), and to let one go ("return").
enum class FriendAsked { Sent = 0, AskedBefore = 1, Friend = 2, Impossible = 3 };
// Zero is the failure here but the success in FriendAsked, so a number cast to the wrong one of
// the two turns the outcome round.
enum class FriendRemoved { Failed = 0, Removed = 1, TooEarly = 2 };

struct RecvHelpExploreRewardResult {
    int32_t result = 0, recv_reward_count = 0, reward_money = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("recv_reward_count", recv_reward_count)("reward_money", reward_money);
    }
};

struct RecvPresentFromFriendResult {
    int32_t result = 0;
    std::string uuid_friend;
    int32_t item_id = 0;
    int64_t item_table_key = 0;
    int32_t item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("uuid_friend", uuid_friend)("item_id", item_id)("item_table_key", item_table_key);
        f("item_count", item_count);
    }
};

// Has no uuid_friend, unlike the reply for a single present: one item id and one count stand for
// the whole lot.
struct RecvPresentFromFriendAllResult {
    int32_t result = 0, item_id = 0;
    int64_t item_table_key = 0;
    int32_t item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("item_id", item_id)("item_table_key", item_table_key)("item_count", item_count);
    }
};

struct RecommendStateResult {
    int32_t result = 0;
    std::string recommend_public_serial; // the player's own code
    int32_t recommended_count = 0;
    bool is_recommend_target = false; // he has named who invited him
    int32_t limit_gnarlet_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("recommend_public_serial", recommend_public_serial);
        f("recommended_count", recommended_count)("is_recommend_target", is_recommend_target);
        f("limit_gnarlet_count", limit_gnarlet_count);
    }
};

struct RecommendRegisterTargetResult {
    int32_t result = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result);
    }
};

// No record here carries the page size, so whoever counts pages takes it from this constant: 25
// letters make three pages, the last with five.
inline constexpr int lettersOnPage = 10;

// Has no outcome field, so zeros can mean an empty mailbox or a record that was not filled.
struct MailInfo {
    int32_t count = 0, item_not_recv_count = 0;

    template <class F>
    void Fields(F& f) {
        f("count", count)("item_not_recv_count", item_not_recv_count);
    }
};

struct RecvMailResult {
    int32_t result = 0;
    // The type has 64 bits, unlike the id and the count below; putting it into an int32_t would
    // cut large values.
    int64_t mail_key = 0, reward_item_type = 0;
    int32_t reward_item_id = 0, reward_item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("mail_key", mail_key)("reward_item_type", reward_item_type);
        f("reward_item_id", reward_item_id)("reward_item_count", reward_item_count);
    }
};

struct response_CheckMail {
    int32_t ReasonsForError = 0;
    bool exist = false;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("exist", exist);
    }
};
