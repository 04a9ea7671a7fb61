#pragma once
#include "core/data/ClientConsts.h"

// What the seed shop offers for a seed. Buying and random planting have a price.
enum class SeedAction { None, Buy, Plant, PlantRandom, PlantEvent, PlantSide };

// The pot that the shop was opened for.
struct SeedPot {
    int id = 0;             // 0 is the rotation pot, and stands for none when the store opened the shop
    bool isOpen = false;    // it has a timer: something may be planted
    bool growsThis = false; // this very seed
    bool isWaiting = false; // its timer still runs
};

SeedAction SeedActionFor(SeedType kind, bool owned, const SeedPot& pot, bool purchaseOnly);
