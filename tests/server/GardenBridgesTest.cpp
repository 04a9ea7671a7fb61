// The bridges of garden and profile against the real server: what they send, key for key, and what they make of the
// answer.
#include "../InPlace.h"
#include "BridgesTest.h"
#include "core/SeedHeart.h"
#include "core/TableRows.h"
#include "net/CombineLabServerBridge.h"
#include "net/CouponServerBridge.h"
#include "net/EventList.h"
#include "net/GardenPotServerBridge.h"
#include "net/InventoryServerBridge.h"
#include "net/PushNotificationServerBridge.h"
#include "net/SeedHeartServerBridge.h"
#include "net/SeedServerBridge.h"
#include "net/StarRatingServerBridge.h"
#include "net/TutorialServerBridge.h"
#include "net/UserDataServerBridge.h"
#include "net/WaterSprinklerServerBridge.h"
#include "ui/UIControl.h"

namespace {

using testing::MatchesRegex;

// Accounts by which a garden is opened elsewhere have their own tests; here is what the game asks about its own.
TEST_F(Bridges, Account) {
    AccountServerBridge& account = ServerBridges::account;
    // Callbacks that get a number write it into the same answers string that Says and Hears fill,
    // so the table can expect "0" just as it expects "ok".
    auto code = [&](int result) { answers += std::to_string(result); };
    // A row holds the call, a pattern for the request, the expected answers, the balance where it
    // matters, and what is heard when the same call goes wrong, such as "2" in place of "0". The
    // request is matched as a regular expression, so a value like days_to_expire may vary while
    // the page and the keys written out may not.
    Play({
        {[&] { account.CheckBlockUser(code); }, "ajax_CheckValidate U", "0", "", "2"},
        {[&] { account.GetAccountInfo(Says("ok"), Says("no")); }, "ajax_GetAccountInfo_v2 U", "ok", "", "no!"},
        {[&] { account.GenerateLoginKey(Says("ok"), Says("no")); }, "GetTemporaryLoginKey K days_to_expire=[0-9]+",
         "ok", "", "no!"},
        {[&] { account.RegistAccount("mina", "secret", "?", "blue", code); }, "ajax_RegistAccount .*", "0", "", "2"},
        {[&] { account.ChangeUserQuestionAnswer("??", "red", Hears<response_ModifyQuestionAndAnswer>("ok")); },
         "ModifyQuestionAndAnswer K question=.*", "ok"},
        {[&] { account.UnregistAccount(Says("ok")); }, "ReleaseAccountSync K", "ok", "", "!"},
        {[&] { GetEventListFromServer(Says("ok")); }, "ajax_GetEventEnableList K", "ok"},
        {[&] { ServerBridges::seed.GetOrganicSeed(Hears<response_GetOrganicSeed>("ok")); }, "ajax_GetOrganicSeed K",
         "ok"},
    });
    // Deleting comes last and in a table of its own, because the balance is 0/0 afterwards and no
    // other row could still count on the account.
    Play({{[&] { account.DeleteAccount(Says("gone")); }, "ajax_DeleteAccount U", "gone", "0/0", "!"}});
}

// Pots are opened for nothing, bought, found too dear and finally read back from the server. The
// steps share one account, so each balance follows from the one before. Run starts with empty
// answers and boxes, which is why "ok" stands alone after every successful call.
TEST_F(Bridges, Pots) {
    // Coins come first, then stars. The later figures rest on this: a pot for 100 coins leaves
    // 200/10.
    EXPECT_EQ(Balance(), "300/10");
    // Pot numbers are shifted on the way out: Pot_2 goes as id=6 and Pot_1 as id=5. The tutorial's
    // pot costs nothing and its timer runs 86400 seconds, one day.
    EXPECT_EQ(Run([&] { ServerBridges::tutorial.SetPotCoolTime(CooltimeType::Pot_2, Says("ok"), Says("no")); }),
              "ajax_AddNewCoolTime K id=6 item_id=1001 star=0 money=0 endtime=86400\n");
    EXPECT_EQ(answers, "ok");
    // The game must read the item_id 1001 as a random seed. The pointer is used unchecked, so the
    // timer has to be in memory by now.
    EXPECT_EQ(rules.GetCoolTime(CooltimeType::Pot_2)->seedType, SeedType::RandomSeed);

    EXPECT_EQ(Run([&] { ServerBridges::cooltime.SetCoolTime(CooltimeType::LadyBug_Big, Says("ok"), Says("no")); }),
              "ajax_AddNewCoolTime K id=11 item_id=1 star=0 money=0 endtime=1\n");
    EXPECT_EQ(answers, "ok");
    // This is the tutorial's page, but endtime stands before star and money here. The strings are
    // compared whole, so a change in the order of the keys fails the test although the values are
    // the same.
    EXPECT_EQ(Run([&] { ServerBridges::gardenPot.BuyPot({CurrnecyType::Coin, 100}, Says("ok"), 1); }),
              "ajax_AddNewCoolTime K id=5 item_id=1001 endtime=86400 star=0 money=100\n");
    EXPECT_EQ(answers + Balance(), "ok200/10");
    // Pot 4 costs 3000 and only 200 coins are left. The one callback is for success, so the
    // refusal shows as a box and as nothing else.
    Run([&] { ServerBridges::gardenPot.BuyPot({CurrnecyType::Coin, 3000}, Says("ok"), 4); });
    EXPECT_EQ(answers + boxes, "!");
    // The timers are forgotten first, so that those found below can only have come with the
    // server's answer.
    memory.CoolTimeDatas.clear();
    EXPECT_EQ(Run([&] { ServerBridges::cooltime.SyncCooltime(Says("ok"), Says("no"), true); }),
              "ajax_GetCooltimeData_v2 UUID=*** user_key=***\n");
    EXPECT_EQ(answers, "ok");
    // The sprinkler's timer is there although this test never set it, and Pot_1 is the one bought
    // for 100 coins. Pot_4 must be missing, since its purchase failed.
    EXPECT_TRUE(rules.GetCoolTime(CooltimeType::Pot_1) && rules.GetCoolTime(CooltimeType::Sprinker));
    EXPECT_FALSE(rules.GetCoolTime(CooltimeType::Pot_4));
    // This has to come right before the call that it is meant for. The sync then takes its failure
    // callback and shows a box.
    server->Do("refuse ajax_GetCooltimeData_v2.aspx 502");
    Run([&] { ServerBridges::cooltime.SyncCooltime(Says("ok"), Says("no"), true); });
    EXPECT_EQ(answers + boxes, "no!");
}

// A seed is bought before it is planted, and each refusal leaves the balance for the next step:
// 300 becomes 180 with seed 2, and 140 with the random seed.
TEST_F(Bridges, Seeds) {
    // Planting changes the timer of a pot that exists, so Pot_1 must be opened first. Empty
    // callbacks are allowed.
    Run([&] { ServerBridges::tutorial.SetPotCoolTime(CooltimeType::Pot_1, {}, {}); });
    SeedServerBridge& seeds = ServerBridges::seed;
    const DataRow seed = db->GetSeedByItemID("2");
    // The three callbacks say different words, so the answers show which way the bridge went:
    // bought, refused, or corrected after the books differed.
    auto buy = [&](const DataRow& row) {
        return Run([&] { seeds.BuySeed(row, Says("ok"), Says("no"), Says("sync")); });
    };
    // The request carries the balance from before the purchase, 300/10, beside the price.
    // Afterwards 300 - 120 = 180 coins are left.
    EXPECT_EQ(buy(seed), "ajax_BuyIllust K current_money=300 current_star=10 illust_id=2 money=120 star=0\n");
    EXPECT_EQ(answers + Balance(), "ok180/10");
    EXPECT_TRUE(rules.LoadSeedInven(2));
    buy(seed);
    EXPECT_EQ(answers + boxes, "R"); // what he has is not what the game believes: it starts anew
    // Only the game's memory is changed, so its 9999 coins disagree with the server's 180. The
    // bridge must notice the refusal, fetch the currency in a second request and call the sync
    // callback, after which memory holds 180 again.
    memory.UserData.userCoin = 9999;
    EXPECT_THAT(buy(db->GetSeedByItemID("3")), MatchesRegex("ajax_BuyIllust .*\najax_GetCurrency K\n"));
    EXPECT_EQ(answers + boxes + Balance(), "sync!180/10");
    // A refusal of another kind must not be taken for a difference in the books: the failure
    // callback runs, not the one for sync.
    server->Do("refuse ajax_BuyIllust.aspx 2");
    buy(db->GetSeedByItemID("3"));
    EXPECT_EQ(answers + boxes, "no!");

    // A seed already bought is planted with key_category=3, without a price and with endtime=0.
    EXPECT_EQ(Run([&] { seeds.PlantSeedOnPot(1, seed, Hears<ChangeCoolTimeInfoResult>("planted")); }),
              "ajax_ChangeCoolTimeInfo_v2 K id=5 item_id=2 key_category=3 money=0 star=0 endtime=0\n");
    EXPECT_EQ(answers + boxes, "planted");
    EXPECT_EQ(rules.GetCoolTime(CooltimeType::Pot_1)->itemID, "2");
    // Which seed comes out is drawn by chance, so the pattern leaves the digits after the leading
    // 1 open. The price is fixed at 40 coins, and 180 - 40 = 140 remain.
    EXPECT_THAT(
        Run([&] { seeds.PlantRandomSeed(1, db->GetSeedById("0"), Hears<ChangeCoolTimeInfoResult>("planted")); }),
        MatchesRegex(
            "ajax_ChangeCoolTimeInfo_v2 K id=5 item_id=1[0-9]+ key_category=2 money=40 star=0 endtime=86400\n"));
    EXPECT_EQ(answers + Balance(), "planted140/10");
    // The item is the digit 2 set before the seed's number, so 201 becomes 2201. The callback
    // hears of the refusal too, and the box follows it.
    EXPECT_EQ(Run([&] { seeds.PlantEventSeed(1, 201, seed, Hears<ChangeCoolTimeForEventResult>("heard")); }),
              "ajax_ChangeCoolTimeForEvent K event_key=0 cooltime_id=5 cooltime_item_id=2201 cooltime_interval=86400 "
              "use_money=0 use_star=0 current_money=140 current_star=10\n");
    EXPECT_EQ(answers + boxes, "heard!");
    // It starts as Success so that Failed below can only have been set by the callback.
    OrganicResult result = OrganicResult::Success;
    // UnlockStart goes out as level=1. The price of 1500 coins is far above the 140 that are left.
    EXPECT_EQ(Run([&] {
                  seeds.RegistOrganicSeed("3001", OrganicSeedState::UnlockStart, {CurrnecyType::Coin, 1500}, "0", 0,
                                          [&](OrganicResult answer) { result = answer; });
              }),
              "ajax_RegistOrganicSeed K seed_id=3001 level=1 use_coin=1500 use_star=0 use_inventory_item=0 "
              "use_inventory_item_count=0\n");
    EXPECT_EQ(result, OrganicResult::Failed);
    EXPECT_EQ(boxes, "!");
}

// The game has other tables than the server, where prices may have risen.
TEST_F(Bridges, NobodyPaysOrTakesAPriceThatHeWasNotShown) {
    // The whole settings table is copied and only Version_contents is altered, so that nothing but
    // the version of the tables can cause the refusals below.
    std::vector<std::vector<std::string>> settings;
    for (const DataRow& row : TableRows(DBNames::SETTING))
        settings.push_back({row["name"], row["name"] == "Version_contents" ? "old" : row["value"]});
    Use(DBNames::SETTING, {"name", "value"}, settings);
    memory.serverUrl_AssetbundlePath = server->Address() + "/files/bundles/";
    SeedServerBridge& seeds = ServerBridges::seed;
    Run([&] { seeds.BuySeed(db->GetSeedByItemID("2"), Says("ok"), Says("no"), Says("sync")); });
    EXPECT_EQ(answers + boxes + Balance(), "noR300/10"); // he is asked to restart: there is something new
    // The words are type, id and count: five pieces of material 1. With the goods in hand, the
    // sale can fail for no want of them.
    server->Do("give 6 1 5");
    const InvenItemData bud{RewardItemType::MaterialItem, db->Materials["1"]};
    // A sale is held back like a purchase, for its price comes from the tables as well. Had it
    // gone through, the balance would be 360/10.
    Run([&] { ServerBridges::inventory.SellMaterialItem(bud, 5, 60, [&](auto&) { answers += "sold"; }); });
    EXPECT_EQ(answers + boxes + Balance(), "R300/10");
    // What costs nothing goes on.
    Run([&] { ServerBridges::tutorial.SetPotCoolTime(CooltimeType::Pot_1, {}, {}); });
    // Seed 1 is planted without having been bought in this test, and its price is nothing, so the
    // old tables do no harm.
    Run([&] { seeds.PlantSeedOnPot(1, db->GetSeedByItemID("1"), Hears<ChangeCoolTimeInfoResult>("planted")); });
    EXPECT_EQ(answers + boxes, "planted");
}

// One pot goes from weed to creature, is watered until ripe and harvested, and then the sprinkler
// follows. The order matters: the cans make the second harvest possible, and that harvest's new
// creature allows the extra shower.
TEST_F(Bridges, FlowersAndWater) {
    Run([&] { ServerBridges::tutorial.SetPotCoolTime(CooltimeType::Pot_1, {}, {}); });
    GardenFlowerServerBridge& flowers = ServerBridges::gardenFlower;
    // The bridge is given this timer by the test and does not take it from memory, so the seed and
    // its freshness can be chosen freely.
    Cooltime pot{.endTime = DateTime::UtcNow().AddSeconds(60), .itemID = "1"};
    auto harvest = [&] {
        return Run([&] { flowers.HarvestFlower(5, false, pot, Reads(&HarvestResult_v2::harvest_id), Says("no")); });
    };
    // What grows next is drawn from creatures 1 to 3, so its id, time and table key stay open. The
    // harvested id is left open too and settled by the answer.
    const char* form =
        "ajax_Harvest_v3 U pod_key=5 pod_id=5 harvest_id=[0-9]+ harvest_rare=0 harvest_total_count=1 "
        "gnarlet_table_type=0 gnarlet_table_key=[0-9]+ inc_money=[0-9]+ inc_heart_exp=0 max_heart_exp=100 next_rare=0 "
        "next_id=[123] next_endTime_scalar=[0-9]+ next_seed_type=0\n";
    EXPECT_THAT(harvest(), MatchesRegex(form));
    EXPECT_EQ(answers, "0"); // a weed
    // This is a copy, because the later harvests and the water change what memory holds for flower
    // 5.
    const FlowerData growing = *rules.LoadFlowerData(5);
    EXPECT_NE(growing.gnarletID, "0");
    harvest(); // not ripe yet
    EXPECT_EQ(answers + boxes, "no!");
    EXPECT_EQ(rules.LoadFlowerData(5)->gnarletID, growing.gnarletID);

    WaterSprinklerServerBridge& water = ServerBridges::waterSprinkler;
    auto pour = [&](int cans) { return Run([&] { water.UseWater(cans, 5, Says("ok"), Says("sync"), Says("no")); }); };
    // Two cans of 600 seconds each make reduce_time=1200. Three cans remain, so the account began
    // with five.
    EXPECT_THAT(pour(2), MatchesRegex("ajax_ReduceTime_v2 K reduce_time=1200 type=3 pod_key=5 item_table_key=[0-9]+ "
                                      "item_id=140 item_count=2\n"));
    EXPECT_EQ(answers, "ok");
    EXPECT_EQ(rules.GetItemHaveCount(140), 3);
    // Memory now claims 50 cans, so the bridge sends a request for 40 although the server knows of
    // three. After the refusal it asks for the flower and the item, in this order, and memory is
    // back at three. No box is shown.
    memory.LoadInventoryItem.Set(140, 50);
    EXPECT_THAT(pour(40), MatchesRegex("ajax_ReduceTime_v2 .*\najax_GetFlowerValue K pod_key=5\n"
                                       "ajax_GetInventoryValue K item_table_key=[0-9]+ item_id=140\n"));
    EXPECT_EQ(answers + boxes, "sync");
    EXPECT_EQ(rules.GetItemHaveCount(140), 3);
    // The 1200 seconds of the two cans have made it ripe. How many coins it brings is left open,
    // but the creature must be the one remembered in growing, counted once.
    harvest();
    EXPECT_GT(memory.UserData.userCoin, 300);
    EXPECT_EQ(rules.GetGnarCount(GnarType::Normal, growing.gnarletID), 1);

    // A pot whose random seed has faded grows weeds.
    pot.seedType = SeedType::RandomSeed;
    // A timer that ends now has run out by the time the bridge looks at it. The pattern then wants
    // a weed, next_id=0, that takes from 10 to 69 seconds.
    pot.endTime = DateTime::UtcNow();
    EXPECT_THAT(Run([&] { flowers.HarvestFlower(6, false, pot, {}, {}); }),
                MatchesRegex(".* next_id=0 next_endTime_scalar=[1-6][0-9] next_seed_type=0\n"));

    const DataRow level = db->GardenItemData.DataWithID["1"];
    auto heard = Hears<ReduceTimeResult>("heard");
    // One use takes 600 seconds off and then rests the sprinkler for 10800 seconds, three hours.
    EXPECT_EQ(Run([&] { water.UseSprinkler(level, heard, Says("no")); }),
              "ajax_ReduceTime_v2 K type=1 reduce_time=600 next_sprinkler_time=10800\n");
    EXPECT_EQ(answers, "heard");
    // Within the rest the server refuses, and both callbacks run in this single call, first the
    // one with the answer and then the failure.
    Run([&] { water.UseSprinkler(level, heard, Says("no")); });
    EXPECT_EQ(answers, "heardno");
    // The shower for a find goes as type=4 and carries no next_sprinkler_time. It works although
    // the sprinkler is resting.
    EXPECT_EQ(Run([&] { water.UseSprinkerFindNew(level, heard, Says("no")); }),
              "ajax_ReduceTime_v2 K reduce_time=600 type=4\n");
    EXPECT_EQ(answers, "heard");
    // Upgrading asks for item_id=2, the level after this one. Currency 1 means coins, so the price
    // goes out as money=1500; it is refused, and the bridge fetches the currency without calling
    // the callback.
    EXPECT_EQ(
        Run([&] {
            water.UpgradeSprinkler(level, {"", RewardItemType::Currency, 1, 1500},
                                   Hears<ChangeCoolTimeInfoResult>("heard"));
        }),
        "ajax_ChangeCoolTimeInfo_v2 K id=1 item_id=2 key_category=1 money=1500 star=0 endtime=0\najax_GetCurrency K\n");
    EXPECT_EQ(answers + boxes, "!");
    // The price is one piece of item 9, which this test never gives the player. The server
    // refuses, and only a box tells of it.
    EXPECT_EQ(Run([&] { water.ChargeSprinkler(level, {"", RewardItemType::InventoryItem, 9, 1}, Says("ok")); }),
              "ajax_ResetCooltime K id=1 item_id=1 end_time_scalar=0 use_coin=0 use_star=0 use_inventory_item_id=9 "
              "use_inventory_item_count=1 use_inventory_item_2_id=0 use_inventory_item_2_count=0\n");
    EXPECT_EQ(answers + boxes, "!");
}

// Every call here is refused. What counts is that the forms are complete and that a refusal leads
// to the right callback or box.
TEST_F(Bridges, CreaturesForAPrice) {
    EXPECT_THAT(Run([&] {
                    ServerBridges::gardenFlower.GetRareGnarlet({CurrnecyType::Star, 30}, "1",
                                                               Hears<IncGnarletCurrencyResult>("ok"));
                }),
                MatchesRegex("ajax_IncGnarletForCurrency K gnarlet_type=1 gnarlet_table_key=[0-9]+ gnarlet_id=1 "
                             "use_money=0 use_star=30 current_money=300 current_star=10\n"));
    EXPECT_EQ(answers + boxes, "!");
    // These creatures are put into the game's memory alone; the server does not learn of them.
    for (int id : {1, 2, 3}) memory.LoadGnarInvenNormal.Set(id, 20);
    // The four places are coins, stars and two items. The last one has id 0 with a count of 5 and
    // must go out as id 0 with count 0, since without an item there is nothing to count.
    const RePottingData::Costs costs = {{{"", RewardItemType::Currency, 1, 200},
                                         {"", RewardItemType::Currency, 2, 0},
                                         {"", RewardItemType::InventoryItem, 10, 1},
                                         {"", RewardItemType::InventoryItem, 0, 5}}};
    EXPECT_THAT(Run([&] {
                    ServerBridges::gardenFlower.ChangeFlowerToRareOrHigher(5, db->GetSeedByItemID("1"), costs,
                                                                           Says("ok"));
                }),
                MatchesRegex("ajax_ChangeFlower K pod_id=5 gnarlet_id=[0-9]+ rare=1 next_endtime_scalar=[0-9]+ "
                             "seed_type=0 use_money=200 use_star=0 use_inventory_item_id=10 use_inventory_item_count=1 "
                             "use_inventory_item_2_id=0 use_inventory_item_2_count=0\n"));
    EXPECT_EQ(answers + boxes, "!");
    CombineLabServerBridge& lab = ServerBridges::combineLab;
    // The recipe needs three of material 15 and one of material 12. The current counts sent are 0,
    // so the bridge leaves the refusal to the server. The third place is unused and filled with
    // zeros.
    EXPECT_THAT(
        Run([&] {
            lab.CombineGnarlet(db->CombineGnar.GnarListWithID["1"], Hears<CompositeGnarletResult>("ok"), Says("no"));
        }),
        MatchesRegex("ajax_CompositeGnarlet K use1_material_table_key=[0-9]+ use1_material_id=15 use1_material_count=3 "
                     "current_use1_material_count=0 use2_material_table_key=[0-9]+ use2_material_id=12 "
                     "use2_material_count=1 current_use2_material_count=0 use3_material_table_key=0 "
                     "use3_material_id=0 use3_material_count=0 current_use3_material_count=0 current_star=10 "
                     "current_money=300 star=0 money=800 gnarlet_composite_id=1\n"));
    EXPECT_EQ(answers + boxes, "no!");
    EXPECT_EQ(Run([&] { lab.SetCombineCooltime(Hears<AddNewCoolTimeResult>("heard")); }),
              "ajax_AddNewCoolTime K id=4 item_id=0 star=0 money=300 endtime=0\n");
    EXPECT_EQ(answers + boxes, "heard!");
}

TEST_F(Bridges, Profile) {
    // Neither number goes out as it stands here: the request says Avata=10001.
    memory.UserData.avataID = 1;
    memory.UserData.avataVezezuID = 10002;
    EXPECT_EQ(Run([&] { ServerBridges::userData.UpdateUserProperty(Says("ok")); }),
              "ajax_GetUserProperties_v3 U Avata=10001\n");
    EXPECT_EQ(answers, "ok");
    // The bridge sends the opposite of the present state, so it must be on for Push=Disable to go
    // out. Only a failure callback is passed, hence the empty answers on success.
    memory.UserData.enablePresentPush = true;
    EXPECT_EQ(Run([&] { ServerBridges::pushNotification.SetPushState(Says("no")); }),
              "ajax_SetOption SenderUUID=*** user_key=*** Push=Disable\n");
    EXPECT_EQ(answers, "");
    EXPECT_FALSE(memory.UserData.enablePresentPush);
    // The blank and the line break are cut off and the letters made capitals before the code is
    // sent.
    EXPECT_EQ(Run([&] { ServerBridges::coupon.UseCoupon(" plumwick\n", Hears<AcquireCouponReward>("ok")); }),
              "ajax_AcquireCouponReward U coupon_serial=PLUMWICK\n");
    EXPECT_EQ(answers, "ok");
    // Both requests start in one Run and may arrive in either order. The text is therefore not
    // compared, only its length, which is the same both ways.
    EXPECT_EQ(Run([&] {
                  ServerBridges::rating.UpdateRatingApp(true, false, Hears<UpdateReviewStateV2Response>("ok"));
                  ServerBridges::rating.CheckReviewState(Hears<GetReviewStateV2Response>("ok"));
              }).size(),
              std::string("ajax_UpdateReviewState_V2 K is_agree=1 is_do_not_ask=0\najax_GetReviewState_V2 K\n").size());
    EXPECT_EQ(answers, "okok");
    // The player's response is also saved on the device, beyond what the server was told.
    EXPECT_TRUE(::Load::LoadBool("IsResponseReview", false));

    SeedHeartServerBridge& hearts = ServerBridges::seedHeart;
    EXPECT_EQ(Run([&] { hearts.RegistSeedHeartScore("1", "4", Says("ok")); }),
              "ajax_RegistSeedScore K seed_id=1 score=4\n");
    // A reference, so that the figures below are read anew after each answer, while total keeps
    // the old sum.
    const SeedHeartPoint& points = memory.SeedHearts;
    const int total = points.GetSeedPointTotal(1);
    Run([&] { hearts.RegistSeedHeartScore("1", "6", Says("ok")); }); // more than there are
    EXPECT_EQ(answers, "ok");
    // The callback said "ok", yet the refused 6 must change neither his own 4 nor the sum.
    EXPECT_EQ(std::pair(points.GetSeedPointMine(1), points.GetSeedPointTotal(1)), std::pair(4, total));
    // With true the list is asked for in any case. With false a fresh list sends nothing, but the
    // callback still runs.
    EXPECT_EQ(Run([&] { hearts.GetSeedHeartList(Says("ok"), true); }), "ajax_GetSeedScore K\n");
    EXPECT_GT(points.GetSeedPointTotal(1), 4);
    EXPECT_GT(points.GetSeedPointTotal(3001), 4);                            // an organic one
    EXPECT_EQ(Run([&] { hearts.GetSeedHeartList(Says("ok"), false); }), ""); // still fresh
    EXPECT_EQ(answers, "ok");
}

// Each caller hears of his own request, and of a late answer once.
TEST_F(Bridges, OverlappingAndLateAnswers) {
    Run([&] { ServerBridges::tutorial.SetPotCoolTime(CooltimeType::Pot_1, {}, {}); });
    const Cooltime pot{.endTime = DateTime::UtcNow().AddSeconds(60), .itemID = "1"};
    std::string heard;
    // The number of the flower is captured by value, because harvest returns before its answer
    // comes and the parameter is gone by then. A "-" would mean that the answer for another pot
    // was delivered.
    auto harvest = [&](int flower) {
        ServerBridges::gardenFlower.HarvestFlower(
            flower, false, pot,
            [&heard, flower](HarvestResult_v2& reply) { heard += reply.pod_id == flower ? "+" : "-"; },
            [&heard] { heard += "no"; });
    };
    // All four are started within one Run, so they are under way together.
    Run([&] {
        for (int flower : {5, 6, 7, 8}) harvest(flower);
    });
    EXPECT_EQ(heard, "++++");

    // The answer to a purchase is lost; the player presses the button to try again, and pays once.
    Action again;
    // The dialog about the lost line is replaced as long as this object lives. It shows nothing
    // and keeps the button's action, so the test can press it later.
    const InPlace<Dialogs::AskAboutLine> line([&](std::string, std::string, Action press) { again = press; });
    server->Do("drop ajax_BuyIllust.aspx");
    Run([&] { ServerBridges::seed.BuySeed(db->GetSeedByItemID("2"), Says("ok"), Says("no"), Says("sync")); });
    // Without the stored action there would be nothing to run below, so the test stops here.
    ASSERT_TRUE(again);
    EXPECT_EQ(answers, "");
    EXPECT_TRUE(UIControl::IsShowLoadingUI());
    // The same purchase is sent again and must be recognised: the balance is 180, not 60, and the
    // player hears "ok" rather than being told that he has the seed.
    Run(again);
    EXPECT_EQ(answers + Balance(), "ok180/10");
    EXPECT_FALSE(UIControl::IsShowLoadingUI());
}

} // namespace
