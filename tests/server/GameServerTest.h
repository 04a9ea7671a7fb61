/*
 * Runs the server program on an empty folder and speaks to it over HTTP as the game would. A form
 * is encoded with the key from the game's configuration, and the reply is decoded with the same
 * key and parsed as XML; the other helpers pick a record, a result or an identity out of it. The
 * clock stands still between calls of Skip. To change the database directly, the server is stopped
 * first and started again on the same folder.
 */
#pragma once
#include <gmock/gmock.h>
#include <httplib.h>
#include <sqlite3.h>

#include "GameServer.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"
#include "engine/store/Xml.h"
#include "wire/GlobalConsts.h"
#include "wire/Pages.h"
#include "wire/Wire.h"
#include "wire/records/AccountRecords.h"

namespace fs = std::filesystem;

// The real program with an empty folder for its players.
struct GameServerTest : testing::Test {
    // The process number keeps test programs that run side by side apart.
    fs::path folder = fs::temp_directory_path() / ("plumwick-server-" + std::to_string(getpid()));
    std::string key = [] {
        auto config = engine::JsonDocument::Parse(*engine::ReadFile(CONTENT_OUT "/app/GameConfigData.json"));
        return std::string(config->Root()["Keys"]["encripy_string"].Text());
    }();
    // Outlives a restart of the server, so time never falls back to the real one.
    int64_t clock = std::time(nullptr);
    std::unique_ptr<GameServer> server;
    std::unique_ptr<httplib::Client> http;

    GameServerTest() {
        fs::remove_all(folder);
        Start();
    }
    ~GameServerTest() override {
        // The server goes first, since it still uses the files in the folder.
        server.reset();
        fs::remove_all(folder);
    }
    void Start() {
        server = std::make_unique<GameServer>(SERVER_PROGRAM, CONTENT_OUT, folder.string());
        // Each start makes a new server object, so the client has to ask for its address again.
        http = Connect();
        Skip(0); // time passes only when a test says so
    }
    // Sends the new time as a whole, not the difference.
    void Skip(int seconds) { server->Do("now " + std::to_string(clock += seconds)); }
    std::unique_ptr<httplib::Client> Connect() const {
        auto client = std::make_unique<httplib::Client>(server->Address());
        client->set_keep_alive(true);
        client->set_tcp_nodelay(true);
        client->set_read_timeout(60); // a busy machine is no fault of the server
        return client;
    }
    // Null when there was no answer.
    engine::XmlDocument Ask(const std::string& page, const Form& form, httplib::Client* over = nullptr) {
        auto reply = (over ? over : http.get())->Post("/game/" + page, Wire::RequestBody(form, key), Wire::contentType);
        // A refused page looks the same as a lost connection; callers that need a reply have to
        // check.
        if (!reply || reply->status != 200) return nullptr;
        return engine::ParseXml(Wire::XOR_ShakeWithSringKey(reply->body, key));
    }
    template <class Record>
    Record Get(const std::string& page, const Form& form, httplib::Client* over = nullptr) {
        Record record;
        engine::XmlDocument reply = Ask(page, form, over);
        // Throws, as an empty record would look like a real answer.
        if (!reply) throw std::runtime_error("no answer from " + page);
        pugi::xml_node element = engine::FindElement(*reply, engine::TypeName<Record>());
        if (!element || !RecordReader::Read(element, record)) throw std::runtime_error("no record from " + page);
        return record;
    }
    int Result(const std::string& page, const Form& form) {
        engine::XmlDocument reply = Ask(page, form);
        // -1 stands both for no answer and for a reply without a result.
        return reply ? engine::FindElement(*reply, "result").text().as_int(-1) : -1;
    }
    template <class Reply>
    static Form Identity(const Reply& reply) {
        return Form()("uuid", reply.uuid)("user_key", reply.key);
    }
    Form NewPlayer(httplib::Client* over = nullptr) {
        return Identity(Get<CreateAccountResult>(Pages::ajax_CreateAccount, Form()("type", 0), over));
    }
    // Changes the players' records behind the server's back.
    void Edit(const std::string& sql) {
        // Nothing else may hold the database while it is changed; Start then reads the changed
        // records.
        server.reset();
        sqlite3* db = nullptr;
        sqlite3_open((folder / "players.sqlite").c_str(), &db);
        EXPECT_EQ(sqlite3_exec(db, sql.c_str(), nullptr, nullptr, nullptr), SQLITE_OK) << sqlite3_errmsg(db);
        sqlite3_close(db);
        Start();
    }
};
