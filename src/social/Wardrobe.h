#pragma once
#include "core/Game.h"
#include "core/UserData.h"

// What the player wears. It changes on the server first, under the loading cover, and then wherever it is shown.
namespace Wardrobe {

// "0" leaves the place empty. `then` runs once it is done, and the player hears of it; after a refusal he is told, and
// all is as it was.
void Wear(UserData::EquipSlotType slot, const std::string& itemID, Action then);

// Whether the screens show the way to the badge shop.
bool IsBadgeShopOpen();

} // namespace Wardrobe
