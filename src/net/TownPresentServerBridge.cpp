#include "net/TownPresentServerBridge.h"

#include "net/ServerBridges.h"

static TownPresentServerBridge bridge;
TownPresentServerBridge& ServerBridges::townPresent = bridge;

void TownPresentServerBridge::Fail_Connect(int, const std::string& message) {
    CooltimeRewardServerBridge::Fail_Connect(0, message);
}
