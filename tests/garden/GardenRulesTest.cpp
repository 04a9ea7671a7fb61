/*
 * Holds the garden's small rules against fixed numbers: growth levels, time labels, the draw of
 * seeds, wake-up prices, the ladybug's reward and the mascot's place. The calls are mostly to
 * static functions that take plain numbers or rows, so the cases sit at the borders where a result
 * changes. The draws read shared tables instead, which the tests fill first and which outlive
 * them. The cases leave a single possible outcome there, so chance can't make a test fail.
 */
#include <gmock/gmock.h>

#include "core/Memory.h"
#include "core/QorDataAssetManager.h"
#include "core/SeedSystem.h"
#include "core/Tables.h"
#include "garden/GardenFlower.h"
#include "garden/GardenSkinController.h"
#include "garden/OrganicSeed.h"
#include "garden/UITimeBadge.h"
#include "rewards/GardenLadybugReward.h"

namespace {

TEST(GardenFlower, GrowsInQuartersOfItsTime) {
    struct Case {
        double left;
        float whole;
        int level;
    };
    // A level lasts through its last second: with 2700 of 3600 left it is still 0, with 2699 it is
    // 1. Level 4 needs a time below zero, as 0 left still gives 3. More time left than the whole
    // and a whole of 0 both give level 0.
    for (const Case& c : {Case{3600, 3600, 0},
                          {2700, 3600, 0},
                          {2699, 3600, 1},
                          {1800, 3600, 1},
                          {1799, 3600, 2},
                          {900, 3600, 2},
                          {899, 3600, 3},
                          {0, 3600, 3},
                          {-1, 3600, 4},
                          {9000, 3600, 0},
                          {30, 0, 0}})
        EXPECT_EQ(GardenFlower::GrowLevel(c.left, c.whole), c.level) << c.left << " of " << c.whole;
}

TEST(UITimeBadge, TellsFullHoursOrTheMinuteThatHasBegun) {
    using Left = std::pair<int, TimeShow>;
    // Hours are cut and minutes rounded up: 9000 seconds are two and a half hours and read as 2 H,
    // while 3599 read as 60 M and 30 as 1 M.
    EXPECT_EQ(UITimeBadge::TimeLeft(9000), Left(2, TimeShow::H));
    EXPECT_EQ(UITimeBadge::TimeLeft(3601), Left(1, TimeShow::H));
    EXPECT_EQ(UITimeBadge::TimeLeft(3599), Left(60, TimeShow::M));
    EXPECT_EQ(UITimeBadge::TimeLeft(30), Left(1, TimeShow::M));
}

// Lets a test name just the columns that its rule reads.
DataRow Row(std::initializer_list<std::pair<const char*, const char*>> cells) {
    OwnRow row = DataRow::New();
    for (auto [column, text] : cells) row.Set(column, text);
    return row;
}

TEST(SeedSystem, DrawsFromTheSetsAskedForByWeight) {
    // A reference into the shared table, so the rows are there for SeedSystem too, and have to be
    // cleared at the end for later tests.
    DataRows& seeds = TablesToFill().SeedList;
    seeds = {Row({{"id", "1"}, {"random_set", "3"}, {"random_prob", "0"}}),
             Row({{"id", "2"}, {"random_set", "3"}, {"random_prob", "7"}}),
             Row({{"id", "3"}, {"random_set", "-"}, {"random_prob", "7"}}),
             Row({{"id", "4"}, {"random_set", "4"}, {"random_prob", "0"}})};
    // Seed 1 and seed 4 have no weight and seed 3 belongs to no set, which leaves seed 2 for every
    // draw. Twenty rounds make a rare wrong draw likely to show.
    for (int i = 0; i < 20; ++i) EXPECT_EQ(SeedSystem::GetRandomSeedID(3, 4)["id"], "2");
    EXPECT_FALSE(SeedSystem::GetRandomSeedID(4, 4)); // no weight
    // The arguments are the first and the last set. From 4 to 3 the range is empty, otherwise seed
    // 2 of set 3 would be found.
    EXPECT_FALSE(SeedSystem::GetRandomSeedID(4, 3)); // no seed
    seeds.clear();
}

TEST(SeedSystem, ASeedWithBothOffersMakesNone) {
    auto state = [](const char* rare, const char* change) {
        return SeedSystem::IsCheckState(Row({{"rare_count", rare}, {"change_gnar", change}}));
    };
    // Both counts above zero cancel each other out, with the same result as none at all.
    EXPECT_EQ(state("2", "5"), SeedSystem::State::Normal);
    EXPECT_EQ(state("2", "0"), SeedSystem::State::Get_Rare);
    EXPECT_EQ(state("0", "5"), SeedSystem::State::Change_Flower);
    EXPECT_EQ(state("0", "0"), SeedSystem::State::Normal);
}

TEST(OrganicSeed, ToWakeItNowCostsLessWithEachHalfHour) {
    // Each half hour that has begun costs 20 stars: 1801 seconds reach into a second one and cost
    // 40, 1800 are exactly one and cost 20.
    for (auto [seconds, stars] : {std::pair(2700, 40), {1801, 40}, {1800, 20}, {1, 20}, {0, 0}})
        EXPECT_EQ(OrganicSeed::FinishPrice(seconds), stars) << seconds;
}

TEST(OrganicSeed, CountsDownWithoutWhatIsZero) {
    // Hours and minutes drop out at zero, the seconds stay: 3605 gives "01h 05s" and 3600 gives
    // "01h 00s".
    for (auto [seconds, text] :
         {std::pair(3725, "01h 02m 05s"), {3605, "01h 05s"}, {3600, "01h 00s"}, {90, "01m 30s"}, {59, "59s"}})
        EXPECT_EQ(OrganicSeed::Countdown(seconds), text);
}

TEST(GardenLadybug, BringsWhatThePlayerHasRoomFor) {
    // Without a setting there is no room for any material.
    auto bring = [](std::vector<std::vector<std::string>> rewards) {
        auto table = std::make_shared<QorDataAssetDB>(
            std::vector<std::string>{"ladybug_id", "prob", "item_type", "item_id", "item_count"});
        for (const auto& reward : rewards) table->Add(reward);
        // Replaces the table of the call before, so the cases don't add up.
        QorDataAssetManager::Instance().UpdateDB("db_ladybug_reward", table);
        std::string notTaken;
        const auto drawn = GardenLadybugReward::GetRewardLadybug("7", notTaken);
        return drawn ? drawn->count : 0;
    };
    // The cells follow the column names above. The material has by far the greatest weight, 90,
    // but no room; the next has probability 0 and the last belongs to ladybug 8. That leaves the
    // 30 coins, though their weight is 1.
    const std::vector<std::string> material{"7", "90", "6", "1", "1"}, never{"7", "0", "1", "1", "20"},
        coins{"7", "1", "1", "1", "30"}, others{"8", "1", "1", "1", "40"};
    EXPECT_EQ(bring({material, never, coins, others}), 30);
    EXPECT_EQ(bring({material, never, others}), 0);
    EXPECT_EQ(bring({}), 0);
}

TEST(Mascot, ReturnsToItsPlaceBeforeItMovesAnew) {
    theStage.Reset();
    Node& body = theStage.Root().AddChild("body");
    body.SetPosition({30, 70});
    auto& skins = body.GetOrAdd<GardenSkinController>();
    for (int i = 0; i < 3; ++i) {
        // Starts anew while the body is still away from 70. If the current height were taken as
        // its place, the body would drift with each round.
        skins.PlayAnimationWobrin(body, WobrinAniType::UpDown);
        engine::theTweens.Step(1.3f);
        EXPECT_NE(body.Position().y, 70);
    }
    skins.PlayAnimationWobrin(body, WobrinAniType::None);
    // No tween step lies between, so stopping has to put the body back at once.
    EXPECT_EQ(body.Position().y, 70);
    theStage.Reset();
}

} // namespace
