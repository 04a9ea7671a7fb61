#pragma once
#include "core/Game.h"

// Notices while the game runs that its data is no longer the newest.
struct ContentVersionChecker {
    // Against the data that is loaded. Where there is newer, the player is asked to restart; the caller is answered
    // first in any case.
    static void CheckContentVersion(std::function<void(CheckResult)> onComplete = {});
};
