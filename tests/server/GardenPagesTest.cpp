/*
 * Sends forms straight to the server's pages, without the game's bridges in between, and checks
 * the answers key by key. Each test is a table of page, form and expected parts of the answer,
 * played from top to bottom on one account, so a row builds on the coins, timers and goods that
 * earlier rows left. Where goods are needed, they are given with Own before Begin, and the table
 * follows. A row named "skip" lets seconds pass instead of asking a page. Many forms are wrong on
 * purpose, with false prices, times or counts, to show which values the server takes from its own
 * tables.
 */
#include "PagesTest.h"

namespace {

using GardenPagesTest = PagesTest;

// Builds the form for pot 5, without rare creatures. The coins stand before the next creature in
// the text, so the numbers in braces do not follow the order of the arguments: Harvest(1, 2, 120,
// 5000) gives harvest_id=1, inc_money=5000, next_id=2 and next_endTime_scalar=120.
std::string Harvest(int ripe, int next, int seconds, int coins = 0) {
    return engine::Format(
        "pod_id=5 harvest_id={0} harvest_rare=0 inc_money={3} next_rare=0 next_id={1} next_endTime_scalar={2}"
        " next_seed_type=0",
        {ripe, next, seconds, coins});
}

// The balance runs through the table: 300 coins, less 120 for seed 2, are 180, and less 40 for the
// random seed 140. The refused rows in between must not take anything, which the two questions for
// the currency confirm.
TEST_F(GardenPagesTest, Pots) {
    // The same form for planting seed 2 stands here twice and fails until the seed is bought. For
    // that purchase the form offers 1 coin, and the server takes 120. Buying it again gives 517,
    // and 511 comes for what 180 coins cannot pay, even when the form claims 300. The random seed
    // asks for 999999 seconds and gets 86400.
    Play({
        {Pages::ajax_AddNewCoolTime, "id=5 item_id=1001 star=0 money=0 endtime=86400",
         "is_success=true id=5 item_id=1001 endtime=86400 money=0"},
        {Pages::ajax_AddNewCoolTime, "id=8 item_id=1001 endtime=86400 star=0 money=0", "is_success=false"},
        {Pages::ajax_AddNewCoolTime, "id=10 item_id=1 star=0 money=0 endtime=1", "is_success=true id=10 endtime=1"},
        {Pages::ajax_AddNewCoolTime, "id=99 item_id=1 star=0 money=0 endtime=1", "is_success=false"},
        // Bought seeds stay; a seed in the pot costs nothing more.
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=5 item_id=2 key_category=3 money=0 star=0 endtime=0",
         "is_success=false"},
        {Pages::ajax_BuyIllust, "current_money=300 current_star=10 illust_id=2 money=1 star=0",
         "result=0 illust_id=2 money=120 star=0"},
        {Pages::ajax_BuyIllust, "current_money=180 current_star=10 illust_id=2 money=120 star=0", "result=517"},
        {Pages::ajax_BuyIllust, "current_money=300 current_star=10 illust_id=3 money=260 star=0", "result=511"},
        {Pages::ajax_BuyIllust, "current_money=180 current_star=10 illust_id=602 money=6000 star=0", "result=511"},
        {Pages::ajax_BuyIllust, "current_money=180 current_star=10 illust_id=201 money=0 star=0", "result=555"},
        {Pages::ajax_GetCurrency, "", "result=0 money=180 star=10"},
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=5 item_id=2 key_category=3 money=0 star=0 endtime=0",
         "is_success=true id=5 item_id=2 money=0 star=0 endtime=0"},
        // Random seeds: the price tells which, and it must be able to become what was drawn.
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=5 item_id=1003 key_category=2 money=0 star=0 endtime=86400",
         "is_success=false"},
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=5 item_id=1010 key_category=2 money=40 star=0 endtime=86400",
         "is_success=false"},
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=5 item_id=1003 key_category=2 money=40 star=0 endtime=999999",
         "is_success=true item_id=1003 money=40 endtime=86400"},
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=5 item_id=1003 key_category=2 money=40 star=0 endtime=86400",
         "is_success=false"}, // still fresh
        {Pages::ajax_GetCurrency, "", "money=140"},
    });
    // The timers are asked for apart from the table, because the whole list is compared and not
    // just some keys of an answer.
    engine::XmlDocument timers = Ask(Pages::ajax_GetCooltimeData_v2, me);
    std::string rows;
    // Each timer becomes "id:item " in the order in which the server lists them.
    for (pugi::xml_node row : engine::FindElements(*timers, "row"))
        rows += std::string(row.attribute("id").value()) + ':' + row.attribute("item_id").value() + ' ';
    // Timer 1 is the sprinkler on its first level, which no row has set. Pot 5 has kept the random
    // seed 1003 through the refused second planting. The refused timers 8 and 99 must not appear.
    EXPECT_EQ(rows, "1:1 5:1003 10:1 ");
}

// A pot grows from weed to creature 1 and on to creature 2. Each harvest also says what grows
// next, so the row before decides which harvest is possible.
TEST_F(GardenPagesTest, Flowers) {
    // Of nine cans one is used. The try with 99 and the one on a ripe creature take none, so the
    // table ends with eight.
    Own(Item, 140, 9);
    Begin();
    // Creature 1 needs 60 seconds, so a harvest that announces it for 5 is refused. A can is worth
    // 600 seconds, but only the 60 that are left are taken off and reported. The last harvest
    // claims 5000 coins and is granted three.
    Play({
        {Pages::ajax_AddNewCoolTime, "id=5 item_id=1001 star=0 money=0 endtime=86400", "is_success=true"},
        {Pages::ajax_Harvest_v3, Harvest(0, 1, 5), "is_success=false"},
        {Pages::ajax_Harvest_v3, Harvest(0, 1, 60), "is_success=true harvest_id=0 next_id=1 next_endTime_scalar=60"},
        {Pages::ajax_GetFlowerValue, "pod_key=5", "result=0 podid=5 gnarletid=1 endtime_scalar=60"},
        {Pages::ajax_GetFlowerValue, "pod_key=77", "result=512 podid=0"},
        // Water, until it is ripe.
        {Pages::ajax_ReduceTime_v2, "reduce_time=600 type=3 pod_key=5 item_table_key=0 item_id=140 item_count=99",
         "is_success=false item_count=0 gnarletid=1 endtime_scalar=60"},
        {Pages::ajax_ReduceTime_v2, "reduce_time=600 type=3 pod_key=5 item_table_key=0 item_id=140 item_count=1",
         "is_success=true item_id=140 item_count=1 reduce_time=60 gnarletid=1 endtime_scalar=0"},
        {Pages::ajax_ReduceTime_v2, "reduce_time=600 type=3 pod_key=5 item_table_key=0 item_id=140 item_count=1",
         "is_success=false"},
        {Pages::ajax_GetInventoryValue, "item_table_key=0 item_id=140", "result=0 item_id=140 item_count=8"},
        // No more coins than creature and badges bring.
        {Pages::ajax_Harvest_v3, Harvest(1, 2, 120, 5000), "is_success=true harvest_id=1 inc_money=3 next_id=2"},
    });
}

// Seconds and goods are both counted here: the sprinkler rests, a find allows a shower, and the
// prices for filling and upgrading must match the table.
TEST_F(GardenPagesTest, Sprinkler) {
    // Own sets an amount and adds nothing to the coins of a new account. After the upgrade for
    // 1500, 500 coins are left, too few for the 4000 of the next level.
    Own(Currency, 1, 2000);
    Own(Item, 9, 1);
    Begin();
    // The sprinkler takes 100 of 180 seconds off, which leaves 80, while endtime_scalar_origin
    // keeps the 180. Skipping 90 seconds is enough to ripen it but not to end the rest of 10800.
    // The form sends next_sprinkler_time=0 and the server sets the rest itself. Item 9 is spent on
    // the first filling, so the next one can only succeed because a full sprinkler costs nothing.
    // Level 3 is refused for the price of level 2.
    Play({
        {Pages::ajax_AddNewCoolTime, "id=5 item_id=1001 star=0 money=0 endtime=86400", "is_success=true"},
        {Pages::ajax_Harvest_v3, Harvest(0, 3, 180), "is_success=true"},
        {Pages::ajax_ReduceTime_v2, "type=1 reduce_time=100 next_sprinkler_time=0",
         "is_success=true reduce_time=100 next_sprinkler_time=10800"},
        {Pages::ajax_GetFlowerValue, "pod_key=5", "endtime_scalar=80 endtime_scalar_origin=180"},
        {Pages::ajax_ReduceTime_v2, "type=1 reduce_time=100 next_sprinkler_time=0", "is_success=false"},
        // A find brings one shower.
        {Pages::ajax_ReduceTime_v2, "reduce_time=60 type=4", "is_success=false"},
        {"skip", "90", ""},
        {Pages::ajax_Harvest_v3, Harvest(3, 3, 180), "is_success=true"},
        {Pages::ajax_ReduceTime_v2, "reduce_time=60 type=4", "is_success=true reduce_time=60"},
        {Pages::ajax_ReduceTime_v2, "reduce_time=60 type=4", "is_success=false"},
        // Filled for a price of the table, and a full one for nothing.
        {Pages::ajax_ResetCooltime, "id=1 item_id=1 use_coin=0 use_star=10 use_inventory_item_id=0",
         "ReasonsForError=537"},
        {Pages::ajax_ResetCooltime, "id=1 item_id=1 use_coin=0 use_star=0 use_inventory_item_id=9",
         "ReasonsForError=0 id=1 item_id=1 use_inventory_item_id=9 use_inventory_item_count=1"},
        {Pages::ajax_ResetCooltime, "id=1 item_id=1 end_time_scalar=0 use_coin=0 use_star=0",
         "ReasonsForError=0 use_inventory_item_count=0"},
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=1 item_id=3 key_category=1 money=1500 star=0 endtime=0",
         "is_success=false"},
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=1 item_id=2 key_category=1 money=1500 star=0 endtime=0",
         "is_success=true id=1 item_id=2 money=1500"},
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=1 item_id=3 key_category=1 money=4000 star=0 endtime=0",
         "is_success=false"},
    });
}

// Coins go from 2300 to 2100 for the rare creature, to 1800 for opening the lab and to 1000 for
// the composition. The stars stay at 60.
TEST_F(GardenPagesTest, RareCreaturesAndTheLab) {
    Own(Currency, 1, 2300);
    Own(Currency, 2, 60);
    // There is a single piece of item 10, and the first change of the flower uses it up.
    Own(Item, 10, 1);
    Own(Normal, 1, 15);
    Own(Normal, 16, 1);
    // These are exactly the amounts that composition 1 uses: three of material 15 and one of
    // material 12.
    Own(Material, 15, 3);
    Own(Material, 12, 1);
    Own(Trip, 1, 1);
    Begin();
    // The forms for ChangeFlower offer no coins, and the answer still names the price of 200 and
    // the item. Opening the lab a second time succeeds with money=0, so nothing is paid while it
    // is open. The composition states the balance of 60 stars and 1800 coins, which holds only if
    // the rows above have charged as they should.
    Play({
        {Pages::ajax_AddNewCoolTime, "id=5 item_id=1001 star=0 money=0 endtime=86400", "is_success=true"},
        {Pages::ajax_ChangeFlower, "pod_id=5 gnarlet_id=1 rare=1 next_endtime_scalar=120 seed_type=0 use_money=0",
         "ReasonsForError=0 pod_id=5 next_gnar_id=1 next_rare=1 next_endTime_scalar=120 use_coin=200 "
         "use_inventory_item_id=10 use_inventory_item_count=1"},
        {Pages::ajax_ChangeFlower, "pod_id=5 gnarlet_id=1 rare=1 next_endtime_scalar=120 seed_type=0 use_money=0",
         "ReasonsForError=515"},
        {Pages::ajax_ChangeFlower, "pod_id=5 gnarlet_id=4 rare=1 next_endtime_scalar=600", "ReasonsForError=202"},
        {Pages::ajax_AddNewCoolTime, "id=4 item_id=0 star=0 money=300 endtime=0", "is_success=true money=300"},
        {Pages::ajax_AddNewCoolTime, "id=4 item_id=0 star=0 money=300 endtime=0", "is_success=true money=0"},
        {Pages::ajax_CompositeGnarlet, "current_star=60 current_money=1800 star=0 money=800 gnarlet_composite_id=1",
         "result=0 use1_material_id=15 use1_material_count=3 use2_material_id=12 use2_material_count=1 "
         "use3_material_id=0 gnarlet_composite_id=1 money=800"},
        {Pages::ajax_CompositeGnarlet, "current_star=60 current_money=1000 star=0 money=800 gnarlet_composite_id=1",
         "result=510"}, // he has it
        // Only seeds that offer it sell their rare creatures.
        {Pages::ajax_IncGnarletForCurrency,
         "gnarlet_type=1 gnarlet_id=1 use_money=0 use_star=0 current_money=1000 current_star=60", "result=202"},
        {Pages::ajax_GetCurrency, "", "money=1000 star=60"},
    });
}

// An organic seed goes through two levels: level 1 begins the work and takes the coins, level 2
// ends it after the wait or at once for stars. Only then can it be planted.
TEST_F(GardenPagesTest, OrganicSeeds) {
    Own(Currency, 1, 5000);
    // Finishing at once costs five stars. With four the server answers 5049.
    Own(Currency, 2, 4);
    for (int id = 1; id <= 60; ++id) Own(Normal, id, 20);
    for (int id = 1; id <= 40; ++id) Own(Rare, id, 20);
    Begin();
    // The forms have names because they are sent more than once: the same text must be refused at
    // one moment and accepted at another.
    const char* start = "seed_id=3001 level=1 use_coin=1500 use_star=0 use_inventory_item=0";
    const char* finish = "seed_id=3001 level=2 use_coin=0 use_star=0 use_inventory_item=0";
    const char* finishNow = "seed_id=3001 level=2 use_coin=0 use_star=5 use_inventory_item=0";
    const char* plant = "id=5 item_id=3001 key_category=3 money=0 star=0 endtime=0";
    // Finishing before starting gives 202, and finishing too early 537. Starting twice is no
    // error, but the second time takes use_coin=0. After 1800 seconds the plain finish succeeds,
    // and the planting that failed before it goes through. There is no level 3.
    Play({
        {Pages::ajax_AddNewCoolTime, "id=5 item_id=1001 star=0 money=0 endtime=86400", "is_success=true"},
        {Pages::ajax_RegistOrganicSeed, finish, "ReasonsForError=202"},
        {Pages::ajax_RegistOrganicSeed, start, "ReasonsForError=0 seed_id=3001 level=1 use_coin=1500"},
        {Pages::ajax_RegistOrganicSeed, start, "ReasonsForError=0 seed_id=3001 level=1 use_coin=0"},
        {Pages::ajax_RegistOrganicSeed, "seed_id=3002 level=1 use_coin=5000 use_star=0 use_inventory_item=0",
         "ReasonsForError=202"}, // one at a time
        {Pages::ajax_RegistOrganicSeed, finish, "ReasonsForError=537"},
        {Pages::ajax_RegistOrganicSeed, finishNow, "ReasonsForError=5049"},
        {Pages::ajax_ChangeCoolTimeInfo_v2, plant, "is_success=false"},
        {"skip", "1800", ""},
        {Pages::ajax_RegistOrganicSeed, finish, "ReasonsForError=0 level=2 use_star=0"},
        {Pages::ajax_RegistOrganicSeed, "seed_id=3001 level=3 use_star=5", "ReasonsForError=202"},
        {Pages::ajax_GetOrganicSeed, "", "ReasonsForError=0 seed_id=3001 level=2"},
        {Pages::ajax_ChangeCoolTimeInfo_v2, plant, "is_success=true item_id=3001"},
    });
}

// Small things of one account. A second try is often the point: the event's seed is given once, a
// score is replaced, and a coupon is used up.
TEST_F(GardenPagesTest, EventsHeartsAndProfile) {
    engine::XmlDocument events = Ask(Pages::ajax_GetEventEnableList, me);
    // Event and seed are taken from the server's own list, so the test does not depend on which
    // event is running.
    const std::string key = engine::FindElement(*events, "event_key").text().as_string(),
                      seed = engine::FindElement(*events, "excute_id").text().as_string();
    // The digit 2 stands directly before the seed's number, so seed 201 would give 2201. The
    // interval of 1 second is wrong on purpose; the answer must say 86400.
    const std::string plant = engine::Format(
        "event_key={0} cooltime_id=5 cooltime_item_id=2{1} cooltime_interval=1 use_money=0 use_star=0"
        " current_money=300 current_star=10",
        {key, seed});
    // Planting the event's seed again gives 559. The score of 3 replaces the 4 and is what the
    // list returns, while 6 is refused. The coupon brings ten of currency 2, the stars. A repeated
    // code, an unknown one and FIRSTWEEK each have their own number: 605, 601 and 603.
    Play({
        {Pages::ajax_AddNewCoolTime, "id=5 item_id=1001 star=0 money=0 endtime=86400", "is_success=true"},
        {Pages::ajax_ChangeCoolTimeForEvent, plant, "result=0 cooltime_id=5 cooltime_interval=86400"},
        {Pages::ajax_ChangeCoolTimeForEvent, plant, "result=559"},
        {Pages::ajax_RegistSeedScore, "seed_id=1 score=4", "ReasonsForError=0 SeedId=1 SeedScore=4"},
        {Pages::ajax_RegistSeedScore, "seed_id=1 score=3", "ReasonsForError=0 SeedId=1 SeedScore=3"},
        {Pages::ajax_RegistSeedScore, "seed_id=2 score=6", "ReasonsForError=202"},
        {Pages::ajax_GetSeedScore, "", "ReasonsForError=0 ID=1 Score=3"},
        {Pages::ajax_SetOption, "Push=Disable", "ReasonsForError=0 push_ignored=1"},
        {Pages::ajax_SetOption, "Push=Enable", "push_ignored=0"},
        {Pages::ajax_SetOption, "Push=Perhaps", "ReasonsForError=202"},
        {Pages::ajax_GetReviewState_V2, "", "result=0 IsUpdated=false"},
        {Pages::ajax_UpdateReviewState_V2, "is_agree=0 is_do_not_ask=1", "result=0 IsAgree=false IsDoNotAsk=true"},
        {Pages::ajax_GetReviewState_V2, "", "IsUpdated=true IsDoNotAsk=true"},
        {Pages::ajax_AcquireCouponReward, "coupon_serial=NOTHING", "result=601"},
        {Pages::ajax_AcquireCouponReward, "coupon_serial=PLUMWICK", "result=0 item_type=1 item_id=2 item_count=10"},
        {Pages::ajax_AcquireCouponReward, "coupon_serial=PLUMWICK", "result=605"},
        {Pages::ajax_AcquireCouponReward, "coupon_serial=FIRSTWEEK", "result=603"},
    });
}

// In a file from before it had organic seeds, too.
TEST_F(GardenPagesTest, TheVillageLovesOrganicSeeds) {
    // The table is left with a single organic row and the file's version is set back to 4, so the
    // server has to bring it up to date when it opens it.
    Edit("DELETE FROM seed_fame; INSERT INTO seed_fame (seed, score) VALUES (3001, 3); PRAGMA user_version = 4");
    // Without the player's own 2 hearts, 14583 remain for seed 3001, far more than the 3 in the
    // row, so the missing ones were filled in. Seed 1 had its row deleted and gets nothing new:
    // its sum is the player's 2 alone.
    Play({{Pages::ajax_RegistSeedScore, "seed_id=3001 score=2", "SeedTotalScore=14585"},
          {Pages::ajax_RegistSeedScore, "seed_id=1 score=2", "SeedTotalScore=2"}});
}

} // namespace
