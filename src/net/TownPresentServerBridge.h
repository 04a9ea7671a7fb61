#pragma once
#include "net/CooltimeRewardServerBridge.h"

// The presents that creatures of the town hold out.
class TownPresentServerBridge : public CooltimeRewardServerBridge {};
