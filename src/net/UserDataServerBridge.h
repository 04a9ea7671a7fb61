#pragma once
#include "net/ServerBridge.h"

// The player's balances and profile. The callers read the replies themselves (MainSystem::InitUserData and
// InitUserProperties).
class UserDataServerBridge : public ServerBridge {
public:
    using Reply = HttpRequester::delegate_RecProc;

    void GetUserData(Reply callback);
    void GetUserPropertyOnGameStart(Reply callback);
    // Tells the server how many creatures and pictures the player has, as far as that has changed.
    void UpdateUserProperty(Action onComplete);
};
