#pragma once
#include <string>

#include "core/Call.h"

// What a planted or bought seed asks of the seed shop, where that is open.
namespace SeedShop {
inline Call<void()> Close{"SeedShop::Close"};
// Its tab of normal seeds, with that one selected.
inline Call<void(int potIndex, std::string seedIndex, bool purchaseOnly)> ShowNormalSeed{"SeedShop::ShowNormalSeed"};
} // namespace SeedShop
