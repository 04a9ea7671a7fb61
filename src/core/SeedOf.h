#pragma once
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "wire/GlobalConsts.h"

// The seed that a creature or picture belongs to, by its "group"; an empty row where there is none.
inline DataRow SeedOf(std::string_view group) {
    if (group.empty()) return {};
    const bool isOrganic = QorExtensions::ToInt(group) >= ORGANIC_SEED_PREFIX;
    return isOrganic ? Tables().GetOrganicSeedByItemID(group) : Tables().GetSeedByItemID(group);
}

constexpr std::string_view gardenGroup = "1000"; // of pictures that show the garden, and have no seed
