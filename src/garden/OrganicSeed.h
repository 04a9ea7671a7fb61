#pragma once
#include "core/ConditionData.h"
#include "core/data/DataRow.h"

// Organic seeds are not sold: the player wakes them. Each asks for some creatures first, then for a price and a while;
// once awake it is his for good. One wakes at a time.
namespace OrganicSeed {
enum class Stage {
    Asleep,  // it still misses creatures
    MayWake, // for its price
    Waking,  // its timer runs
    Rested,  // waits to be taken
    Awake    // can be planted
};
Stage GetStage(const DataRow& seed);
bool IsAnyWaking();

// Creatures of a kind (a condition's type is their GnarType) and how many of them.
const std::vector<ConditionData::Condition>& Conditions(const DataRow& seed);
int Have(const ConditionData::Condition& condition);

int SecondsLeft(const DataRow& seed); // of its timer, 0 or more
std::string Countdown(int seconds);   // "01h 02m 05s", without what is zero before the seconds
int FinishPrice(int secondsLeft);     // stars for having it awake now: each part of half an hour that has begun counts
} // namespace OrganicSeed
