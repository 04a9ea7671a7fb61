#pragma once
#include <string>

#include "core/Call.h"

// What a planted or bought seed asks of the seed shop, where that is open.
namespace SeedShop {
inline Call<void()> Close{"SeedShop::Close"};
// Its tab of normal seeds, with that one selected.
inline Call<void(int potIndex, std::string seedIndex, bool purchaseOnly)> ShowNormalSeed{"SeedShop::ShowNormalSeed"};
// The seed with that "id", in either tab; the normal one may return to all kinds and forget its search for it.
inline Call<void(std::string seedIndex, bool isOrganic, bool useDefaultCategory)> ShowSeed{"SeedShop::ShowSeed"};
} // namespace SeedShop
