#pragma once
#include "core/data/ClientConsts.h"
#include "net/ServerBridge.h"

// The first pot, given during the tutorial.
class TutorialServerBridge : public ServerBridge {
public:
    void SetPotCoolTime(CooltimeType pot, Action callback, Action onFailed);
};
