#pragma once
#include "Request.h"

// Whether the other one is a friend of who asks.
bool AreFriends(const Request& request, const Player& other);

// Whether the other one has been recommended to who asks, and may come along on a trip as no friend.
bool WasRecommended(const Request& request, const Player& other);

// Whether others may give the player one more of something today, counted by that fact. Fifty friends don't bring as
// many as he may get; guests that somebody makes and throws away would.
bool GetsOneMore(const Request& request, Player& player, const char* fact);
