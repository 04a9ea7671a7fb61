/*
 * Sums rewards in one scan; a new id goes right behind the last entry of its type, or at the end.
 */
#include "core/TreasureHuntInfo.h"

#include <algorithm>

void TreasureRewards::Add(RewardItemType type, int id, int count) {
    auto place = list.end();
    for (auto each = list.begin(); each != list.end(); ++each) {
        if (each->type != type) continue;
        if (each->id == id) {
            each->count += count;
            return;
        }
        place = each + 1;
    }
    list.insert(place, {type, id, count});
}
