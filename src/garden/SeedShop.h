#pragma once
#include <string>

#include "core/Call.h"
#include "core/data/DataRow.h"

// What seeds and their windows ask of the seed shop, where that is open.
namespace SeedShop {
inline Call<void()> Close{"SeedShop::Close"};
// Its tab of normal seeds, with that one selected.
inline Call<void(int potIndex, std::string seedIndex, bool purchaseOnly)> ShowNormalSeed{"SeedShop::ShowNormalSeed"};
// The seed with that "id", in either tab; the normal one may return to all kinds and forget its search for it.
inline Call<void(std::string seedIndex, bool isOrganic, bool useDefaultCategory)> ShowSeed{"SeedShop::ShowSeed"};

// The area where friends of the seed may be met: whether there is one, and off to it.
bool CanExplore(const DataRow& seed);
void Explore(const DataRow& seed);
} // namespace SeedShop
