// Requests to the game server, and how many of them it answers.
#include <httplib.h>
#include <sqlite3.h>

#include <filesystem>
#include <iostream>
#include <thread>

#include "Bench.h"
#include "GameServer.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "engine/net/Http.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"
#include "wire/Wire.h"
#include "wire/records/AccountRecords.h"
#include "wire/records/FlowerRecords.h"

namespace {

// From form to record, against sending and receiving the same bytes.
double RequestRatio() {
    PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json");
    const std::string& key = PublicManager::configData.Keys.encripy_string;
    HarvestResult_v2 harvest{.is_success = true,
                             .pod_key = 7,
                             .pod_id = 7,
                             .harvest_id = 12,
                             .next_id = 13,
                             .next_endTime_scalar = 600,
                             .next_endTime_origin = 600,
                             .inc_money = 12};
    pugi::xml_document xml;
    pugi::xml_node root = xml.append_child("Reply");
    root.append_child("result").text() = 0;
    RecordWriter::Write(root.append_child("HarvestResult_v2"), harvest);
    // Made once before the rounds, so that the server's part is the same few bytes on both sides
    // of the ratio.
    const std::string reply =
        Wire::XOR_ShakeWithSringKey(engine::WriteXml(xml, {.indent = "", .declaration = false}), key);

    httplib::Server server;
    server.set_tcp_nodelay(true);
    // 500 rounds with two requests each make 1000 requests; the limit is far above that, so it
    // does not close a connection in the middle of the measuring.
    server.set_keep_alive_max_count(1'000'000);
    server.set_keep_alive_timeout(1);
    server.Post(".*",
                [&](const httplib::Request&, httplib::Response& answer) { answer.set_content(reply, "text/plain"); });
    // The system picks a free port, and the address must be set before connectURL builds `url`
    // from it below.
    Memory::Instance().serverUrl = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1")) + "/";
    // listen_after_bind blocks until the server is stopped, so it needs a thread of its own. The
    // loop after it holds back the first request until the server accepts connections.
    std::thread serving([&] { server.listen_after_bind(); });
    while (!server.is_running()) std::this_thread::yield();

    theStage.Reset();
    theClock.Step(1 / 60.f, 0);
    auto& requester = theStage.SceneRoot().Add<HttpRequester>();
    Form form;
    form("uuid", "dd15f585b4d75f04a77f0717c92de355")("user_key", "4611686018427387904")("pod_key", 7)("pod_id", 7);
    form("harvest_id", 12)("harvest_rare", 0)("harvest_total_count", 1)("gnarlet_table_type", 0);
    form("gnarlet_table_key", 30002)("inc_money", 12)("inc_heart_exp", 0)("max_heart_exp", 100)("next_rare", 0);
    form("next_id", 13)("next_endTime_scalar", 600)("next_seed_type", 0);
    const std::string url = Memory::Instance().connectURL(Pages::ajax_Harvest_v3), body = Wire::RequestBody(form, key);
    // Runs frames until the reply's callback has set `done`. Both sides wait with this same loop,
    // so its cost is part of both times and what differs is the building of the request and the
    // reading of the record.
    auto framesUntil = [](const bool& done) {
        while (!done) {
            engine::theHttp.Wait(100);
            theClock.BeginFrame();
            theStage.Frame();
        }
    };
    Pair times = QuickestOf(
        500,
        [&] {
            bool done = false;
            requester.RequestForStructured<HarvestResult_v2>(Pages::ajax_Harvest_v3, form,
                                                             [&](HarvestResult_v2&) { done = true; });
            framesUntil(done);
        },
        [&] {
            // The bare side sends the body that was built once above and does not look into the
            // reply.
            bool done = false;
            engine::HttpTransfer transfer = engine::theHttp.Send(
                {.url = url, .body = body, .contentType = Wire::contentType}, [&](engine::HttpReply&) { done = true; });
            framesUntil(done);
        });
    // The order matters: stop() lets listen_after_bind return, join() waits for that, and a
    // std::thread destroyed without being joined would end the program. The handler also refers to
    // `reply`, which lives in this function.
    server.stop();
    serving.join();
    return times.first / times.second;
}
const BenchEntry request("a request and its record / its bare bytes", 1.2, RequestRatio);

// A player's device, as far as the server knows it.
struct Device {
    explicit Device(const std::string& address) : http(address) {
        // One connection serves all of a device's requests, so connecting again is not part of
        // each page's time.
        http.set_keep_alive(true);
        http.set_tcp_nodelay(true);
    }
    // Sends a page as the game does, with a new request id and a body made with the shared key,
    // and gives the parsed reply. It throws when there is no reply, when the status is not 200 and
    // when "result" is not 0, so callers need not check.
    engine::XmlDocument Ask(const char* page, const Form& form) {
        const std::string& key = PublicManager::configData.Keys.encripy_string;
        auto reply = http.Post(std::string("/game/") + page, {{Wire::requestId, Wire::NewRequestId()}},
                               Wire::RequestBody(form, key), Wire::contentType);
        if (!reply || reply->status != 200) throw std::runtime_error("the server gives up");
        auto said = engine::ParseXml(Wire::XOR_ShakeWithSringKey(reply->body, key));
        // The -1 makes a "result" that is missing or not a number count as a refusal, rather than
        // as the 0 of success.
        if (engine::FindElement(*said, "result").text().as_int(-1) != 0)
            throw std::runtime_error(std::string(page) + " is refused");
        return said;
    }
    // What proves the new player's identity.
    Form Join() {
        // Creates an account and puts its uuid and key into a form. Callers copy that form and add
        // a page's own values to it, as in Form(me)("count", 5).
        auto made = Ask(Pages::ajax_CreateAccount, Form()("type", 0));
        return Form()("uuid", engine::FindElement(*made, "uuid").text().get())(
            "user_key", engine::FindElement(*made, "key").text().get());
    }
    httplib::Client http;
};

std::filesystem::path Folder(const std::string& name) {
    return std::filesystem::temp_directory_path() / ("plumwick-" + name + std::to_string(getpid()));
}

// Two hundred players who each ask for a page every second: how much of the second their answers take.
double CrowdRatio() {
    constexpr int players = 200, pages = 20;
    PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json");
    const auto folder = Folder("crowd");
    double seconds = 0;
    {
        // The block ends the server before its folder is removed below.
        GameServer server(SERVER_PROGRAM, CONTENT_OUT, folder.string());
        // The threads count themselves here once they have joined, then wait for `go`. So the 200
        // accounts are made before the clock starts, and all players begin asking together.
        std::atomic<int> ready = 0;
        std::atomic<bool> go = false;
        std::vector<std::thread> threads;
        for (int i = 0; i < players; ++i)
            threads.emplace_back([&] {
                Device device(server.Address());
                const Form me = device.Join();
                ++ready;
                while (!go) std::this_thread::sleep_for(std::chrono::milliseconds(1));
                // Every fourth page stores something.
                for (int page = 0; page < pages; ++page)
                    if (page % 4 == 0)
                        device.Ask(Pages::ajax_GetUserProperties_v3, Form(me)("cnt_Gnarlet", page));
                    else
                        device.Ask(Pages::ajax_GetFlowerList, me);
            });
        while (ready < players) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        auto start = std::chrono::steady_clock::now();
        go = true;
        // The time runs until the slowest player has his last answer. The players do not pause
        // between pages: they ask as fast as they are answered.
        for (std::thread& thread : threads) thread.join();
        seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
    }
    std::filesystem::remove_all(folder);
    std::cout << static_cast<int>(players * pages / seconds) << " pages a second with " << players << " players\n";
    // One page a second would spread 20 pages over 20 seconds. If all 4000 answers take 5 seconds,
    // 800 pages a second are printed and 5 / 20 = 0.25 is returned, which is within the aim of
    // 0.5.
    return seconds / pages;
}
const BenchEntry crowd("200 players: time taken / time there is", 0.5, CrowdRatio);

// Players who have what the first of them has, and ten friends each, who are on their way with them.
constexpr const char* moveIn = R"(
PRAGMA synchronous = OFF;
BEGIN;
CREATE TEMP TABLE first AS SELECT MAX(id) AS id FROM players;
WITH RECURSIVE numbers (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers WHERE n < {0})
INSERT INTO players (id, uuid, key, service, handle, created) SELECT id + n, n, n, n, n, 0 FROM numbers, first;
CREATE TEMP TABLE others AS SELECT players.id FROM players, first WHERE players.id > first.id;
CREATE TEMP TABLE pairs AS SELECT a.id AS a, b.id AS b FROM players a JOIN players b
    ON b.id BETWEEN a.id - 5 AND a.id + 5 AND b.id <> a.id;
INSERT INTO nicks (nick, player) SELECT 'gardener' || id, id FROM others;
INSERT INTO facts (player, name, value) SELECT others.id, name, value FROM others, facts, first WHERE player = first.id;
INSERT INTO owned (player, kind, id, count)
    SELECT others.id, kind, owned.id, count FROM others, owned, first WHERE player = first.id;
INSERT INTO friends (player, friend, since) SELECT a, b, 0 FROM pairs;
INSERT INTO presents (player, friend, given) SELECT a, b, 0 FROM pairs;
INSERT INTO recommended (player, other, at) SELECT a, b, 0 FROM pairs;
INSERT OR IGNORE INTO friend_requests (player, sender, sent) SELECT a, b, 0 FROM pairs;
INSERT INTO companions (player, place, helper, avatar) SELECT a, b - a, b, 0 FROM pairs;
INSERT INTO explorations (player, exploration, end, coins, stars) SELECT id, 1, 0, 0, 0 FROM players;
COMMIT;
)";

// A server of its own with a chosen number of players, in which Day() plays the same requests
// whatever that number is. Two villages of different size thus show how much the number of players
// costs.
class Village {
public:
    // Goes in three steps. A first server creates the database and one real player; it is gone at
    // the end of the block, before the file is changed from outside. Then moveIn copies that
    // player's belongings to `players` more. At last a second server starts on the filled file,
    // and `me` is still the first player, whose identity it knows.
    explicit Village(int players) : folder(Folder("village" + std::to_string(players))) {
        {
            GameServer founded(SERVER_PROGRAM, CONTENT_OUT, folder.string());
            Device device(founded.Address());
            me = device.Join();
            device.Ask(Pages::ajax_GetCurrency, me);
        }
        sqlite3* db = nullptr;
        // {0} in moveIn becomes the number of players, so 200 gives 201 with the first one.
        // Friends are those whose ids lie at most 5 away: a player in the middle gets ten, one at
        // the end of the ids fewer.
        const bool moved =
            sqlite3_open((folder / "players.sqlite").c_str(), &db) == SQLITE_OK &&
            sqlite3_exec(db, engine::Format(moveIn, {players}).c_str(), nullptr, nullptr, nullptr) == SQLITE_OK;
        // Taken before the close, which frees the connection that the message belongs to. It is
        // used just when something failed.
        const std::string fault = sqlite3_errmsg(db);
        sqlite3_close(db);
        if (!moved) throw std::runtime_error(fault);
        server = std::make_unique<GameServer>(SERVER_PROGRAM, CONTENT_OUT, folder.string());
        device = std::make_unique<Device>(server->Address());
    }
    ~Village() {
        // The server has to end before its files are removed. Left to the members' own
        // destructors, it would end after this body, and so after the removal.
        server.reset();
        std::filesystem::remove_all(folder);
    }

    void Day() {
        for (const char* page : {Pages::ajax_GetUserProperties_v3, Pages::ajax_GetUserData_v3,
                                 Pages::ajax_GetFlowerList, Pages::ajax_GetFriendList_v2})
            device->Ask(page, me);
        device->Ask(Pages::ajax_GetRecommandedUsers, Form(me)("count", 5));
        // The harvest is done by a newcomer who is deleted again at the end, so rounds do not pile
        // up players and `me` keeps the same garden. Joining and deleting are thus part of the
        // time measured.
        const Form newcomer = device->Join();
        device->Ask(Pages::ajax_Harvest_v3,
                    Form(newcomer)("pod_id", 1)("harvest_id", 0)("harvest_rare", 0)("inc_money", 3)("next_rare", 0)(
                        "next_id", 1)("next_endTime_scalar", 60)("next_seed_type", 0));
        device->Ask(Pages::ajax_DeleteAccount, newcomer);
    }

private:
    std::filesystem::path folder;
    Form me;
    std::unique_ptr<GameServer> server;
    std::unique_ptr<Device> device;
};

double DayRatio() {
    PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json");
    // Both villages run at once, each with its own server. Their folders differ by the number in
    // the name, so the two numbers must not be the same.
    Village town(20000), hamlet(200);
    const Pair times = QuickestOf(100, [&] { town.Day(); }, [&] { hamlet.Day(); });
    return times.first / times.second;
}
const BenchEntry day("a player's day: among 20,000 / among 200", 1.5, DayRatio);

} // namespace
