// A form that was made up earns no more than play can: each family of pages by a table of forms and what becomes of
// them.
#include "PagesTest.h"

namespace {

using FairPlayTest = PagesTest;
using engine::Format;

// The form claims 99 coins whatever was cut, so a row that expects inc_money=6 shows that the
// server reckons the coins itself. ripe and next go out as harvest_id and next_id; 0 stands for
// nothing there, so Harvest(5, 0, 1) only plants.
std::string Harvest(int flower, int ripe, int next, int rare = 0, int seconds = 60) {
    // The places are numbered, not taken in order: {3}, the rare flag, stands before {2} in the
    // text.
    return Format(
        "pod_id={0} harvest_id={1} harvest_rare=0 inc_money=99 next_rare={3} next_id={2} next_endTime_scalar={4}"
        " next_seed_type=0",
        {flower, ripe, next, rare, seconds});
}

// The count is of the letters alone, without the key: Letters("Comment=", 60) has a value of
// exactly 60 letters.
std::string Letters(std::string key, size_t count) { return key.append(count, 'a'); }

// The rows share one player and build on each other. Pot 5 is still empty after its refusals,
// which is why the same harvest_id=0 is accepted once the seed is right.
TEST_F(FairPlayTest, WhatGrows) {
    Own(Normal, 1, 5); // mastered
    Own(Normal, 2, 6);
    Own(9, 2, 1);
    Begin();
    // Ends in an open item_id=, which the row completes.
    const std::string plant = "id=5 key_category=3 item_id=";
    // A row holds a page, its form and what the reply must contain; "skip" moves the clock by so
    // many seconds instead. Pots 7 and 8 are planted with seeds 3 and 4 before the first skip.
    // Afterwards pot 7 may be cut as 4 but not as 3, and pays 6 coins. The last skip is longer
    // than a day (86400 seconds): pot 8 still gives its 4, but seed 7 can't follow it, while
    // planting nothing can.
    Play({
        {Pages::ajax_Harvest_v3, Harvest(5, 0, 1), "result=512"}, // there is no such pot yet
        {Pages::ajax_AddNewCoolTime, "id=5 star=0 money=0", "is_success=true"},
        {Pages::ajax_Harvest_v3, Harvest(5, 0, 36), "result=202"},   // of another seed
        {Pages::ajax_Harvest_v3, Harvest(5, 0, 2, 1), "result=202"}, // its parent is not mastered
        {Pages::ajax_Harvest_v3, Harvest(5, 0, 3, 1), "result=202"},
        {Pages::ajax_Harvest_v3, Harvest(5, 0, 1, 1), "result=0"},
        {Pages::ajax_Harvest_v3, Harvest(6, 0, 3), "result=0"},
        {Pages::ajax_ChangeFlower, "pod_id=6 gnarlet_id=28 rare=1 next_endtime_scalar=60", "result=202"},
        // The rotation pot has seeds of its own.
        {Pages::ajax_Harvest_v3, Harvest(1, 0, 36), "result=202"},
        {Pages::ajax_Harvest_v3, Harvest(1, 0, 18), "result=0"},
        {Pages::ajax_ChangeFlowerByAds, "pod_id=2 next_rare=0 gnarlet_id=36 rare=0 seed_type=0 next_endtime_scalar=60",
         "result=202"},
        {Pages::ajax_ChangeFlowerByAds, "pod_id=2 next_rare=0 gnarlet_id=18 rare=0 seed_type=0 next_endtime_scalar=60",
         "result=0"},
        // A harvest that was on its way when the seed was changed.
        {Pages::ajax_ChangeCoolTimeInfo_v2, plant + "2", "is_success=true"},
        {Pages::ajax_Harvest_v3, Harvest(7, 0, 3), "result=0"},
        {Pages::ajax_Harvest_v3, Harvest(8, 0, 4), "result=0"},
        {"skip", "3700", ""},
        {Pages::ajax_Harvest_v3, Harvest(7, 3, 3), "result=202"},
        {Pages::ajax_Harvest_v3, Harvest(7, 3, 4), "result=0 inc_money=6"},
        // Drawn seeds fade.
        {Pages::ajax_ChangeCoolTimeInfo_v2, "id=5 item_id=1003 key_category=2 money=40 star=0", "is_success=true"},
        {"skip", "91000", ""},
        {Pages::ajax_Harvest_v3, Harvest(8, 4, 7), "result=202"},
        {Pages::ajax_Harvest_v3, Harvest(8, 4, 0), "result=0"},
    });
}

TEST_F(FairPlayTest, Trips) {
    // Coins and stars enough for every fare below, so no refusal comes from an empty purse.
    Own(Currency, 1, 5000);
    Own(Currency, 2, 50);
    for (int creature : {2, 3, 27}) Own(Normal, creature, 1);
    // These trips open 4, 5 and 30 to the player, but neither 19 nor 29, which answer 546.
    for (int trip : {1, 2, 3, 26}) Own(Trip, trip, 1);
    // With five in stock, the refusal to shorten trip 30 can't come from a lack of the item.
    Own(Item, 3, 5);
    Own(Badge, 22, 1); // two coins less for each picture
    Begin();
    // The companions are put straight behind the last count, so their text has to begin with a
    // space. The length of the trip is only a claim: trip 5 is sent with 0 seconds and still takes
    // 3480.
    auto start = [](int trip, int coins, const std::string& companions = "", int seconds = 99999) {
        return Format(
            "explore_id={0} use_money={1} explore_deltatime_second={3} use_inventory_item_id=0"
            " use_inventory_item_count=0{2}",
            {trip, coins, companions, seconds});
    };
    const engine::XmlDocument found = Ask(Pages::ajax_GetFoundedUsers, Read(me, "CurrentPage=1 NickName=basil"));
    // Found by searching his name, which is not the same as being recommended: the server refuses
    // him as a companion.
    const std::string passerBy = engine::FindElement(*found, "uuid").text().as_string();
    Play({{Pages::ajax_StartExploreV3, start(4, 74, " user_avata_none_friend=10001 user_key_none_friend=" + passerBy),
           "result=549"}}); // the game has recommended nobody yet
    const engine::XmlDocument recommended = Ask(Pages::ajax_GetRecommandedUsers, Read(me, "count=3"));
    // The nodes point into the document, so it has to stay in a variable of its own as long as
    // they are used.
    const auto neighbours = engine::FindElements(*recommended, "uuid");
    // The loop below reads three entries without looking, so the test must stop here if there are
    // fewer.
    ASSERT_EQ(neighbours.size(), 3u);
    std::string three;
    for (size_t i = 0; i < 3; ++i)
        three +=
            Format(" user_key_friend_{0}={1} user_avata_friend_{0}=10001", {i + 1, neighbours[i].text().as_string()});
    // Cuts the text before the second friend, which leaves the key and the picture of the first
    // one only.
    Play({{Pages::ajax_StartExploreV3, start(4, 74, three.substr(0, three.find(" user_key_friend_2"))),
           "result=549"}}); // he is no friend yet
    // All three are asked before the trip is tried again, so that the next refusal is about their
    // number and no longer about strangers.
    for (const auto& each : neighbours)
        Ask(Pages::ajax_RequestFriend, Read(me, Format("uuid_receiver={0}", {each.text().as_string()})));
    // Has to come from the recommendations, because only such a stranger may join a trip as no
    // friend.
    const engine::XmlDocument more = Ask(Pages::ajax_GetRecommandedUsers, Read(me, "count=1"));
    const std::string stranger = engine::FindElement(*more, "uuid").text().as_string();
    // Every trip that starts is cancelled before the next one, up to trip 30, which stays under
    // way for what follows. A fare of 1 is answered with 74, the server's own price. Trip 5 takes
    // an hour: 3600 - 60 - 60 = 3480, one minute for the player's picture 30001 and one for the
    // stranger's.
    Play({
        {Pages::ajax_StartExploreV3, start(19, 300), "result=546"},      // the trips before it are missing
        {Pages::ajax_StartExploreV3, start(4, 74, three), "result=549"}, // two may come
        {Pages::ajax_StartExploreV3, start(4, 74), "result=0 use_money=74"},
        {Pages::ajax_CancelExplore_v2, "explore_id=4 return_money=0 return_star=0", "result=0"},
        {Pages::ajax_StartExploreV3, start(4, 1), "result=0 use_money=74"},
        {Pages::ajax_CancelExplore_v2, "explore_id=4 return_money=0 return_star=0", "result=0"},
        // Nobody has met that creature, neither the player nor who is recommended: each saves a minute.
        {Pages::ajax_GetUserProperties_v3, "Avata2=30001", "result=0"},
        {Pages::ajax_StartExploreV3, start(5, 30, " user_avata_none_friend=30001 user_key_none_friend=" + stranger, 0),
         "result=0"},
        {Pages::ajax_GetRunningExploreState_v2, "", "left_complete_in_second=3480"},
        {Pages::ajax_CancelExplore_v2, "explore_id=5 return_money=0 return_star=0", "result=0"},
        // The fair's story begins at its beginning; nothing hurries the way there.
        {Pages::ajax_StartExploreV3, start(29, 300), "result=546"},
        {Pages::ajax_StartExploreV3, start(30, 90), "result=0"},
        {Pages::ajax_ReduceVezezuWithItem, "reduce_time=600 use_inventory_item_id=3 use_inventory_item_count=1",
         "result=546"},
    });
    // The fair has been taken down meanwhile.
    Edit("UPDATE explorations SET exploration = 999");
    // It was trip 30 that became 999. The player must be able to see and cancel it, or he could
    // never start another.
    Play({
        {Pages::ajax_GetRunningExploreState_v2, "", "result=0 explore_id=999"},
        {Pages::ajax_CancelExplore_v2, "explore_id=999 return_money=0 return_star=0", "result=0"},
        {Pages::ajax_StartExploreV3, start(4, 74), "result=0 use_money=74"},
    });
    // Whoever comes home from a trip that is gone has his fare back.
    Edit("UPDATE explorations SET exploration = 999, end = 0");
    // The trip started last was number 4 for 74 coins, so 74 coins come back. In the second half
    // the trip has ended before it is cancelled: half the fare, 37, is refused with 551, and
    // completing it still works.
    Play({
        {Pages::ajax_CompleteExplore, "explore_id=999 use_star=0",
         "result=0 reward_item_type=1 reward_item_id=1 reward_item_count=74"},
        // Whoever is home keeps what he has found.
        {Pages::ajax_StartExploreV3, start(4, 74), "result=0"},
        {"skip", "99999", ""},
        {Pages::ajax_CancelExplore_v2, "explore_id=4 return_money=37 return_star=0", "result=551"},
        {Pages::ajax_CompleteExplore, "explore_id=4 use_star=0", "result=0"},
    });
}

// The same forms are sent twice, first without and then with what they require.
TEST_F(FairPlayTest, LabAndVisitors) {
    Own(Currency, 1, 5000);
    // Five are in stock, so the refusal below is not for want of the item.
    Own(Item, 7, 5);
    Begin();
    // The free turn belongs to timer 4, which the second round buys just before it asks for the
    // material.
    const std::string freeTurn = "material_id=2 material_count=1 cooltime_id=4 endtime=14400",
                      gold = "id=11 item_id=1 endtime=3000 gain_money=500";
    // The visitor with 3600 seconds and 200 coins is the plain one and is let in. The skip sees
    // him off, so that timer 11 is free for the golden one.
    Play({
        {Pages::ajax_GainMaterialForCooltime, freeTurn, "result=202"},
        {Pages::ajax_AcquireMaterialForItem, "item_id=7 material_id=2 material_count=1", "result=202"},
        {Pages::ajax_AddNewCoolTime, "id=4 money=300 star=0", "result=202"}, // without a picture
        {Pages::ajax_GainMoneyForCoolTime, gold, "result=202"},
        {Pages::ajax_GainMoneyForCoolTime, "id=11 item_id=1 endtime=3600 gain_money=200", "result=0"},
        {"skip", "3600", ""},
    });
    Own(Trip, 1, 1);
    Own(Badge, 31, 1); // calls the golden one
    // The trip and the badge were added in mid-test, hence a second Begin before the forms are
    // tried again.
    Begin();
    Play({
        {Pages::ajax_AddNewCoolTime, "id=4 money=300 star=0", "is_success=true"},
        {Pages::ajax_GainMaterialForCooltime, freeTurn, "result=0"},
        {Pages::ajax_GainMoneyForCoolTime, gold, "result=0"},
    });
}

TEST_F(FairPlayTest, RewardsAndCalendars) {
    // Each text begins with the bare number of the quest, since it is put behind
    // "collect_quest_id=". The new player has done nothing for any of them, so each reward is
    // refused.
    for (const char* reward : {"17 reward_item_type=2 reward_item_id=4 reward_item_count=1",
                               "22 reward_item_type=2 reward_item_id=3 reward_item_count=2",
                               "27 reward_item_type=1 reward_item_id=2 reward_item_count=10"})
        Play({{Pages::ajax_CompleteCollectQuest, std::string("collect_quest_id=") + reward, "result=632"}});
    const std::string first = "reward_item_type=2 reward_item_id=140 reward_item_count=5 mail_title=t mail_message=m";
    // One form serves both calendars. The first day can be had only after the reset has begun the
    // newbie calendar, and the event calendar refuses the same form even then.
    Play({
        {Pages::ajax_ReceiveNewbieLoginReward, first, "result=521"},
        {Pages::ajax_ResetNewbieLoginReward, "version=1", "result=0"},
        {Pages::ajax_ReceiveNewbieLoginReward, first, "result=0"},
        {Pages::ajax_ReceiveEventLoginReward, first, "result=521"},
    });
}

TEST_F(FairPlayTest, TreasureHunt) {
    // Many more than the 21 paid walks at 5 stars each (105) can use up.
    Own(Currency, 2, 100000);
    Begin();
    std::string walkers;
    // Six walkers of type 3, each with the number of its slot as its id; walk() names the same
    // pair again.
    for (int slot = 1; slot <= 6; ++slot) walkers += Format("slot_{0}_gnarlet_type=3 slot_{0}_gnarlet_id={0} ", {slot});
    // The things found fill place 1 only; a walk without any leaves that place to the loop as
    // well.
    auto walk = [](int slot, int coins, int stars, const std::string& things = "", int paid = 0) {
        std::string form = Format(
                               "treasure_hunt_slot_idx={0} treasure_hunt_gnarlet_type=3 treasure_hunt_gnarlet_id={0}"
                               " use_star={3} use_inventory_item_id=0 reward_money={1} reward_star={2} ",
                               {slot, coins, stars, paid}) +
                           things;
        // The form names all ten places, the empty ones with type 0: from 2 on if something was
        // found, else from 1.
        for (int place = things.empty() ? 1 : 2; place <= 10; ++place) form += Format(" reward_type_{0}=0", {place});
        return form;
    };
    const std::string tooMany = "reward_type_1=6 reward_id_1=2 reward_count_1=7",
                      most = "reward_type_1=6 reward_id_1=2 reward_count_1=6",
                      few = "reward_type_1=6 reward_id_1=2 reward_count_1=3";
    // The refused claims must not use up slot 1, for the last row completes it. Six boxes pass
    // with 660 coins and not with 860: what is found counts together, not each kind for itself.
    Play({
        {Pages::ajax_ResetTreasureHunt, walkers, "result=0"},
        {Pages::ajax_CompleteTreasureHunt_v4, walk(1, 1830, 0), "result=553"},
        {Pages::ajax_CompleteTreasureHunt_v4, walk(1, 60, 10), "result=553"},
        {Pages::ajax_CompleteTreasureHunt_v4, walk(1, 60, 0, tooMany), "result=553"},
        {Pages::ajax_CompleteTreasureHunt_v4, walk(1, 860, 0, most), "result=553"}, // more boxes than steps
        {Pages::ajax_CompleteTreasureHunt_v4, walk(1, 660, 1, most), "result=0 reward_money=660 reward_star=1"},
    });
    // Whoever is the luckiest all day long is less so in the end.
    Own(Normal, 2, 1);
    Begin();
    Play({{Pages::ajax_CompleteTreasureHunt_v4, walk(2, 600, 4), "result=0 reward_star=4"}});
    // The replies are not looked at, since the test does not fix the walk from which on the server
    // gives less.
    for (int i = 0; i < 20; ++i) Ask(Pages::ajax_CompleteTreasureHunt_v4, Read(me, walk(2, 40, 9, few, 5)));
    // Here the claim is cut down, not refused: the 40 coins come whole, but of 9 stars one is left
    // and of 3 things none.
    Play({{Pages::ajax_CompleteTreasureHunt_v4, walk(2, 40, 9, few, 5),
           "result=0 reward_money=40 reward_star=1 reward_count_1=0"}});
}

TEST_F(FairPlayTest, NamesAndLooks) {
    // A name costs 30. Were the six refused names charged, these stars would be gone before the
    // seventh.
    Own(Currency, 2, 100);
    Own(Item, 9, 1);
    Begin();
    // Ends in an open skin_id=: both skins are tried at the same place of the garden.
    const std::string sky = "day_night=0 skin_type=1 skin_location=1 skin_id=";
    // Limits are tried on both sides: 11 letters and 10, 61 and 60, 4097 and 4096. %e2%80%8b is
    // the zero width space; names are compared without it, so "Ba", the space and "sil" count as
    // Basil.
    Play({
        {Pages::ajax_ChangeNick, "use_star=30 nick=abcdefghijk", "result=202"},
        {Pages::ajax_ChangeNick, "use_star=30 nick=ab%1fcd", "result=202"},
        {Pages::ajax_ChangeNick, "use_star=30 nick=%e3%85%a4%e2%80%8b", "result=202"}, // nothing to be seen
        {Pages::ajax_ChangeNick, "use_star=30 nick=ab%ed%a0%80", "result=202"},        // half a letter
        {Pages::ajax_ChangeNick, "use_star=30 nick=b%e2%80%8bit+Ches", "result=202"},  // a forbidden word
        {Pages::ajax_ChangeNick, "use_star=30 nick=Ba%e2%80%8bsil", "result=545"},     // a neighbour's
        {Pages::ajax_ChangeNick, "use_star=30 nick=abcdefghij", "result=0"},
        {Pages::ajax_GetUserProperties_v3, Letters("Comment=", 61), "result=202"},
        {Pages::ajax_GetUserProperties_v3, Letters("Comment=", 60), "result=0"},
        {Pages::ajax_GetUserProperties_v3, Letters("PushToken=", 4097), "result=202"},
        {Pages::ajax_GetUserProperties_v3, Letters("PushToken=", 4096), "result=0"},
        {Pages::ajax_UpdateGardenSkins, sky + "21", "result=202"}, // a pot
        {Pages::ajax_UpdateGardenSkins, sky + "1", "result=0"},
    });
    // The best sprinkler has two prices.
    Edit("UPDATE timers SET item = 8, end = end + 9999 WHERE id = 1");
    // Timer 1 was given item 8 and a later end by the edit, so it is still running. The ten stars
    // are accepted as one of the prices, and nothing is taken from the inventory.
    Play({{Pages::ajax_ResetCooltime, "id=1 item_id=8 use_coin=0 use_star=10 use_inventory_item_id=0",
           "result=0 use_star=10 use_inventory_item_count=0"}});
}

} // namespace
