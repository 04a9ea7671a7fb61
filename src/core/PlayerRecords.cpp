/*
 * Derives a timer's seed id and kind from the id the server sent.
 */
#include "core/PlayerRecords.h"

#include "core/Tables.h"
#include "core/rules/Growth.h"
#include "engine/text/Numbers.h"

Cooltime& Cooltime::GetData() {
    const int real = engine::ParseInt(realItemID).value_or(0);
    const int item = Growth::SeedItem(real);
    itemID = item == real ? realItemID : std::to_string(item);
    // The thousands tell the kind: 2005 / 1000 is 2, an event seed. An id that is no number counts
    // as 0, and from 4000 on seedType stays as it was.
    switch (real / 1000) {
    case 0:
        seedType = Tables().GetSideSeedByItemID(realItemID) ? SeedType::SideSeed : SeedType::NormalSeed;
        break;
    case 1:
        seedType = SeedType::RandomSeed;
        break;
    case 2:
        seedType = SeedType::EventSeed;
        break;
    case 3:
        seedType = SeedType::OrganicSeed;
        break;
    }
    return *this;
}
