#pragma once
#include "core/ServerClock.h"

// Sets the game's ServerClock by the server's. Answers each caller for his own request; false comes with the device's
// time.
void SyncServerTime(std::function<void(bool ok, DateTime time)> done = {});
