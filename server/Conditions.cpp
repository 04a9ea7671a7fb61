/*
 * Answers a table's condition by counting what the player owns, through two small helpers: one for
 * a single thing, one for how many different things of a kind there are.
 */
#include "Conditions.h"

bool MeetsCondition(const Request& request, ConditionType type, int id, int count) {
    using enum ConditionType;
    const Player& player = request.player;
    auto has = [&](Owned kind, int needed) { return player.Count(kind, id) >= needed; };
    auto kinds = [&](Owned kind) { return static_cast<int>(player.All(kind).size()); };
    switch (type) {
    case GnarletNormal:
        return has(Owned::CreatureNormal, count);
    case GnarletRare:
        return has(Owned::CreatureRare, count);
    case GnarletMix:
        // `count` plays no part here: owning one is enough, as with seeds, badges and collection
        // rewards below.
        return has(Owned::CreatureMix, 1);
    case Seed:
    case SkinItem:
        return has(Owned::Seed, 1);
    case BadgeID:
    case EmoticonID:
        return has(Owned::Badge, 1);
    case GnarCollectCount:
        // Different creatures over all three kinds, not copies, and `id` is ignored: 3 normal, 1
        // rare and 2 mixed make 6, which meets a count of 6.
        return kinds(Owned::CreatureNormal) + kinds(Owned::CreatureRare) + kinds(Owned::CreatureMix) >= count;
    case InventoryItemCount:
        return has(Owned::Item, count);
    case MaterialItemCount:
        return has(Owned::Material, count);
    case CollectionRewardID:
        return has(Owned::CollectionReward, 1);
    default:
        // A type without a case above counts as met, so a new type that the server must check
        // needs its own case.
        return true;
    }
}
