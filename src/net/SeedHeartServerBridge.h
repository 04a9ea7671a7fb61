#pragma once
#include "net/ServerBridge.h"
#include "wire/records/SeedRecords.h"

// How much players love each seed; SeedHeart keeps it.
class SeedHeartServerBridge : public ServerBridge {
public:
    // Asks only when the last answer is old enough, unless forced. The callback runs in any case.
    void GetSeedHeartList(Action callback, bool forceUpdate);
    void RegistSeedHeartScore(const std::string& seedID, const std::string& heartPoint, Action callback);
};
