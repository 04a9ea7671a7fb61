#pragma once
#include "Request.h"
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

// The gacha machines. The client draws the prize; it must be one that the machine holds.
namespace Machines {

// Machines on show with that prize in them.
DataRows With(const GameData& data, const RewardItemInfo& prize);
// Takes the tickets of a machine that eats such items and holds the prize, and gives it. The number taken; 0 where
// there is no such machine, or the lab is closed.
int PutTicket(Request& request, int ticket, const RewardItemInfo& prize);

// The lab where they stand was opened.
bool IsLabOpen(const Request& request);
// The player has waited long enough, or never had to.
bool IsReady(const Request& request, CooltimeType timer);

} // namespace Machines
