#pragma once
#include "net/CooltimeRewardServerBridge.h"

// The presents that creatures of the town hold out.
class TownPresentServerBridge : public CooltimeRewardServerBridge {
public:
    // The log has no codes here.
    void Fail_Connect(int result, const std::string& message) override;
};
