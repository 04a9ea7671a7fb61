#include "core/ShopStore.h"

#include "core/GameSystem.h"
#include "core/PartOf.h"

static const PartOf<GameSystem, ShopStore> part(&GameSystem::store);

std::vector<ShopList_v5::PackageInfo> ShopStore::GetShopItem(int shopID) const {
    std::vector<ShopList_v5::PackageInfo> contents;
    std::ranges::copy_if(PackageInfoDB, std::back_inserter(contents),
                         [shopID](const auto& item) { return item.package_id == shopID; });
    return contents;
}

bool ShopStore::IsPackage(int shopID) const {
    const std::vector<ShopList_v5::PackageInfo> contents = GetShopItem(shopID);
    if (contents.size() != 1) return true;
    const auto type = static_cast<RewardItemType>(contents[0].item_type);
    return type != RewardItemType::Currency && type != RewardItemType::InventoryItem;
}
