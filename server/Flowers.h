#pragma once
#include "Request.h"
#include "wire/records/FlowerRecords.h"

// The creatures that grow in a player's pots, and the weeds between them.
namespace Flowers {

using Flower = FlowerDataList2::FlowerData;
constexpr int inRotationPot = 4; // the first ids

std::vector<Flower> All(const Request& request);
// Refused where the garden has no such place, or none yet: its pot has to be there.
Flower Find(const Request& request, int id);
// Seconds until it is ripe; 0 or less once it is.
inline int Left(const Flower& flower) { return flower.endtime_scalar - flower.resttime; }

// Gives the pot another seed.
void Sow(Request& request, CooltimeType pot, int seed, int seconds);
// Drawn and given seeds are good for a while; later only weeds grow.
bool IsFresh(const Request& request, int id);
// A new one in that place. Refused for a creature that does not come of the pot's seed, or that would grow too fast.
void Plant(const Request& request, int id, int creature, int rare, int seedType, int seconds);
// Brings the end of one nearer; id 0: of all that grow.
void Hasten(const Request& request, int id, int seconds);

// A watched video changes what the rotation pot grows, so many times a day.
constexpr int changesADay = 5;
int ChangedToday(const Request& request);

// A creature's row in the tables, empty for none.
DataRow Creature(const GameData& data, int rare, int id);

} // namespace Flowers
