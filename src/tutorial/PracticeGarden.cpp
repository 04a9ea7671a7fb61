/*
 * Exchanges the listed parts of the player with those in other; a second call undoes the first, so
 * constructor and destructor share it. What isn't listed here keeps the changes made during
 * practice.
 */
#include "tutorial/PracticeGarden.h"

#include "core/Memory.h"

void PracticeGarden::Exchange() {
    Player& player = Memory::Instance();
    // The constructor sets the flag in other, so the first exchange brings it to the player and
    // the second takes it away.
    std::swap(player.isPractice, other.isPractice);
    std::swap(player.FlowerDatas, other.FlowerDatas);
    std::swap(player.CoolTimeDatas, other.CoolTimeDatas);
    std::swap(player.LoadGnarInvenNormal, other.LoadGnarInvenNormal);
    std::swap(player.LoadGnarInvenRare, other.LoadGnarInvenRare);
    std::swap(player.LoadGnarInvenMix, other.LoadGnarInvenMix);
    std::swap(player.LoadInventoryItem, other.LoadInventoryItem);
    std::swap(player.LoadSeedInven, other.LoadSeedInven);
    std::swap(player.LoadBadgeInventory, other.LoadBadgeInventory);
    std::swap(player.UserData.equipSlot, other.UserData.equipSlot);
    std::swap(player.UserData.userCoin, other.UserData.userCoin);
    std::swap(player.UserData.userStar, other.UserData.userStar);
}
