// The bridges of items, machines, visitors, badges, skins, hunt and explorations against the real server: what they
// send, key for key, and what they make of the answer.
#include "../InPlace.h"
#include "BridgesTest.h"
#include "core/Dialogs.h"
#include "core/EquipBadgeSkill.h"
#include "core/ShopStore.h"
#include "core/Vezezu.h"
#include "engine/store/Xml.h"
#include "net/BadgeServerBridge.h"
#include "net/FriendServerBridge.h"
#include "net/GachaMachineServerBridge.h"
#include "net/GardenLadybugServerBridge.h"
#include "net/InventoryServerBridge.h"
#include "net/RuvuveruvuServerBridge.h"
#include "net/ShopStoreServerBridge.h"
#include "net/SkinServerBridge.h"
#include "net/TownPresentServerBridge.h"
#include "net/TreasureHuntServerBridge.h"
#include "net/VezezuServerBridge.h"
#include "town/TowerSkinManager.h"

namespace {

using testing::ElementsAre;
using testing::Pair;
using enum RewardItemType;

// Adds short ways to look up table rows and to count goods in the game's memory. All else, such as
// the server, the account and the record of answers, comes from Bridges.
class ItemBridges : public Bridges {
protected:
    // Takes the first row that matches. If there is none, at() throws, so a wrong id ends the test
    // here and not later with an empty row.
    static DataRow Row(const char* table, const char* column, const char* value) {
        return QorDataAssetManager::Instance().FindList(table, column, value).at(0);
    }
    // Whom the server recommends as a companion.
    std::string Recommended() {
        // The callback fills this by reference. That works because Run returns only when the
        // answer has been handled; without an answer the key stays empty.
        std::string key;
        Run([&] {
            ServerBridges::friend_.GetRecommendFriendListToSelect([&](const engine::XmlDocument& reply) {
                key = engine::FindElement(*reply, "uuid").text().as_string();
            });
        });
        return key;
    }
    int Items(int id) const { return rules.GetItemHaveCount(id); }
    int Materials(int id) const { return rules.GetMaterialCount(id); }
};

// Goods are sold and turned into one another. Coins and counts run through the whole table, so a
// row that charges wrongly shows in the rows after it too.
TEST_F(ItemBridges, SellingAndCombining) {
    // These amounts replace those of a new account: the first sale takes the coins from 2000 to
    // 2240, not to 2540.
    Own({{Currency, 1, 2000}, {InventoryItem, 13, 3}, {InventoryItem, 15, 2}, {InventoryItem, 17, 4}});
    Own({{MaterialItem, 1, 20}, {MaterialItem, 17, 8}});
    InventoryServerBridge& bridge = ServerBridges::inventory;
    const InvenItemData coral{InventoryItem, db->InventoryItems["17"]}, bundle{InventoryItem, db->InventoryItems["13"]},
        box{InventoryItem, db->InventoryItems["15"]}, bud{MaterialItem, db->Materials["1"]},
        ribbon{MaterialItem, db->Materials["17"]};
    // Gives back an action for the table. The reward is copied because it is a temporary in the
    // rows below; the item is held by reference and must outlive the table, as the constants above
    // do.
    auto combine = [&](const InvenItemData& item, CombineRewardItem reward) {
        return [&, reward] { bridge.CombineItem(item, reward, [&](const CombineRewardItem&) { answers += "ok"; }); };
    };
    // The coins go 2000, 2240, 2300, 2250, 2070, 2010 and 1910: two sales, then four fees of 50,
    // 180, 60 and 100. Material 1 starts at 20, loses five in the sale and gains three from the
    // bundle, so the later form must say 18. A different page serves each pair of kinds, from item
    // to material, from material to item and from material to material. The box may be opened once
    // in 1800 seconds, so its second opening is refused.
    Play({
        {[&] { bridge.SellInventoryItem(coral, 2, 240, [&](auto&) { answers += "ok"; }); },
         "ajax_ChangeInventoryItemToCurrency K use_item_id=17 use_item_count=2 get_money=240 get_star=0", "ok",
         "2240/10", "!"},
        {[&] { bridge.SellMaterialItem(bud, 5, 60, [&](auto&) { answers += "ok"; }); },
         "ajax_SellMaterial K current_use_material_count=20 use_material_table_key=[0-9]+ use_material_id=1 "
         "use_material_count=5 money=60",
         "ok", "2300/10", "!"},
        {combine(bundle, {MaterialItem, 1, 3}),
         "ajax_ChangeInventoryItemToMaterial K use_item_id=13 use_item_count=1 get_material_id=1 get_material_count=3 "
         "use_money=50 use_star=0",
         "ok", "2250/10", "!"},
        {combine(ribbon, {InventoryItem, 14, 1}),
         "ajax_ChangeMaterialToInventoryItem K use_material_id=17 use_material_count=4 get_item_id=14 get_item_count=1 "
         "use_money=180 use_star=0",
         "ok", "2070/10", "!"},
        {combine(bud, {MaterialItem, 12, 1}),
         "ajax_AcquireMaterialForMaterial K current_use_material_count=18 use_material_table_key=[0-9]+ "
         "use_material_id=1 use_material_count=5 material_table_key=[0-9]+ material_id=12 material_count=1 "
         "current_money=2070 current_star=10 money=60 star=0",
         "ok", "2010/10", "!"},
        // What can't come of it does not.
        {combine(bud, {MaterialItem, 30, 50}), "ajax_AcquireMaterialForMaterial .*", "!", "2010/10"},
        {[&] {
             Skip(0); // the server's clock has stood still
             bridge.CombineInventoryItemWithCooltime(box, {InventoryItem, 7, 1}, Says("ok"));
         },
         "ajax_ChangeInventoryItemWithCooltime K use_item_id=15 use_item_count=1 use_money=100 use_star=0 "
         "get_reward_type=2 get_reward_id=7 get_reward_count=1 cooltime_id=15 endtime=1800",
         "ok", "1910/10", "!"},
        {[&] { bridge.CombineInventoryItemWithCooltime(box, {InventoryItem, 7, 1}, Says("ok")); },
         "ajax_ChangeInventoryItemWithCooltime .*", "!", "1910/10"},
    });
    // The box's item id, 15, is also the number of its timer. The stored end may lie a little
    // behind 1800 seconds from now, because some time has passed since the answer, but by less
    // than five seconds.
    EXPECT_EQ(DateTime::UtcNow().AddSeconds(1800).SecondsSince(rules.GetCoolTimeForEndTime(CooltimeType(15))) < 5,
              true);
    EXPECT_EQ(Items(17), 2);
    EXPECT_EQ(Items(7), 1);
    // 20 - 5 + 3 - 5 = 13; the refused combination took nothing.
    EXPECT_EQ(Materials(1), 13);
    // No page turns a material into a badge, so the bridge stops before sending and shows a box.
    EXPECT_EQ(Run(combine(bud, {Badge, 1, 1})), ""); // nothing is sent, and nobody waits
    EXPECT_EQ(boxes, "!");
    ExpectSame();
}

// First come the machines, which give one piece for time, coins or a ticket, then the store. Both
// sell through some of the same pages but deal differently with a wrong balance.
TEST_F(ItemBridges, MachinesAndStore) {
    // Item 7 is the ticket. Two of them allow exactly two draws below, and the third is refused.
    Own({{Currency, 1, 2000}, {Currency, 2, 30}, {InventoryItem, 7, 2}});
    Edit("INSERT INTO timers VALUES (?, 4, 0, 0, 0)"); // the lab is open
    GachaMachineServerBridge& machines = ServerBridges::gachaMachine;
    ShopStoreServerBridge& store = ServerBridges::shopStore;
    // This row of the table supplies the machine's prices: 200 coins, or one piece of item 7.
    const DataRow forest = db->GachaMachineData["1"];
    const RewardItemInfo dew{MaterialItem, 2, 1}, can{InventoryItem, 140, 1};
    DataRows goods;
    // The order matters, as buy chooses by position: 0 is the row with id 2 and 1 the row with id
    // 14.
    for (const char* id : {"2", "14"}) goods.push_back(Row("db_store_item", "id", id));
    // The index is copied since the action runs after buy has returned; goods and store are used
    // by reference.
    auto buy = [&](int index) {
        return [&, index] { store.BuyInventoryItem(goods, index, Says("ok"), Says("sync")); };
    };
    // The free draw starts timer 4 for 14400 seconds, four hours, and so the free can right after
    // it is refused: material and item share the timer. Paid draws do not wait for it. Two of them
    // bring the coins from 2000 to 1600, and the tickets leave the balance alone.
    Play({
        {[&] { machines.GainMaterialForCoolTime(dew, Says("ok"), Says("no")); },
         "ajax_GainMaterialForCooltime K material_table_key=[0-9]+ material_id=2 material_count=1 cooltime_id=4 "
         "endtime=14400",
         "ok", "2000/30", "no!"},
        {[&] { machines.GainInventoryForCoolTime(can, Says("ok"), Says("no")); },
         "ajax_GainInventoryForCooltime K item_id=140 item_count=1 cooltime_id=4 endtime=14400", "no!", "2000/30"},
        {[&] { machines.AcquireMaterialForCurrency(forest, dew, Says("ok"), Says("no")); },
         "ajax_AcquireMaterialForCurrency K current_star=30 current_money=2000 star=0 money=200 "
         "material_table_key=[0-9]+ material_id=2 material_count=1 endtime=14400",
         "ok", "1800/30", "no!"},
        {[&] { machines.BuyInventoryItem(forest, can, Says("ok"), Says("no")); },
         "ajax_BuyInventoryItem K use_star=0 use_money=200 item_id=140 item_count=1", "ok", "1600/30", "no!"},
        {[&] { machines.AcquireMaterialForItem(forest, dew, Says("ok"), Says("no")); },
         "ajax_AcquireMaterialForItem K current_item_count=2 item_table_key=[0-9]+ item_id=7 item_count=1 "
         "material_table_key=[0-9]+ material_id=2 material_count=1",
         "ok", "1600/30", "no!"},
        {[&] { machines.ChangeInventoryItemToInventoryItem(forest, can, Says("ok"), Says("no")); },
         "ajax_ChangeInventoryItemToInventoryItem K use_item_id=7 use_item_count=1 get_item_id=140 get_item_count=1 "
         "use_money=0 use_star=0",
         "ok", "1600/30", "no!"},
        // The tickets are used up.
        {[&] { machines.AcquireMaterialForItem(forest, dew, Says("ok"), Says("no")); },
         "ajax_AcquireMaterialForItem .*", "no!", "1600/30"},
        // The books differ: they are set right, and the player may try again.
        {[&] {
             // Only memory is falsified. The bridge itself fetches the currency after the refusal
             // and puts 1600 back, but the purchase counts as failed.
             memory.UserData.userCoin = 9999;
             machines.AcquireMaterialForCurrency(forest, dew, Says("ok"), Says("no"));
         },
         "ajax_AcquireMaterialForCurrency .*\najax_GetCurrency K", "no!", "1600/30"},
    });
    // Material 2 came once for time, once for coins and once for a ticket. The two cans were added
    // to the five that the player had.
    EXPECT_EQ(std::to_string(Materials(2)) + " " + std::to_string(Items(140)), "3 7");
    ExpectSame();

    // The store shows a box on success as well, hence "ok!". Ten cans cost 8 stars, 30 - 8 = 22,
    // and five pieces of material 2 cost 350 coins, 1600 - 350 = 1250.
    Play({
        {buy(0), "ajax_BuyInventoryItem K use_star=8 use_money=0 item_id=140 item_count=10", "ok!", "1600/22", "!"},
        {buy(1),
         "ajax_AcquireMaterialForCurrency K current_star=22 current_money=1600 star=0 money=350 "
         "material_table_key=[0-9]+ material_id=2 material_count=5 endtime=60",
         "ok!", "1250/22", "!"},
        {[&] {
             // Unlike the machines, the store sends no second request: it calls the sync callback
             // and leaves 9999 in memory. The next row fetches the currency, without which
             // ExpectSame would find a difference.
             memory.UserData.userCoin = 9999;
             buy(1)();
         },
         "ajax_AcquireMaterialForCurrency .*", "sync", "9999/22"},
        {[&] { store.GetCurrencyData(Says("ok")); }, "ajax_GetCurrency K", "ok", "1250/22", "!"},
        {[&] { store.GetInventoryData(Says("ok")); }, "ajax_GetInventoryValue K item_table_key=[0-9]+ item_id=140",
         "ok", "1250/22", "!"},
    });
    ExpectSame();
    // No more than the bag holds.
    memory.LoadMaterialItem.Set(2, 998);
    // Five more would make 1003. The bridge sees this for itself, so no request goes out and the
    // player gets a box.
    EXPECT_EQ(Run(buy(1)), "");
    EXPECT_EQ(boxes, "!");
}

// The list of goods is loaded, two packages are bought, and the list is loaded again to see what
// is still on offer.
TEST_F(ItemBridges, PackagesAndPasses) {
    // The stars are chosen so that package 1 for 10 and package 2 for 300 can both be paid once:
    // 320, 310, 10.
    Own({{Currency, 2, 320}});
    ShopStoreServerBridge& bridge = ServerBridges::shopStore;
    const ShopStore& store = *GameSystem::Instance().store;
    auto list = [&] { bridge.GetStoreData(Hears<ShopList_v5>("goods"), Says("no")); };
    // The number is copied into the action. The third callback gets a code from the server, so the
    // answers tell a refusal with a code, "1", from a plain failure, "no".
    auto buy = [&](int idx) {
        return [=, this, &bridge] {
            bridge.PurchaseOnServer(idx, "goods_" + std::to_string(idx), Says("ok"), Says("no"),
                                    [this](int code) { answers += std::to_string(code); });
        };
    };
    // Looks through the store's present list at every call, so it can be used before and after a
    // reload.
    auto sells = [&](int id) {
        return std::ranges::any_of(store.PackageShopDB, [id](const auto& goods) { return goods.id == id; });
    };
    Play({{list, "ajax_GetShopInfo_v5 UserKey=\\*\\*\\* market_type=[0-2]", "goods", "", "no"}});
    EXPECT_TRUE(sells(1) && sells(2) && !store.NormalShopDB.empty());
    // Package 1 costs 10 stars and brings 1000 coins. It is refused the second time with code 1,
    // and the balance stays. Package 2 may be bought again, but 10 stars do not pay its 300.
    Play({
        {buy(1),
         "ajax_Purchase_v5 ID= UUID=\\*\\*\\* UserKey=\\*\\*\\* Star=320 Heart=0 Money=300 Idx=1 IAPID=goods_1 "
         "MarketType=[0-2] ShopVersion=[0-9a-f]+",
         "ok!", "1300/310", "!"},
        {buy(1), "ajax_Purchase_v5 .*", "1"}, // once for each player
        {buy(2), "ajax_Purchase_v5 .*", "ok!", "1300/10"},
        {buy(2), "ajax_Purchase_v5 .*", "no"}, // too dear
    });
    EXPECT_TRUE(memory.VIP_Data.IsEnableVIP(1));
    // The end is copied before ExpectSame, so that it can be compared with what memory holds
    // afterwards. Being worked out from the seconds that remain, it may move a little, and less
    // than five seconds is accepted.
    const DateTime end = memory.VIP_Data.GetVIP(1)->expireDate;
    ExpectSame();
    EXPECT_LT(std::abs(memory.VIP_Data.GetVIP(1)->expireDate.SecondsSince(end)), 5);
    // Only a new list drops the package that can be bought once; the purchase alone is not what is
    // tested here.
    Run(list);
    EXPECT_FALSE(sells(1));
}

// Ladybugs and the town's present each bring something and then rest for their own time. The kind
// of gift decides the page, but the timer belongs to the visitor.
TEST_F(ItemBridges, Visitors) {
    GardenLadybugServerBridge& ladybugs = ServerBridges::gardenLadyBug;
    TownPresentServerBridge& town = ServerBridges::townPresent;
    const DataRow small = Row("db_ladybug_list", "id", "1000"), present = Row("db_ladybug_list", "id", "4000");
    // Small goes out as id=10. The big one is used below only for a claim that is refused.
    constexpr auto red = CooltimeType::LadyBug_Small, big = CooltimeType::LadyBug_Big;
    auto money = Hears<GainMoneyForCoolTimeResult>("money");
    auto star = Hears<GainStarForCoolTimeResult>("star");
    // The small ladybug pays 20 coins and rests for 600 seconds. A material asked of it at once is
    // refused although it goes to another page. The present in town has its own timer, 17, so its
    // star comes at the same time, and the balance is 320/11.
    Play({
        {[&] { ladybugs.GetCurrencyWithQueue(red, small, {Currency, 1, 20}, money, star, Says("no")); },
         "ajax_GainMoneyForCoolTime K id=10 item_id=1 endtime=600 gain_money=20", "money", "320/10", "no!"},
        // It has not been long enough.
        {[&] { ladybugs.GetMaterialItem(red, small, {MaterialItem, 1, 1}, {}, Says("no")); },
         "ajax_GainMaterialForCooltime K material_table_key=[0-9]+ material_id=1 material_count=1 cooltime_id=10 "
         "endtime=600",
         "no!", "320/10", "no!"},
        {[&] { town.GetCurrency(CooltimeType::Town_Present, present, {Currency, 2, 1}, money, star, Says("no")); },
         "ajax_GainStarForCoolTime K id=17 item_id=1 endtime=7200 gain_money=0 gain_star=1", "star", "320/11", "no!"},
    });
    // Two hours end the rest of the present, and that of the small ladybug with it, which the
    // queue below needs.
    Skip(7200);
    Play({{[&] {
               town.GetInventoryItem(CooltimeType::Town_Present, present, {InventoryItem, 13, 1},
                                     Hears<GainInventoryForCoolTimeResult>("ok"), Says("no"));
           },
           "ajax_GainInventoryForCooltime K item_id=13 item_count=1 cooltime_id=17 endtime=7200", "ok", "320/11",
           "no!"}});
    EXPECT_EQ(Items(13), 1);

    // One after the other, also behind a refusal and a callback that fails.
    Run([&] {
        ladybugs.GetCurrencyWithQueue(big, small, {Currency, 1, 9999}, money, star, Says("no"));
        ladybugs.GetCurrencyWithQueue(red, small, {Currency, 1, 35},
                                      [](auto&) { throw std::runtime_error("a callback's own trouble"); }, star, {});
        ladybugs.GetCurrencyWithQueue(red, small, {Currency, 1, 35}, money, star, Says("no"));
    });
    EXPECT_EQ(answers + boxes, "nono!!");
    EXPECT_EQ(Balance(), "355/11");
    ExpectSame();
}

// Badges and emoticons are bought through the same page and worn through the same page. The table
// buys first, since only what is owned can be put on.
TEST_F(ItemBridges, BadgesAndEmoticons) {
    Own({{Currency, 1, 2000}, {Currency, 2, 30}, {InventoryItem, 4, 1}});
    BadgeServerBridge& badges = ServerBridges::badge;
    RuvuveruvuServerBridge& shop = ServerBridges::ruvuveruvu;
    const DataRow emoticon = Row("db_equip_item", "item_id", "102");
    auto changed = Hears<ChangeBadgeResponse>("ok");
    // Badge 1 costs 20 of 30 stars, and badge 2 is refused afterwards. The one piece of item 4
    // does not buy badge 61 but is still there for badge 6, so a refusal has not used it up. The
    // emoticon takes 1500 coins and leaves 500. Badge 9 was never bought: ChangeBadgeItem shows a
    // box for it, whereas OfferBadgeItem only calls back.
    Play({
        {[&] { shop.BuyBadgeItem("1", Hears<BuyBadgeResponse>("ok"), Says("no")); },
         "ajax_BuyBadge K current_money=2000 current_star=30 badge_id=1 use_money=0 use_star=20", "ok", "2000/10",
         "no!"},
        {[&] { shop.BuyBadgeItem("2", Hears<BuyBadgeResponse>("ok"), Says("no")); }, "ajax_BuyBadge .*", "no!",
         "2000/10"},
        {[&] {
             shop.BuyBadgeItemWithInventoryItem(4, 1, "61", Hears<response_ChangeInventoryItemToBadgeItem>("ok"),
                                                Says("no"));
         },
         "ajax_ChangeInventoryItemToBadgeItem K use_inventory_item_id=4 use_inventory_item_count=1 get_badge_id=61 "
         "use_money=0 use_star=0",
         "no!", "2000/10", "no!"},
        {[&] {
             shop.BuyBadgeItemWithInventoryItem(4, 1, "6", Hears<response_ChangeInventoryItemToBadgeItem>("ok"),
                                                Says("no"));
         },
         "ajax_ChangeInventoryItemToBadgeItem .*", "ok", "2000/10"},
        {[&] { shop.BuyEmoticonItem(emoticon, Says("ok"), Says("no")); },
         "ajax_BuyBadge K current_money=2000 current_star=10 badge_id=102 use_money=1500 use_star=0", "ok", "500/10",
         "no!"},
        {[&] { badges.ChangeBadgeItem("102", "2", changed, Says("no")); },
         "ajax_ChangeBadge K badge_id=102 badge_slot_number=2", "ok", "500/10", "no!"},
        {[&] { badges.ChangeBadgeItem("6", "8", changed, Says("no")); },
         "ajax_ChangeBadge K badge_id=6 badge_slot_number=8", "ok", "500/10", "no!"},
        {[&] { badges.ChangeBadgeItem("9", "4", changed, Says("no")); }, "ajax_ChangeBadge .*", "no!", "500/10"},
        {[&] { badges.OfferBadgeItem("9", "4", Says("refused in silence")); }, "ajax_ChangeBadge .*",
         "refused in silence", "500/10"},
    });
    using Slot = UserData::EquipSlotType;
    // Slots 2 and 8 of the requests appear in memory as the main emoticon and the big ladybug. "0"
    // stands for an empty slot.
    EXPECT_EQ(memory.UserData.Equipped(Slot::MainEmoticon) + " " + memory.UserData.Equipped(Slot::LadyBugBig), "102 6");
    EXPECT_EQ(memory.UserData.Equipped(Slot::Sprinkler), "0");
    // The badges are forgotten first, so that the list below must come from the server. Badge 2
    // has to be missing from it, since its purchase was refused.
    memory.LoadBadgeInventory.clear();
    Play({{[&] { badges.GetBadgeInventoryList(Says("ok"), Says("no")); }, "ajax_GetBadgeInventoryList U", "ok",
           "500/10", "no!"}});
    EXPECT_TRUE(rules.LoadEquipInven(1) && rules.LoadEquipInven(6) && rules.LoadEquipInven(102));
    EXPECT_FALSE(rules.LoadEquipInven(2));
}

// Skins of the garden and of the town's towers are refused, bought, put on and read back. Most
// rows use what the row before has changed.
TEST_F(ItemBridges, SkinsAndTowers) {
    Own({{Currency, 1, 7000}, {Currency, 2, 25}});
    SkinServerBridge& skins = ServerBridges::gardenTownSkin;
    // Here the callback itself puts the reply into memory. The bridge hands it over, and without
    // UpdateSkinInfo the game would not show the new skin.
    auto change = [&](bool night, SkinType type, const char* pot, const char* skin) {
        return [=, this, &skins] {
            skins.UpdateServerSkinData(
                night, type, pot, skin,
                [&](response_update_garden_skin& reply) {
                    memory.UpdateSkinInfo(reply);
                    answers += "ok";
                },
                Says("no"));
        };
    };
    TowerSkinManager& town = *PublicManager::Instance().towerManager;
    // The towers' calls have one callback with a yes or no, which is turned into the same words as
    // elsewhere.
    auto done = [&](bool is) { answers += is ? "ok" : "no"; };
    // The background is refused until it is bought for 6000 coins. Skins are bought as seeds are,
    // with 600 added to the number, so skin 2 is illust_id=602. The place depends on the type: a
    // background goes to location 1 and the rotating pot to 0, whatever pot was named, while an
    // ordinary pot keeps its number. Of 25 towers only the first 20 are sent. A tower's skin loses
    // what stands before "tw_", and an empty text takes it off.
    Play({
        {change(false, SkinType::GardenBG, "3", "2"),
         "ajax_UpdateGardenSkins K day_night=0 skin_type=1 skin_location=1 skin_id=2", "no!", "7000/25", "no!"},
        {[&] {
             skins.BuySkinItem({CurrnecyType::Coin, 6000}, db->SkinData.DataWithID["2"], Says("ok"), Says("no"),
                               Says("sync"));
         },
         "ajax_BuyIllust K current_money=7000 current_star=25 illust_id=602 money=6000 star=0", "ok", "1000/25", "no!"},
        {change(false, SkinType::GardenBG, "3", "2"), "ajax_UpdateGardenSkins .*", "ok", "1000/25"},
        {change(true, SkinType::Pot, "4", "0"),
         "ajax_UpdateGardenSkins K day_night=1 skin_type=3 skin_location=4 skin_id=0", "ok", "1000/25"},
        {change(true, SkinType::Pot, "1", "31"), "ajax_UpdateGardenSkins .*", "no!"}, // comes with sixty creatures
        {change(true, SkinType::RotationPot, "4", "35"),
         "ajax_UpdateGardenSkins K day_night=1 skin_type=3 skin_location=0 skin_id=35", "ok", "1000/25"},
        {[&] {
             memory.GardenSkinInfo = {};
             skins.GetServerSkinData(Says("ok"), Says("no"));
         },
         "ajax_GetGardenSkinsData U", "ok", "1000/25", "no!"},
        {[&] { town.UpdateTowerList(std::vector<std::string>(25, "1"), done); },
         "ajax_UpdateTowerList K seed_list=\\[1(,1){19}\\]", "ok", "", "no"},
        {[&] { town.UpdateTowerList({"-1"}, done); }, "ajax_UpdateTowerList K seed_list=\\[-1\\]", "ok"},
        {[&] { town.UpdateTowerList({"3", "0", "5"}, done); }, "ajax_UpdateTowerList K seed_list=\\[3,0,5\\]", "ok"},
        {[&] { town.GetTowerList(done); }, "ajax_GetTowerList U", "ok", "", "no"},
        {[&] { town.UpdateTowerSkin("3", "night_day_tw_1_2", done); },
         "ajax_UpdateTowerSeedSkin K seed_id=3 seed_skin=tw_1_2", "ok", "", "no"},
        {[&] { town.UpdateTowerSkin("5", "day_tw_2_3", done); }, "ajax_UpdateTowerSeedSkin .*", "no"}, // not bought
        {[&] { town.UpdateTowerSkin("3001", "day_tw_1_3", done); }, "ajax_UpdateTowerSeedSkin .*", "ok"},
        {[&] { town.UpdateTowerSkin("3001", "", done); }, "ajax_UpdateTowerSeedSkin K seed_id=3001 seed_skin=", "ok"},
        {[&] {
             memory.TowerSkins.clear();
             town.GetTowerSkinsData(done);
         },
         "ajax_GetTowerSeedSkinList U", "ok", "", "no"},
    });
    // This is the last list that was sent; its 0 in the middle is kept, so the towers do not move
    // up.
    EXPECT_THAT(memory.TowerList, ElementsAre("3", "0", "5"));
    // The skins were cleared and loaded again. Seed 3001 is missing because its skin was taken
    // off, and seed 5 because its skin was refused.
    EXPECT_THAT(memory.TowerSkins, ElementsAre(Pair("3", "tw_1_2")));
    // Day and night are kept apart. Both values come from the server, for the garden's skins were
    // emptied before they were loaded.
    EXPECT_EQ(memory.GardenSkinInfo.day.background_1, 2);
    EXPECT_EQ(memory.GardenSkinInfo.night.pot_0, 35);

    // Enough is enough; with less the store is offered, and nothing sent.
    const DataRow cat = db->SkinData.DataWithID["29"];
    // The price equals the balance, 25 stars, and must still be accepted. Skin 29 goes as 629, and
    // no star is left.
    EXPECT_EQ(Run([&] { skins.BuySkinItem({CurrnecyType::Star, 25}, cat, Says("ok"), Says("no"), Says("sync")); }),
              "ajax_BuyIllust K current_money=1000 current_star=25 illust_id=629 money=0 star=25\n");
    EXPECT_EQ(answers + Balance(), "ok1000/0");
}

// A hunt has three steps: ask for the present creatures, draw six new ones if they are due, and
// report a finished hunt. Each slot can be finished once, and a new draw is needed for more.
TEST_F(ItemBridges, TreasureHunt) {
    TreasureHuntServerBridge& hunt = ServerBridges::treasureHunt;
    memory.UserData.avataVezezuID = 10001;
    Play({{[&] { hunt.GetTreasureHuntList(Says("ok"), Says("no")); }, "ajax_GetTreasureHuntStateList U", "ok", "300/10",
           "no!"}});
    // An empty list together with the mark for a reset tells the game that it has to draw.
    EXPECT_TRUE(memory.ResetTreasureGnarlet && memory.TreasureGnarletList.empty());
    std::string form = "ajax_ResetTreasureHunt U";
    // The first five slots take creatures of the types 3 to 5, while the sixth must be of type 5
    // and is added after the loop. Which creature comes is left to chance.
    for (int slot = 1; slot <= 5; ++slot)
        form += Format(" slot_{0}_gnarlet_type=[345] slot_{0}_gnarlet_id=[0-9]+", {slot});
    form += " slot_6_gnarlet_type=5 slot_6_gnarlet_id=[0-9]+";
    Play({{[&] { hunt.ResetTreasureHunt(Says("ok"), Says("no")); }, form.c_str(), "ok", "300/10", "no"}});
    EXPECT_FALSE(memory.ResetTreasureGnarlet);
    // Kept to show that asking again brings back the same six and does not draw others.
    const auto drawn = memory.TreasureGnarletList;
    Run([&] { hunt.GetTreasureHuntList(Says("ok"), Says("no")); });
    // The loop below reads six entries, so the test has to stop here if there are fewer.
    ASSERT_EQ(memory.TreasureGnarletList.size(), 6u);
    for (size_t i = 0; i < 6; ++i) EXPECT_EQ(memory.TreasureGnarletList[i]->gnarlet, drawn[i]->gnarlet);

    TreasureHuntInfo info{
        .move_direction = std::vector<TreasureStep>(12), .get_box_result_coin = 40, .get_box_result_star = 1};
    // Material 2 is added twice and must be sent once with a count of 2. The materials come before
    // the item, though the item was added in between.
    TreasureRewards rewards;
    rewards.Add(MaterialItem, 2, 1);
    rewards.Add(InventoryItem, 140, 1);
    rewards.Add(MaterialItem, 7, 1);
    rewards.Add(MaterialItem, 2, 1);
    std::string rest;
    // The form has ten places for rewards. Three are used and the rest are sent as zeros.
    for (int n = 4; n <= 10; ++n) rest += Format(" reward_type_{0}=0 reward_id_{0}=0 reward_count_{0}=0", {n});
    // The box holds 40 coins but reward_money is 100, so the bridge adds 60 for the hunt. The
    // balance goes from 300/10 to 400/11.
    form =
        "ajax_CompleteTreasureHunt_v4 U treasure_hunt_slot_idx=1 treasure_hunt_gnarlet_type=3 "
        "treasure_hunt_gnarlet_id=1 use_star=0 use_inventory_item_id=0 use_inventory_item_count=0 reward_money=100 "
        "reward_star=1 reward_type_1=6 reward_id_1=2 reward_count_1=2 reward_type_2=6 reward_id_2=7 "
        "reward_count_2=1 reward_type_3=2 reward_id_3=140 reward_count_3=1" +
        rest;
    // The info is captured by reference, so the larger number of stars set further down goes out
    // with the same action.
    auto play = [&] { hunt.TreasureHunt(info, 0, rewards, Says("ok")); };
    // The same form is refused the second time, because the first slot is finished by then.
    Play({{play, form.c_str(), "ok", "400/11", "!"}, {play, form.c_str(), "!", "400/11"}});
    EXPECT_TRUE(memory.TreasureGnarletList[0]->is_complete);
    // Two counts in one number: two pieces of material 2 make 200, and the five cans with the one
    // found make 6.
    EXPECT_EQ(Materials(2) * 100 + Items(140), 206);
    info.get_box_result_star = 500; // more than the island holds
    // After a day a new draw is allowed. Slot 1 is open again, so the number of stars is left as
    // the reason for the refusal.
    Skip(86400);
    Run([&] { hunt.ResetTreasureHunt(Says("ok"), Says("no")); });
    Run(play);
    EXPECT_EQ(answers + boxes, "!");
    ExpectSame();
    Run([&] { hunt.ResetTreasureHunt(Says("ok"), Says("no")); }); // once a day
    EXPECT_EQ(answers + boxes, "no");
}

// One trip is started, shortened and cancelled, then the same one is made with a companion and
// completed. Coins and tickets are followed through both.
TEST_F(ItemBridges, Explorations) {
    // Item 3 is the ticket that shortens a trip. One is used at the start and one on the way, so
    // five become three.
    Own({{Currency, 1, 1000}, {InventoryItem, 3, 5}, {GnarletNormal, 3, 1}, {Explore, 3, 1}});
    VezezuServerBridge& bridge = ServerBridges::vezezu;
    Vezezu& trip = *GameSystem::Instance().vezezu;
    auto state = Hears<GetRunningExploreResult_v2>("state");
    const DataRow hill = db->VezezuData.VezezuListWithID["4"]; // 40 minutes
    // The player has no friend with this key and the helper is not marked as recommended, so the
    // server must refuse him.
    const HelpingFriend nobody{.friend_key = "12345", .avata_id = "10001", .reduce_time = 5};
    // Friends and tickets are copied into the action, as it runs later. Each ticket counts for ten
    // minutes.
    auto start = [&](std::vector<HelpingFriend> friends, int tickets) {
        return [&, friends, tickets] {
            bridge.StartExplore(hill, friends, tickets * 10, 0, {"", InventoryItem, 3, tickets}, Says("ok"));
        };
    };
    auto home = Hears<RequestCompleteExploreResult>("home");
    // The stranger's trip is refused and costs nothing. Alone, the player pays 80 coins, 1000 - 80
    // = 920. One ticket shortens the 2400 seconds of the hill by 600, so the time sent is a
    // four-digit number that begins with 1. Unused helpers are sent as zeros.
    Play({
        {[&] { bridge.GetRunningExploreState(state, Says("no")); }, "ajax_GetRunningExploreState_v2 U", "state",
         "1000/10", "noR"},
        {start({nobody}, 0),
         "ajax_start_explore_v3 K explore_id=4 help_money=20 use_money=80 use_star=0 is_unlimited_type=0 "
         "user_key_none_friend=0 user_avata_none_friend=0 user_key_friend_1=12345 user_avata_friend_1=10001 "
         "user_key_friend_2=0 user_avata_friend_2=0 user_key_friend_3=0 user_avata_friend_3=0 user_key_friend_4=0 "
         "user_avata_friend_4=0 explore_deltatime_second=[0-9]+ reward_item_type=1 reward_item_id=2 "
         "reward_item_count=5 event_key=0 use_inventory_item_id=0 use_inventory_item_count=0",
         "!", "1000/10", "!"},
        {start({}, 1),
         "ajax_start_explore_v3 .* explore_deltatime_second=1[0-9]+ .* use_inventory_item_id=3 "
         "use_inventory_item_count=1",
         "ok", "920/10"},
        {[&] { bridge.GetRunningExploreState(state, Says("no")); }, "ajax_GetRunningExploreState_v2 U", "state",
         "920/10"},
    });
    EXPECT_TRUE(trip.IsExploring && !trip.IsComplete);
    // The time is noted before the ticket shortens it. The whole state is copied too, because
    // completing the trip later needs one to hand over.
    const int left = trip.ExploreState().left_complete_in_second;
    GetRunningExploreResult_v2 running = trip.ExploreState();
    // Cancelling gives back 40 of the 80 coins, 920 + 40 = 960. There is no trip to cancel
    // afterwards, so the second try is refused and returns nothing.
    Play({
        {[&] { bridge.ReduceExploreTimeWithItem(600, 3, 1, Hears<response_explore_reduce_time_inventory>("ok")); },
         "ajax_explore_reduce_time_inventory K reduce_time=600 use_inventory_item_id=3 use_inventory_item_count=1",
         "ok", "920/10", "!"},
        {[&] { bridge.CancelExplore("4", 0, 40, 0, Says("ok"), Says("no")); },
         "ajax_CancelExplore_v2 K explore_id=4 explored_count=0 return_money=40 return_star=0", "ok", "960/10", "no!"},
        {[&] { bridge.CancelExplore("4", 0, 40, 0, Says("ok"), Says("no")); }, "ajax_CancelExplore_v2 .*", "no!",
         "960/10"},
    });
    // The ticket has taken exactly 600 seconds off the time that was noted.
    EXPECT_EQ(trip.ExploreState().left_complete_in_second, left - 600);
    EXPECT_FALSE(trip.IsExploring);
    EXPECT_EQ(Items(3), 3);

    // The key must belong to someone the server knows, so it is asked for. The avatar 30001 is the
    // test's own claim and is not expected to hold.
    const HelpingFriend neighbour{.friend_key = Recommended(), .avata_id = "30001"};
    HelpingFriend recommended = neighbour;
    recommended.choochun = true;
    Run(start({neighbour, recommended}, 0)); // nobody comes along twice
    EXPECT_EQ(answers + boxes, "!");
    // This start costs 80 coins again and brings the balance to 880, as the table below expects.
    Run(start({recommended}, 0));
    Run([&] { bridge.GetRunningExploreState(state, {}); });
    // The entry is read by position next, so there must be one.
    ASSERT_EQ(trip.ExploreState().helper_friend_list.size(), 1u);
    const auto& helper = trip.ExploreState().helper_friend_list[0];
    EXPECT_EQ(std::to_string(helper.user_key), neighbour.friend_key);
    // He hasn't met the creature that was named.
    EXPECT_TRUE(helper.avata == 10001 && !helper.nick.empty() && !helper.is_my_friend);
    // The trip is not over yet. Without stars the server refuses to complete it; the second call
    // pays one, 10 - 1 = 9, and brings the player home.
    Play({{[&] { bridge.ExploreComplete(running, hill, "0", home, Says("no")); },
           "ajax_CompleteExplore K explore_id=4 explored_count=0 is_unlimited_type=0 use_star=0 reward_item_type=1 "
           "reward_item_id=2 reward_item_count=5",
           "no!", "880/10", "no!"},
          {[&] { bridge.ExploreComplete(running, hill, "6", home, Says("no")); }, "ajax_CompleteExplore .*", "home",
           "880/9"}});
    EXPECT_TRUE(rules.LoadVezezuData(4));
    Run(start({}, 0)); // only once
    EXPECT_EQ(answers + boxes, "!");
    ExpectSame();
}

} // namespace
