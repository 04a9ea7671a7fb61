/*
 * Holds two replies as plain structs, each with a `Fields` template that hands its members to a
 * visitor under their keys.
 */
#pragma once
#include "net/Record.h"

// Replies about items and materials that change hands.

struct response_ChangeInventoryItemToCurrency {
    int32_t ReasonsForError = 0;
    int32_t use_item_id = 0, use_item_count = 0;
    int32_t get_money = 0, get_star = 0;

    // The quoted keys are separate from the member names, so renaming a member does not change its
    // key.
    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("use_item_id", use_item_id)("use_item_count", use_item_count);
        f("get_money", get_money)("get_star", get_star);
    }
};

struct SellMaterialResult {
    int32_t result = 0;
    int32_t material_id = 0, material_count = 0;
    int32_t money = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("material_id", material_id)("material_count", material_count)("money", money);
    }
};
