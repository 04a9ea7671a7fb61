/*
 * Describes the replies about daily rewards to a visitor, each record naming its keys and members
 * in Fields. Where two features share a layout, the members and Fields sit in a base struct, and
 * empty derived structs give each feature a type of its own. Times that run down go to the visitor
 * with Ticks::Down, while dates and counts go without a mark. Keys are literal text except for the
 * daily quests, whose keys are put together in a loop.
 */
#pragma once
#include "wire/Record.h"

// Replies about what comes back every day: login presents, quests and rewarded videos.

// Beside the enum of the same name.
namespace Replies {
struct LoginRewardState {
    int32_t result = 0;
    int16_t nextLoginRewardDay = 0; // from 1
    int32_t leftNextLoginRewardSecond = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("nextLoginRewardDay", nextLoginRewardDay);
        f("leftNextLoginRewardSecond", leftNextLoginRewardSecond, Ticks::Down);
    }
};
} // namespace Replies

struct LoginRewardAcquireResponse {
    int32_t result = 0;
    int16_t rewardLoginDay = 0, rewardItemType = 0;
    int32_t rewardItemID = 0, rewardItemCount = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("rewardLoginDay", rewardLoginDay)("rewardItemType", rewardItemType);
        f("rewardItemID", rewardItemID)("rewardItemCount", rewardItemCount);
    }
};

// --- The calendars of events and newcomers; `day` counts the days received.

struct LoginCalendarState {
    int32_t ReasonsForError = 0, version = 0, day = 0;
    engine::DateTime receive_date;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("version", version)("day", day)("receive_date", receive_date);
    }
};
// The event and the newcomer calendars get distinct types over one layout, so templates and
// overloads can tell them apart. The inherited Fields serves both, and a key changed in the base
// changes for both replies at once.
struct response_GetStateEvetLoginReard : LoginCalendarState {};
struct response_GetStateNewbieLoginReward : LoginCalendarState {};

// Holds nothing but the error code: whoever needs the day count or the date after a reset has to
// take it from elsewhere, such as a LoginCalendarState reply.
struct LoginCalendarReset {
    int32_t ReasonsForError = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError);
    }
};
struct response_ResetEventLoginReward : LoginCalendarReset {};
struct response_ResetNewbieLoginReward : LoginCalendarReset {};

// Beside the reward it brings day and receive_date under the same keys as LoginCalendarState, but
// no version.
struct LoginCalendarReceipt {
    int32_t ReasonsForError = 0, reward_item_id = 0, reward_item_count = 0, reward_item_type = 0, day = 0;
    engine::DateTime receive_date;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("reward_item_id", reward_item_id);
        f("reward_item_count", reward_item_count)("reward_item_type", reward_item_type)("day", day);
        f("receive_date", receive_date);
    }
};
struct response_ReveiveEventLoginReward : LoginCalendarReceipt {};
struct response_ReceiveNewbieLoginReward : LoginCalendarReceipt {};

// Two rewards in one reply, laid out flat instead of as a list. The type, id and count that end in
// the same number belong together, so a third reward would need three more members and three more
// keys.
struct response_request_daily_reward_for_vip {
    int32_t error = 0, subscription_type = 0;
    int32_t reward_type_1 = 0, reward_id_1 = 0, reward_count_1 = 0;
    int32_t reward_type_2 = 0, reward_id_2 = 0, reward_count_2 = 0;
    engine::DateTime reward_last_update;

    template <class F>
    void Fields(F& f) {
        f("error", error)("subscription_type", subscription_type)("reward_type_1", reward_type_1);
        f("reward_id_1", reward_id_1)("reward_count_1", reward_count_1)("reward_type_2", reward_type_2);
        f("reward_id_2", reward_id_2)("reward_count_2", reward_count_2)("reward_last_update", reward_last_update);
    }
};

struct RequestCompleteCollectQuestResponse {
    int32_t result = 0, collectQuestID = 0;
    int16_t rewardItemType = 0;
    int32_t rewardItemID = 0, rewardItemCount = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("collectQuestID", collectQuestID)("rewardItemType", rewardItemType);
        f("rewardItemID", rewardItemID)("rewardItemCount", rewardItemCount);
    }
};

// --- Daily quests

struct response_daily_quest_data {
    // Has no Fields of its own, because its numbers are not a nested object in the reply: the
    // outer Fields passes them one by one under flat keys.
    struct Quest {
        int32_t value = 0, receive_reward = 0, receive_vip_reward = 0; // 1: taken
    };
    int32_t response_result = 0;
    // The fixed size decides which keys are asked for: 5 quests with 3 numbers each make 15 keys.
    // Changing it changes the format of the reply, not just the storage.
    std::array<Quest, 5> quests; // by QuestType - 1
    int32_t complete_receive_reward = 0, complete_receive_count = 0;
    int32_t complete_receive_vip_reward = 0, complete_receive_vip_count = 0;
    engine::DateTime valid_date;

    template <class F>
    void Fields(F& f) {
        f("response_result", response_result);
        for (size_t i = 0; i < quests.size(); ++i) {
            // The keys count from 1 and the array from 0, so quests[0] belongs to quest_1_value
            // and quests[4] to quest_5_value.
            const std::string quest = "quest_" + std::to_string(i + 1);
            // The joined string is a temporary that is gone at the end of the statement, so its
            // c_str() holds only during the call. A visitor must use or copy the key at once and
            // may not keep the pointer, which would go unnoticed with the literal keys elsewhere.
            f((quest + "_value").c_str(), quests[i].value);
            f((quest + "_receive_reward").c_str(), quests[i].receive_reward);
            f((quest + "_receive_vip_reward").c_str(), quests[i].receive_vip_reward);
        }
        f("complete_receive_reward", complete_receive_reward)("complete_receive_count", complete_receive_count);
        f("complete_receive_vip_reward", complete_receive_vip_reward);
        f("complete_receive_vip_count", complete_receive_vip_count)("valid_date", valid_date);
    }
};

struct response_daily_quest_update_quest_value {
    int32_t response_result = 0, quest_number = 0, update_value = 0;

    template <class F>
    void Fields(F& f) {
        f("response_result", response_result)("quest_number", quest_number)("update_value", update_value);
    }
};

struct response_daily_quest_receive_reward_for_quest {
    int32_t response_result = 0, quest_number = 0, vip = 0;
    int32_t reward_item_type = 0, reward_item_id = 0, reward_item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("response_result", response_result)("quest_number", quest_number)("vip", vip);
        f("reward_item_type", reward_item_type)("reward_item_id", reward_item_id);
        f("reward_item_count", reward_item_count);
    }
};

// Repeats the completion members and valid_date of response_daily_quest_data under the same keys,
// so a copy of that record can be brought up to date from here without touching its quests.
struct response_daily_quest_completely_receive_reward {
    int32_t response_result = 0, complete_receive_reward = 0, complete_receive_count = 0;
    int32_t complete_receive_vip_reward = 0, complete_receive_vip_count = 0;
    engine::DateTime valid_date;

    template <class F>
    void Fields(F& f) {
        f("response_result", response_result)("complete_receive_reward", complete_receive_reward);
        f("complete_receive_count", complete_receive_count);
        f("complete_receive_vip_reward", complete_receive_vip_reward);
        f("complete_receive_vip_count", complete_receive_vip_count)("valid_date", valid_date);
    }
};

// --- Rewarded videos

struct VidReelStateResponse {
    int32_t result = 0, playCount = 0, leftPlayCount = 0, playCountResetLeftTime = 0;
    int32_t cooldownExpireLeftTime = 0, totalPlayCount = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("playCount", playCount)("leftPlayCount", leftPlayCount);
        // Two separate countdowns, one for the reset of the play count and one for the cooldown.
        // Both carry the mark, so neither value should be read as a fixed number of seconds
        // without regard to when the reply came.
        f("playCountResetLeftTime", playCountResetLeftTime, Ticks::Down)("cooldownExpireLeftTime",
                                                                         cooldownExpireLeftTime, Ticks::Down);
        f("totalPlayCount", totalPlayCount);
    }
};

// Carries the reward together with every count and time of VidReelStateResponse, under the same
// keys, so that the state after the reward needs no second request. A member added to one of the
// two records is not added to the other by itself.
struct VidReelRequestRewardResponse {
    int32_t result = 0;
    int16_t rewardItemType = 0;
    int32_t rewardItemID = 0, rewardItemCount = 0;
    int32_t playCount = 0, leftPlayCount = 0, playCountResetLeftTime = 0;
    int32_t cooldownExpireLeftTime = 0, totalPlayCount = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("rewardItemType", rewardItemType)("rewardItemID", rewardItemID);
        f("rewardItemCount", rewardItemCount)("playCount", playCount)("leftPlayCount", leftPlayCount);
        f("playCountResetLeftTime", playCountResetLeftTime, Ticks::Down)("cooldownExpireLeftTime",
                                                                         cooldownExpireLeftTime, Ticks::Down);
        f("totalPlayCount", totalPlayCount);
    }
};

struct response_explore_reduce_time_commercial {
    int32_t error = 0, rest_second = 0, cooltime_id = 0, cooltime_endtime_scalar_origin = 0;
    int32_t cooltime_resttime_scalar = 0, cooltime_item_id = 0;

    template <class F>
    void Fields(F& f) {
        f("error", error)("rest_second", rest_second, Ticks::Down)("cooltime_id", cooltime_id);
        // Goes without a Ticks mark, unlike cooltime_resttime_scalar on the next line: the visitor
        // is to take this one as a plain number and the other as a time that runs down.
        f("cooltime_endtime_scalar_origin", cooltime_endtime_scalar_origin);
        f("cooltime_resttime_scalar", cooltime_resttime_scalar, Ticks::Down)("cooltime_item_id", cooltime_item_id);
    }
};

struct response_ChangeFlowerByAds {
    int32_t ReasonsForError = 0, pod_key = 0, pod_id = 0, next_gnar_id = 0, next_endTime_scalar = 0;
    int32_t next_endTime_origin = 0, next_seed_type = 0, next_rare = 0, ads_count = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("pod_key", pod_key)("pod_id", pod_id)("next_gnar_id", next_gnar_id);
        // The same pair as in response_explore_reduce_time_commercial: the scalar is marked as
        // running down, the origin is passed unmarked.
        f("next_endTime_scalar", next_endTime_scalar, Ticks::Down)("next_endTime_origin", next_endTime_origin);
        f("next_seed_type", next_seed_type)("next_rare", next_rare)("ads_count", ads_count);
    }
};
