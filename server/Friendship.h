#pragma once
#include "Request.h"

// Whether the other one is a friend of who asks.
bool AreFriends(const Request& request, const Player& other);

// Whether the other one has been recommended to who asks, and may come along on a trip as no friend.
bool WasRecommended(const Request& request, const Player& other);
