#pragma once
#include <array>

#include "core/rules/PlayerView.h"

// What may grow next in a pot, and for how long. The game draws; the server takes what could be drawn.
namespace Growth {

// A pot's timer names its seed; drawn and given ones have a thousand or two added.
int SeedItem(int planted);

// The normal creatures of a seed and how likely each is; of a group, the seeds. Id 0 for a place that holds none.
struct Chance {
    int id = 0, weight = 0;
};
std::array<Chance, 3> MembersOf(const DataRow& seed);

// The player has harvested enough of a normal creature for its rare children to appear.
bool IsMastered(const DataRow& normal, const PlayerView& player);
// A rare-plus creature wants another rare one first.
bool IsRarePlus(const DataRow& rare);
bool IsRarePlusOpen(const DataRow& rare, const PlayerView& player);
// It is in the game, and its conditions are met.
bool MayAppear(const DataRow& rare, const PlayerView& player);
// In the place of its mastered parent.
bool MayGrow(const DataRow& rare, bool rarePlusAllowed, const PlayerView& player);

// The least and the most seconds. Of a creature, `shortest` is the setting "garden_flower_growtime_min".
std::pair<int, int> Seconds(const DataRow& creature, int shortest);
inline constexpr std::pair weedSeconds{10, 60};

} // namespace Growth
