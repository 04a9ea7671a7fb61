#include "garden/SeedShop.h"

#include "core/Above.h"
#include "core/Memory.h"

void SeedShop::Explore(const DataRow& seed) {
    const std::string area =
        Memory::Instance().localDB.GetCurrentSeedExploreLocation(seed["item_id"], seed["seed_type"] == "organic");
    Log("area_id: " + area);
    if (area != "-1") MainScene::ShowMainMenu("vezezu");
}
