/*
 * Decides from the seed's kind, its ownership and the pot which single action is offered, with the
 * first matching rule winning.
 */
#include "garden/SeedAction.h"

SeedAction SeedActionFor(SeedType kind, bool owned, const SeedPot& pot, bool purchaseOnly) {
    const bool chosen = kind == SeedType::NormalSeed || kind == SeedType::SideSeed;
    // Comes before the tests of the pot, so a seed that is not owned can be bought even with a
    // closed pot or when only buying is allowed.
    if (chosen && !owned) return SeedAction::Buy;
    if (!pot.isOpen || purchaseOnly) return SeedAction::None;
    if (chosen)
        return pot.growsThis                ? SeedAction::None
               : kind == SeedType::SideSeed ? SeedAction::PlantSide
                                            : SeedAction::Plant;
    // Pot 0 is refused only to random and event seeds; normal and side seeds were settled above.
    if (pot.id == 0) return SeedAction::None;
    if (kind == SeedType::RandomSeed) return pot.isWaiting ? SeedAction::None : SeedAction::PlantRandom;
    return kind == SeedType::EventSeed ? SeedAction::PlantEvent : SeedAction::None;
}
