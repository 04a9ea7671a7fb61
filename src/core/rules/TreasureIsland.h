#pragma once

// The island of the treasure hunt, a square of cells: chests are strewn over all but the one where walkers start.
namespace TreasureIsland {

inline constexpr int side = 15, places = side * side - 1;

} // namespace TreasureIsland
