#include <thread>

#include "GameServerTest.h"
#include "wire/records/FlowerRecords.h"
#include "wire/records/SeedRecords.h"

namespace {

Form HarvestForm(Form form, int flower, int now, int next, int seconds) {
    return form("pod_id", flower)("harvest_id", now)("harvest_rare", 0)("inc_money", 3)("next_rare", 0)(
        "next_id", next)("next_endTime_scalar", seconds)("next_seed_type", 0);
}

TEST_F(GameServerTest, OnlyItsOwnerOpensAGarden) {
    Form me = NewPlayer(), other = NewPlayer();
    EXPECT_EQ(Result(Pages::ajax_CheckValidate, me), 0);
    Form forged = Form()("uuid", me["uuid"])("user_key", other["user_key"]);
    for (const Form& form : {forged, Form()("uuid", me["uuid"])})
        EXPECT_EQ(Result(Pages::ajax_GetCurrency, form), ErrorNumber::IsExistAccountFromUUID);
    for (const Form& form : {Form(), Form()("uuid", "' OR 1=1 --")("user_key", "")})
        EXPECT_EQ(Result(Pages::ajax_GetCurrency, form), ErrorNumber::NotExistAccountFromUUID);
}

TEST_F(GameServerTest, AnAccountOpensTheGardenElsewhere) {
    Form me = NewPlayer(), other = NewPlayer();
    auto link = [](Form form, const char* id) {
        return form("type", 2)("id", id)("Password", "secret")("Question", "q%20")("Answer", "blue");
    };
    auto login = [](const char* id, const char* password) { return Form()("type", 2)("id", id)("Password", password); };
    EXPECT_EQ(Result(Pages::ajax_RegistAccount, link(me, "mina")), 0);
    EXPECT_EQ(Result(Pages::ajax_RegistAccount, link(me, "mina")), 0); // sent again
    EXPECT_EQ(Result(Pages::ajax_RegistAccount, link(other, "mina")), ErrorNumber::NotExistAccountFromID);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("nobody", "secret")), ErrorNumber::NotExistAccountFromID);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("mina", "wrong")), ErrorNumber::WrongPassword);

    Form there = Identity(Get<AccountLoginResult>(Pages::ajax_AccountLogin, login("mina", "secret")));
    EXPECT_EQ(there["uuid"], me["uuid"]);
    EXPECT_EQ(Result(Pages::ajax_GetCurrency, there), 0);
    // One device at a time.
    EXPECT_EQ(Result(Pages::ajax_GetCurrency, me), ErrorNumber::IsExistAccountFromUUID);

    // A forgotten password: the right answer gives a way in that works once.
    Form forgot = Form()("type", 2)("id", "mina");
    EXPECT_EQ(Get<SimpleResult>(Pages::ajax_GetQuestion, forgot).result_text, "q ");
    EXPECT_FALSE(Get<SimpleResult>(Pages::ajax_IsItCorrectAnswer, Form(forgot)("Answer", "red")).is_success);
    auto answer = Get<SimpleResult>(Pages::ajax_IsItCorrectAnswer, Form(forgot)("Answer", "blue"));
    ASSERT_TRUE(answer.is_success);
    const Form putBy = Identity(Get<AccountLoginResult>(Pages::ajax_AccountLogin, login("mina", "secret")));
    Form change = Form(forgot)("uuid", there["uuid"])("Password", "new");
    EXPECT_FALSE(Get<SimpleResult>(Pages::ajax_ChangePassword, change).is_success); // a uuid proves nothing
    change = Form(forgot)("uuid", answer.result_text)("Password", "new");
    EXPECT_TRUE(Get<SimpleResult>(Pages::ajax_ChangePassword, change).is_success);
    EXPECT_FALSE(Get<SimpleResult>(Pages::ajax_ChangePassword, change).is_success);
    EXPECT_EQ(Result(Pages::ajax_GetCurrency, putBy), ErrorNumber::IsExistAccountFromUUID);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("mina", "new")), 0);
    // Guessing ends soon.
    for (int i = 0; i < 5; ++i) EXPECT_NE(Result(Pages::ajax_AccountLogin, login("mina", "guess")), 0);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("mina", "new")), ErrorNumber::REQUEST_FROM_BLOCK_USER);
    Skip(90);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("mina", "new")), 0);
    for (int i = 0; i < 5; ++i)
        EXPECT_EQ(Result(Pages::ajax_CreateAccount, login("mina", "guess")), ErrorNumber::NotExistAccountFromID);
    EXPECT_EQ(Result(Pages::ajax_CreateAccount, login("mina", "new")), ErrorNumber::REQUEST_FROM_BLOCK_USER);
}

TEST_F(GameServerTest, ALoginKeyWorksUntilItExpires) {
    Form me = NewPlayer();
    auto key = Get<response_GetTemporaryLoginKey>(Pages::ajax_GetTemporaryLoginKey, me);
    Form typed = Form()("temporary_login_key", " " + key.TemporaryLoginKey);
    auto in = Get<response_LoginWithTemporaryKey>(Pages::ajax_LoginWithTemporaryKey, typed);
    EXPECT_EQ(in.uuid, me["uuid"]);
    key = Get<response_GetTemporaryLoginKey>(Pages::ajax_GetTemporaryLoginKey, Identity(in));
    Skip(key.DaysToExpire * 86400 + 1);
    typed = Form()("temporary_login_key", key.TemporaryLoginKey);
    EXPECT_NE(Get<response_LoginWithTemporaryKey>(Pages::ajax_LoginWithTemporaryKey, typed).ReasonsForError, 0);
}

// Whatever is lost, one of the two devices gets in.
TEST_F(GameServerTest, AUsedLoginKeyWorksUntilTheNewDeviceHasItsOwn) {
    const Form me = NewPlayer();
    const auto key = Get<response_GetTemporaryLoginKey>(Pages::ajax_GetTemporaryLoginKey, me);
    const Form typed = Form()("temporary_login_key", key.TemporaryLoginKey);
    auto signIn = [&] { return Get<response_LoginWithTemporaryKey>(Pages::ajax_LoginWithTemporaryKey, typed); };
    server->Do("drop " + std::string(Pages::ajax_LoginWithTemporaryKey));
    EXPECT_FALSE(Ask(Pages::ajax_LoginWithTemporaryKey, typed));
    Skip(key.DaysToExpire * 86400 + 1);
    NewPlayer(); // others come and go meanwhile
    Ask(Pages::ajax_GetTemporaryLoginKey, NewPlayer());
    EXPECT_EQ(Result(Pages::ajax_GetAccountInfo_v2, me), 0) << "the old device plays on";
    const auto in = signIn();
    ASSERT_EQ(in.uuid, me["uuid"]);
    EXPECT_EQ(Result(Pages::ajax_GetAccountInfo_v2, Identity(in)), 0);
    EXPECT_EQ(Result(Pages::ajax_GetAccountInfo_v2, me), ErrorNumber::IsExistAccountFromUUID);
    EXPECT_EQ(signIn().ReasonsForError, ErrorNumber::NotExistAccountFromID);
}

TEST_F(GameServerTest, AKeyThatNobodyUsesSignsNobodyOut) {
    http->set_default_headers({{Wire::requestId, "twin"}});
    const Form me = NewPlayer();
    for (const char* when : {"before his first request", "while he plays"}) {
        EXPECT_EQ(NewPlayer()["uuid"], me["uuid"]) << "the attempt that had timed out";
        EXPECT_EQ(Result(Pages::ajax_GetCurrency, me), 0) << when;
    }
}

TEST_F(GameServerTest, AHarvestSentAgainIsNotPaidAgain) {
    Form me = NewPlayer();
    EXPECT_TRUE(Get<HarvestResult_v2>(Pages::ajax_Harvest_v3, HarvestForm(me, 1, 0, 1, 60)).is_success);
    EXPECT_FALSE(Get<HarvestResult_v2>(Pages::ajax_Harvest_v3, HarvestForm(me, 1, 1, 2, 60)).is_success); // not ripe
    Skip(60);
    const int before = Get<GetCurrencyResult>(Pages::ajax_GetCurrency, me).money;
    const Form harvest = HarvestForm(me, 1, 1, 2, 60);
    server->Do("drop " + std::string(Pages::ajax_Harvest_v3));
    EXPECT_FALSE(Ask(Pages::ajax_Harvest_v3, harvest));
    EXPECT_FALSE(Get<HarvestResult_v2>(Pages::ajax_Harvest_v3, harvest).is_success);
    EXPECT_EQ(Get<GetCurrencyResult>(Pages::ajax_GetCurrency, me).money, before + 3);
}

TEST_F(GameServerTest, ARequestByNameIsDoneOnce) {
    const Form me = NewPlayer(), other = NewPlayer();
    auto harvest = [&](const Form& player, const char* id) {
        http->set_default_headers({{Wire::requestId, id}});
        return Get<HarvestResult_v2>(Pages::ajax_Harvest_v3, HarvestForm(player, 1, 0, 1, 60));
    };
    server->Do("drop " + std::string(Pages::ajax_Harvest_v3));
    EXPECT_THROW(harvest(me, "a"), std::runtime_error);
    Skip(25);
    const HarvestResult_v2 late = harvest(me, "a");
    EXPECT_TRUE(late.is_success); // what the lost answer said
    EXPECT_EQ(late.next_endTime_scalar, 35) << "seconds count from now";
    EXPECT_FALSE(harvest(me, "b").is_success);
    EXPECT_TRUE(harvest(other, "a").is_success); // names are each player's own
}

// Who has no keys yet, or none any more, is answered once more all the same.
TEST_F(GameServerTest, ALostAnswerComesAgainWithoutKeys) {
    auto twice = [&](const char* page, const Form& form) {
        http->set_default_headers({{Wire::requestId, page}});
        server->Do("drop " + std::string(page));
        EXPECT_FALSE(Ask(page, form));
        Skip(3600); // the device slept
        return Result(page, form);
    };
    const Form wanted = Form()("type", 0)("nick", "apricot");
    EXPECT_EQ(twice(Pages::ajax_CreateAccount, wanted), 0);
    const Form me = Identity(Get<CreateAccountResult>(Pages::ajax_CreateAccount, wanted));
    EXPECT_EQ(twice(Pages::ajax_RegistAccount,
                    Form(me)("type", 2)("id", "mina")("Password", "secret")("Question", "q")("Answer", "blue")),
              0);
    const Form forgot = Form()("type", 2)("id", "mina");
    const std::string way =
        Get<SimpleResult>(Pages::ajax_IsItCorrectAnswer, Form(forgot)("Answer", "blue")).result_text;
    EXPECT_EQ(twice(Pages::ajax_ChangePassword, Form(forgot)("uuid", way)("Password", "new")), 0);
    http->set_default_headers({{Wire::requestId, "again"}});
    for (int day = 0; day < 2; ++day) {
        EXPECT_EQ(Result(Pages::ajax_AccountLogin, Form(forgot)("Password", "wrong")), ErrorNumber::WrongPassword);
        Skip(86400); // to the second as long as answers are kept
    }
    EXPECT_EQ(twice(Pages::ajax_DeleteAccount, me), 0);
    Skip(86400);
    EXPECT_EQ(Result(Pages::ajax_DeleteAccount, me), ErrorNumber::NotExistAccountFromUUID);
}

// Copied while the server runs, or left by one that has ended: one file holds them all.
TEST_F(GameServerTest, PlayersAreKeptInOneFile) {
    const Form early = NewPlayer();
    const fs::path file = folder / "players.sqlite", copy = folder / "copy.sqlite";
    sqlite3* db = nullptr;
    sqlite3_open(file.c_str(), &db);
    EXPECT_EQ(sqlite3_exec(db, ("VACUUM INTO '" + copy.string() + "'").c_str(), nullptr, nullptr, nullptr), SQLITE_OK);
    sqlite3_close(db);
    const Form late = NewPlayer();
    server.reset();
    EXPECT_EQ(std::distance(fs::directory_iterator(folder), {}), 2) << "only the file and its copy";
    Start();
    EXPECT_EQ(Result(Pages::ajax_CheckValidate, late), 0);
    server.reset();
    fs::rename(copy, file);
    Start();
    EXPECT_EQ(Result(Pages::ajax_CheckValidate, early), 0);
    EXPECT_EQ(Result(Pages::ajax_CheckValidate, late), ErrorNumber::NotExistAccountFromUUID);
}

TEST_F(GameServerTest, AcknowledgedActionsOutliveAKill) {
    std::mutex mutex;
    std::vector<Form> acknowledged;
    std::vector<std::thread> players;
    for (int i = 0; i < 8; ++i)
        players.emplace_back([&] {
            auto own = Connect();
            while (engine::XmlDocument reply = Ask(Pages::ajax_CreateAccount, Form()("type", 0), own.get())) {
                CreateAccountResult made;
                RecordReader::Read(engine::FindElement(*reply, engine::TypeName<CreateAccountResult>()), made);
                EXPECT_EQ(made.result, 0);
                std::lock_guard lock(mutex);
                acknowledged.push_back(Identity(made));
            }
        });
    for (size_t count = 0; count < 1000;) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        std::lock_guard lock(mutex);
        count = acknowledged.size();
    }
    server->Kill();
    for (std::thread& player : players) player.join();
    Start();
    std::map<int, int> results;
    for (const Form& form : acknowledged) ++results[Result(Pages::ajax_CheckValidate, form)];
    EXPECT_THAT(results, testing::ElementsAre(testing::Pair(0, acknowledged.size())));
}

} // namespace
