#include "net/TownPresentServerBridge.h"

#include "net/ServerBridges.h"

static TownPresentServerBridge bridge;
TownPresentServerBridge& ServerBridges::townPresent = bridge;
