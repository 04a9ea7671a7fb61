#include <gmock/gmock.h>

#include "World.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"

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
    void Open(const std::function<void(Request&)>& visit) const {
        auto config = engine::JsonDocument::Parse(*engine::ReadFile(CONTENT_OUT "/app/GameConfigData.json"));
        GameData data({CONTENT_OUT "/server/tables.dat"}, std::string(config->Root()["Keys"]["DataFileKey"].Text()));
        World({.folder = folder}, std::move(data)).Visit(visit);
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

} // namespace
