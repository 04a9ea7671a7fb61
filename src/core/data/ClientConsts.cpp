/*
 * Gives enumeration values their texts, mostly by using the value's number as an array index, so
 * the arrays must follow the enumerations' order.
 */
#include "core/data/ClientConsts.h"

std::string_view NameOf(GameMode mode) { return mode == GameMode::R ? "R" : "T"; }

std::string_view NameOf(StoreType store) {
    constexpr std::string_view names[] = {"A", "G", "O"};
    return names[Number(store)];
}

std::string_view NameOf(AdsType network) {
    constexpr std::string_view names[] = {"VIDREEL", "ADMOB", "FBAudience"};
    return names[Number(network)];
}

std::string_view NameOf(ShowResult result) {
    constexpr std::string_view names[] = {"Finished", "Failed", "Skipped"};
    return names[Number(result)];
}

// These numbers begin at 100, so FLOWER, 102, reads index 2.
std::string_view NameOf(PushType kind) {
    constexpr std::string_view names[] = {"VEZEZU", "SPRINKLER", "FLOWER", "GACHA"};
    return names[Number(kind) - Number(PushType::VEZEZU)];
}
