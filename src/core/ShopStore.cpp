/*
 * Reads what the shop sells: goods on offer come from the store table for the player's land, and
 * the contents of an offer from PackageInfoDB.
 */
#include "core/ShopStore.h"

#include "core/Memory.h"
#include "core/QorDataAssetManager.h"
#include "core/data/QorExtensions.h"

// Filters the table anew at each call, and SellsItem goes through it as well.
DataRows ShopStore::Items() {
    DataRows goods =
        QorDataAssetManager::Instance().LocalizationList(DBNames::STORE_ITEMS, Memory::Instance().GetLandPath());
    std::erase_if(goods, [](const DataRow& row) { return row["get"] != "1"; });
    return goods;
}

bool ShopStore::SellsItem(int itemID) {
    return std::ranges::any_of(Items(), [itemID](const DataRow& row) {
        return QorExtensions::ToRewardType(row["item_type"]) == RewardItemType::InventoryItem &&
               row.Int("item_id") == itemID;
    });
}

std::vector<ShopList_v5::PackageInfo> ShopStore::GetShopItem(int shopID) const {
    std::vector<ShopList_v5::PackageInfo> contents;
    std::ranges::copy_if(PackageInfoDB, std::back_inserter(contents),
                         [shopID](const auto& item) { return item.package_id == shopID; });
    return contents;
}

bool ShopStore::IsPackage(int shopID) const {
    const std::vector<ShopList_v5::PackageInfo> contents = GetShopItem(shopID);
    // Anything but exactly one line is a package, so an id without contents is one too. A single
    // line of currency or of an inventory item is not; a single line of another type is.
    if (contents.size() != 1) return true;
    const auto type = static_cast<RewardItemType>(contents[0].item_type);
    return type != RewardItemType::Currency && type != RewardItemType::InventoryItem;
}
