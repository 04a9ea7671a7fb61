/*
 * Plain reply records that describe themselves: a Fields template hands each member, under the key
 * it has in the reply, to a visitor f. Members go by non-const reference, so the same Fields can
 * serve a visitor that fills the record as well as one that reads it. The calls are chained, so f
 * must return something that can be called in the same way again. A new member takes part only
 * once Fields names it too.
 */
#pragma once
#include "wire/Record.h"

// Replies about the player's options, the server's clock and its events.

struct GetServerTimeResult {
    int32_t result = 0, timezone_adjust_in_mins = 0;
    engine::DateTime server_datetime;

    template <class F>
    void Fields(F& f) {
        f("result", result)("timezone_adjust_in_mins", timezone_adjust_in_mins)("server_datetime", server_datetime);
    }
};

struct response_SetOption {
    int32_t ReasonsForError = 0, push_ignored = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("push_ignored", push_ignored);
    }
};

struct GetReviewStateV2Response {
    int32_t result = 0;
    bool IsUpdated = false, IsDoNotAsk = false, IsAgree = false;
    int64_t LastUpdateIntervalSecond = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("IsUpdated", IsUpdated)("IsDoNotAsk", IsDoNotAsk)("IsAgree", IsAgree);
        // The only member here with a Ticks mark; a visitor must therefore accept calls with two
        // arguments and with three.
        f("LastUpdateIntervalSecond", LastUpdateIntervalSecond, Ticks::Up);
    }
};

struct UpdateReviewStateV2Response {
    int32_t result = 0;
    bool IsAgree = false, IsDoNotAsk = false;

    template <class F>
    void Fields(F& f) {
        f("result", result)("IsAgree", IsAgree)("IsDoNotAsk", IsDoNotAsk);
    }
};

struct AcquireCouponReward {
    int32_t result = 0, item_id = 0;
    int16_t item_type = 0;
    int32_t item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("item_id", item_id)("item_type", item_type)("item_count", item_count);
    }
};

// What an event switches on ("event_type").
enum class EventType { Seed = 1, Exploration = 2 };

struct EventState {
    int32_t event_key = 0;
    // Kept as the raw number, so it needs a cast before it is compared with EventType: Exploration
    // arrives as 2.
    int16_t event_type = 0;
    int32_t excute_id = 0; // what it switches on: a seed's item id or an exploration
    bool is_repeat = false;
    std::string name;
    int32_t left_enable_start_time = 0, left_enable_end_time = 0;

    template <class F>
    void Fields(F& f) {
        f("event_key", event_key)("event_type", event_type)("excute_id", excute_id)("is_repeat", is_repeat);
        f("name", name)("left_enable_start_time", left_enable_start_time, Ticks::Down);
        f("left_enable_end_time", left_enable_end_time, Ticks::Down);
    }
};

struct EventEnableListResult {
    int32_t result = 0;
    // Its elements bring their own Fields, so a visitor can go down into the list by the same
    // protocol.
    std::vector<EventState> event_state_list;
    engine::DateTime server_datetime;

    template <class F>
    void Fields(F& f) {
        f("result", result)("event_state_list", event_state_list)("server_datetime", server_datetime);
    }
};
