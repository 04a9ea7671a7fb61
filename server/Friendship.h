#pragma once
#include "Request.h"

// Whether the other one is a friend of who asks.
bool AreFriends(const Request& request, const Player& other);
