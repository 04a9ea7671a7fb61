#pragma once
#include <string>

#include "core/data/DataRow.h"

// What seeds and their windows ask of the seed shop, where that is open.
namespace SeedShop {
void Close();
// Its tab of normal seeds, with that one selected.
void ShowNormalSeed(int potIndex, const std::string& seedIndex, bool purchaseOnly);
// The seed with that "id", in either tab; the normal one may return to all kinds and forget its search for it.
void ShowSeed(const std::string& seedIndex, bool isOrganic, bool useDefaultCategory);

// The area where friends of the seed may be met: whether there is one, and off to it.
bool CanExplore(const DataRow& seed);
void Explore(const DataRow& seed);
} // namespace SeedShop
