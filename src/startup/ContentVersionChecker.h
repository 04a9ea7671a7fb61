#pragma once
#include "core/Game.h"

// Notices while the game runs that its data is no longer the newest.
class ContentVersionChecker : public Component {
public:
    using Checked = std::function<void(bool matches, CheckResult, const std::string& remoteVersion)>;

    // Against the data that is loaded. With `useRestartWindow` the player is asked to restart where there is newer; the
    // caller is answered first in any case.
    void CheckContentVersion(bool useRestartWindow, Checked onComplete = {});
};
