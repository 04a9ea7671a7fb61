#pragma once
#include "core/data/DataRow.h"

// The explorations of one area of the map, as they stand for the player.
struct VezezuArea {
    explicit VezezuArea(const std::string& areaID);
    static bool MayStart(const DataRow& exploration);

    DataRows all;                     // what is not offered included
    DataRows available, locked, done; // what a list shows
};

// What the player's pass takes off the price of explorations, in percent.
struct VezezuPass {
    VezezuPass();

    int id = 0;
    int discount = 0; // 0 without it
};
