#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"
#include "wire/records/ItemRecords.h"

// The in-game store's goods: those of the server, as it last listed them, and the game's own.
class ShopStore : public Component {
public:
    std::vector<ShopList_v5::ShopInfo> NormalShopDB, PackageShopDB;
    std::vector<ShopList_v5::PackageInfo> PackageInfoDB;
    int marketType = 0; // sent back with a purchase
    std::string marketVersion;

    // The tab of items: goods of the game's own table.
    static DataRows Items();
    static bool SellsItem(int itemID); // there

    // What a package holds.
    std::vector<ShopList_v5::PackageInfo> GetShopItem(int shopID) const;
    // More than one thing, or one that is neither currency nor item.
    bool IsPackage(int shopID) const;
};
