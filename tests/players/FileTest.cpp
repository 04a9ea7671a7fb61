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
    std::set<std::string> Columns() const {
        Database db(path.string());
        std::set<std::string> columns;
        for (Rows row = db.Query("SELECT t.name || '.' || c.name || ' ' || c.type || c.\"notnull\" || c.pk"
                                 " FROM sqlite_master t, pragma_table_info(t.name) c WHERE t.type = 'table'");
             row.Next();)
            columns.insert(row.Text(0));
        return columns;
    }
};

// A file of the first form takes every step since, and one of tomorrow's: it ends as a new file begins, and its players
// have what new ones are given.
TEST(PlayersFile, OutlivesAChangeOfTheProgram) {
    const PlayersFile old("old"), fresh("fresh");
    Database(old.path.string()).Script(*engine::ReadFile(SOURCE_DIR "/tests/players/first.sql"));
    const int tomorrow = Family::All().back()->version + 1;
    const Family hats(
        "ALTER TABLE mail ADD COLUMN stamp INTEGER NOT NULL DEFAULT 3",
        [](Request& request) { request.player.Add(Owned::Item, 13, 1); }, nullptr, tomorrow);
    for (int start = 1; start <= 2; ++start)
        old.Open([](Request& request) {
            EXPECT_EQ(request.player.Text("nick"), "Apricot");
            EXPECT_EQ(request.player.Coins(), 345) << "what he was given at first does not come again";
            EXPECT_EQ(request.player.Count(Owned::Item, 13), 1);
        });
    fresh.Open([](Request& request) { EXPECT_EQ(request.player.Count(Owned::Item, 13), 1); });
    EXPECT_EQ(old.Columns(), fresh.Columns()) << "a released version was edited: see Family";

    std::erase(Family::All(), &hats); // the program of today
    const auto before = engine::ReadFile(old.path);
    try {
        old.Open([](Request&) {});
        ADD_FAILURE() << "it opened a newer file";
    } catch (const std::exception& refused) {
        EXPECT_THAT(refused.what(), testing::HasSubstr("has version " + std::to_string(tomorrow)));
    }
    EXPECT_EQ(engine::ReadFile(old.path), before);
}

} // namespace
