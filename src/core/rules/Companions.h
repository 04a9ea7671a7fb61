#pragma once
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// Creatures that come along shorten a trip by their "vezezu_reduce" minutes.
namespace Companions {

// Of the family of the creature that leads the way. Those with moves of their own belong to none.
inline bool IsRelated(GnarType grade, const DataRow& creature, std::string_view family) {
    return creature["group"] == family && (grade != GnarType::Mix || creature["anime_asset"] == "-");
}
// Relatives save a multiple, the setting "vezezu_friend_bonus".
inline int SavedByFriend(GnarType grade, const DataRow& creature, std::string_view family, int bonus) {
    return creature.Int("vezezu_reduce") * (IsRelated(grade, creature, family) ? bonus : 1);
}
// Whom the game recommends, a friend of nobody yet.
inline int SavedByStranger(const DataRow& creature) { return (creature.Int("vezezu_reduce") + 1) / 2; }

} // namespace Companions
