/*
 * Describes the replies that carry lists: rewards for recommending, rewards already taken, login
 * rewards and mail. The outer record passes its list to the visitor as one member, and the
 * elements, where they are structs, pass their own members through a nested Fields. Rewards
 * already taken come as packed 64-bit chunks instead of lists of ids, so they have to be unpacked
 * before use.
 */
#pragma once
#include "wire/Record.h"

// Replies about friends, rewards and mail.

struct RecommendRewardInfoListResult {
    struct RecommendRewardInfo {
        int32_t recommend_count = 0;
        int16_t item_type = 0;
        int32_t item_id = 0, item_count = 0;

        template <class F>
        void Fields(F& f) {
            f("recommend_count", recommend_count)("item_type", item_type)("item_id", item_id);
            f("item_count", item_count);
        }
    };
    int32_t result = 0;
    std::vector<RecommendRewardInfo> recommend_reward_list;
    // The recommender's own reward stands outside the list and has no recommend_count, so it is
    // not tied to a number of recommendations.
    int16_t recommender_item_type = 0;
    int32_t recommender_item_id = 0, recommender_item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("recommend_reward_list", recommend_reward_list);
        f("recommender_item_type", recommender_item_type)("recommender_item_id", recommender_item_id);
        f("recommender_item_count", recommender_item_count);
    }
};

struct CompleteCollectQuestList {
    int32_t result = 0;
    std::vector<int64_t> completeChunkList; // taken collection rewards by id - 1, packed: see BitUtil

    template <class F>
    void Fields(F& f) {
        f("result", result)("completeChunkList", completeChunkList);
    }
};

struct LoginRewardInfoList {
    struct LoginRewardInfo {
        int16_t loginDay = 0;
        int32_t itemID = 0;
        int16_t itemType = 0;
        int32_t itemCount = 0;

        template <class F>
        void Fields(F& f) {
            f("loginDay", loginDay)("itemID", itemID)("itemType", itemType)("itemCount", itemCount);
        }
    };
    int32_t result = 0;
    std::vector<LoginRewardInfo> loginRewardList;

    template <class F>
    void Fields(F& f) {
        f("result", result)("loginRewardList", loginRewardList);
    }
};

// Rewarded shares, by the grade of the creature.
struct RewardSystemAcquiredList {
    struct RecordInfo {
        int16_t recordType = 0; // a RewardRecordType
        // Each record type has its own chunks, so a position in them means something only together
        // with recordType.
        std::vector<int64_t> chunkList;

        template <class F>
        void Fields(F& f) {
            f("recordType", recordType)("chunkList", chunkList);
        }
    };
    int32_t result = 0;
    std::vector<RecordInfo> recordChunkTable;

    template <class F>
    void Fields(F& f) {
        f("result", result)("recordChunkTable", recordChunkTable);
    }
};

// Has no result member, unlike the other replies in this header, so the record by itself cannot
// tell an empty mailbox from a failed request.
struct MailList_v3 {
    struct Mail_v3 {
        int64_t idx = 0;
        std::string mail_title, message;
        int32_t item_id = 0, item_count = 0;
        // A character type in C++, so a visitor must treat it as a number: written to a text
        // stream as it is, it would come out as a character.
        uint8_t item_type = 0;
        int32_t delta_time = 0;
        bool is_item_recv = false;
        int32_t remain_seconds = 0;

        template <class F>
        void Fields(F& f) {
            f("idx", idx)("mail_title", mail_title)("message", message)("item_id", item_id);
            // The two times of a mail run in opposite directions: delta_time is marked as growing,
            // remain_seconds as running down.
            f("item_count", item_count)("item_type", item_type)("delta_time", delta_time, Ticks::Up);
            f("is_item_recv", is_item_recv)("remain_seconds", remain_seconds, Ticks::Down);
        }
    };
    std::vector<Mail_v3> mails;

    template <class F>
    void Fields(F& f) {
        f("mails", mails);
    }
};
