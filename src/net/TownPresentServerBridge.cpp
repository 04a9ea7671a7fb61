/*
 * Binds ServerBridges::townPresent to a bridge that inherits its behaviour from
 * CooltimeRewardServerBridge.
 */
#include "net/TownPresentServerBridge.h"

#include "net/ServerBridges.h"

TownPresentServerBridge& ServerBridges::townPresent = bridge<TownPresentServerBridge>;
