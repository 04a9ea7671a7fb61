#pragma once
#include "Request.h"

// The exploration that a player has under way.
namespace Explorations {

// Brings its end nearer; the seconds that are left. Refused when there is none.
int Hasten(Request& request, int seconds);

// Coins wait for players whose creature went along with somebody, under these names among their facts.
constexpr const char* helpCount = "explore_help_count";
constexpr const char* helpCoins = "explore_help_coins";

} // namespace Explorations
