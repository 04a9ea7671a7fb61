/*
 * Describes what the server answers when a timer is started, changed, shortened, reset or cashed
 * in. Each struct lists its members once, in Fields, and a visitor walks that list with the wire
 * names. Wherever endtime appears it is passed with Ticks::Down, which sets a count of seconds
 * that shrinks with time apart from a plain number. Some records give amounts alone and some a
 * balance as well, so the caller has to see which of them it holds before it changes a purse.
 */
#pragma once
#include "wire/Record.h"

// Replies about timers. "id" is the CooltimeType, "item_id" what the timer carries (a pot: its seed), "endtime" the
// seconds until it ends; "money" and "star" were paid.

struct AddNewCoolTimeResult {
    bool is_success = false;
    // No other record here has this key, so a caller that needs it later must keep it from this
    // reply.
    int64_t cooltime_key = 0;
    int32_t id = 0, item_id = 0, endtime = 0, money = 0, star = 0;

    template <class F>
    void Fields(F& f) {
        f("is_success", is_success)("cooltime_key", cooltime_key)("id", id)("item_id", item_id)("endtime", endtime,
                                                                                                Ticks::Down);
        f("money", money)("star", star);
    }
};

// What a timer is changed for ("key_category").
enum class TimerChange { SprinklerUpgrade = 1, RandomSeed = 2, ChosenSeed = 3 };

// Doesn't repeat the TimerChange that was asked for; the caller must remember what the money and
// stars were paid for.
struct ChangeCoolTimeInfoResult {
    bool is_success = false;
    int32_t id = 0, item_id = 0, money = 0, star = 0, endtime = 0;

    template <class F>
    void Fields(F& f) {
        f("is_success", is_success)("id", id)("item_id", item_id)("money", money)("star", star)("endtime", endtime,
                                                                                                Ticks::Down);
    }
};

// Has no endtime: it says what was paid, not when the timer ends now.
struct ReduceCoolTimeResult {
    bool is_success = false;
    int32_t id = 0, item_id = 0, money = 0, star = 0;

    template <class F>
    void Fields(F& f) {
        f("is_success", is_success)("id", id)("item_id", item_id)("money", money)("star", star);
    }
};

// The use_ amounts are what was spent, the current_ ones what is left. A purse takes one or the
// other: with 100 before, use_money 30 and current_money 70, doing both would end at 40.
struct ChangeCoolTimeForEventResult {
    int32_t result = 0, cooltime_id = 0, cooltime_item_id = 0, cooltime_interval = 0, event_key = 0,
            event_left_enable_start_time = 0, event_left_enable_end_time = 0, use_money = 0, use_star = 0,
            current_money = 0, current_star = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("cooltime_id", cooltime_id)("cooltime_item_id", cooltime_item_id);
        f("cooltime_interval", cooltime_interval, Ticks::Down)("event_key", event_key);
        f("event_left_enable_start_time", event_left_enable_start_time);
        f("event_left_enable_end_time", event_left_enable_end_time)("use_money", use_money)("use_star", use_star);
        f("current_money", current_money)("current_star", current_star);
    }
};

// Has room for two kinds of inventory items as the price; the second has _2_ in its names.
struct response_ResetCooltime {
    int32_t ReasonsForError = 0, id = 0, item_id = 0, end_time_scalar = 0, use_coin = 0, use_star = 0,
            use_inventory_item_id = 0, use_inventory_item_count = 0, use_inventory_item_2_id = 0,
            use_inventory_item_2_count = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("id", id)("item_id", item_id)("end_time_scalar", end_time_scalar);
        f("use_coin", use_coin)("use_star", use_star)("use_inventory_item_id", use_inventory_item_id);
        f("use_inventory_item_count", use_inventory_item_count)("use_inventory_item_2_id", use_inventory_item_2_id);
        f("use_inventory_item_2_count", use_inventory_item_2_count);
    }
};

struct GainMoneyForCoolTimeResult {
    int32_t result = 0, id = 0, item_id = 0, endtime = 0, gain_money = 0, current_money = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("id", id)("item_id", item_id)("endtime", endtime, Ticks::Down)("gain_money", gain_money);
        f("current_money", current_money);
    }
};

// gain_star comes with its balance, current_star, but gain_money without one, so the money has to
// be added to what is known.
struct GainStarForCoolTimeResult {
    int32_t result = 0, id = 0, item_id = 0, endtime = 0, gain_star = 0, gain_money = 0, current_star = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("id", id)("item_id", item_id)("endtime", endtime, Ticks::Down)("gain_star", gain_star);
        f("gain_money", gain_money)("current_star", current_star);
    }
};

// Has no id, so the caller has to know from its request which type of timer this was.
struct GainInventoryForCoolTimeResult {
    int32_t result = 0, item_id = 0, item_count = 0, endtime = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("item_id", item_id)("item_count", item_count);
        f("endtime", endtime, Ticks::Down);
    }
};

struct GainMaterialForCoolTimeResult {
    int32_t result = 0, material_id = 0, material_count = 0, endtime = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("material_id", material_id)("material_count", material_count);
        f("endtime", endtime, Ticks::Down);
    }
};

// The three pairs are written out by name. A fourth would need new members and new entries in
// Fields together, for the visitor doesn't see a member that Fields leaves out.
struct CompositeGnarletResult {
    int32_t result = 0, use1_material_id = 0, use1_material_count = 0, use2_material_id = 0, use2_material_count = 0,
            use3_material_id = 0, use3_material_count = 0, gnarlet_composite_id = 0, money = 0, star = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("use1_material_id", use1_material_id)("use1_material_count", use1_material_count);
        f("use2_material_id", use2_material_id)("use2_material_count", use2_material_count);
        f("use3_material_id", use3_material_id)("use3_material_count", use3_material_count);
        f("gnarlet_composite_id", gnarlet_composite_id)("money", money)("star", star);
    }
};
