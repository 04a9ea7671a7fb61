#pragma once
#include "core/ServerClock.h"

// Sets the game's ServerClock by the server's. Answers each caller for his own request; with false the
// clock goes on as it was.
void SyncServerTime(std::function<void(bool ok, DateTime time)> done = {});
