#pragma once
#include <string_view>
#include <vector>

#include "engine/text/Utf.h"

// What the player has or has done, a flag for each id. Ids come from tables and replies, so every one may be asked for.
struct FlagList {
    static constexpr int longest = 100000; // far beyond any id of the tables

    // "1_0_1", as the server tells it.
    static std::vector<bool> Parse(std::string_view text) {
        std::vector<bool> flags;
        for (std::string_view part : engine::Split(text, '_')) flags.push_back(part == "1");
        return flags;
    }
    static bool Get(const std::vector<bool>& flags, int index) {
        return index >= 0 && static_cast<size_t>(index) < flags.size() && flags[static_cast<size_t>(index)];
    }
    // Follows a confirmed reply: the list grows to hold what it did not reach before.
    static void Set(std::vector<bool>& flags, int index, bool on = true) {
        if (index < 0 || index >= longest) return;
        if (static_cast<size_t>(index) >= flags.size()) flags.resize(static_cast<size_t>(index) + 1);
        flags[static_cast<size_t>(index)] = on;
    }
};
