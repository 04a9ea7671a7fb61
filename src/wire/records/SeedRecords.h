/*
 * Describes the replies about buying, owning and scoring seeds, and about the balances they are
 * paid from. Each record passes its members by key and reference to a visitor in Fields, and the
 * lists hold small nested records with a Fields of their own. Error codes go by two different
 * keys, result and ReasonsForError, so code that handles these records generically cannot count on
 * a single name.
 */
#pragma once
#include "wire/Record.h"

// Replies about seeds. "illust" in names means an item of the seed shop: a seed or a skin.

struct BuyIllustResult {
    int32_t result = 0, illust_id = 0, money = 0, star = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("illust_id", illust_id)("money", money)("star", star);
    }
};

// The balances that the server has.
struct GetCurrencyResult {
    int32_t result = 0, money = 0, star = 0, heart = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("money", money)("star", star)("heart", heart);
    }
};

struct GetInventoryResult {
    int32_t result = 0, item_id = 0, item_count = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("item_id", item_id)("item_count", item_count);
    }
};

struct response_GetOrganicSeed {
    struct OrganicSeed {
        int32_t seed_id = 0;
        int32_t level = 0; // an OrganicSeedState
        engine::DateTime timestamp_register;

        template <class F>
        void Fields(F& f) {
            f("seed_id", seed_id)("level", level)("timestamp_register", timestamp_register);
        }
    };
    int32_t ReasonsForError = 0;
    std::vector<OrganicSeed> organic_seed_list_user;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("organic_seed_list_user", organic_seed_list_user);
    }
};

struct response_RegistOrganicSeed {
    // The seed_id, level and timestamp_register match the members of one OrganicSeed, so this
    // reply describes a single entry of that list. The use_ members tell what was spent: coins,
    // stars, and an inventory item with its count.
    int32_t ReasonsForError = 0, seed_id = 0, level = 0, use_coin = 0, use_star = 0, use_inventory_item = 0,
            use_inventory_item_count = 0;
    engine::DateTime timestamp_register;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("seed_id", seed_id)("level", level)("use_coin", use_coin);
        f("use_star", use_star)("use_inventory_item", use_inventory_item);
        f("use_inventory_item_count", use_inventory_item_count)("timestamp_register", timestamp_register);
    }
};

// How much the player, and all players, love each seed.
struct response_GetSeedScore {
    // One pair of a seed and its score, in spite of the name; the lists are the two vectors below.
    struct ScoreList {
        int32_t ID = 0, Score = 0;

        template <class F>
        void Fields(F& f) {
            f("ID", ID)("Score", Score);
        }
    };
    int32_t ReasonsForError = 0;
    // Both lists hold the same kind of pair. Nothing here ties their lengths or order together, so
    // match entries by ID and not by position.
    std::vector<ScoreList> scorelist_Mine, scorelist_Total;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("scorelist_Mine", scorelist_Mine)("scorelist_Total", scorelist_Total);
    }
};

// Brings both scores of one seed side by side, where response_GetSeedScore spreads them over two
// lists.
struct response_RegistSeedScore {
    int32_t ReasonsForError = 0, SeedId = 0, SeedScore = 0, SeedTotalScore = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("SeedId", SeedId)("SeedScore", SeedScore);
        f("SeedTotalScore", SeedTotalScore);
    }
};
