#pragma once
#include "net/ServerBridge.h"

// Whether friends' presents are announced on the device.
class PushNotificationServerBridge : public ServerBridge {
public:
    // Switches to the other state; UserData has the new one. Covers the game meanwhile. The handler hears of failures
    // only.
    void SetPushState(Action onFailed);
};
