#include "garden/SeedShop.h"

#include "core/Memory.h"
#include "core/PublicControl.h"
#include "garden/UIMainBottom.h"

void SeedShop::Explore(const DataRow& seed) {
    const std::string area =
        Memory::Instance().localDB.GetCurrentSeedExploreLocation(seed["item_id"], seed["seed_type"] == "organic");
    Log("area_id: " + area);
    if (area != "-1" && PublicControl::menu_Bottom)
        PublicControl::menu_Bottom->ChangeScreenToVezezuMapWithArea(area, "");
}
