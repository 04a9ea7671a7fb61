#pragma once
#include "core/Call.h"

// The player has put a badge or an emoticon on or off, or has got a new one: every screen that shows his own shows them
// anew.
inline Call<void()> ShowMyBadges{"ShowMyBadges"};
