#include <gmock/gmock.h>

#include "core/Memory.h"
#include "garden/GardenFlower.h"
#include "garden/OrganicSeed.h"
#include "garden/SeedSystem.h"

namespace {

TEST(GardenFlower, GrowsInQuartersOfItsTime) {
    struct Case {
        double left;
        float whole;
        int level;
    };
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

TEST(GardenFlower, TellsFullHoursOrTheMinuteThatHasBegun) {
    using Left = std::pair<int, TimeShow>;
    EXPECT_EQ(GardenFlower::TimeLeft(9000), Left(2, TimeShow::H));
    EXPECT_EQ(GardenFlower::TimeLeft(3601), Left(1, TimeShow::H));
    EXPECT_EQ(GardenFlower::TimeLeft(3599), Left(60, TimeShow::M));
    EXPECT_EQ(GardenFlower::TimeLeft(30), Left(1, TimeShow::M));
}

DataRow Row(std::initializer_list<std::pair<const char*, const char*>> cells) {
    DataRow row = DataRow::New();
    for (auto [column, text] : cells) row.Set(column, text);
    return row;
}

TEST(SeedSystem, DrawsFromTheSetsAskedForByWeight) {
    DataRows& seeds = Memory::Instance().localDB.SeedList;
    seeds = {Row({{"id", "1"}, {"random_set", "3"}, {"random_prob", "0"}}),
             Row({{"id", "2"}, {"random_set", "3"}, {"random_prob", "7"}}),
             Row({{"id", "3"}, {"random_set", "-"}, {"random_prob", "7"}}),
             Row({{"id", "4"}, {"random_set", "4"}, {"random_prob", "0"}})};
    for (int i = 0; i < 20; ++i) EXPECT_EQ(SeedSystem::GetRandomSeedID(3, 4)["id"], "2");
    EXPECT_FALSE(SeedSystem::GetRandomSeedID(4, 4)); // no weight
    EXPECT_FALSE(SeedSystem::GetRandomSeedID(4, 3)); // no seed
    seeds.clear();
}

TEST(SeedSystem, ASeedWithBothOffersMakesNone) {
    auto state = [](const char* rare, const char* change) {
        return SeedSystem::IsCheckState(Row({{"rare_count", rare}, {"change_gnar", change}}));
    };
    EXPECT_EQ(state("2", "5"), SeedSystem::State::Normal);
    EXPECT_EQ(state("2", "0"), SeedSystem::State::Get_Rare);
    EXPECT_EQ(state("0", "5"), SeedSystem::State::Change_Flower);
    EXPECT_EQ(state("0", "0"), SeedSystem::State::Normal);
}

TEST(OrganicSeed, ToWakeItNowCostsLessWithEachHalfHour) {
    for (auto [seconds, stars] : {std::pair(2700, 40), {1801, 40}, {1800, 20}, {1, 20}, {0, 0}})
        EXPECT_EQ(OrganicSeed::FinishPrice(seconds), stars) << seconds;
}

TEST(OrganicSeed, CountsDownWithoutWhatIsZero) {
    for (auto [seconds, text] :
         {std::pair(3725, "01h 02m 05s"), {3605, "01h 05s"}, {3600, "01h 00s"}, {90, "01m 30s"}, {59, "59s"}})
        EXPECT_EQ(OrganicSeed::Countdown(seconds), text);
}

} // namespace
