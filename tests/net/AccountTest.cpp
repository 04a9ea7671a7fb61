/*
 * Runs the account requests against the fake server and checks what the player hears, which
 * identity is kept and how a login key runs out. Happens does the common work: it sets the reply,
 * sends the request, runs frames and returns the callbacks heard and the texts shown as one
 * string. Memory, the managers and the preferences are shared with the game code, so the tests
 * look there for what a reply has changed. What must survive a restart is wiped from memory and
 * loaded again.
 */
#include "FakeServer.h"
#include "core/AccountManager.h"
#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/store/Preferences.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"

namespace {

// Every text reads as its number.
struct Accounts : FakeServer {
    std::string order; // what happened: "+" success, "-" failure

    void SetUp() override {
        FakeServer::SetUp();
        auto texts = std::make_shared<QorDataAssetDB>(std::vector<std::string>{"id", "text"});
        // A box then shows the number of its text, which is what the tests compare. Text 3019
        // keeps its placeholders, because the countdown fills them in.
        for (int id : {23, 24, 25, 38, 173, 210, 211, 217, 3019, 3020, 3025, 3030, 8008, 9446})
            texts->Add({std::to_string(id), id == 3019 ? "{0} {1} {2}:{3}:{4}" : std::to_string(id)});
        QorDataAssetManager::Instance().UpdateDB(DBNames::TEXT, texts);
        TablesToFill().InitTextDB("kor");
        // Memory outlives the fixture, so what the last test's player left has to go.
        Memory::Instance().UserData = {};
        Memory::Instance().uuid = "old";
    }
    Action Good() {
        return [this] { order += '+'; };
    }
    Action Bad() {
        // Writes "early" if no box is open yet, so a "-" also proves that the player was told
        // before the caller heard of the failure.
        return [this] { order += boxes.empty() ? "early" : "-"; };
    }
    // Numbers of the texts shown, behind what the callbacks heard.
    std::string Happens(const std::string& reply, const Action& ask) {
        // A reply of 545 to CreateAccount gives "- 173": the failure callback, then the text of
        // the box. A result that starts with a space means that a box came up and no callback ran.
        order.clear();
        boxes.clear();
        Answer("<Reply>" + reply + "</Reply>");
        const int before = asked;
        ask();
        // Waits for the request to reach the server as well, so an ask that sends nothing fails
        // here.
        FramesUntil([&] { return asked > before && (!order.empty() || !boxes.empty()); });
        for (const Box& box : boxes) order += " " + box.text;
        return order;
    }
};

TEST_F(Accounts, ThePlayerHearsWhyNot) {
    AccountServerBridge& account = ServerBridges::account;
    UserData& user = Memory::Instance().UserData;
    auto reply = [](const std::string& record, int result) {
        return "<" + record + "><result>" + std::to_string(result) + "</result></" + record + ">";
    };
    for (auto [result, text] : {std::pair(545, "- 173"), {500, "- 210"}, {1, "- 211"}}) {
        EXPECT_EQ(Happens(reply("CreateAccountResult", result),
                          [&] { account.CreateAccount(AccountType::APPLE_ID, {{"id", "me"}}, Good(), Bad()); }),
                  text);
        // A refused account leaves the user as SetUp made him, without an ID and as a guest.
        EXPECT_EQ(user.userID, "");
        EXPECT_EQ(user.accountType, AccountType::GUEST);
    }
    auto login = [&](AccountType type) {
        // Writes the plain sign instead of using Bad(), so the order of box and callback is left
        // open here.
        return [&, type] { account.LoginWithBender({{"id", "me"}}, type, Good(), [this] { order += '-'; }); };
    };
    // The same code has a text for each type of account: 500 reads as 24 here and as 8008 for
    // APPLE_ID below.
    EXPECT_EQ(Happens(reply("AccountLoginResult", 500), login(AccountType::QORVANE)), "- 24");
    EXPECT_EQ(Happens(reply("AccountLoginResult", 504), login(AccountType::QORVANE)), "- 25");
    EXPECT_EQ(Happens(reply("AccountLoginResult", 500), login(AccountType::APPLE_ID)), "- 8008");
    // This request takes no failure callback, so the box is all there is to hear.
    EXPECT_EQ(Happens("<result>501</result>",
                      [&] { account.RegistAccountWithBender({{"id", "x"}}, AccountType::APPLE_ID, Good()); }),
              " 211");
    EXPECT_EQ(Happens(reply("DeleteAccountResult", 2), [&] { account.DeleteAccount(Good()); }), " 38");
    EXPECT_EQ(Memory::Instance().uuid, "old"); // nothing was lost by all that
}

TEST_F(Accounts, WhatTheServerConfirmsIsTheIdentity) {
    AccountServerBridge& account = ServerBridges::account;
    Memory& memory = Memory::Instance();
    // The key is 2 to the power of 53 plus 1, which a double can't hold, and the service key is
    // the largest unsigned 64-bit number. Any detour through a floating or signed type would
    // change them before they are compared below.
    const std::string identity =
        "<uuid>new</uuid><key>9007199254740993</key><service_key>18446744073709551615"
        "</service_key>";
    auto logIn = [&] {
        return Happens("<result>0</result><AccountLoginResult>" + identity + "</AccountLoginResult>",
                       [&] { account.LoginWithBender({{"id", "me"}}, AccountType::QORVANE, Good(), Bad()); });
    };
    // What the last player had goes with him, the device's settings stay; the same one finds his things again.
    auto play = [&] {
        // Leaves one trace in memory and one in the preferences, as both have to go with the
        // player.
        memory.CoolTimeDatas[CooltimeType::Pot_1] = {};
        MainSystem::Instance().SaveRecommendFriendData({"friend"});
    };
    play();
    Save::SaveBool(SaveKeyName::SET_TABLE_FIX, true);
    // The identity changes from "old" to "new", so the timer and the friend are dropped, while the
    // table setting stays.
    EXPECT_EQ(logIn(), "+");
    EXPECT_EQ(memory.UserData.accountType, AccountType::QORVANE);
    EXPECT_EQ(memory.UserData.userID, "me");
    EXPECT_TRUE(memory.CoolTimeDatas.empty());
    EXPECT_FALSE(MainSystem::Instance().LoadRecommendFriendData());
    EXPECT_TRUE(Load::LoadBool(SaveKeyName::SET_TABLE_FIX, false));
    play();
    memory.uuid.clear(); // the garden was opened elsewhere
    // The server names the same identity again. The timer and the friend stay, so the comparison
    // can't rest on the uuid in memory, which is empty at this point.
    EXPECT_EQ(logIn(), "+");
    EXPECT_EQ(memory.CoolTimeDatas.size(), 1u);
    EXPECT_TRUE(MainSystem::Instance().LoadRecommendFriendData());
    // Emptied first, so the values below can only come from what was saved.
    memory.uuid = memory.userkey = memory.svkey = "";
    MainSystem::Instance().LoadUUID();
    EXPECT_EQ(memory.uuid + " " + memory.userkey + " " + memory.svkey, "new 9007199254740993 18446744073709551615");

    // Two links under way: each gets its own account's name.
    Answer("<Reply><result>0</result></Reply>");
    std::string names;
    // Reads the shared user ID at the moment of the callback, so each link has to set its own name
    // just before it reports.
    auto note = [&] { names += memory.UserData.userID + " "; };
    account.RegistAccountWithBender({{"id", "one"}}, AccountType::APPLE_ID, note);
    account.RegistAccountWithBender({{"id", "two"}}, AccountType::GAME_CENTER, note);
    // "one " and "two " have four characters each, so 8 means that both have reported.
    FramesUntil([&] { return names.size() == 8; });
    // The two requests run side by side and may be answered in either order.
    EXPECT_TRUE(names == "one two " || names == "two one ") << names;
}

// One that is gone tomorrow would shut out the device that the player comes from, or lose him the garden he has here.
TEST_F(Accounts, AnIdentityThatCannotBeKeptIsNotUsed) {
    AccountServerBridge& account = ServerBridges::account;
    Memory& memory = Memory::Instance();
    MainSystem& main = MainSystem::Instance();
    // The starting point has to be stored, not just set in memory, because LoadUUID is to bring it
    // back further down.
    ASSERT_TRUE(main.SaveUUID("old", "1", memory.svkey = "2"));
    main.SaveRecommendFriendData({"friend"});
    auto reply = [](const std::string& name) {
        return "<result>0</result><" + name + "><uuid>new</uuid><key>3</key><service_key>4</service_key></" + name +
               ">";
    };
    auto useKey = [&] {
        return Happens(reply("response_LoginWithTemporaryKey"),
                       [&] { account.LoginWithLoginkey("KEY", Good(), Bad()); });
    };
    // The preferences are open under the same path without the ending. A folder of this name
    // stands in the way of their writing.
    const std::filesystem::path full = std::filesystem::path(testing::TempDir()) / "plumwick-net.writing";
    std::filesystem::create_directory(full); // nothing can be written
    // The server has agreed, yet the call ends as a failure, because the new keys couldn't be
    // stored.
    EXPECT_EQ(useKey(), "- 9446");
    EXPECT_EQ(Happens(reply("AccountLoginResult"),
                      [&] { account.LoginWithBender({{"id", "me"}}, AccountType::QORVANE, Good(), Bad()); }),
              "- 9446");
    order.clear();
    const int before = asked;
    // A guest's keys are tested for storage before anything is sent. The failure comes within the
    // call itself, without a frame, and the server hears nothing.
    account.CreateAccount(AccountType::GUEST, {{"nick", "Plum"}}, Good(), Bad());
    EXPECT_EQ(order, "-");
    EXPECT_TRUE(requester->IsIdle() && asked == before) << "the name stays free";
    main.LoadUUID();
    // Neither of the failed attempts has touched the stored identity or the friend that goes with
    // it.
    EXPECT_EQ(memory.uuid + memory.userkey + memory.svkey, "old12");
    EXPECT_TRUE(main.LoadRecommendFriendData());

    // The garden was opened elsewhere: until the next start the old keys are gone all the same.
    EXPECT_EQ(Happens("<result>503</result>", [&] { account.CheckBlockUser({}); }).substr(0, 1), " ");
    main.LoadUUID();
    EXPECT_FALSE(main.CheckUUID());
    // Plays the restart that follows such an answer before the requester is used again.
    requester->SceneLoaded("5_restart");

    std::filesystem::remove(full);
    EXPECT_EQ(useKey(), "+");
    // Opens the file anew, so "new34" has to come from the disk and not from values still held in
    // memory.
    engine::thePreferences.Open(std::filesystem::path(testing::TempDir()) / "plumwick-net");
    main.LoadUUID();
    EXPECT_EQ(memory.uuid + memory.userkey + memory.svkey, "new34");
    // Another identity has moved in, so the former player's friend is gone.
    EXPECT_FALSE(main.LoadRecommendFriendData());
}

TEST_F(Accounts, ALoginKeyCountsDownUntilItExpires) {
    EXPECT_TRUE(AccountManager::Instance().Expired);
    const std::string given =
        "<result>0</result><response_GetTemporaryLoginKey><TemporaryLoginKey>KEY"
        "</TemporaryLoginKey><DaysToExpire>3</DaysToExpire></response_GetTemporaryLoginKey>";
    // The device sleeps over the first, for longer than it lasts.
    asked = 0;
    // The clock jumps four days between the request and its answer. A key of three days has then
    // run out on arrival, so a second one is asked for before success is reported, which makes two
    // requests.
    EXPECT_EQ(Happens(given,
                      [&] {
                          ServerBridges::account.GenerateLoginKey(Good(), Bad());
                          theClock.Skip(4 * 86400);
                      }),
              "+");
    EXPECT_EQ(asked, 2);
    std::vector<std::string> lines;
    int ends = 0;
    AccountManager* manager = &AccountManager::Instance();
    // Collects every line, and counts apart from that how often the end is announced.
    auto listen = [&](std::string text, bool expired) {
        lines.push_back(text);
        ends += expired;
    };
    manager->LoadLoginKeyLocalData(listen);
    FramesUntil([&] { return lines.size() == 3; });
    // The key, then days, hours, minutes and seconds without leading zeros. The next line is one
    // second later, so the day breaks up into 23:59:59.
    EXPECT_EQ(lines[0], "KEY 3 0:0:0");
    EXPECT_EQ(lines[1], "KEY 2 23:59:59");
    // The frames that follow would bring more lines if the countdown were still running.
    manager->StopUpdateLoginKeyInfo();
    for (int i = 0; i < 10; ++i) Frame();
    EXPECT_EQ(lines.size(), 3u);

    // The key outlives the program, and its end comes once; where the player has flown in the meantime doesn't matter.
    auto isExpiredIn = [&](const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
        manager->GetNode().Destroy();
        Frame();
        manager = &AccountManager::Instance();
        return manager->Expired;
    };
    // One hour is left. The two zones lie 17 hours apart, nine east and eight west of UTC, so an
    // end kept in local time would be missed by far more than that.
    theClock.Skip(3 * 86400 - 3600);
    EXPECT_FALSE(isExpiredIn("KST-9"));
    EXPECT_FALSE(isExpiredIn("PST8"));
    EXPECT_EQ(manager->LoginKey(), "KEY");
    // Goes one hour past the end.
    theClock.Skip(2 * 3600);
    EXPECT_TRUE(isExpiredIn("PST8"));
    // Turns the clock back so that the key can run out a second time, now from an end in the old
    // form.
    theClock.Skip(-3 * 86400);
    // An earlier version kept the end in the device's own time.
    MainSystem::Instance().SaveLocal_String(
        SaveKeyName::LOGINKEY_EXPIRE_TIME,
        QorExtensions::ToDateTime2String(DateTime::FromTicks(DateTime::UtcNow().AddHours(1).ToLocal().Ticks())));
    // The stored end is one hour ahead, written in PST8, eight hours behind UTC. Taken for UTC it
    // would be seven hours past, and the key would count as expired.
    EXPECT_FALSE(isExpiredIn("PST8"));
    unsetenv("TZ");
    tzset();
    manager->LoadLoginKeyLocalData(listen);
    theClock.Skip(3 * 86400);
    for (int i = 0; i < 10; ++i) Frame();
    EXPECT_EQ(lines.back(), "3020");
    // Ten frames have run since the end was passed, but it is announced a single time.
    EXPECT_EQ(ends, 1);
    EXPECT_TRUE(manager->Expired);
}

} // namespace
