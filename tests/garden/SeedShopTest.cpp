/*
 * Checks what the seed shop offers and how it shows odds. SeedActionFor is run through a table of
 * seed kind, ownership, pot and purpose, and Percent through bundles of three weights. Both are
 * called as plain functions, without a scene or a server.
 */
#include <gmock/gmock.h>

#include "garden/SeedAction.h"
#include "garden/UIShopNormalSeedSlot.h"

namespace {

TEST(SeedShop, OffersWhatFitsTheSeedThePotAndThePurpose) {
    using enum SeedAction;
    using enum SeedType;
    constexpr bool owned = true, missing = false, toPlant = false, onlyToBuy = true;
    // The fields are set by position and most are flags, so a field moved in SeedPot would change
    // these pots without a compile error.
    const SeedPot free{1, true}, growsThis{1, true, true}, waiting{1, true, false, true}, rotation{0, true}, none{0};
    struct Case {
        SeedType kind;
        bool isOwned;
        SeedPot pot;
        bool purchaseOnly;
        SeedAction action;
    };
    // The order of the checks shows in the pairs: a missing normal seed can be bought without any
    // pot, a side seed even while it grows. Random and event seeds are planted without being
    // owned. An event seed may take a waiting pot, a random seed may not.
    const std::vector<Case> cases = {
        {NormalSeed, missing, free, toPlant, Buy},
        {NormalSeed, missing, none, onlyToBuy, Buy},
        {NormalSeed, owned, free, toPlant, Plant},
        {NormalSeed, owned, waiting, toPlant, Plant}, // in place of what chance has planted
        {NormalSeed, owned, growsThis, toPlant, None},
        {NormalSeed, owned, free, onlyToBuy, None},
        {NormalSeed, owned, none, toPlant, None},
        {SideSeed, missing, growsThis, toPlant, Buy},
        {SideSeed, owned, free, toPlant, PlantSide},
        {SideSeed, owned, growsThis, toPlant, None},
        {SideSeed, owned, free, onlyToBuy, None},
        {RandomSeed, missing, free, toPlant, PlantRandom},
        {RandomSeed, missing, waiting, toPlant, None},
        {RandomSeed, missing, rotation, toPlant, None},
        {EventSeed, missing, waiting, toPlant, PlantEvent},
        {EventSeed, owned, free, toPlant, PlantEvent},
        {EventSeed, missing, rotation, toPlant, None},
        {EventSeed, missing, none, onlyToBuy, None},
    };
    for (size_t i = 0; i < cases.size(); ++i) {
        const Case& c = cases[i];
        EXPECT_EQ(SeedActionFor(c.kind, c.isOwned, c.pot, c.purchaseOnly), c.action) << "case " << i;
    }
}

TEST(SeedShop, RoundsTheOddsOfABundleToTheEvenNumber) {
    auto odds = [](float a, float b, float c) {
        // The sum is captured once, so all three weights are measured against the same whole.
        auto percent = [all = a + b + c](float weight) { return UIShopNormalSeedSlot::Percent(weight, all); };
        return std::vector{percent(a), percent(b), percent(c)};
    };
    // Each third is 33.3 and becomes 33, so the shown odds may add up to 99.
    EXPECT_THAT(odds(1, 1, 1), testing::ElementsAre(33, 33, 33));
    // 1 of 8 is 12.5 and 7 of 8 is 87.5. Halves go to the even number, 12 and 88, where rounding
    // both up would show 101 in all.
    EXPECT_THAT(odds(1, 7, 0), testing::ElementsAre(12, 88, 0));
    // A bundle without weights has a sum of 0, which must not end in a division.
    EXPECT_THAT(odds(0, 0, 0), testing::ElementsAre(0, 0, 0));
}

} // namespace
