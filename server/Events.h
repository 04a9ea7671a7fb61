#pragma once
#include "Request.h"

// What is on this week.
namespace Events {

// Their trips tell a story: each opens when the one before it has been walked.
bool IsOpen(const Request& request, const DataRow& trip);

struct SeedEvent {
    int key;
    DataRow seed;
    int left; // seconds
};
// The event seeds take turns. None once the player has planted his.
std::optional<SeedEvent> SeedOfTheWeek(const Request& request);
void UseUp(Request& request, const SeedEvent& event);

// Whether a random or group seed can turn out to be that one.
bool CanBecome(const GameData& data, const DataRow& seed, int seedItem);

} // namespace Events
