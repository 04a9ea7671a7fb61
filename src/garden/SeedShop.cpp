/*
 * Links a seed to its area on the map, where the text "-1" stands for no area. Explore tests this
 * again itself, so calling it without CanExplore does nothing for such a seed.
 */
#include "garden/SeedShop.h"

#include "core/Memory.h"
#include "core/PublicControl.h"
#include "core/Tables.h"
#include "garden/UIMainBottom.h"

static std::string AreaOf(const DataRow& seed) {
    return Tables().GetCurrentSeedExploreLocation(seed["item_id"], seed["seed_type"] == "organic");
}

bool SeedShop::CanExplore(const DataRow& seed) { return AreaOf(seed) != "-1"; }

void SeedShop::Explore(const DataRow& seed) {
    if (CanExplore(seed) && PublicControl::menu_Bottom)
        PublicControl::menu_Bottom->ChangeScreenToVezezuMapWithArea(AreaOf(seed), "");
}
