#include <gmock/gmock.h>

#include "World.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"
#include "engine/store/Xml.h"
#include "wire/Pages.h"

namespace fs = std::filesystem;

namespace {

struct PlayersFile {
    fs::path folder, path;
    explicit PlayersFile(const std::string& name)
        : folder(fs::temp_directory_path() / ("plumwick-" + name + std::to_string(getpid()))),
          path(folder / "players.sqlite") {
        fs::remove_all(folder);
        fs::create_directories(folder);
    }
    ~PlayersFile() { fs::remove_all(folder); }

    // As a server that starts, and ends again.
    void Run(const std::function<void(World&)>& act) const {
        auto config = engine::JsonDocument::Parse(*engine::ReadFile(CONTENT_OUT "/app/GameConfigData.json"));
        GameData data({CONTENT_OUT "/server/tables.dat"}, std::string(config->Root()["Keys"]["DataFileKey"].Text()));
        World world({.folder = folder}, std::move(data));
        act(world);
    }
    void Open(const std::function<void(Request&)>& visit) const {
        Run([&](World& world) { world.Visit(visit); });
    }
    void ExpectRefusal(const char* why) const {
        const auto before = engine::ReadFile(path);
        try {
            Open([](Request&) {});
            ADD_FAILURE() << "it was opened";
        } catch (const std::exception& refused) {
            EXPECT_THAT(refused.what(), testing::HasSubstr(why));
        }
        EXPECT_EQ(engine::ReadFile(path), before);
    }
};

// A file of the first form takes every step since, and one of tomorrow's; its players get what new ones are given.
TEST(PlayersFile, OutlivesAChangeOfTheProgram) {
    const PlayersFile old("old"), fresh("fresh");
    Database(old.path.string()).Script(*engine::ReadFile(SOURCE_DIR "/tests/players/first.sql"));
    const Family stamps(
        "ALTER TABLE mail ADD COLUMN stamp INTEGER NOT NULL DEFAULT 3",
        [](Request& request) { request.player.Add(Owned::Item, 13, 1); }, nullptr, 1000);
    for (int start = 1; start <= 2; ++start)
        old.Open([](Request& request) {
            EXPECT_EQ(request.player.Text("nick"), "Apricot");
            EXPECT_EQ(request.player.Coins(), 345) << "what he was given at first does not come again";
            EXPECT_EQ(request.player.Count(Owned::Item, 13), 1);
        });
    const fs::perms rights = fs::status(fresh.folder).permissions();
    fresh.Open([](Request& request) { EXPECT_EQ(request.player.Count(Owned::Item, 13), 1); });
    EXPECT_EQ(fs::status(fresh.folder).permissions(), rights) << "it was there before";
    EXPECT_EQ(fs::status(fresh.path).permissions(), fs::perms::owner_read | fs::perms::owner_write);

    std::erase(Family::All(), &stamps);
    old.ExpectRefusal("has version 1000");
    Database(old.path.string()).Script("PRAGMA user_version = 0; ALTER TABLE walkers DROP COLUMN done");
    old.ExpectRefusal("lacks walkers.done");
}

Form Ask(World& world, const char* page, const Form& form, const std::string& id) {
    const engine::XmlDocument reply = engine::ParseXml(world.Answer(*Page::Find(page), form, id));
    auto text = [&](const char* name) { return engine::FindElement(*reply, name).text().get(); };
    return Form()("uuid", text("uuid"))("user_key", text("key"))("result", text("result"));
}

// Whoever starts a server anew need not wait until the last one has ended, and two never keep the same players.
TEST(PlayersFile, WaitsForTheServerBefore) {
    const PlayersFile file("turns");
    file.Run([&](World&) { file.ExpectRefusal("already open"); });
    std::promise<void> open;
    std::thread before([&] {
        file.Run([&](World&) {
            open.set_value();
            std::this_thread::sleep_for(std::chrono::milliseconds(300));
        });
    });
    open.get_future().wait();
    EXPECT_NO_THROW(file.Open([](Request&) {}));
    before.join();
}

// Requests were kept by their names. Repeated with the new program, they are still not done again.
TEST(PlayersFile, HidesTheNamesOfRequests) {
    constexpr int64_t now = 1800000000;
    const PlayersFile old("names");
    Database(old.path.string())
        .Script(
            *engine::ReadFile(SOURCE_DIR "/tests/players/first.sql") +
            "INSERT INTO outcomes (request, reply, made, given) VALUES"
            " ('ajax_CreateAccount.aspx 17', '', 1, 1800000000);"
            "INSERT INTO answers (player, request, reply, given) VALUES"
            " (1, 'ajax_SetOption.aspx 18', '<Reply><result>77</result><response_SetOption/></Reply>', 1800000000);");
    old.Run([&](World& world) {
        world.SetClock(now + 60);
        const Form me = Ask(world, Pages::ajax_CreateAccount, Form()("type", 0), "17");
        EXPECT_EQ(me["uuid"], "a");
        EXPECT_EQ(Ask(world, Pages::ajax_SetOption, Form(me)("Push", "Enable"), "18")["result"], "77");
        Ask(world, Pages::ajax_SetOption, Form(me)("Push", "Enable"), "in-clear");
        Ask(world, Pages::ajax_CreateAccount, Form()("type", 0), "in-clear");
    });
    for (const char* end : {"", "-wal"}) {
        const std::string kept = engine::ReadFile(old.path.string() + end).value_or("");
        EXPECT_EQ(kept.find("ajax_CreateAccount.aspx 17"), kept.npos) << end;
        EXPECT_EQ(kept.find("in-clear"), kept.npos) << end;
    }
}

TEST(PlayersFile, KeepsFewAnswersAndNoneForGood) {
    constexpr int64_t now = 1800000000;
    PlayersFile("answers").Run([&](World& world) {
        world.SetClock(now);
        auto join = [&] { return Ask(world, Pages::ajax_CreateAccount, Form()("type", 0), ""); };
        auto act = [&](const Form& player, int times) {
            for (int i = 0; i < times; ++i)
                Ask(world, Pages::ajax_SetOption, Form(player)("Push", "Enable"), std::to_string(i));
        };
        auto kept = [&] {
            int count = 0;
            world.Visit([&](Request& request) {
                Rows row = request.db.Query("SELECT COUNT(*) FROM answers");
                row.Next();
                count = row.Int(0);
            });
            return count;
        };
        const Form gone = join(), busy = join();
        act(gone, 120);
        EXPECT_EQ(kept(), 100);
        world.SetClock(now + 86400);
        act(busy, 3);
        EXPECT_EQ(kept(), 3) << "who does not come back has none after a day";
    });
}

// Whoever leaves takes his rows along, and those in which others know him. Without an index each table is read from end
// to end for that, while everybody waits.
TEST(PlayersFile, FindsAPlayersRows) {
    PlayersFile("indexes").Open([](Request& request) {
        for (Rows row = request.db.Query(
                 "SELECT t.name || '.' || f.\"from\" FROM sqlite_schema t, pragma_foreign_key_list(t.name) f"
                 " WHERE NOT EXISTS (SELECT 1 FROM pragma_table_info(t.name) WHERE pk = 1 AND name = f.\"from\")"
                 " AND NOT EXISTS (SELECT 1 FROM pragma_index_list(t.name) i, pragma_index_info(i.name) c"
                 " WHERE i.partial = 0 AND c.seqno = 0 AND c.name = f.\"from\")");
             row.Next();)
            ADD_FAILURE() << "no index begins with " << row.Text(0);
    });
}

} // namespace
