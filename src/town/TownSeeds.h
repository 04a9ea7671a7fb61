#pragma once
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// The seeds as the town knows them: each is a house, and its creatures live there.
struct TownSeeds {
    struct Resident {
        GnarType type = GnarType::Normal;
        int id = 0;
        bool strolls = true;
    };
    static bool IsOrganic(std::string_view itemID);
    // Of either kind; empty for none, and for "0", the plot that is kept empty.
    static DataRow Find(std::string_view itemID);
    // As the town's table lists them; for a house that is not in it, the seed's own creatures.
    static std::vector<Resident> Residents(const std::string& itemID);
    // Its house in the town's atlas, as it is dressed or as large as the family is.
    static std::string HousePicture(const DataRow& seed, bool isDay);
    // What a grown house wears, without the time of day.
    static std::string FinestHouse(const DataRow& seed);
};
