/*
 * Plays devices against a running game server and checks what accounts, harvests and raw
 * connections get back, also when answers are lost, time passes or the server is killed. NewPlayer
 * gives a form with a uuid and a user_key, and the tests add fields to copies of it for each later
 * request. Result takes the error number from a reply, Get a whole record, and Ask the reply
 * itself, which is false when no answer came. Skip lets time pass, and "drop" makes a page do its
 * work but lose its answer. Tests that set a request id send it with each later request through
 * http, so what follows in such a test goes under that name too.
 */
#include <future>
#include <thread>

#include "../Converse.h"
#include "GameServerTest.h"
#include "wire/records/FlowerRecords.h"
#include "wire/records/SeedRecords.h"

namespace {

// The form comes by value, so the player's own stays as it was. The pay is fixed at 3, which the
// test of a repeated harvest counts on.
Form HarvestForm(Form form, int flower, int now, int next, int seconds) {
    return form("pod_id", flower)("harvest_id", now)("harvest_rare", 0)("inc_money", 3)("next_rare", 0)(
        "next_id", next)("next_endTime_scalar", seconds)("next_seed_type", 0);
}

TEST_F(GameServerTest, OnlyItsOwnerOpensAGarden) {
    Form me = NewPlayer(), other = NewPlayer();
    EXPECT_EQ(Result(Pages::ajax_CheckValidate, me), 0);
    // A real uuid with a real key, but the key is another player's. It must fare no better than
    // the uuid without a key.
    Form forged = Form()("uuid", me["uuid"])("user_key", other["user_key"]);
    for (const Form& form : {forged, Form()("uuid", me["uuid"])})
        EXPECT_EQ(Result(Pages::ajax_GetCurrency, form), ErrorNumber::IsExistAccountFromUUID);
    // Put into a query as it stands, the quoted text would match every row. It has to be looked up
    // as a plain uuid that nobody has.
    for (const Form& form : {Form(), Form()("uuid", "' OR 1=1 --")("user_key", "")})
        EXPECT_EQ(Result(Pages::ajax_GetCurrency, form), ErrorNumber::NotExistAccountFromUUID);
}

TEST_F(GameServerTest, AnAccountOpensTheGardenElsewhere) {
    Form me = NewPlayer(), other = NewPlayer();
    // The form is copied, so me and other keep only their own fields and can be linked again.
    auto link = [](Form form, const char* id) {
        return form("type", 2)("id", id)("Password", "secret")("Question", "q%20")("Answer", "blue");
    };
    auto login = [](const char* id, const char* password) { return Form()("type", 2)("id", id)("Password", password); };
    EXPECT_EQ(Result(Pages::ajax_RegistAccount, link(me, "mina")), 0);
    EXPECT_EQ(Result(Pages::ajax_RegistAccount, link(me, "mina")), 0); // sent again
    // The id already belongs to the first player, so the same form that he may repeat is refused
    // to another one.
    EXPECT_EQ(Result(Pages::ajax_RegistAccount, link(other, "mina")), ErrorNumber::NotExistAccountFromID);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("nobody", "secret")), ErrorNumber::NotExistAccountFromID);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("mina", "wrong")), ErrorNumber::WrongPassword);

    // The sign-in gives the same uuid with a new key. From its first use on, the key in me no
    // longer opens the garden.
    Form there = Identity(Get<AccountLoginResult>(Pages::ajax_AccountLogin, login("mina", "secret")));
    EXPECT_EQ(there["uuid"], me["uuid"]);
    EXPECT_EQ(Result(Pages::ajax_GetCurrency, there), 0);
    // One device at a time.
    EXPECT_EQ(Result(Pages::ajax_GetCurrency, me), ErrorNumber::IsExistAccountFromUUID);

    // A forgotten password: the right answer gives a way in that works once.
    Form forgot = Form()("type", 2)("id", "mina");
    // The question went in as "q%20" and has to come back with a real space.
    EXPECT_EQ(Get<SimpleResult>(Pages::ajax_GetQuestion, forgot).result_text, "q ");
    EXPECT_FALSE(Get<SimpleResult>(Pages::ajax_IsItCorrectAnswer, Form(forgot)("Answer", "red")).is_success);
    auto answer = Get<SimpleResult>(Pages::ajax_IsItCorrectAnswer, Form(forgot)("Answer", "blue"));
    ASSERT_TRUE(answer.is_success);
    // Signed in with the old password and kept until after the change, to show that a new password
    // also ends the identities given before it.
    const Form putBy = Identity(Get<AccountLoginResult>(Pages::ajax_AccountLogin, login("mina", "secret")));
    Form change = Form(forgot)("uuid", there["uuid"])("Password", "new");
    EXPECT_FALSE(Get<SimpleResult>(Pages::ajax_ChangePassword, change).is_success); // a uuid proves nothing
    // Guessing ends soon; a new password begins anew.
    for (int i = 0; i < 5; ++i) EXPECT_NE(Result(Pages::ajax_AccountLogin, login("mina", "guess")), 0);
    // After five wrong guesses even the right password is refused, so the refusal tells nothing
    // about the password tried.
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("mina", "secret")), ErrorNumber::REQUEST_FROM_BLOCK_USER);
    // Here the uuid field carries the proof from the right answer instead of an account's uuid. It
    // works although signing in is paused, and it ends that pause.
    change = Form(forgot)("uuid", answer.result_text)("Password", "new");
    EXPECT_TRUE(Get<SimpleResult>(Pages::ajax_ChangePassword, change).is_success);
    // The same form again: the proof was used up by the first change.
    EXPECT_FALSE(Get<SimpleResult>(Pages::ajax_ChangePassword, change).is_success);
    EXPECT_EQ(Result(Pages::ajax_GetCurrency, putBy), ErrorNumber::IsExistAccountFromUUID);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("mina", "new")), 0);
    for (int i = 0; i < 5; ++i) EXPECT_NE(Result(Pages::ajax_AccountLogin, login("mina", "guess")), 0);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("mina", "new")), ErrorNumber::REQUEST_FROM_BLOCK_USER);
    // Ninety seconds outlast the pause that the five guesses brought on.
    Skip(90);
    EXPECT_EQ(Result(Pages::ajax_AccountLogin, login("mina", "new")), 0);
    for (int i = 0; i < 5; ++i)
        EXPECT_EQ(Result(Pages::ajax_CreateAccount, login("mina", "guess")), ErrorNumber::NotExistAccountFromID);
    // Signing up with a taken id tries its password too. Five wrong ones there bring the same
    // pause as at the login page, and the sixth try fails though its password is right.
    EXPECT_EQ(Result(Pages::ajax_CreateAccount, login("mina", "new")), ErrorNumber::REQUEST_FROM_BLOCK_USER);
}

TEST_F(GameServerTest, ALoginKeyWorksUntilItExpires) {
    Form me = NewPlayer();
    auto key = Get<response_GetTemporaryLoginKey>(Pages::ajax_GetTemporaryLoginKey, me);
    // A space typed before the key must not matter.
    Form typed = Form()("temporary_login_key", " " + key.TemporaryLoginKey);
    auto in = Get<response_LoginWithTemporaryKey>(Pages::ajax_LoginWithTemporaryKey, typed);
    EXPECT_EQ(in.uuid, me["uuid"]);
    key = Get<response_GetTemporaryLoginKey>(Pages::ajax_GetTemporaryLoginKey, Identity(in));
    // One second past the end: were the key good for 7 days, this would skip 604801 seconds.
    Skip(key.DaysToExpire * 86400 + 1);
    typed = Form()("temporary_login_key", key.TemporaryLoginKey);
    EXPECT_NE(Get<response_LoginWithTemporaryKey>(Pages::ajax_LoginWithTemporaryKey, typed).ReasonsForError, 0);
}

// The first try for a key may arrive after its repetition: nobody sees what it brings.
TEST_F(GameServerTest, LoginKeysWorkUntilOneIsUsedOrThePasswordIsChangedOrAnotherDeviceSignsIn) {
    // The id form carries the password as well, so it serves for linking, signing in and changing
    // the password.
    const Form me = NewPlayer(), id = Form()("type", 2)("id", "mina")("Password", "secret");
    EXPECT_EQ(Result(Pages::ajax_RegistAccount,
                     Form(id)("uuid", me["uuid"])("user_key", me["user_key"])("Question", "q")("Answer", "blue")),
              0);
    auto given = [&](const Form& player) {
        const auto key = Get<response_GetTemporaryLoginKey>(Pages::ajax_GetTemporaryLoginKey, player);
        return Form()("temporary_login_key", key.TemporaryLoginKey);
    };
    // Asking for a second key leaves the first one working. Using either ends both, which is why
    // the unused one is tried afterwards.
    const Form seen = given(me), late = given(me);
    const Form there = Identity(Get<response_LoginWithTemporaryKey>(Pages::ajax_LoginWithTemporaryKey, seen));
    EXPECT_EQ(there["uuid"], me["uuid"]);
    EXPECT_EQ(Result(Pages::ajax_LoginWithTemporaryKey, late), ErrorNumber::NotExistAccountFromID);

    const Form putBy = given(there);
    // The new password equals the old one, and still the change ends the keys given before. The
    // device that made the change stays signed in, as the request after next shows.
    EXPECT_EQ(Result(Pages::ajax_ChangePassword, Form(id)("uuid", there["uuid"])("user_key", there["user_key"])), 0);
    EXPECT_EQ(Result(Pages::ajax_LoginWithTemporaryKey, putBy), ErrorNumber::NotExistAccountFromID);
    EXPECT_EQ(Result(Pages::ajax_GetCurrency, there), 0);

    const Form taken = given(there);
    // Fetched before the other device signs in, because the proof has to outlast that sign-in
    // while the login key does not.
    const auto proof = Get<SimpleResult>(Pages::ajax_IsItCorrectAnswer, Form(id)("Answer", "blue"));
    EXPECT_EQ(Result(Pages::ajax_GetCurrency, Identity(Get<AccountLoginResult>(Pages::ajax_AccountLogin, id))), 0);
    EXPECT_EQ(Result(Pages::ajax_LoginWithTemporaryKey, taken), ErrorNumber::NotExistAccountFromID);
    EXPECT_EQ(Result(Pages::ajax_ChangePassword, Form(id)("uuid", proof.result_text)), 0) << "the owner's way back";
}

// A stranger who knows the password or the answer puts by what he gets for it.
TEST_F(GameServerTest, WhatAnAccountGaveEndsWithIt) {
    auto link = [](const char* id) {
        return Form()("type", 2)("id", id)("Password", "secret")("Question", "q")("Answer", "blue");
    };
    // Each case is a page by which the owner changes his account, the fields it needs, and what an
    // identity put by earlier gets afterwards. A new question and answer ends only the proof from
    // the old answer, so there the identity still works.
    const struct {
        const char* page;
        Form form;
        int signIn;
    } cases[] = {
        {Pages::ajax_ReleaseAccountSync, {}, ErrorNumber::IsExistAccountFromUUID},
        {Pages::ajax_RegistAccount, link("new"), ErrorNumber::IsExistAccountFromUUID}, // its first answer was lost
        {Pages::ajax_ModifyQuestionAndAnswer, Form()("question", "q")("answer", "red"), 0}};
    for (const auto& [page, form, signIn] : cases) {
        // The page's name serves as the id, so each case has an account of its own in the one
        // server.
        const Form me = NewPlayer(), id = link(page);
        auto mine = [&](Form form) { return form("uuid", me["uuid"])("user_key", me["user_key"]); };
        EXPECT_EQ(Result(Pages::ajax_RegistAccount, mine(id)), 0);
        const auto own = Get<response_GetTemporaryLoginKey>(Pages::ajax_GetTemporaryLoginKey, me);
        // Signed in but not used until the end of the round. Its first use would shut out me,
        // whose key the owner's request below still needs.
        const Form putBy = Identity(Get<AccountLoginResult>(Pages::ajax_AccountLogin, id));
        const auto way = Get<SimpleResult>(Pages::ajax_IsItCorrectAnswer, id);
        EXPECT_EQ(Result(page, mine(form)), 0) << page;
        // The proof was earned with the old answer and must not set a password any more.
        EXPECT_NE(Result(Pages::ajax_ChangePassword, Form(id)("uuid", way.result_text)), 0) << page;
        EXPECT_EQ(Result(Pages::ajax_LoginWithTemporaryKey, Form()("temporary_login_key", own.TemporaryLoginKey)), 0)
            << "the owner's own way in, after " << page;
        EXPECT_EQ(Result(Pages::ajax_GetCurrency, putBy), signIn) << page;
    }
}

// Whoever knows an id may guess its answer. Its owner's password works meanwhile.
TEST_F(GameServerTest, EachPauseAfterGuessedAnswersIsLonger) {
    const Form id = Form()("type", 2)("id", "mina");
    Get<CreateAccountResult>(Pages::ajax_CreateAccount,
                             Form(id)("Password", "secret")("Question", "q")("Answer", "blue"));
    auto answer = [&](const char* text) { return Result(Pages::ajax_IsItCorrectAnswer, Form(id)("Answer", text)); };
    // Each round of five wrong answers doubles the pause. In the first, the right answer is still
    // refused after 59 seconds, and one second later answers are weighed again.
    for (int pause : {60, 120, 240}) {
        for (int i = 0; i < 5; ++i) EXPECT_EQ(answer("red"), ErrorNumber::WrongPassword);
        // Pauses for answers and for passwords are counted apart, so the owner gets in while
        // guesses are held off.
        EXPECT_EQ(Result(Pages::ajax_AccountLogin, Form(id)("Password", "secret")), 0);
        Skip(pause - 1);
        EXPECT_EQ(answer("blue"), ErrorNumber::REQUEST_FROM_BLOCK_USER) << pause;
        Skip(1);
    }
    // After the last pause the right answer is taken, so however long the pauses grow, they do
    // end.
    EXPECT_EQ(answer("blue"), 0);
}

// Whatever is lost, one of the two devices gets in.
TEST_F(GameServerTest, AUsedLoginKeyWorksUntilTheNewDeviceHasItsOwn) {
    const Form me = NewPlayer();
    const auto key = Get<response_GetTemporaryLoginKey>(Pages::ajax_GetTemporaryLoginKey, me);
    const Form typed = Form()("temporary_login_key", key.TemporaryLoginKey);
    auto signIn = [&] { return Get<response_LoginWithTemporaryKey>(Pages::ajax_LoginWithTemporaryKey, typed); };
    // The server takes the key and signs the new device in, but the device never hears of it.
    server->Do("drop " + std::string(Pages::ajax_LoginWithTemporaryKey));
    EXPECT_FALSE(Ask(Pages::ajax_LoginWithTemporaryKey, typed));
    // The key is now past its days. Having been used once, it must still work for the device that
    // missed its answer.
    Skip(key.DaysToExpire * 86400 + 1);
    // Others come and go meanwhile, and a late twin asks for another one.
    for (const Form& player : {NewPlayer(), me}) Ask(Pages::ajax_GetTemporaryLoginKey, player);
    EXPECT_EQ(Result(Pages::ajax_GetAccountInfo_v2, me), 0) << "the old device plays on";
    const auto in = signIn();
    ASSERT_EQ(in.uuid, me["uuid"]);
    // The first request with the new identity proves that it arrived. Only this shuts out the old
    // device and ends the key, so the two checks below have to come after it.
    EXPECT_EQ(Result(Pages::ajax_GetAccountInfo_v2, Identity(in)), 0);
    EXPECT_EQ(Result(Pages::ajax_GetAccountInfo_v2, me), ErrorNumber::IsExistAccountFromUUID);
    EXPECT_EQ(signIn().ReasonsForError, ErrorNumber::NotExistAccountFromID);
}

TEST_F(GameServerTest, AKeyThatNobodyUsesSignsNobodyOut) {
    // Every request through http now has the same name, so a further NewPlayer counts as a
    // repetition of the first and brings the same player.
    http->set_default_headers({{Wire::requestId, "twin"}});
    const Form me = NewPlayer();
    for (const char* when : {"before his first request", "while he plays"}) {
        // The repetition comes once before me has used his key and once after. Neither time may
        // what it brings displace the key he holds.
        EXPECT_EQ(NewPlayer()["uuid"], me["uuid"]) << "the attempt that had timed out";
        EXPECT_EQ(Result(Pages::ajax_GetCurrency, me), 0) << when;
    }
}

TEST_F(GameServerTest, AHarvestSentAgainIsNotPaidAgain) {
    Form me = NewPlayer();
    EXPECT_TRUE(Get<HarvestResult_v2>(Pages::ajax_Harvest_v3, HarvestForm(me, 1, 0, 1, 60)).is_success);
    EXPECT_FALSE(Get<HarvestResult_v2>(Pages::ajax_Harvest_v3, HarvestForm(me, 1, 1, 2, 60)).is_success); // not ripe
    Skip(60);
    // Read after the first harvest was paid, so only the pay for the second is counted below.
    const int before = Get<GetCurrencyResult>(Pages::ajax_GetCurrency, me).money;
    const Form harvest = HarvestForm(me, 1, 1, 2, 60);
    // The harvest is done and paid, and only its answer is lost. The repetition finds harvest 1
    // gone from the pod and fails, so the money grows by 3, not by 6.
    server->Do("drop " + std::string(Pages::ajax_Harvest_v3));
    EXPECT_FALSE(Ask(Pages::ajax_Harvest_v3, harvest));
    EXPECT_FALSE(Get<HarvestResult_v2>(Pages::ajax_Harvest_v3, harvest).is_success);
    EXPECT_EQ(Get<GetCurrencyResult>(Pages::ajax_GetCurrency, me).money, before + 3);
}

TEST_F(GameServerTest, ARequestByNameIsDoneOnce) {
    const Form me = NewPlayer(), other = NewPlayer();
    auto harvest = [&](const Form& player, const char* id) {
        // The name stays set on the shared connection until the next call, so each harvest sets
        // its own.
        http->set_default_headers({{Wire::requestId, id}});
        return Get<HarvestResult_v2>(Pages::ajax_Harvest_v3, HarvestForm(player, 1, 0, 1, 60));
    };
    server->Do("drop " + std::string(Pages::ajax_Harvest_v3));
    // Get throws when no answer comes, where Ask would give an empty reply.
    EXPECT_THROW(harvest(me, "a"), std::runtime_error);
    Skip(25);
    const HarvestResult_v2 late = harvest(me, "a");
    EXPECT_TRUE(late.is_success); // what the lost answer said
    // Of the 60 seconds, 25 have passed since the harvest, which leaves 35. A kept answer sent
    // unchanged would say 60 and make the plant ripen late on the device.
    EXPECT_EQ(late.next_endTime_scalar, 35) << "seconds count from now";
    // Under another name it is a new request, and harvest 0 is no longer there to be taken.
    EXPECT_FALSE(harvest(me, "b").is_success);
    EXPECT_TRUE(harvest(other, "a").is_success); // names are each player's own
}

// Who has no keys yet, or none any more, is answered once more all the same.
TEST_F(GameServerTest, ALostAnswerComesAgainWithoutKeys) {
    // Sends a form, loses the answer, and sends it again an hour later under the same name. The
    // result is that of the second try, so 0 means that the first answer was given again.
    auto twice = [&](const char* page, const Form& form) {
        http->set_default_headers({{Wire::requestId, page}});
        server->Do("drop " + std::string(page));
        EXPECT_FALSE(Ask(page, form));
        Skip(3600); // the device slept
        return Result(page, form);
    };
    const Form wanted = Form()("type", 0)("nick", "apricot");
    EXPECT_EQ(twice(Pages::ajax_CreateAccount, wanted), 0);
    // Still under the name that twice has set, so this third try brings the account already made
    // and not a new one.
    const Form me = Identity(Get<CreateAccountResult>(Pages::ajax_CreateAccount, wanted));
    EXPECT_EQ(twice(Pages::ajax_RegistAccount,
                    Form(me)("type", 2)("id", "mina")("Password", "secret")("Question", "q")("Answer", "blue")),
              0);
    const Form forgot = Form()("type", 2)("id", "mina");
    const std::string way =
        Get<SimpleResult>(Pages::ajax_IsItCorrectAnswer, Form(forgot)("Answer", "blue")).result_text;
    // The proof works once, so the second try could not succeed by doing the work again.
    EXPECT_EQ(twice(Pages::ajax_ChangePassword, Form(forgot)("uuid", way)("Password", "new")), 0);
    http->set_default_headers({{Wire::requestId, "again"}});
    for (int day = 0; day < 2; ++day) {
        EXPECT_EQ(Result(Pages::ajax_AccountLogin, Form(forgot)("Password", "wrong")), ErrorNumber::WrongPassword);
        Skip(86400); // to the second as long as answers are kept
    }
    // By the second try the account is gone, and only a kept answer can say 0.
    EXPECT_EQ(twice(Pages::ajax_DeleteAccount, me), 0);
    Skip(86400);
    // The first answer is now 3600 + 86400 = 90000 seconds old and no longer kept. The page looks
    // for the account itself and finds none.
    EXPECT_EQ(Result(Pages::ajax_DeleteAccount, me), ErrorNumber::NotExistAccountFromUUID);
}

// Behind a proxy many players share a connection: what one of them hides in a body must not be taken for a request, or
// its answer would be the next one's.
TEST_F(GameServerTest, ABodyIsNobodysRequest) {
    const int port = std::stoi(server->Address().substr(server->Address().rfind(':') + 1));
    const std::string form = Wire::RequestBody({}, key), page = std::string("POST /game/") + Pages::ajax_GetServerTime,
                      file = "/files/localizing_code.cfg", length = "Content-Length: ";
    // A whole and proper request, which each case below sends as the body of another one. Were it
    // answered by itself, a second status line would show it.
    const std::string honest = page + " HTTP/1.1\r\n" + length + std::to_string(form.size()) + "\r\n\r\n" + form;
    // The length is exactly that of the hidden request, so by this header all of it belongs to the
    // outer one.
    const std::string own = length + std::to_string(honest.size()) + "\r\n", chunked = "Transfer-Encoding: chunked\r\n";
    // This makes 2001 ranges, each asking for the whole file.
    std::string ranges = "Range: bytes=0-";
    for (int i = 0; i < 2000; ++i) ranges += ",0-";
    // Most cases are refused before their body is read. Lengths that are missing, given twice or
    // mixed with chunks leave it unclear where the body ends.
    const struct {
        std::string line, headers;
        const char* status;
    } cases[] = {
        {"GET " + file, own, "413"},
        {"HEAD " + file, own, "413"},
        {"POST " + file, own, "404"},
        {"POST /game/x", own, "404"},
        {page, "", "400"},
        {page, own + own, "400"},
        {page, own + chunked, "400"},
        {page, length + "1000000\r\n", "413"},
        {page, own, "400"}, // read, and no form
        {"GET " + file, "Range: x\r\n" + own, "416"},
        {"GET " + file, ranges + "\r\n", "416"},
        {std::string("GET /").append(9000, 'x'), own, "414"},
    };
    for (const auto& [line, headers, status] : cases) {
        // So far the server reads at once; what comes then would be the next request.
        std::string request = line + " HTTP/1.1\r\n" + headers + "X: ";
        // With the four characters that end the headers this makes 4096, so the hidden request
        // starts right where the next read would. Cases that are already longer stay as they are.
        if (request.size() < 4092) request.resize(4092, 'x');
        const std::string answer = Converse(port, request + "\r\n\r\n" + honest);
        EXPECT_EQ(answer.substr(0, 12), std::string("HTTP/1.1 ") + status) << line << headers.substr(0, 99);
        // Searching from the back finds the last status line. At position 0 it is also the first,
        // so there was just one answer.
        EXPECT_EQ(answer.rfind("HTTP/1.1"), 0) << line << headers.substr(0, 99);
        EXPECT_NE(answer.find("Connection: close"), answer.npos) << line << headers.substr(0, 99);
    }
    const auto reply = http->Post("/game/" + std::string(Pages::ajax_GetServerTime), form, Wire::contentType);
    EXPECT_EQ(reply->status, 200);
    // A proper request leaves the connection open, so closing is kept for the refused ones.
    EXPECT_FALSE(reply->has_header("Connection")) << "players keep theirs";
}

// A hash takes long: who finds too many before him is told to come again, and nobody else waits.
TEST_F(GameServerTest, AFewWaitForAHash) {
    const Form signUp = Form()("type", 2)("id", "x")("Password", "x")("Question", "q")("Answer", "a")("nick", "\n");
    std::map<int, int> statuses;
    // A future from std::async waits for its thread when it is destroyed. Declared after signUp,
    // these go first, so no thread outlives the form it reads.
    std::vector<std::future<int>> all;
    for (int i = 0; i < 100; ++i)
        all.push_back(std::async(std::launch::async, [&] {
            // Each thread has a connection of its own, so that the requests reach the server
            // together instead of one after another.
            const auto reply = Connect()->Post("/game/" + std::string(Pages::ajax_CreateAccount),
                                               Wire::RequestBody(signUp, key), Wire::contentType);
            return reply ? reply->status : 0;
        }));
    // The map is filled here, after each thread has ended its work, and so needs no lock.
    for (std::future<int>& each : all) ++statuses[each.get()];
    EXPECT_GT(statuses[200], 0);
    EXPECT_GT(statuses[503], 0);
    // A request without any reply counts as status 0 and would be missing from this sum.
    EXPECT_EQ(statuses[200] + statuses[503], 100);
    EXPECT_EQ(server->Do("errors"), "0\n");
}

// Copied while the server runs, or left by one that has ended: one file holds them all.
TEST_F(GameServerTest, PlayersAreKeptInOneFile) {
    const Form early = NewPlayer();
    const fs::path file = folder / "players.sqlite", copy = folder / "copy.sqlite";
    sqlite3* db = nullptr;
    sqlite3_open(file.c_str(), &db);
    // A second connection copies the file while the server has it open. The copy holds the early
    // player and not the late one, who comes after it.
    EXPECT_EQ(sqlite3_exec(db, ("VACUUM INTO '" + copy.string() + "'").c_str(), nullptr, nullptr, nullptr), SQLITE_OK);
    sqlite3_close(db);
    const Form late = NewPlayer();
    server.reset();
    // Once the server has ended, no journal may lie beside the database, or moving the one file
    // would leave players behind.
    EXPECT_EQ(std::distance(fs::directory_iterator(folder), {}), 2) << "only the file and its copy";
    Start();
    EXPECT_EQ(Result(Pages::ajax_CheckValidate, late), 0);
    server.reset();
    // Done between two runs, so that the server never has the file open while another takes its
    // place.
    fs::rename(copy, file);
    Start();
    EXPECT_EQ(Result(Pages::ajax_CheckValidate, early), 0);
    EXPECT_EQ(Result(Pages::ajax_CheckValidate, late), ErrorNumber::NotExistAccountFromUUID);
}

TEST_F(GameServerTest, AcknowledgedActionsOutliveAKill) {
    // Guards the list, which eight threads fill while the test reads its size.
    std::mutex mutex;
    std::vector<Form> acknowledged;
    std::vector<std::thread> players;
    for (int i = 0; i < 8; ++i)
        players.emplace_back([&] {
            auto own = Connect();
            // Each thread makes players until no reply comes, which is how it learns of the kill.
            // The threads can therefore be joined only after that.
            while (engine::XmlDocument reply = Ask(Pages::ajax_CreateAccount, Form()("type", 0), own.get())) {
                CreateAccountResult made;
                RecordReader::Read(engine::FindElement(*reply, engine::TypeName<CreateAccountResult>()), made);
                EXPECT_EQ(made.result, 0);
                // A player is listed only once his answer has been read. One whose answer the kill
                // cut off may or may not be kept, and is not asked for.
                std::lock_guard lock(mutex);
                acknowledged.push_back(Identity(made));
            }
        });
    for (size_t count = 0; count < 1000;) {
        // The sleep comes before the lock, so the players can add to the list meanwhile.
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        std::lock_guard lock(mutex);
        count = acknowledged.size();
    }
    // The lock is free again by now and the threads are still asking, so the kill falls among
    // requests under way.
    server->Kill();
    for (std::thread& player : players) player.join();
    Start();
    std::map<int, int> results;
    // Counted by error number: if some players were lost, the failure shows how many and with
    // which error. Success is a single entry, 0 with the number of all who were acknowledged.
    for (const Form& form : acknowledged) ++results[Result(Pages::ajax_CheckValidate, form)];
    EXPECT_THAT(results, testing::ElementsAre(testing::Pair(0, acknowledged.size())));
}

} // namespace
