#include "core/PlayerRecords.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "engine/text/Numbers.h"

Cooltime& Cooltime::GetData() {
    const int real = engine::ParseInt(realItemID).value_or(0);
    itemID = realItemID;
    switch (real / 1000) {
    case 0:
        seedType = Tables().GetSideSeedByItemID(realItemID) ? SeedType::SideSeed : SeedType::NormalSeed;
        break;
    case 1:
        seedType = SeedType::RandomSeed;
        itemID = std::to_string(real - RANDOM_SEED_PREFIX);
        break;
    case 2:
        seedType = SeedType::EventSeed;
        itemID = std::to_string(real - EVENT_SEED_PREFIX);
        break;
    case 3:
        seedType = SeedType::OrganicSeed;
        break;
    }
    return *this;
}
