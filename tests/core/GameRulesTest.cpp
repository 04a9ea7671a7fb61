/*
 * The game's rules run here against loaded tables and a player's state held in memory, from
 * weighted draws and inventories to badges, rewards, passes and quests. Where a test needs exact
 * numbers it replaces a table or edits single cells, then changes the state through MainSystem or
 * the fixture's memory and reads the outcome back. Tests that would open a dialog or a reward
 * scene put a function of their own in its place, which records the call and, where the rule goes
 * on afterwards, runs the follow-up action at once.
 */
#include "../InPlace.h"
#include "RulesFixture.h"
#include "assets/ResAssetManager.h"
#include "core/Above.h"
#include "core/ConditionCheckSystem.h"
#include "core/Dialogs.h"
#include "core/EquipBadgeSkill.h"
#include "core/ProbCalc2.h"
#include "core/QuestSystem.h"
#include "core/SeedSystem.h"
#include "core/ServerClock.h"

namespace {

using Slot = UserData::EquipSlotType;

TEST(Chance, GoesByTheWeights) {
    // A weight of 0 rules a value out, so only 2 can come here. With no weight left, or nothing to
    // draw from, the result is an empty string or 0.
    EXPECT_EQ(ProbCalc2({1, 2, 3}, {0, 5, 0}).GetInt(), 2);
    EXPECT_EQ(ProbCalc2(std::vector<std::string>{"a"}, {0}).GetNext(), "");
    EXPECT_EQ(ProbCalc2(std::vector<int>{}, {}).GetInt(), 0);
    // Weights 1 and 3 give the first value a quarter of 4000 draws, so 1000. The standard
    // deviation is about 27, which makes the tolerance of 150 more than five deviations wide: a
    // failure by mere chance is next to impossible.
    int first = 0;
    for (int i = 0; i < 4000; ++i) first += ProbCalc2({1, 2}, {1, 3}).GetInt() == 1;
    EXPECT_NEAR(first, 1000, 150);
}

struct Inventories : RulesFixture {};

TEST_F(Inventories, FollowWhatTheServerConfirmed) {
    // A balance may go below zero: 30 added and 50 taken leave -20, so the state follows the
    // confirmed changes and is not clamped.
    MainSystem::ChangeCurrency(1, 30, true);
    MainSystem::ChangeCurrency(1, 50, false);
    MainSystem::ChangeCurrency(0, 50, true);
    EXPECT_EQ(MainSystem::GetCurrency("1"), -20);
    EXPECT_EQ(MainSystem::GetCurrency("-"), 0);

    memory.LoadInventoryItem = *DataSlotList::Parse("77_1_2_0_0_0_0_0_0_0_0_0");
    // Item 1 starts with 2, so taking 3 leaves -1. Item 2 is in no slot, and taking from it must
    // not create a negative entry; adding does create one, as item 25 shows below.
    MainSystem::ChangeItemCount(1, false, 3);
    MainSystem::ChangeItemCount(2, false, 3);
    EXPECT_EQ(MainSystem::GetItemHaveCount(1), -1);
    EXPECT_EQ(MainSystem::GetItemHaveCount(2), 0);
    EXPECT_EQ(MainSystem::GetItemKey(10), "77");
    EXPECT_EQ(MainSystem::GetItemKey(0), "0");
    MainSystem::ChangeItemCount(25, true, 2);
    EXPECT_EQ(MainSystem::GetItemHaveCount(25), 2);

    // The place in the list is the seed's id: place 2 holds a 1 and is owned, place 1 holds a 0
    // and is not. Id 0 never counts as owned, although its place holds a 1.
    rules.InitSeedInven("1_0_1");
    EXPECT_FALSE(MainSystem::LoadSeedInven(0) || MainSystem::LoadSeedInven(1) || MainSystem::LoadSeedInven(-5));
    // Id 40 lies far behind the three places loaded above and must still be kept, while -1 has no
    // place and is passed over.
    MainSystem::SaveSeedShopData(40);
    MainSystem::SaveSeedShopData(-1);
    EXPECT_TRUE(MainSystem::LoadSeedInven("2") && MainSystem::LoadSeedInven(40));
}

TEST_F(Inventories, HaveLimits) {
    Use("db_setting", {"name", "value"}, {{"combine_getmate_limit", "10"}, {"water_limit_from_friend", "10"}});
    MainSystem::ChangeMaterialCount(5, 9);
    // Here true means that there is room. Material 5 holds 9, and one more would reach the limit
    // of 10, which is already refused.
    EXPECT_FALSE(MainSystem::CheckMateInvenLimit(5, 1, "-"));
    EXPECT_TRUE(MainSystem::CheckMateInvenLimit(6, 1, "-"));
    // With id 0 the check looks at the materials in general and leaves out the one named last.
    // Material 5 is the full one, so naming 6 still fails and naming 5 passes.
    EXPECT_FALSE(MainSystem::CheckMateInvenLimit(0, 1, "6"));
    EXPECT_TRUE(MainSystem::CheckMateInvenLimit(0, 1, "5"));
    MainSystem::ChangeItemCount(db->TicketItem.Watercan.itemID, true, 9);
    // This check answers the other way round, true meaning too many, and it allows the limit
    // itself: 9 and 1 make 10, which is fine, while 9 and 2 make 11.
    EXPECT_FALSE(MainSystem::isLimitWatercanItem(1));
    EXPECT_TRUE(MainSystem::isLimitWatercanItem(2));
}

// Whoever has too little is shown the tab that sells more of it; what the store doesn't sell is only said.
TEST_F(Inventories, TheWayToTheStoreFitsWhatLacks) {
    // Only item 9 can be bought: item 10 has its get at 0, and item 11 is listed under another
    // item_type. That is why lacking either of those two ends in a plain box below.
    Use("db_store_item", {"get", "item_type", "item_id"}, {{"1", "2", "9"}, {"0", "2", "10"}, {"1", "6", "11"}});
    std::string told;
    const InPlace<Dialogs::MessageBox> box([&](auto&&...) { told = "box"; });
    const InPlace<Dialogs::ConfirmToGoShop> offer(
        [&](std::string, std::string, StoreCategory tab, Action, Action closed) {
            told = "tab " + std::to_string(Number(tab));
            if (closed) closed();
        });
    using enum RewardItemType;
    const int can = db->TicketItem.Watercan.itemID;
    // These two amounts set the edge for the cases: holding exactly the price is enough, so 30 of
    // currency 1 pays 30, while 31 leads to a tab of the store.
    MainSystem::ChangeCurrency(1, 30, true);
    MainSystem::ChangeItemCount(9, true, 2);
    struct Case {
        ConfirmUseItemData price;
        std::string told;
    };
    for (const auto& [price, expected] :
         {Case{{"", Currency, 1, 30}, ""}, Case{{"", Currency, 1, 31}, "tab 2"}, Case{{"", Currency, 2, 1}, "tab 1"},
          Case{{"", InventoryItem, 9, 2}, ""}, Case{{"", InventoryItem, 9, 3}, "tab 4"},
          Case{{"", InventoryItem, can, 1}, "tab 3"}, Case{{"", InventoryItem, 10, 1}, "box"},
          Case{{"", InventoryItem, 11, 1}, "box"}}) {
        told.clear();
        EXPECT_EQ(CanPay(price), expected.empty());
        EXPECT_EQ(told, expected) << price.itemID << " x " << price.itemCount;
    }
    bool back = false;
    // The function put in place of the offer runs its closing action at once, so the way back has
    // been taken by the time CanPay returns.
    EXPECT_FALSE(CanPay({CurrnecyType::Star, 5}, [&] { back = true; }));
    EXPECT_TRUE(back);
}

// The order of the checks is part of the rule: creature, then materials, then money. The test
// supplies one of them at a time and expects the next to be named. A mate1_id of "-" is an empty
// place and asks for nothing, so only the 2 pieces of material 3 count.
TEST_F(Inventories, ARecipeNamesTheFirstThingThatLacks) {
    OwnRow recipe = DataRow::New();
    for (auto [column, cell] : {std::pair("gnar_type", "0"),
                                {"gnar_id", "1"},
                                {"mate1_id", "-"},
                                {"mate2_id", "3"},
                                {"mate2_cnt", "2"},
                                {"price_type", "1"},
                                {"price_value", "10"}})
        recipe.Set(column, cell);
    EXPECT_EQ(MainSystem::CheckComineListState(recipe), CombineState::NoCollectedGnarlet);
    MainSystem::AddGnarletCount(GnarType::Normal, 1, 1);
    EXPECT_EQ(MainSystem::CheckComineListState(recipe), CombineState::NotEnoughMaterial);
    MainSystem::ChangeMaterialCount(3, 2);
    EXPECT_EQ(MainSystem::CheckComineListState(recipe), CombineState::NotEnoughMoney);
    MainSystem::ChangeCurrency(1, 10, true);
    EXPECT_EQ(MainSystem::CheckComineListState(recipe), CombineState::DoCombine);
}

// A seed whose only likely creature is `parent`, with a plain rare child and one that asks for `key`, another rare one.
struct Draws : RulesFixture {
    static constexpr int parent = 2, plain = 1, plus = 2, key = 3;

    void SetUp() override {
        RulesFixture::SetUp();
        // Row 3 belongs to another parent and row 4 has its get at 0, so neither may ever be drawn
        // for this parent. Row 2 waits until the rare creature in its check_rare_id is owned.
        Use("db_gnar_list_rare", {"id", "group", "parent_id", "get", "check_rare_id", "prob"},
            {{"1", "1", "2", "1", "0", "10"},
             {"2", "1", "2", "1", "3", "10"},
             {"3", "1", "4", "1", "0", "10"},
             {"4", "1", "2", "0", "0", "10"}});
        seed = db->Edit(db->NormalSeedList.at(0));
        // Three places leave one candidate: the second has a weight of 50 but no creature, the
        // third has a creature but a weight of 0.
        for (auto [column, cell] : {std::pair("mid_1", parent),
                                    {"mid_2", 0},
                                    {"mid_3", 1},
                                    {"mid_prob_1", 100},
                                    {"mid_prob_2", 50},
                                    {"mid_prob_3", 0}})
            seed.Set(column, std::to_string(cell));
        // Rare children become possible once this many of the parent are owned, which is why the
        // tests add exactly 2.
        db->Edit(db->GetGnarletData(GnarType::Normal, parent)).Set("master_count", "2");
    }
    // One draw can't show what is ruled out, so a hundred are gathered into a set. What is
    // impossible must be missing from it, and what has a fair share turns up almost surely.
    static std::set<int> Drawn(const std::function<int()>& draw) {
        std::set<int> drawn;
        for (int i = 0; i < 100; ++i) drawn.insert(draw());
        return drawn;
    }
    OwnRow seed;
};

TEST_F(Draws, ComeFromTheirSeed) {
    using enum HarvestExtractionType;
    using Ids = std::set<int>;
    auto harvest = [&](HarvestExtractionType kind) {
        return Drawn([&, kind] { return MainSystem::Get_GnarletsID_for_Harvest(seed, kind); });
    };
    auto rare = [&](bool plusAllowed) {
        return Drawn([&, plusAllowed] { return MainSystem::Get_Gnarlet_RareID_From_NormalID(parent, plusAllowed); });
    };
    EXPECT_EQ(
        Drawn([&] { return MainSystem::Get_Gnarlet_NormalID_From_SeedID(seed["item_id"], SeedType::NormalSeed); }),
        Ids{parent});
    EXPECT_EQ(harvest(All), Ids{parent});
    // No parent is owned yet, so no rare child can come, and a harvest that allows nothing else
    // gives 0, the id of no creature.
    EXPECT_EQ(harvest(OnlyRare), Ids{0});
    MainSystem::AddGnarletCount(GnarType::Normal, parent, 2);
    // Two parents open the plain child. The other one stays closed, even where higher ones are
    // allowed, because the rare creature it asks for is still missing.
    EXPECT_EQ(harvest(OnlyRareOrHigher), Ids{plain});
    EXPECT_EQ(rare(true), Ids{plain});
    // Owning that creature opens the second child. From here the kinds of harvest can be told
    // apart: each one must give its own part of the three ids and nothing of the others.
    MainSystem::AddGnarletCount(GnarType::Rare, key, 1);
    EXPECT_EQ(rare(true), (Ids{plain, plus}));
    EXPECT_EQ(rare(false), Ids{plain});
    EXPECT_EQ(harvest(All), (Ids{parent, plain, plus}));
    EXPECT_EQ(harvest(OnlyNormal), Ids{parent});
    EXPECT_EQ(harvest(OnlyRare), Ids{plain});
    EXPECT_EQ(harvest(OnlyRarePlus), Ids{plus});
}

TEST_F(Draws, RepottingCallsNobodyWhoCantComeYet) {
    using enum SeedSystem::RareOrHigherState;
    seed.Set("change_gnar", "1");
    MainSystem::AddGnarletCount(GnarType::Normal, parent, 2);
    EXPECT_EQ(SeedSystem::GetRareOrHigherState(seed), Possible);
    // The plain child was the only one that could come, so taking it out of the game leaves none.
    db->Edit(db->GetGnarletData(GnarType::Rare, plain)).Set("get", "0");
    EXPECT_EQ(SeedSystem::GetRareOrHigherState(seed), NoMoreRare) << "the other one waits for a third";
}

// The rare chance is 100, so whether a rare one comes depends on the number of parents owned alone
// and the test needs no repeated draws.
TEST_F(Draws, TheRotationPotMayBringARareOne) {
    seed.Set("mid_prob_2", "0");
    // With a single seed in the rotation it doesn't matter how one is picked.
    db->RotationSeeds = {seed};
    db->Edit(db->GetGnarletData(GnarType::Normal, parent)).Set("rare_chance", "100");
    NextHarvestGnarletInfo next = MainSystem::GetNextGnarletDataWithRotationSeed();
    EXPECT_EQ(std::pair(next.gnarID, next.rareType), std::pair(parent, std::string("0")));
    MainSystem::AddGnarletCount(GnarType::Normal, parent, 2);
    next = MainSystem::GetNextGnarletDataWithRotationSeed();
    EXPECT_EQ(std::pair(next.gnarID, next.rareType), std::pair(parent, std::string("1")));
    // The id still names the parent after a rare draw; the rare creature itself is found through
    // rareType and gnarDB.
    EXPECT_EQ(next.gnarDB, db->GetGnarletData(GnarType::Rare, plain));
    db->RotationSeeds.clear();
    // Without any seed in the rotation the answer falls back to creature 1.
    EXPECT_EQ(MainSystem::GetRotationSeedGnarletID(), 1);
}

using Gnarlets = RulesFixture;

// An avatar's id is ten thousands for the kind plus the creature's id: 30012 is creature 12 of Mix
// and 20001 is rare creature 1. Ids that lead to no creature, negative and huge ones among them,
// give the avatar that 1 converts to, so a caller gets a row in any case.
TEST_F(Gnarlets, StandBehindAvatars) {
    EXPECT_EQ(GnarIDToAvataID(GnarType::Mix, 12), 30012);
    EXPECT_EQ(MainSystem::GetGnarDatafromAvata(20001).gnarData, db->GetGnarletData(GnarType::Rare, 1));
    const DataRow fallback = db->AvataID.at(db->ConvertAvataID(1)).gnarData;
    for (int unknown : {-4, 0, 9999, 29999, 1 << 30})
        EXPECT_EQ(MainSystem::GetGnarDatafromAvata(unknown).gnarData, fallback) << unknown;
}

TEST_F(Gnarlets, SixWalkATreasureIsland) {
    memory.UserData.avataVezezuID = 20001;
    // A single list could meet these rules by luck, so twenty are built.
    for (int i = 0; i < 20; ++i) {
        const auto walkers = MainSystem::TreasureGnarletList();
        ASSERT_EQ(walkers.size(), 6u);
        for (int slot = 1; slot <= 6; ++slot) {
            // Slots count from 1 while the list counts from 0, so the pairs compared below are
            // slots 2 and 3, then 3 and 4.
            EXPECT_EQ(walkers[slot - 1]->slot_idx, slot);
            EXPECT_FALSE(walkers[slot - 1]->is_complete);
        }
        EXPECT_NE(walkers[1]->gnarlet["sprite"], walkers[2]->gnarlet["sprite"]);
        EXPECT_EQ(std::pair(walkers[2]->gnarlet.Int("grade"), walkers[3]->gnarlet.Int("grade")), std::pair(4, 3));
        EXPECT_EQ(walkers[5]->gnarlet["gnarType"], "2");
    }
}

using Garden = RulesFixture;

TEST_F(Garden, TimesAreCountedFromTheReply) {
    const DateTime now = DateTime::UtcNow();
    // The reply says that 100 of 600 seconds have passed, so the start lies 100 seconds back and
    // the end 500 ahead. The 900 is kept beside them as the total and doesn't move the end.
    MainSystem::InitFlowerData({7, 3, 12, {}, 600, 900, 1, 0, 100});
    const FlowerData* flower = MainSystem::LoadFlowerData(3);
    ASSERT_TRUE(flower);
    EXPECT_EQ(now.SecondsSince(flower->startTime), 100);
    EXPECT_EQ(flower->endTime.SecondsSince(now), 500);
    EXPECT_EQ(flower->totalTime, 900);
    // Pot 4 was never set up, and an update must not bring it into being.
    MainSystem::UpdateFlowerTime(4, 10, "1", GnarType::Normal, "0", 10);
    EXPECT_FALSE(MainSystem::LoadFlowerData(4));

    // A timer that was never saved counts as ending now, so nobody waits for it.
    EXPECT_EQ(MainSystem::GetCoolTimeForEndTime(CooltimeType::Pot_2), now);
    // Here the reply gives what is left, not what has passed: 30 of 600 seconds remain, so the
    // start lies 570 seconds back.
    MainSystem::SaveCoolTimeFromServer(CooltimeType::Pot_2, 30, 600, "12");
    EXPECT_EQ(now.SecondsSince(MainSystem::GetCoolTime(CooltimeType::Pot_2)->startTime), 570);
    EXPECT_EQ(MainSystem::GetCoolTimeForEndTime(CooltimeType::Pot_2).SecondsSince(now), 30);
}

// One number carries both the kind of seed and its id. For random and event seeds the thousands
// are taken off, so 1005 is random seed 5 and 2201 is event seed 201; side and organic seeds keep
// the whole number. A "-" reads as a normal seed.
TEST_F(Garden, APotKnowsItsSeed) {
    struct Case {
        const char* real;
        SeedType type;
        const char* item;
    } cases[] = {{"12", SeedType::NormalSeed, "12"},   {"1005", SeedType::RandomSeed, "5"},
                 {"2201", SeedType::EventSeed, "201"}, {"3004", SeedType::OrganicSeed, "3004"},
                 {"101", SeedType::SideSeed, "101"},   {"-", SeedType::NormalSeed, "-"}};
    for (const Case& each : cases) {
        Cooltime timer{{}, {}, each.real};
        EXPECT_EQ(timer.GetData().seedType, each.type) << each.real;
        EXPECT_EQ(timer.itemID, each.item);
    }
}

struct Badges : RulesFixture {
    // Owned from the start but the third, which is only worn.
    void Own(std::vector<std::array<const char*, 3>> skills) {
        std::vector<std::vector<std::string>> rows;
        for (auto [skill, owned, worn] : skills)
            rows.push_back({std::to_string(rows.size() + 1), "1", "1", "-", skill, owned, worn});
        Use("db_equip_item", {"item_id", "type", "get", "set_id", "skill", "possession_value", "equip_value"}, rows);
        memory.LoadBadgeInventory.assign(rows.size(), true);
    }
    const EquipBadgeSkill skill;
};

TEST_F(Badges, ImproveTheRulesByTheCoin) {
    Own({{"vezezu_price_per", "5", "10"}, {"vezezu_price_per", "7", "10"}, {"harvest_coin_abs", "2", "9"}});
    memory.UserData.equipSlot = {{Slot::Explorer, "2"}};
    // Badge 1 counts with the 5 for owning it and badge 2 with the 10 for wearing it, which takes
    // about 15 percent off.
    EXPECT_EQ(skill.GetVezezuPrice("1", 1000, 0), 851);
    // For "2" neither the badges nor the 20 handed in take anything off.
    EXPECT_EQ(skill.GetVezezuPrice("2", 1000, 20), 1000);
    // Badge 1 has no harvest skill, so wearing it here adds nothing, and badge 3 gives its 2 for
    // being owned: 10 and 2 make 12. Once worn, it gives its 9 instead of the 2 and not on top of
    // it, hence 19 and not 21.
    memory.UserData.equipSlot = {{Slot::Harvest, "1"}};
    EXPECT_EQ(skill.GetHarvestCoin(10), 12);
    memory.UserData.equipSlot = {{Slot::Harvest, "3"}};
    EXPECT_EQ(skill.GetHarvestCoin(10), 19);
    EXPECT_TRUE(skill.IsHarvestSkill());
    EXPECT_FALSE(skill.IsSprinklerSkill());
    Own({{"free_material_gacha", "2", "0"}, {"sprinkler_time", "2", "0"}, {"bug0_coin_add", "0", "1500"}});
    // Seven percent off 250 would be 232.5; the price comes out as the whole number above.
    EXPECT_EQ(skill.GetVezezuPrice("1", 250, 7), 233);
    EXPECT_EQ(skill.GetMaterialGachaTime(6), 300);
    // The time may fall below zero: 1 less the badge's 2 is -1, and times 60 that is -60. Callers
    // have to expect a negative result.
    EXPECT_EQ(skill.GetSprinklerCoolTime(1), -60);
    memory.UserData.equipSlot = {{Slot::LadyBugBig, "3"}, {Slot::LadyBugSmall, "3"}};
    EXPECT_EQ(skill.GetBugID(CooltimeType::LadyBug_Big), "2000");
    EXPECT_EQ(skill.GetBugID(CooltimeType::LadyBug_Small), "1500");
    // Halves go to the even neighbour: 12.5 becomes 12, but 13.5 becomes 14.
    EXPECT_EQ(EquipBadgeSkill::GetRareChance(0.125f), 12);
    EXPECT_EQ(EquipBadgeSkill::GetRareChance(0.135f), 14);
}

using Collecting = RulesFixture;

TEST_F(Collecting, ExplorationsOpenOneAfterAnother) {
    // Builds a trip whose own id is 9; what a case leaves out stays at a limit of "0", which lets
    // the trip be made once.
    auto trip = [](const char* area, const char* gnarlet, const char* before, const char* limit = "0") {
        OwnRow row = DataRow::New();
        for (auto [column, cell] : {std::pair("id", "9"),
                                    {"area_id", area},
                                    {"limit", limit},
                                    {"check_gnar_type", "0"},
                                    {"check_gnar_id", gnarlet},
                                    {"check_tam_1", before}})
            row.Set(column, cell);
        return MainSystem::CheckVezezuConditions(row);
    };
    EXPECT_FALSE(trip("10", "-", "-")); // its event is not on
    // All three spellings mean that no creature is asked for.
    for (const char* nobody : {"-", "0", ""}) EXPECT_TRUE(trip("1", nobody, "-"));
    EXPECT_FALSE(trip("1", "1", "-"));
    MainSystem::AddGnarletCount(GnarType::Normal, 1, 1);
    EXPECT_TRUE(trip("1", "1", "-"));
    // The trip now asks for exploration 4 as well, and having the creature alone no longer opens
    // it.
    EXPECT_FALSE(trip("1", "1", "4"));
    MainSystem::SaveVezezuData(4);
    EXPECT_TRUE(trip("1", "1", "4"));
    // This marks the trip itself as made, since its id is 9. It closes, unless its limit is 1.
    MainSystem::SaveVezezuData(9);
    EXPECT_FALSE(trip("1", "1", "4"));
    EXPECT_TRUE(trip("1", "1", "4", "1")); // may be walked again and again
}

TEST_F(Collecting, HousesGrowWithTheFamily) {
    const DataRow seed = db->NormalSeedList.at(0);
    const Cell id = seed["item_id"];
    EXPECT_FALSE(MainSystem::CheckHaveGnarlet_From_Seed(seed));
    EXPECT_EQ(MainSystem::GetHouseLevel(id), 1);
    // The order matters: on the second pass all normal creatures are owned, and the house must
    // still not be complete. The level goes from 1 to 2 with the normal ones and to 3 with the
    // rare ones.
    for (GnarType type : {GnarType::Normal, GnarType::Rare}) {
        EXPECT_FALSE(MainSystem::IsHouseComplete(id));
        for (const DataRow& gnarlet : db->GetGnarletDataWithFilter(type, "group", id))
            MainSystem::AddGnarletCount(type, gnarlet.Int("id"), 1);
        EXPECT_EQ(MainSystem::GetHouseLevel(id), type == GnarType::Rare ? 3 : 2);
    }
    EXPECT_TRUE(MainSystem::IsHouseComplete(id));
    EXPECT_EQ(MainSystem::GetCompleteSeedCount(), 1);
    EXPECT_EQ(MainSystem::GetCollectedHouseList(true), DataRows{seed});

    // Some families have a single rare creature: it is enough for the largest house that was drawn for them.
    for (auto [small, largest] : {std::pair{"101", 2}, {"201", 3}}) {
        EXPECT_FALSE(MainSystem::IsHouseComplete(small));
        const DataRows rare = db->GetGnarletDataWithFilter(GnarType::Rare, "group", small);
        ASSERT_EQ(rare.size(), 1u);
        MainSystem::AddGnarletCount(GnarType::Rare, rare[0].Int("id"), 1);
        // None of the normal creatures of these families were added, so the rare one alone must
        // complete the house.
        EXPECT_TRUE(MainSystem::IsHouseComplete(small));
        EXPECT_EQ(MainSystem::GetHouseLevel(small), largest);
    }
}

// Ten rows in lines of four give 4, 4 and 2: the last line is neither filled up nor dropped.
TEST_F(Collecting, LinesOfAGrid) {
    std::vector<size_t> lengths;
    for (const auto& line : MainSystem::GenerateGroupList(DataRows(10), 4)) lengths.push_back(line.size());
    EXPECT_EQ(lengths, (std::vector<size_t>{4, 4, 2}));
}

TEST_F(Collecting, ConditionsAreMetOrSaySo) {
    const ConditionCheckSystem& judge = ConditionCheckSystem::Instance();
    MainSystem::SaveSeedShopData(1234);
    MainSystem::SaveCoolTimeFromServer(CooltimeType::Sprinker, 0, 0, "3");
    MainSystem::AddGnarletCount(GnarType::Normal, 1, 2);
    // Two of creature 1 are owned, so asking for 3 is not met and shows 2 of 3, while asking for 2
    // is met and shows 2 of 2. Things that are simply there or not, like seed 1234, show 1 of 1 or
    // 0 of 1.
    struct Case {
        int type, id, count;
        bool met;
        int value, max;
    } cases[] = {{-1, 0, 0, true, 1, 1},    {0, 1, 3, false, 2, 3}, {0, 1, 2, true, 2, 2},   {5, 1234, 0, true, 1, 1},
                 {4, 1235, 0, false, 0, 1}, {11, 0, 3, true, 3, 3}, {12, 0, 2, false, 1, 2}, {14, 1, 0, false, 0, 1}};
    for (const Case& each : cases) {
        const auto type = static_cast<ConditionType>(each.type);
        EXPECT_EQ(judge.CheckCondition(type, each.id, each.count), each.met) << each.type;
        CollectionCondition state = judge.CheckConditionState({type, each.id, each.count});
        EXPECT_EQ(std::tuple(state.isConditionCheck, state.value, state.max),
                  std::tuple(each.met, each.value, each.max))
            << each.type;
    }
    // For this type the two ways of asking part: CheckCondition lets it pass while
    // CheckConditionState reports it as not met. One can't be swapped for the other.
    const auto gap = static_cast<ConditionType>(3);
    EXPECT_TRUE(judge.CheckCondition(gap, 0, 5));
    EXPECT_FALSE(judge.CheckConditionState({gap, 0, 5}).isConditionCheck);
    EXPECT_FALSE(judge.CheckConditionsWithDB("no such list"));
    EXPECT_EQ(judge.StringCondition("-", "1", "2"), "");
    // Goes through all lists in the loaded tables, so a condition added to the data without a text
    // for it fails here under its list's name.
    for (const auto& [name, conditions] : db->Conditions.ConditionList)
        for (const std::string& line : judge.StringConditions(name)) EXPECT_FALSE(line.empty()) << name;
}

struct Rewards : RulesFixture {
    int boxes = 0, finds = 0;
    // Box and reward scene count themselves and go on at once, so a whole reward has run its
    // course when RewardItemMessageBox returns and the counts can be read directly.
    const InPlace<Dialogs::MessageBox> box{
        [this](SoundIndex, std::string, std::string, Action then, AlertType, std::string) {
            ++boxes;
            then();
        }};
    const InPlace<MainScene::ShowReward> find{[this](RewardItemType, int, int, Action then) {
        ++finds;
        then();
    }};
};

TEST_F(Rewards, AreAddedAndShown) {
    // Skins are handed out as rewards of the type Seed too, but with an id from the skin table.
    // They are told by a box and not by the reward scene, so the type alone doesn't decide the
    // way.
    const int skin = (*db->SkinData.SkinItems.begin()).Int("check_id_v2");
    struct Case {
        RewardItemType type;
        int id;
        int boxes, finds;
        std::function<bool()> has;
    } cases[] = {
        {RewardItemType::None, 0, 1, 0, [] { return true; }},
        {RewardItemType::Currency, 2, 0, 1, [] { return MainSystem::GetCurrency(2) == 5; }},
        {RewardItemType::GnarletMix, 1, 0, 1, [] { return MainSystem::GetGnarCount(GnarType::Mix, 1) == 5; }},
        {RewardItemType::MaterialItem, 1, 0, 1, [] { return MainSystem::GetMaterialCount(1) == 5; }},
        {RewardItemType::Explore, 1, 1, 0, [] { return MainSystem::LoadVezezuData(1); }},
        {RewardItemType::Badge, 1, 1, 0, [] { return MainSystem::LoadEquipInven(1); }},
        {RewardItemType::Seed, 1, 0, 1, [] { return MainSystem::LoadSeedInven(1); }},
        {RewardItemType::Seed, skin, 1, 0, [=] { return MainSystem::LoadSeedInven(skin); }},
        {RewardItemType::SubScribe, 1, 0, 0, [] { return true; }},
    };
    for (const Case& each : cases) {
        boxes = finds = 0;
        // The caller's action must run exactly once on each way, also for a reward that shows
        // nothing at all; otherwise the caller would never go on, or go on twice.
        int answers = 0;
        MainSystem::RewardItemMessageBox(each.type, each.id, 5, "nothing", [&] { ++answers; });
        EXPECT_EQ(std::tuple(boxes, finds, answers), std::tuple(each.boxes, each.finds, 1)) << Number(each.type);
        EXPECT_TRUE(each.has()) << Number(each.type);
    }
    // An amount of 0 changes nothing: the 5 from the cases above are still there.
    MainSystem::UpdateRewardItem(RewardItemType::Currency, 2, 0);
    EXPECT_EQ(MainSystem::GetCurrency(2), 5);
    EXPECT_EQ(MainSystem::GetRewardItemName(RewardItemType::InventoryItem, 99999), "");
}

TEST_F(Rewards, ALatePictureLeavesTheNextOneAlone) {
    std::vector<ResAssetManager::TextureDone> waiting;
    // Requests are only collected, so the test can answer them in whatever order it likes.
    const auto fetch = std::exchange(ResAssetManager::fetchPicture,
                                     [&](auto&&, auto&&, auto done) { waiting.push_back(std::move(done)); });
    Image& slot = theStage.Lasting().AddChild("slot").Add<Image>();
    for (int creature : {1, 2})
        MainSystem::RewardItemInfo(slot, nullptr, nullptr, RewardItemType::GnarletNormal, creature, true);
    const auto second = std::make_shared<engine::Texture>(1, 1);
    // The second creature's picture arrives first. The first one's comes when the slot already
    // shows something else, and it must not take its place.
    waiting.at(1)(second);
    waiting[0](std::make_shared<engine::Texture>(1, 1));
    EXPECT_EQ(slot.GetSprite()->texture, second);
    // The function put in above refers to the local list of requests, so it must not outlive this
    // test.
    ResAssetManager::fetchPicture = fetch;
}

using Passes = RulesFixture;

TEST_F(Passes, RunByTheServersDays) {
    VipState& vip = memory.VIP_Data;
    const DateTime now = ServerClock::Now(), yesterday = now.AddDays(-1), soon = now.AddSeconds(1);
    // What decides is the day of the last reward: taken yesterday it can be had again, taken today
    // it can't. A pass that began today gives none yet, and one whose end is this very moment is
    // over.
    struct Case {
        DateTime start, end, taken;
        bool active;
        LoginRewardState reward;
    } cases[] = {{yesterday, soon, yesterday, true, LoginRewardState::CanGetIt},
                 {yesterday, soon, now, true, LoginRewardState::AlreadyReceived},
                 {now, soon, {}, true, LoginRewardState::NotYet},
                 {yesterday, now, yesterday, false, LoginRewardState::NotYet}};
    for (const Case& each : cases) {
        vip.InitVIP(1, each.start, each.end, each.taken, false);
        EXPECT_EQ(std::pair(vip.IsEnableVIP(), vip.IsEnableVIP(1)), std::pair(each.active, each.active));
        EXPECT_EQ(vip.IsRewardAcquisition(1), each.reward);
        vip.UpdateVIPClipList();
        EXPECT_EQ(vip.vipClipList.size(), each.active ? 1u : 0u);
    }
    // By its dates pass 999 is running, but it has no clip to show and must leave the list empty.
    vip.InitVIP(999, yesterday, soon, {}, false);
    vip.UpdateVIPClipList();
    EXPECT_TRUE(vip.vipClipList.empty());
    EXPECT_FALSE(vip.GetVIP(7));
    // Pass 7 is not known before, so extending it has to create it. Its time counts from the
    // moment handed in, which is why a reward is already due.
    vip.Extend(7, 30, yesterday); // the answer came a day late
    EXPECT_EQ(vip.IsRewardAcquisition(7), LoginRewardState::CanGetIt);
    vip = {};
}

TEST_F(Passes, QuestsKeepTheirProgress) {
    // The type sorts the rows: "quest" goes to the daily list, "total_reward" to its own list with
    // the condition value put in for {0}, and the short "other" row must not turn up among the
    // quests.
    Use("db_quest", {"type", "no", "name", "condition_value", "item_type", "item_id", "Reward_Count"},
        {{"quest", "2", "Water", "10", "1", "1", "50"},
         {"total_reward", "3", "{0} days", "3", "-", "-", "-"},
         {"other", "1"}});
    QuestData& quests = memory.Quest;
    const QuestSystem& system = *GameSystem::Instance().quest;
    // Progress is set before InitQuestData, which must not lose it. With 9 of 10 done there is
    // nothing to fetch; 10 lights the alert, and a reward that was taken puts it out.
    quests.SetQuestState(QuestType::UseWateringCan, 9, 0, 1);
    quests.InitQuestData();
    EXPECT_EQ(quests.questList.size(), 1u);
    EXPECT_EQ(quests.totalRewardList.at(0).title, "3 days");
    EXPECT_EQ(quests.QuestRewardItem(QuestType::UseWateringCan, false).count, 50);
    EXPECT_FALSE(system.UpdateAlertIcon());
    quests.UpdateQuestValue(QuestType::UseWateringCan, 10);
    EXPECT_TRUE(system.UpdateAlertIcon());
    quests.GetQuestState(QuestType::UseWateringCan).reward = 1;
    EXPECT_FALSE(system.UpdateAlertIcon());
    quests.validDate = ServerClock::Now().Date();
    EXPECT_TRUE(system.IsToday());
    // In a month of 31 days this lands on the same day number of the next month, so comparing the
    // day number alone would not do.
    quests.validDate = quests.validDate.AddDays(31);
    EXPECT_FALSE(system.IsToday());
    quests = {};
}

} // namespace
