#pragma once
#include "core/data/ClientConsts.h"
#include "net/ServerBridge.h"

// The timers that the server keeps for the player.
class CooltimeServerBridge : public ServerBridge {
public:
    // Reads them all. With `useMessageBox` the player is told of a refusal.
    void SyncCooltime(Action callback, Action onFailed, bool useMessageBox);
    // Makes one that the server does not have yet.
    void SetCoolTime(CooltimeType type, Action callback, Action onFailed);
};
