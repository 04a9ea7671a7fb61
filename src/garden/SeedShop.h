#pragma once
#include "core/Call.h"

#include <string>

// What a planted or bought seed asks of the seed shop, where that is open.
namespace SeedShop {
inline Call<void()> Close{"SeedShop::Close"};
// Its tab of normal seeds, with that one selected.
inline Call<void(int potIndex, std::string seedIndex, bool purchaseOnly)> ShowNormalSeed{"SeedShop::ShowNormalSeed"};
} // namespace SeedShop
