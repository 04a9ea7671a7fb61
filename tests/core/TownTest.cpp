/*
 * Checks which houses stand in the town, which families walk there and how many groups may do so.
 * The choices are made from ids, the starter tables, the creatures counted so far and one saved
 * setting.
 */
#include "RulesFixture.h"
#include "town/TownCharacterManager.h"
#include "town/UITownMain.h"

namespace {

using Ids = std::vector<std::string>;

struct Town : RulesFixture {
    static Ids IdsOf(const DataRows& houses) {
        Ids ids;
        for (const DataRow& house : houses) ids.push_back(house["item_id"]);
        return ids;
    }
};

TEST_F(Town, HasThePlayersHousesInHisOrderOrTheFirstTwentyOfHisSeeds) {
    // Five ids give three entries: one of the middle ones leaves a place without a row, read here
    // as -, and the other two vanish.
    EXPECT_EQ(IdsOf(UITownMain::HousesToBuild({}, {"2", "0", "", "999", "3001"})),
              (Ids{"2", "-", "3001"})); // a plot kept empty has no row
    // With no order given the seeds themselves are used, cut from 25 to 20.
    EXPECT_EQ(UITownMain::HousesToBuild(DataRows(25, db->GetSeedByItemID("1")), {}).size(), 20u);
}

TEST_F(Town, SendsOutFamiliesThatCanBeSeen) {
    const Ids placed{"1", "0", "2", "1", "999", "3001"};
    EXPECT_EQ(TownCharacterManager::EligibleGroups(placed), (Ids{"1", "2"}));
    // Family 3001 is left out until a creature of its own has been counted. The repeated 1 is sent
    // out once.
    MainSystem::AddGnarletCount(GnarType::Normal, db->GetOrganicSeedByItemID("3001").Int("mid_1"), 1);
    EXPECT_EQ(TownCharacterManager::EligibleGroups(placed), (Ids{"1", "2", "3001"}));
    // Values from 1 to 4 count as chosen; 0, -1 and 5 all give 4.
    for (auto [chosen, limit] : {std::pair{0, 4}, {-1, 4}, {1, 1}, {4, 4}, {5, 4}}) {
        Save::SaveInt(SaveKeyName::SET_HOUSE_GROUP, chosen);
        EXPECT_EQ(TownCharacterManager::GroupLimit(), limit) << chosen;
    }
}

TEST_F(Town, KnowsCreaturesOfTheSameNumberApart) {
    // Both creatures have number 1 and differ only in type, so a lookup by number alone would show
    // the same sprite twice.
    MainSystem::AddGnarletCount(GnarType::Normal, 1, 1);
    MainSystem::AddGnarletCount(GnarType::Rare, 1, 1);
    const auto walkers = TownCharacterManager::WalkersOf("1");
    ASSERT_EQ(walkers.size(), 2u);
    EXPECT_NE(walkers[0].gnarlet["sprite"], walkers[1].gnarlet["sprite"]);
}

} // namespace
