#pragma once
#include "core/data/ClientConsts.h"
#include "net/ServerBridge.h"

// The first three pots, given one by one at the end of the tutorial.
class TutorialServerBridge : public ServerBridge {
public:
    void SetPotCoolTime(CooltimeType pot, Action callback, Action onFailed);
};
