/*
 * Describes trades in which items, materials, money and stars are given for one another. Names
 * with use_ are what the player gave and those with get_ what he got; some records have bare names
 * instead, and there the kind of trade tells the direction. None of them carries a balance, so the
 * caller works out the new amounts from these differences and must apply a reply once. Fields
 * lists the members under their wire names for a visitor.
 */
#pragma once
#include "wire/Record.h"

// Replies about items and materials that change hands.

struct response_ChangeInventoryItemToCurrency {
    int32_t ReasonsForError = 0;
    int32_t use_item_id = 0, use_item_count = 0;
    // Income, whereas use_money and use_star in the other exchanges are a price: 100 with
    // get_money 20 makes 120, with use_money 20 it makes 80.
    int32_t get_money = 0, get_star = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("use_item_id", use_item_id)("use_item_count", use_item_count);
        f("get_money", get_money)("get_star", get_star);
    }
};

struct SellMaterialResult {
    int32_t result = 0;
    int32_t material_id = 0, material_count = 0;
    // The bare name is income here, for this is a sale; in AcquireMaterialForCurrencyResult it is
    // the price.
    int32_t money = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("material_id", material_id)("material_count", material_count)("money", money);
    }
};

// Both sides are int32_t ids of items, so swapping them compiles silently: use_ goes out, get_
// comes in.
struct response_ChangeInventoryItemToInventoryItem {
    int32_t ReasonsForError = 0, use_item_id = 0, use_item_count = 0, get_item_id = 0, get_item_count = 0,
            use_money = 0, use_star = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("use_item_id", use_item_id)("use_item_count", use_item_count);
        f("get_item_id", get_item_id)("get_item_count", get_item_count)("use_money", use_money);
        f("use_star", use_star);
    }
};

// What is got is called get_material_item_id here and material_id in the Acquire records, so code
// shared between them can't rely on one name.
struct response_ChangeInventoryItemToMaterial {
    int32_t ReasonsForError = 0, use_item_id = 0, use_item_count = 0, get_material_item_id = 0,
            get_material_item_count = 0, use_money = 0, use_star = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("use_item_id", use_item_id)("use_item_count", use_item_count);
        f("get_material_item_id", get_material_item_id)("get_material_item_count", get_material_item_count);
        f("use_money", use_money)("use_star", use_star);
    }
};

struct response_ChangeMaterialToInventoryItem {
    int32_t ReasonsForError = 0, use_material_id = 0, use_material_count = 0, get_item_id = 0, get_item_count = 0,
            use_money = 0, use_star = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("use_material_id", use_material_id);
        f("use_material_count", use_material_count)("get_item_id", get_item_id)("get_item_count", get_item_count)(
            "use_money", use_money);
        f("use_star", use_star);
    }
};

struct AcquireMaterialForMaterialResult {
    int32_t result = 0, use_material_id = 0, use_material_count = 0, money = 0, star = 0, material_id = 0,
            material_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("use_material_id", use_material_id)("use_material_count", use_material_count);
        f("money", money)("star", star)("material_id", material_id);
        f("material_count", material_count);
    }
};

struct response_ChangeInventoryWithCooltime {
    // The reward's type says what its id and count belong to, so the three have to be read
    // together.
    int32_t ReasonsForError = 0, use_item_id = 0, use_item_count = 0, use_money = 0, use_star = 0, get_reward_type = 0,
            get_reward_id = 0, get_reward_count = 0;
    engine::DateTime server_datetime; // of the exchange

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("use_item_id", use_item_id)("use_item_count", use_item_count);
        f("use_money", use_money)("use_star", use_star)("get_reward_type", get_reward_type);
        f("get_reward_id", get_reward_id)("get_reward_count", get_reward_count)("server_datetime", server_datetime);
    }
};

// Bought from a machine or the store.

struct AcquireMaterialForCurrencyResult {
    int32_t result = 0, money = 0, star = 0, material_id = 0, material_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("money", money)("star", star);
        f("material_id", material_id)("material_count", material_count);
    }
};

// No money or stars here: item_count of item_id is the price, and material_count of material_id
// comes for it.
struct AcquireMaterialForItemResult {
    int32_t result = 0, item_id = 0, item_count = 0, material_id = 0, material_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("item_id", item_id)("item_count", item_count);
        f("material_id", material_id)("material_count", material_count);
    }
};

// The bare item_id and item_count are what was bought, the reverse of
// AcquireMaterialForItemResult, where the same two names are the price.
struct response_BuyInventoryItem {
    int32_t ReasonsForError = 0, use_money = 0, use_star = 0, item_id = 0, item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("use_money", use_money)("use_star", use_star);
        f("item_id", item_id)("item_count", item_count);
    }
};
