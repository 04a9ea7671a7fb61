#pragma once
#include "Request.h"

// Whether the player has what a table asks for. What is owned is counted here; what follows from many things together
// (stories, the sprinkler's level...) the client judges.
bool MeetsCondition(const Request& request, ConditionType type, int id, int count);
