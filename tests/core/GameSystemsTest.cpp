/*
 * Chances shown to the player, the searches and the shops run here against small tables with known
 * weights or against the loaded ones. The odds are compared as finished text, since rounding and
 * wording are part of the rule. The searches share their last result beyond the single object, so
 * the fixture clears it around each test, and a counter tells whether a search reported a change.
 */
#include <gmock/gmock.h>

#include "../InPlace.h"
#include "RulesFixture.h"
#include "core/Dialogs.h"
#include "core/EventManager.h"
#include "core/ProbInfomationSystem.h"
#include "core/Ruvuveruvu.h"
#include "core/SearchSystem.h"
#include "core/ShopStore.h"

namespace {

std::vector<std::string> Cells(const DataRows& rows, const char* column) {
    std::vector<std::string> cells;
    for (const DataRow& row : rows) cells.push_back(row[column]);
    return cells;
}
using Strings = std::vector<std::string>;

struct Odds : RulesFixture {
    ProbInfomationSystem odds;
};

// Without the parent no row has a chance, and all four are listed with the text for that, D
// included. With enough parents A and B share the weights 1 and 3 as 25 and 75 percent, C still
// waits for rare creature 1, and D drops out because its get is 0.
TEST_F(Odds, OfRareCreatures) {
    Use("db_gnar_list_rare", {"id", "parent_id", "group", "get", "check_rare_id", "prob", "character_name"},
        {{"1", "1", "1", "1", "0", "1", "A"},
         {"2", "1", "1", "1", "0", "3", "B"},
         {"3", "1", "1", "1", "1", "9", "C"},
         {"4", "1", "1", "0", "0", "9", "D"}});
    const DataRow seed = DataRow::New({{"mid_1", "1"}, {"mid_prob_1", "7"}});
    const std::string never = db->TextLoad(703);
    auto text = [&] { return odds.GnarletProbInfomationString_For_ReplaseRare(seed, 2); };
    EXPECT_EQ(text(),
              "[R] A : " + never + " / [R] B : " + never + "\n[R+] C : " + never + " / [R] D : " + never + "\n");
    MainSystem::AddGnarletCount(GnarType::Normal, 1, 1000);
    EXPECT_EQ(text(), "[R] A : 25% / [R] B : 75%\n[R+] C : " + never);
    MainSystem::AddGnarletCount(GnarType::Rare, 1, 1);
    // Owning rare creature 1 lets C join the draw: the weights 1, 3 and 9 make 13, so C has 9 of
    // 13, about 69.2 percent.
    EXPECT_FLOAT_EQ(odds.GnarletProbInfomation_For_ReplaseRare(seed).at(2).percent, 900 / 13.f);
}

TEST_F(Odds, OfCombiningAndOfRandomSeeds) {
    Replace("db_combine_mate_result", {"key", "item_id", "prob"},
            {{"k", "7", "50"}, {"k", "8", "30"}, {"k", "9", "20"}, {"one", "1", "4"}, {"none", "1", "0"}});
    auto texts = [](const std::vector<DrawChance>& chances, const char* column) {
        Strings all;
        for (const auto& [row, chance] : chances) all.push_back(std::string(row[column]) + " " + chance);
        return all;
    };
    // The item named in the call is shown with the 0.3 itself. The others share the remaining 0.7
    // by their weights: 30 percent of it is 21 and 20 percent is 14.
    EXPECT_EQ(texts(odds.GetMaterialCombineList("k", "7", 0.3f), "item_id"),
              (Strings{"7 30.00%", "8 21.00%", "9 14.00%"}));
    EXPECT_EQ(texts(odds.GetMaterialCombineList("one", "-", 0), "item_id"), Strings{"1 100%"});
    // All weights are 0 here, and the sum must not be divided by.
    EXPECT_EQ(texts(odds.GetMaterialCombineList("none", "-", 0), "item_id"), Strings{"1 0%"});

    // A random seed draws from the sets between its get_min and get_max. Seed 0 reaches sets 1 and
    // 2 with the weights 3 and 1, hence 75 and 25 percent. Seed 1 has its bounds the wrong way
    // round and reaches none, like the unknown seed 99.
    Use("db_seed_list_v2",
        {"id", "item_id", "seed_type", "get_min", "get_max", "random_set", "random_prob", "mid_1", "mid_2", "mid_3"},
        {{"0", "0", "random", "1", "2", "-", "0", "0", "0", "0"},
         {"1", "0", "random", "2", "1", "-", "0", "0", "0", "0"},
         {"2", "5", "seed", "0", "0", "2", "1", "0", "0", "0"},
         {"3", "6", "seed", "0", "0", "1", "3", "0", "0", "0"}});
    EXPECT_EQ(texts(odds.GetSeedlistForRandom("0"), "item_id"), (Strings{"6 75.000%", "5 25.000%"}));
    EXPECT_TRUE(odds.GetSeedlistForRandom("1").empty());
    EXPECT_TRUE(odds.GetSeedlistForRandom("99").empty());
}

struct Search : RulesFixture {
    void SetUp() override {
        RulesFixture::SetUp();
        search.InitSearchList();
    }
    // FindSeeds is static and still goes by the last search, so a result left behind would narrow
    // the lists of whatever test comes next.
    void TearDown() override {
        search.InitSearchList();
        RulesFixture::TearDown();
    }
    static DataRows Normal(SeedSearchType searchType) {
        return SearchSystem::FindSeeds(SearchSystem::SeedsInShop(SeedType::NormalSeed, false), searchType);
    }
    SearchSystem search;
    int changes = 0;
    Action changed = [this] { ++changes; };
};

TEST_F(Search, ACreaturesNameFindsItsSeed) {
    const DataRow gnarlet = db->GnarListN.at(0);
    // The spaces around the name must be cut off before it is compared.
    search.SearchSeeds(true, "  " + std::string(gnarlet["character_name"]) + " ", changed);
    EXPECT_EQ(changes, 1);
    DataRows found = Normal(SeedSearchType::NoOption);
    ASSERT_FALSE(found.empty());
    EXPECT_THAT(Cells(found, "item_id"), testing::Contains(std::string(gnarlet["group"])));
    EXPECT_LT(found.size(), db->NormalSeedList.size());
    // Nothing is owned yet, so the filter for owned seeds leaves none and the one for missing
    // seeds leaves all that were found.
    EXPECT_TRUE(Normal(SeedSearchType::OnlyOwned).empty());
    EXPECT_EQ(Normal(SeedSearchType::OnlyMissing).size(), found.size());

    int boxes = 0;
    const InPlace<Dialogs::MessageBox> box([&](auto&&...) { ++boxes; });
    // Three calls that must not start a search: the word already searched for, one with the flag
    // off, and a blank one. Only one of them opens a box.
    search.SearchSeeds(true, memory.Search_Seed_Word(), changed);
    search.SearchSeeds(false, "x", changed);
    search.SearchSeeds(true, "  ", changed);
    EXPECT_EQ(std::pair(boxes, changes), std::pair(1, 1));
    search.ClearLastSearchSeedList(changed);
    // There is nothing left to clear the second time, so no further change is reported.
    search.ClearLastSearchSeedList(changed);
    EXPECT_EQ(changes, 2);
    EXPECT_GE(Normal(SeedSearchType::NoOption).size(), found.size());
}

TEST_F(Search, EventSeedsOfTheServerComeFirst) {
    // Seed 201 is known and must lead the list; no seed has the id 99999, and it must not leave an
    // empty row.
    EventManager::Instance().Deploy({{.event_type = 1, .excute_id = 201}, {.event_type = 1, .excute_id = 99999}});
    DataRows seeds = SearchSystem::SeedsInShop(SeedType::EventSeed, false);
    ASSERT_FALSE(seeds.empty());
    EXPECT_EQ(seeds[0]["item_id"], "201");
    EXPECT_TRUE(SearchSystem::SeedsInShop(SeedType::EventSeed, true).empty());
    // The manager is one shared instance, so the events have to be taken back.
    EventManager::Instance().Deploy({});
}

TEST_F(Search, RecipesAreListedOnce) {
    auto count = [&] {
        size_t all = 0;
        for (auto kind : {MixGnarletType::MIX, MixGnarletType::EVENT, MixGnarletType::SPECIAL})
            all += search.GetLastSearchCombineList(kind).size();
        return all;
    };
    const size_t all = count();
    ASSERT_GT(all, 0u);
    // Asking again must give the same number, so reading the lists may not add to them.
    EXPECT_EQ(count(), all);
    // By what is said of it, and by the creature's name; by a seed, all that its creatures turn into.
    const DataRow recipe = db->CombineGnar.GnarList.at(0);
    // The creature that goes into the recipe; its group leads to the seed used for the last
    // search.
    const DataRow used = db->GetGnarletData(static_cast<GnarType>(recipe.Int("gnar_type")), recipe["gnar_id"]);
    search.SearchCombine(true, recipe["title_comment"], changed);
    EXPECT_EQ(count(), 1u);
    search.SearchCombine(true, db->GetGnarletData(GnarType::Mix, recipe["result_id"])["character_name"], changed);
    EXPECT_EQ(count(), 1u);
    search.SearchCombine(true, db->GetSeedByItemID(used["group"])["name"], changed);
    EXPECT_GE(count(), 1u);
    EXPECT_LT(count(), all);
    search.ClearLastSearchCombineList(changed);
    EXPECT_EQ(count(), all);
}

TEST_F(Search, ExplorationsAreFoundByNameAndSeed) {
    const DataRow trip = db->VezezuData.VezezuList.at(0);
    search.SearchVezezu(true, trip["name"], changed);
    EXPECT_EQ(search.GetLastSearchVezezuIdList(), Strings{trip["id"]});
    EXPECT_EQ(search.GetLastSearchVezezuAreaList(), Strings{trip["area_id"]});
    search.SearchVezezu(true, db->GetSeedByItemID(trip["group"])["name"], changed);
    EXPECT_GT(search.GetLastSearchVezezuIdList().size(), 1u);
    // A seed finds several trips, and trips of the same area must name that area just once.
    EXPECT_EQ(std::ranges::count(search.GetLastSearchVezezuAreaList(), trip["area_id"]), 1);
}

using Shops = RulesFixture;

TEST_F(Shops, DrawABadgeThatIsStillMissing) {
    // Badge 1 gets owned, 2 has a weight of 0, 4 is of another type and 1000 may not be drawn
    // either, so 3 is the only one left and the draw is certain.
    Use("db_equip_item", {"item_id", "type", "get", "random_prob", "clip_name", "item_name"},
        {{"1", "1", "1", "5", "a", "A"},
         {"2", "1", "1", "0", "b", "B"},
         {"3", "1", "1", "5", "c", "C"},
         {"4", "2", "1", "5", "d", "D"},
         {"1000", "1", "1", "5", "e", "E"}});
    MainSystem::SaveEquipInven(1);
    const InPlace<Dialogs::MessageBox> box([](auto&&...) {});
    Ruvuveruvu shop;
    EXPECT_EQ(shop.GetRandomBadgeID(), "3");
    MainSystem::SaveEquipInven(3);
    EXPECT_EQ(shop.GetRandomBadgeID(), "0");
    // The second draw found nothing and returned "0"; the clip is still that of the first.
    EXPECT_EQ(shop.ResultClip, "c");

    ShopStore store;
    // Entries are picked by their first number, so both that begin with 1 are found, whatever else
    // they hold.
    store.PackageInfoDB = {{1, 2, 3, 4}, {2, 2, 3, 4}, {1, 1, 1, 50}};
    EXPECT_EQ(store.GetShopItem(1).size(), 2u);
}

} // namespace
