/*
 * Checks the requester against the fake server: the codes for unreadable replies, retries and
 * their dialog, silent requests, the order of requests that touch the same values, and timeouts.
 * Further tests follow replies into the game's state, such as sold items, the list of houses and
 * the server's clock. Most of them set an answer, send requests and run frames until a counter or
 * a box shows the outcome. The game's singletons are shared, so tests set the values they compare
 * and undo what would hold up the next.
 */
#include "FakeServer.h"
#include "collection/Inventory.h"
#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "net/AccountServerBridge.h"
#include "net/CooltimeServerBridge.h"
#include "net/ServerBridges.h"
#include "net/ServerTime.h"
#include "town/TowerSkinManager.h"
#include "ui/UIControl.h"
#include "wire/Pages.h"
#include "wire/records/AccountRecords.h"
#include "wire/records/CooltimeRecords.h"

namespace {

// The fake server answers every path alike, so this page stands for any that has no special rule.
constexpr const char* page = Pages::ajax_GetAccountInfo_v2;

struct Requester : FakeServer {
    // Asks as a screen would that waits for the answer. The counter is held by reference, so it
    // has to live until the last reply is in.
    void Ask(int& answers) {
        requester->RequestForStructured<AccountInfo_v2>(page, Form()("a", 1),
                                                        Awaited([&](AccountInfo_v2&) { ++answers; }));
    }
};

const std::string good =
    "<Reply><AccountInfo_v2><result>-1</result><accountID>mina</accountID></AccountInfo_v2></Reply>";

TEST_F(Requester, ARefusalIsAnAnswerToo) {
    Answer(good);
    std::string id;
    requester->RequestForStructured<AccountInfo_v2>(page, Form(), [&](AccountInfo_v2& reply) {
        EXPECT_EQ(reply.result, -1);
        id += reply.accountID;
    });
    FramesUntil([&] { return !id.empty(); });
    // Goes on for a while after the answer: a second call would make the ID "minamina".
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_EQ(id, "mina");
    EXPECT_TRUE(boxes.empty());
}

TEST_F(Requester, EachFailureHasItsCode) {
    struct Case {
        const char* answer;
        int status;
        // The code expected from each of the three ways to ask, which differ in how much of the
        // reply they need.
        int structured, raw, resultOnly; // 0: an answer
    } cases[] = {
        {"", 200, -13, -14, -12},
        {"no XML", 200, -13, -13, -12},
        {good.c_str(), 500, -10, -10, -10},
        {"<Reply><AccountInfo_v2/></Reply>", 200, -13, 0, -11},
        {"<Reply><result>x</result></Reply>", 200, -13, 0, -12},
        {"<Reply><result><b/></result></Reply>", 200, -11, 0, -11},
        {"<Reply><result>0</result></Reply>", 200, -13, 0, 0},
        {"<Reply><result>0</result><AccountInfo_v2><accountID><b/></accountID></AccountInfo_v2></Reply>", 200, -12, 0,
         0},
    };
    // A status of 500 wins over a body that is good. An empty text has a code of its own just for
    // the raw request. A result of "x" is fine as XML, so the raw request succeeds, while the one
    // that needs the number gets -12. A result with a child element instead of a text gives -11.
    for (const Case& each : cases) {
        Answer(each.answer, each.status);
        auto codeOf = [&](const auto& ask) {
            // Drops the failed request of the round before, which would otherwise still wait for
            // its retry.
            requester->SceneLoaded("5_restart"); // with the question from before
            boxes.clear();
            // 1 stands for "nothing heard yet", as none of the expected codes is positive.
            int code = 1;
            ask(code);
            FramesUntil([&] { return code != 1 || !boxes.empty(); });
            // A failure comes either as a box whose text is the code or, from RequestNoneData,
            // through the callback.
            return boxes.empty() ? code : std::atoi(boxes[0].text.c_str());
        };
        EXPECT_EQ(codeOf([&](int& code) {
                      requester->RequestForStructured<AccountInfo_v2>(page, Form(), [&](AccountInfo_v2&) { code = 0; });
                  }),
                  each.structured)
            << each.answer;
        EXPECT_EQ(codeOf([&](int& code) {
                      requester->RequestForm(page, Form(), [&](const engine::XmlDocument&) { code = 0; });
                  }),
                  each.raw)
            << each.answer;
        EXPECT_EQ(codeOf([&](int& code) {
                      requester->RequestNoneData(page, Form(), [&](int result, const std::string&) { code = result; });
                  }),
                  each.resultOnly)
            << each.answer;
    }
}

TEST_F(Requester, AnAnswersSecondsGoOnWhileTheDeviceSleeps) {
    Answer(
        "<Reply><result>0</result>"
        "<ChangeCoolTimeInfoResult><endtime>9000</endtime></ChangeCoolTimeInfoResult></Reply>");
    // The first 20 seconds are not taken off: after 10 the full 9000 remain, after 3600 it is 9000
    // - (3600 - 20) = 5420. A longer sleep than the time left gives 0 and nothing below it.
    for (const auto& [sleep, left] : {std::pair{10, 9000}, {3600, 5420}, {90000, 0}}) {
        // 0 is a valid answer here, so -1 marks that none has come.
        int heard = -1;
        requester->RequestForStructured<ChangeCoolTimeInfoResult>(
            page, Form(), [&](const ChangeCoolTimeInfoResult& reply) { heard = reply.endtime; });
        // Falls between the sending and the handling of the answer, so the time counts as the
        // reply's age.
        theClock.Skip(sleep);
        FramesUntil([&] { return heard >= 0; });
        EXPECT_NEAR(heard, left, 2) << sleep;
    }

    // Timers come without a record.
    Answer("<Reply><row id='5' resttime_scalar='9000' endtime_scalar_origin='9000' item_id='1'/></Reply>");
    for (const auto& [sleep, left] : {std::pair{3600, 5420}, {90000, 0}}) {
        bool heard = false;
        ServerBridges::cooltime.SyncCooltime([&] { heard = true; }, {}, false);
        theClock.Skip(sleep);
        FramesUntil([&] { return heard; });
        // The timer is kept as a point in time, so the seconds left are measured from now. Row 5
        // of the reply is the one for Pot_1.
        EXPECT_NEAR(MainSystem::GetCoolTimeForEndTime(CooltimeType::Pot_1).SecondsSince(DateTime::UtcNow()), left, 2);
    }
}

TEST_F(Requester, ThePlayerTriesAgainUntilOnlyARestartIsLeft) {
    Answer("", 500);
    int answers = 0;
    Ask(answers);
    // Each failed try opens one more box. The first four presses send the request again, the fifth
    // restarts the game.
    for (size_t attempt = 1; attempt <= 5; ++attempt) {
        FramesUntil([&] { return boxes.size() == attempt; });
        // The cover stays while the question is open, as the request isn't given up yet.
        EXPECT_TRUE(UIControl::IsShowLoadingUI());
        EXPECT_EQ(restarts, 0);
        boxes.back().press();
    }
    // Five tries and not six, because the last press doesn't send.
    EXPECT_EQ(asked, 5);
    EXPECT_EQ(restarts, 1);
    // Loading the restart scene takes the cover away and drops the request, without calling its
    // callback.
    requester->SceneLoaded("5_restart");
    EXPECT_FALSE(UIControl::IsShowLoadingUI());
    EXPECT_EQ(answers, 0);
}

TEST_F(Requester, OneQuestionForAllThatFailed) {
    Answer("", 500);
    int answers = 0, others = 0;
    Ask(answers);
    requester->RequestForm(page, Form(), [&](const engine::XmlDocument&) { ++others; });
    // Gives both requests time to fail, so that a second box would have come up by now.
    for (int i = 0; i < 10; ++i) Frame();
    ASSERT_EQ(boxes.size(), 1);
    Answer("<Reply><result>0</result><AccountInfo_v2/></Reply>");
    boxes[0].press();
    FramesUntil([&] { return answers == 1 && others == 1; });
    for (int i = 0; i < 5; ++i) Frame();
    // Two failed tries and two repeated ones: the single press sends both again.
    EXPECT_EQ(asked, 4);
    EXPECT_FALSE(UIControl::IsShowLoadingUI());
    EXPECT_EQ(boxes.size(), 1);
}

// What nobody has asked for, and all that its answers ask next, goes on in silence, however long the line is away.
TEST_F(Requester, WhatTheGameAsksOnItsOwnMakesNobodyWait) {
    Answer("", 500);
    int answers = 0;
    {
        // Marks the requests that are started while it lives. It is gone before the first frame,
        // yet the Ask inside the callback has to stay silent too, though it runs much later.
        const Unasked byItself;
        requester->RequestForStructured<AccountInfo_v2>(page, Form(), Awaited([&](AccountInfo_v2&) { Ask(answers); }));
    }
    const double since = theClock.Seconds();
    while (theClock.Seconds() < since + 600) Frame();
    const int alone = asked;
    // The line is down for 600 seconds, so 11 to 15 requests mean a try every 40 to 55 seconds or
    // so. A retry without a pause would send far more.
    EXPECT_GT(alone, 10);
    EXPECT_LT(alone, 16);
    EXPECT_TRUE(boxes.empty());
    EXPECT_FALSE(UIControl::IsShowLoadingUI());

    Answer("<Reply><result>0</result><AccountInfo_v2/></Reply>");
    // Allows another 100 seconds, as the next try comes when its own pause is over. The count goes
    // up just for the inner request, so two good replies are needed.
    while (answers == 0 && theClock.Seconds() < since + 700) {
        Frame();
        EXPECT_FALSE(UIControl::IsShowLoadingUI());
    }
    EXPECT_EQ(answers, 1);
}

TEST_F(Requester, WhoeverWaitsIsAskedForThatToo) {
    Answer("", 500);
    int silent = 0, answers = 0;
    {
        const Unasked byItself;
        Ask(silent);
    }
    FramesUntil([&] { return asked == 1; });
    for (int i = 0; i < 5; ++i) Frame();
    Ask(answers);
    // The silent request, the awaited one, and a new try of the silent one, as nobody has pressed
    // anything yet. There is still a single box.
    FramesUntil([&] { return boxes.size() == 1 && asked == 3; });
    Answer("<Reply><result>0</result><AccountInfo_v2/></Reply>");
    boxes[0].press();
    // One press brings both answers, including that of the request which showed no box itself.
    FramesUntil([&] { return silent == 1 && answers == 1; });
}

// Else what they bring would be counted twice, or undone.
TEST_F(Requester, WhatGoesByAllWaitsForWhatIsUnderWay) {
    Answer("<Reply><result>0</result></Reply>");
    struct Case {
        const char* page;
        Form form;
        // How many of the four requests reach the server before any answer is handled.
        int sentAtOnce;
        // The sign of the request that is answered last.
        char last;
    } cases[] = {{Pages::ajax_GetCurrency, {}, 2, 'c'},
                 {Pages::ajax_ReduceTime_v2, {}, 2, 'c'},
                 {Pages::ajax_BuyBadge, Form()("current_money", 1), 3, '$'},
                 {Pages::ajax_RegistSeedScore, {}, 3, '$'}};
    // There are two ways to wait. With GetCurrency and ReduceTime_v2 the two harvests go out, the
    // special page waits for them and the later request waits behind it, so 'c' is last. With
    // BuyBadge and RegistSeedScore the later request goes ahead, which makes three at once, and
    // '$' is last.
    for (const Case& each : cases) {
        asked = 0;
        std::string order;
        auto ask = [&](const char* asked, const Form& form, char sign) {
            // The sign is copied, as the parameter is gone by the time the answer comes; the order
            // string lives on outside.
            requester->RequestForm(asked, form, [&order, sign](const engine::XmlDocument&) {
                order += sign;
                // Stands for a harvest that changes the coins while the purchase is still waiting.
                Memory::Instance().UserData.userCoin = 7;
            });
        };
        Memory::Instance().UserData.userCoin = 1;
        ask(Pages::ajax_Harvest_v3, {}, 'a');
        ask(Pages::ajax_Harvest_v3, {}, 'b');
        ask(each.page, each.form, '$');
        ask(page, {}, 'c');
        // Lets requests reach the server without Poll, so no answer is handled that could release
        // a waiting one.
        engine::theHttp.Settle(5);
        EXPECT_EQ(asked, each.sentAtOnce) << each.page;
        FramesUntil([&] { return order.size() == 4; });
        EXPECT_EQ(order.back(), each.last) << each.page;
        // The form was filled with 1, but the harvests have set the coins to 7. The requester has
        // to put in the amount anew when it sends. Forms without that field must not gain it.
        EXPECT_EQ(sent["current_money"], each.form.Has("current_money") ? "7" : "") << "as it is by then";
    }
}

TEST_F(Requester, ARestartDropsWhatIsUnderWay) {
    Answer(good);
    int answers = 0;
    Ask(answers);
    // The server has the request by now, but its answer has not been handed over.
    engine::theHttp.Settle(5);
    requester->SceneLoaded("5_restart");
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_EQ(answers, 0);
}

TEST_F(Requester, TellsOnceALoginThatTheGardenIsOpenElsewhere) {
    Answer("<Reply><result>503</result><AccountInfo_v2/></Reply>");
    Memory::Instance().uuid = "old";
    int answers = 0;
    Ask(answers);
    Ask(answers);
    // Both requests are refused with 503, and the frames after the first box would show a second
    // one.
    FramesUntil([&] { return !boxes.empty(); });
    for (int i = 0; i < 5; ++i) Frame();
    ASSERT_EQ(boxes.size(), 1);
    boxes[0].press();
    EXPECT_EQ(restarts, 1);
    EXPECT_EQ(answers, 0);
    // The saved identity is given up as well, so the restart can't go on with the old one.
    EXPECT_FALSE(MainSystem::Instance().CheckUUID());
    requester->SceneLoaded("5_restart");

    Answer(
        "<Reply><result>0</result><response_LoginWithTemporaryKey><uuid>new</uuid><key>1</key>"
        "</response_LoginWithTemporaryKey></Reply>");
    bool isIn = false;
    // A login that succeeds makes the requester ready to tell of a 503 again, which the second box
    // below confirms.
    ServerBridges::account.LoginWithLoginkey("a key", [&] { isIn = true; }, {});
    FramesUntil([&] { return isIn; });
    Answer("<Reply><result>503</result><AccountInfo_v2/></Reply>");
    Ask(answers);
    FramesUntil([&] { return boxes.size() == 2; });
    // A static flag that would carry over into the next test.
    HttpRequester::wantsLogin = false;
}

TEST_F(Requester, ASilentServerIsGivenUp) {
    // Nobody takes connections from this socket's queue.
    int silent = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
    socklen_t size = sizeof address;
    ASSERT_EQ(bind(silent, reinterpret_cast<sockaddr*>(&address), size), 0);
    listen(silent, 16);
    // Port 0 lets the system choose, so the number has to be read back for the address.
    getsockname(silent, reinterpret_cast<sockaddr*>(&address), &size);
    Memory::Instance().serverUrl = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/";
    // Runs frames without Settle, as there is no reply to wait for, and measures the game's clock
    // instead of real time. It stops after 200 frames even if nothing happens.
    auto secondsUntil = [](const std::function<bool()>& done) {
        double start = theClock.Seconds();
        for (int i = 0; i < 200 && !done(); ++i) {
            theClock.BeginFrame();
            engine::theHttp.Poll();
            theStage.Frame();
        }
        return theClock.Seconds() - start;
    };
    int answers = 0, code = 0;
    Ask(answers);
    EXPECT_NEAR(secondsUntil([&] { return !boxes.empty(); }), 20, 1);
    // This is the code for a timeout, which happens to be written with the same digits as the
    // seconds above.
    EXPECT_EQ(boxes.at(0).text, "-20");
    // Three tries of ten seconds.
    requester->RequestNoneData(page, Form(), [&](int result, const std::string&) { code = result; });
    EXPECT_NEAR(secondsUntil([&] { return code != 0; }), 30, 2);
    EXPECT_EQ(code, -20);
    close(silent);
}

TEST_F(Requester, SellsWholeBundles) {
    Memory& memory = Memory::Instance();
    struct Case {
        RewardItemType type;
        // The kind of money that the item sells for, the reply, and the name of the form field
        // that carries the price.
        const char *currency, *answer, *price;
        int count, coins, stars;
    } cases[] = {
        {RewardItemType::InventoryItem, "1",
         "<r><result>0</result><response_ChangeInventoryItemToCurrency><use_item_id>2</use_item_id>"
         "<use_item_count>6</use_item_count><get_money>100</get_money></response_ChangeInventoryItemToCurrency></r>",
         "get_money", 6, 100, 0},
        {RewardItemType::InventoryItem, "2",
         "<r><result>0</result><response_ChangeInventoryItemToCurrency><use_item_id>2</use_item_id>"
         "<use_item_count>6</use_item_count><get_star>100</get_star></response_ChangeInventoryItemToCurrency></r>",
         "get_star", 6, 0, 100},
        {RewardItemType::MaterialItem, "-",
         "<r><result>0</result><SellMaterialResult><material_id>2</material_id><material_count>6</material_count>"
         "<money>100</money></SellMaterialResult></r>",
         "money", 6, 100, 0}};
    // A bundle of 3 costs 50, so 6 items are two bundles and bring 100. Taking the price for a
    // single item would make it 300.
    for (const Case& each : cases) {
        memory.UserData = {};
        // Both lists start with 9 of everything, so 3 of item 2 have to be left in the one that
        // was sold from.
        memory.LoadInventoryItem.list = memory.LoadMaterialItem.list = {{1, 1, std::vector<int32_t>(10, 9)}};
        const InvenItemData item{
            each.type,
            DataRow::New({{"id", "2"}, {"sell_price", "50"}, {"sell_count", "3"}, {"sell_price_type", each.currency}})};
        int sold = 0;
        boxes.clear();
        Answer(each.answer);
        Inventory::Sell(item, each.count, [&] { ++sold; });
        FramesUntil([&] { return sold > 0; });
        EXPECT_EQ(sent[each.price], "100");
        EXPECT_EQ(boxes.size(), 1);
        // Coins and stars are both compared, so money that lands in the wrong purse shows.
        EXPECT_EQ(memory.UserData.userCoin, each.coins);
        EXPECT_EQ(memory.UserData.userStar, each.stars);
        const DataSlotList& owned =
            each.type == RewardItemType::MaterialItem ? memory.LoadMaterialItem : memory.LoadInventoryItem;
        EXPECT_EQ(owned.Get(2), 9 - each.count);
    }
}

TEST_F(Requester, HousesComeFromReadableRepliesOnly) {
    using List = std::vector<std::string>;
    auto& houses = Memory::Instance().TowerList = {"7"};
    const std::string fine = "<result>0</result><error>0</error>";
    // The first reply has no result and the second no readable error number, so both leave the
    // list alone. In the good ones a slot that is negative, empty or no number is skipped, while 0
    // counts, and slot 20 is found behind a gap. The list isn't reset between the cases, so the
    // two that keep "7" have to come first.
    for (const auto& [reply, known] :
         {std::pair<std::string, List>{"<error>0</error><slot_1>3</slot_1>", {"7"}},
          {"<result>0</result><error>abc</error><slot_1>3</slot_1>", {"7"}},
          {fine + "<slot_1>-1</slot_1><slot_2>305</slot_2><slot_3>0</slot_3>", {"305", "0"}},
          {fine + "<slot_1>a</slot_1><slot_2/><slot_20>5</slot_20>", {"5"}}}) {
        Answer("<Reply>" + reply + "</Reply>");
        std::optional<bool> done;
        PublicManager::Instance().towerManager->GetTowerList([&](bool is) { done = is; });
        FramesUntil([&] { return done.has_value(); });
        // A list other than the starting one also means that success is expected, so no good reply
        // here may bring just house 7.
        EXPECT_EQ(done, known != List{"7"}) << reply;
        EXPECT_EQ(houses, known) << reply;
    }
}

TEST_F(Requester, TheServersClockGoesOnByItself) {
    auto timeReply = [](int result) {
        return Format(
            "<Reply><GetServerTimeResult><result>{0}</result>"
            "<server_datetime>2030-01-02T03:04:05</server_datetime></GetServerTimeResult></Reply>",
            {result});
    };
    const DateTime told(2030, 1, 2, 3, 4, 5), standIn = ServerClock::Now();
    EXPECT_LT(standIn, told);
    int answers = 0;
    Answer(timeReply(0));
    // Both callers ask before any answer is in, and both have to hear the same time.
    for (int caller = 0; caller < 2; ++caller)
        SyncServerTime([&](bool ok, DateTime time) { answers += ok && time == told; });
    FramesUntil([&] { return answers == 2; });
    const double since = theClock.Seconds();
    while (theClock.Seconds() < since + 5) Frame();
    EXPECT_NEAR(ServerClock::Now().SecondsSince(told), 5, 1);

    Answer(timeReply(1));
    // Each step adds to another decimal place, 2 + 10 here and 100 next, so a callback that ran
    // twice would miss the awaited sum.
    SyncServerTime([&](bool ok, DateTime) { answers += ok ? 0 : 10; });
    FramesUntil([&] { return answers == 12; });
    // A refusal leaves the time that is already known in place.
    EXPECT_GT(ServerClock::Now(), told);

    // Each try has its own age, however long the player waited before "Try again".
    Answer("", 500);
    SyncServerTime([&](bool, DateTime) { answers += 100; });
    FramesUntil([&] { return !boxes.empty(); });
    theClock.Skip(60);
    Answer(timeReply(0));
    asked = 0;
    // Counted from the first try the answer would be over a minute old and asked for again. One
    // request shows that its age starts with the press.
    boxes[0].press();
    FramesUntil([&] { return answers == 112; });
    EXPECT_EQ(asked, 1);

    // An answer that is under way at midnight tells yesterday's time; one that was asked for in the new day doesn't.
    ServerClock& clock = *PublicManager::Instance().serverClock;
    clock.Set(DateTime(2030, 1, 2, 23, 59, 55), theClock.Seconds());
    SyncServerTime([&](bool, DateTime) { answers += 1000; });
    // Takes the clock from five seconds before midnight to five seconds after it, while the
    // request is under way.
    theClock.Skip(10);
    FramesUntil([&] { return answers == 1112; });
    // One from the step before, the one sent before midnight and its repetition.
    EXPECT_EQ(asked, 3);
    clock.Set(DateTime(2030, 1, 3), theClock.Seconds());
    SyncServerTime([&](bool, DateTime) { answers += 10000; });
    FramesUntil([&] { return answers == 11112; });
    // Asked for at the very start of the new day, the answer is taken at once, so just one request
    // is added.
    EXPECT_EQ(asked, 4);
}

} // namespace
