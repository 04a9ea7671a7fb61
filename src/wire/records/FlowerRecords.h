/*
 * Describes the flowers of a garden and the replies that change them. FlowerData is the common
 * piece: it comes in a list, alone, or inside ReduceTimeResult, while a harvest or an exchange
 * gives the next flower's values under next_ names. Three kinds of time pass through Fields: fixed
 * lengths go unmarked, elapsed seconds with Ticks::Up and remaining seconds with Ticks::Down.
 * Taking one for another would make a flower ripen too early or too late.
 */
#pragma once
#include "wire/Record.h"

// Replies about flowers. Times are seconds; a weed goes by the id 0.

struct FlowerDataList2 {
    struct FlowerData {
        int64_t pod_key = 0;
        int32_t podid = 0; // the place in the garden
        int32_t gnarletid = 0;
        engine::DateTime starttime_vector;
        int32_t endtime_scalar = 0;        // seconds from start to end
        int32_t endtime_scalar_origin = 0; // the same before anybody watered
        int32_t rare = 0, seedtype = 0;
        // Grows while endtime_scalar stays, so what is left is their difference: 600 seconds in
        // all and 150 gone leave 450.
        int32_t resttime = 0; // seconds since the start

        bool IsWeed() const { return gnarletid == 0; }

        template <class F>
        void Fields(F& f) {
            f("pod_key", pod_key)("podid", podid)("gnarletid", gnarletid)("starttime_vector", starttime_vector);
            f("endtime_scalar", endtime_scalar)("endtime_scalar_origin", endtime_scalar_origin)("rare", rare);
            f("seedtype", seedtype)("resttime", resttime, Ticks::Up);
        }
    };
    std::vector<FlowerData> flowerDatas;

    template <class F>
    void Fields(F& f) {
        f("flowerDatas", flowerDatas);
    }
};

// Has no field for the outcome; a flower left at its defaults has gnarletid 0 and passes for a
// weed.
struct GetFlowersResult {
    FlowerDataList2::FlowerData flower;

    template <class F>
    void Fields(F& f) {
        f("flower", flower);
    }
};

// The flower goes on with the next creature. A refusal says nothing of the flower: the game asks for it then.
struct HarvestResult_v2 {
    bool is_success = false;
    int64_t pod_key = 0;
    int32_t pod_id = 0;
    int32_t harvest_id = 0;
    int32_t harvest_rare = 0;
    int64_t gnarlet_table_key = 0;
    // next_endTime_scalar is passed with Ticks::Down as time that is left, unlike endtime_scalar
    // in FlowerData, which is the whole length.
    int32_t next_id = 0, next_endTime_scalar = 0, next_endTime_origin = 0, next_seed_type = 0, next_rare = 0,
            inc_money = 0, inc_heart_exp = 0, max_heart_exp = 0;

    // Takes negative ids as well, where IsWeed asks for exactly 0: -1 is a weed here but not
    // there. The default 0 looks like a weed too, so is_success has to be asked first.
    bool WasWeed() const { return harvest_id <= 0; }

    template <class F>
    void Fields(F& f) {
        f("is_success", is_success)("pod_key", pod_key)("pod_id", pod_id)("harvest_id", harvest_id);
        f("harvest_rare", harvest_rare)("gnarlet_table_key", gnarlet_table_key)("next_id", next_id);
        f("next_endTime_scalar", next_endTime_scalar, Ticks::Down)("next_endTime_origin", next_endTime_origin);
        f("next_seed_type", next_seed_type)("next_rare", next_rare)("inc_money", inc_money);
        f("inc_heart_exp", inc_heart_exp)("max_heart_exp", max_heart_exp);
    }
};

struct IncGnarletCurrencyResult {
    int32_t result = 0;
    int16_t gnarlet_type = 0;
    int64_t gnarlet_table_key = 0;
    int32_t gnarlet_id = 0, use_money = 0, use_star = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("gnarlet_type", gnarlet_type)("gnarlet_table_key", gnarlet_table_key);
        f("gnarlet_id", gnarlet_id)("use_money", use_money)("use_star", use_star);
    }
};

// The same next_ values as after a harvest, save that the id is called next_gnar_id; the price has
// room for coins, stars and two kinds of items.
struct response_ChangeFlower {
    int32_t ReasonsForError = 0;
    int64_t pod_key = 0;
    int32_t pod_id = 0, next_gnar_id = 0, next_endTime_scalar = 0, next_endTime_origin = 0, next_seed_type = 0,
            next_rare = 0, use_coin = 0, use_star = 0, use_inventory_item_id = 0, use_inventory_item_count = 0,
            use_inventory_item_2_id = 0, use_inventory_item_2_count = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("pod_key", pod_key)("pod_id", pod_id)("next_gnar_id", next_gnar_id);
        f("next_endTime_scalar", next_endTime_scalar, Ticks::Down)("next_endTime_origin", next_endTime_origin);
        f("next_seed_type", next_seed_type)("next_rare", next_rare)("use_coin", use_coin)("use_star", use_star);
        f("use_inventory_item_id", use_inventory_item_id)("use_inventory_item_count", use_inventory_item_count);
        f("use_inventory_item_2_id", use_inventory_item_2_id);
        f("use_inventory_item_2_count", use_inventory_item_2_count);
    }
};

// What hastens the flowers ("type").
enum class Reduction { Sprinkler = 1, WateringCan = 3, NewFind = 4 };

struct ReduceTimeResult {
    bool is_success = false;
    // type holds a Reduction as a plain number: 1, 3 or 4. The default 0 matches none of them.
    int32_t type = 0, star = 0;
    int64_t item_table_key = 0;
    int32_t item_id = 0, item_count = 0;
    int64_t pod_key = 0;
    // An amount, not a moment, so it goes without a Ticks mark. The flowers below already stand as
    // they are after it and mustn't be shortened again.
    int32_t reduce_time = 0;
    int32_t next_sprinkler_time = 0;                      // seconds until the sprinkler is ready
    std::vector<FlowerDataList2::FlowerData> flowerDatas; // as they stand now

    template <class F>
    void Fields(F& f) {
        f("is_success", is_success)("type", type)("star", star)("item_table_key", item_table_key);
        f("item_id", item_id)("item_count", item_count)("pod_key", pod_key)("reduce_time", reduce_time);
        f("next_sprinkler_time", next_sprinkler_time, Ticks::Down)("flowerDatas", flowerDatas);
    }
};
