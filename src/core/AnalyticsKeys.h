/*
 * Holds the fixed texts for analytics events and their values in one place, so that callers share
 * one spelling.
 */
#pragma once

// Events for TapjoyManager::Tapjoy_TrackEvent and the names of their values. "{0}" is filled in with an id.
struct AnalyticsEventKey {
    static constexpr const char* APPLY_EVENT_SEED = "Applied Event Seed";
    // The text is what gets reported, and it can differ from the constant's name, as here: look
    // for "Harvest New Gnarlet" in the statistics. A changed text would count as another event.
    static constexpr const char* FIND_NEW_GNARLET = "Harvest New Gnarlet";
    static constexpr const char* RANDOM_SEED_FREE = "Random Seed Free";
    static constexpr const char* RANDOM_SEED_COIN = "Random Seed use Coin";
    static constexpr const char* RANDOM_SEED_STAR = "Random Seed use Star";
    static constexpr const char* BUY_SEED_STAR = "Buy Seed use Star";
    static constexpr const char* BUY_SEED_COIN = "Buy Seed use Coin";
    static constexpr const char* START_EXPLORE_STAR = "Start Explore use Star";
    static constexpr const char* START_EXPLORE_COIN = "Start Explore use Coin";
    // The id must be filled in before sending: item 12 makes "Start Explore use Item 12", so each
    // item has an event of its own.
    static constexpr const char* START_EXPLORE_ITEM = "Start Explore use Item {0}";
    static constexpr const char* CANCEL_EXPLORE = "Cancel Explore";
    static constexpr const char* COMPLETE_EXPLORE = "Complete Explore";
    static constexpr const char* OPEN_ILLUST = "Open Illust";
    static constexpr const char* COMBINE_MIX_STAR = "Combine Mix use Star";
    static constexpr const char* COMBINE_MIX_COIN = "Combine Mix use Coin";
    static constexpr const char* WOBRIN_STAR = "Wobrin get Star";
    static constexpr const char* WOBRIN_COIN = "Wobrin get Coin";
    static constexpr const char* STORE_USE_COIN = "Store use Coin";
    static constexpr const char* STORE_USE_STAR = "Store use Star";
    static constexpr const char* STORE_USE_ITEM = "Store use Item ID {0}";
    static constexpr const char* GACHA_MACHIN_FREE = "Gacha ID {0} Free";
    static constexpr const char* GACHA_MACHIN_STAR = "Gacha ID {0} use Star";
    static constexpr const char* GACHA_MACHIN_COIN = "Gacha ID {0} use Coin";
    // The id here is the one after "Gacha ID"; which item was used is not part of the text.
    static constexpr const char* GACHA_MACHIN_ITEM = "Gacha ID {0} use Item";
    static constexpr const char* REDUCE_TIME_FLOWER = "Reduce Time use Item {0}";
};

// Names for the amounts sent along with an event. Use and Get are kept apart, so that spending and
// earning don't fall under one name.
struct AnalyticsValueString {
    static constexpr const char* UseCoin = "Use Coin";
    static constexpr const char* UseStar = "Use Star";
    static constexpr const char* UseItem = "Use Item";
    static constexpr const char* GetCoin = "Get Coin";
    static constexpr const char* GetStar = "Get Star";
};
