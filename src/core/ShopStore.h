#pragma once
#include "core/Game.h"
#include "wire/records/ItemRecords.h"

// The in-game store's goods, as the server last listed them.
class ShopStore : public Component {
public:
    std::vector<ShopList_v5::ShopInfo> NormalShopDB, PackageShopDB;
    std::vector<ShopList_v5::PackageInfo> PackageInfoDB;
    int marketType = 0; // sent back with a purchase
    std::string marketVersion;
    bool NowBuying = false;

    // What a package holds.
    std::vector<ShopList_v5::PackageInfo> GetShopItem(int shopID) const;
    // More than one thing, or one that is neither currency nor item.
    bool IsPackage(int shopID) const;
};
