#pragma once
#include "Request.h"

// Seeds that ripen on the shelf before they can be planted.
namespace Organic {
bool IsUnlocked(const Request& request, int seedItem);
}
