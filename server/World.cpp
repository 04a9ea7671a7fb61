#include "World.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <fstream>

#include "Secret.h"
#include "engine/base/Log.h"
#include "engine/store/Xml.h"

namespace fs = std::filesystem;

namespace {

constexpr int64_t keepAnswers = 24 * 3600; // a device may sleep before it asks again
constexpr int mostAnswers = 100;           // of one player; a device has a few requests under way at a time
constexpr size_t longestText = 4096;       // proofs of outside accounts and addresses for messages come near it

const Family everybody(R"(
CREATE TABLE IF NOT EXISTS players (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    uuid TEXT NOT NULL UNIQUE,
    key TEXT NOT NULL, -- digest of the key that proves the identity
    service INTEGER NOT NULL UNIQUE, -- the code that the player tells support
    handle TEXT NOT NULL UNIQUE, -- by which other players know him
    created INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS player_of_key ON players (key);
CREATE TABLE IF NOT EXISTS owned (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    kind INTEGER NOT NULL, id INTEGER NOT NULL, count INTEGER NOT NULL,
    PRIMARY KEY (player, kind, id)
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS nicks (
    nick TEXT PRIMARY KEY, -- as it is compared
    player INTEGER NOT NULL UNIQUE REFERENCES players ON DELETE CASCADE
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS facts (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    name TEXT NOT NULL, value TEXT NOT NULL,
    PRIMARY KEY (player, name)
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS timers (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    id INTEGER NOT NULL, item INTEGER NOT NULL, start INTEGER NOT NULL, end INTEGER NOT NULL,
    PRIMARY KEY (player, id)
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS mail (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    title TEXT NOT NULL, message TEXT NOT NULL,
    item_type INTEGER NOT NULL, item_id INTEGER NOT NULL, item_count INTEGER NOT NULL,
    sent INTEGER NOT NULL, expires INTEGER NOT NULL, taken INTEGER NOT NULL
);
CREATE INDEX IF NOT EXISTS mail_of ON mail (player);
CREATE TABLE IF NOT EXISTS answers ( -- to requests that changed something
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    request TEXT NOT NULL, -- digest of its name, or the name itself in files from before version 5
    reply TEXT NOT NULL, given INTEGER NOT NULL,
    PRIMARY KEY (player, request)
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS outcomes ( -- of requests whose sender has no keys when he asks again
    request TEXT PRIMARY KEY, -- digest of its name
    reply TEXT NOT NULL,
    made INTEGER REFERENCES players ON DELETE CASCADE, -- in place of a reply, for that would hold his key
    given INTEGER NOT NULL
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS world (name TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID;
)");
const Family newKeysFamily(R"(
CREATE TABLE IF NOT EXISTS new_keys ( -- handed out, and not used yet
    digest TEXT PRIMARY KEY,
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE
) WITHOUT ROWID;
CREATE INDEX IF NOT EXISTS new_keys_of ON new_keys (player);
)",
                           nullptr, nullptr, 4);

// Requests were kept by their names, and the name of the one that made a player signs in as him.
void HideNames(Request& request) {
    std::vector<std::string> names;
    for (Rows row = request.db.Query("SELECT request FROM outcomes"); row.Next();) names.push_back(row.Text(0));
    for (const std::string& name : names)
        request.db.Run("UPDATE outcomes SET request = ? WHERE request = ?", Secret::Digest(name), name);
}
const Family digestFamily(R"(
CREATE INDEX IF NOT EXISTS outcomes_given ON outcomes (given);
CREATE INDEX IF NOT EXISTS outcomes_made ON outcomes (made);
CREATE INDEX IF NOT EXISTS login_keys_of ON login_keys (player);
)",
                          nullptr, HideNames, 5);

// Makes the folder where it is missing.
int OpenFolder(const fs::path& folder) {
    if (!fs::exists(folder)) {
        fs::create_directories(folder);
        fs::permissions(folder, fs::perms::owner_all);
    }
    return open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
}

std::string File(const fs::path& folder) {
    // In a folder that others may read, the players are for the server alone all the same.
    const fs::path file = folder / "players.sqlite";
    if (!fs::exists(file)) {
        std::ofstream made(file);
        fs::permissions(file, fs::perms::owner_read | fs::perms::owner_write);
    }
    return file.string();
}

std::string Text(const pugi::xml_document& reply) {
    return engine::WriteXml(reply, {.indent = "", .declaration = false});
}

std::set<std::string> Columns(Database& db) {
    std::set<std::string> columns;
    for (Rows row = db.Query("SELECT t.name || '.' || c.name FROM sqlite_master t, pragma_table_info(t.name) c"
                             " WHERE t.type = 'table'");
         row.Next();)
        columns.insert(row.Text(0));
    return columns;
}

// Pages rely on every column: better no server than one that shows a player an empty garden.
void CheckColumns(Database& db) {
    Database model(":memory:");
    for (const Family* family : Family::All()) model.Script(family->schema);
    const std::set<std::string> there = Columns(db);
    for (const std::string& column : Columns(model))
        if (!there.contains(column)) throw std::runtime_error("the players' file lacks " + column);
}

int64_t SystemSeconds() {
    return std::chrono::duration_cast<std::chrono::seconds>(std::chrono::system_clock::now().time_since_epoch())
        .count();
}

} // namespace

World::Folder::Folder(const fs::path& path) : descriptor(OpenFolder(path)) {
    // The server before may be about to end.
    for (int tries = 50; flock(descriptor, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK; --tries) {
        if (tries == 0) {
            close(descriptor);
            throw std::runtime_error(path.string() + ": Plumwick is already open");
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
    }
}

World::Folder::~Folder() { close(descriptor); }

World::World(const Options& options, GameData data)
    : options(options), folder(options.folder), db(File(options.folder)), data(std::move(data)) {
    Prepare();
    thread = std::thread([this] { Work(); });
}

void World::End() {
    if (!thread.joinable()) return;
    {
        std::lock_guard lock(mutex);
        ending = true;
    }
    wake.notify_one();
    thread.join();
    db.Close();
}

void World::Prepare() {
    const std::vector<const Family*>& families = Family::All(); // in the order of their versions
    const int newest = families.back()->version;
    int known = db.Version();
    if (known > newest)
        throw std::runtime_error("the players' file in " + options.folder.string() + " has version " +
                                 std::to_string(known) + ", and this server knows " + std::to_string(newest) +
                                 " at most: a newer one kept it. Nothing was changed.");
    if (known == newest) return CheckColumns(db);
    db.Script("BEGIN");
    for (const Family* family : families)
        if (family->version > known) db.Script(family->schema);
    CheckColumns(db);
    Form nothing;
    SlowWork none;
    Request request = Begin(nothing, Player(db, 0), none);
    if (db.Query("SELECT 1 FROM world WHERE name = 'begun'").Next()) {
        known = std::max(known, 1); // the first files had no number
        std::vector<int64_t> players;
        for (Rows row = db.Query("SELECT id FROM players ORDER BY id"); row.Next();) players.push_back(row.Int64(0));
        for (int64_t id : players) {
            request.player = Player(db, id);
            for (const Family* family : families)
                if (family->version > known && family->newPlayer) family->newPlayer(request);
        }
        request.player = Player(db, 0);
    } else {
        db.Run("INSERT INTO world (name, value) VALUES ('begun', ?)", std::to_string(request.now));
    }
    for (const Family* family : families)
        if (family->version > known && family->newWorld) family->newWorld(request);
    db.Script("PRAGMA user_version = " + std::to_string(newest) + "; COMMIT");
}

int64_t World::Now() const { return clock ? clock.load() : SystemSeconds(); }

Request World::Begin(const Form& form, Player player, SlowWork& slowWork) {
    return {.form = form,
            .db = db,
            .data = data,
            .now = Now(),
            .player = player,
            .trustSignIns = options.trustSignIns,
            .slowWork = slowWork};
}

Player World::CreatePlayer(Request& request, const std::string& nick) {
    Database& db = request.db;
    // The key is given out by whoever signs the player in; until then nothing opens the account.
    db.Run("INSERT INTO players (uuid, key, service, handle, created) VALUES (?, '', ?, ?, ?)", Secret::RandomText(16),
           100000000000 + Secret::RandomNumber() % 900000000000, std::to_string(Secret::RandomNumber()), request.now);
    Player before = std::exchange(request.player, Player(db, db.LastId()));
    request.player.Rename(nick, request.data);
    for (const Family* family : Family::All())
        if (family->newPlayer) family->newPlayer(request);
    return std::exchange(request.player, before);
}

void World::DeletePlayer(Request& request) {
    for (const Family* family : Family::All())
        if (family->leaving) family->leaving(request);
    request.db.Run("DELETE FROM players WHERE id = ?", request.player.id);
}

std::string World::Answer(const Page& page, const Form& form, const std::string& requestId, bool inEnglish,
                          const std::string& tables) {
    SlowWork slowWork;
    while (true) {
        Job job{.page = &page,
                .form = &form,
                .requestId = &requestId,
                .slowWork = &slowWork,
                .inEnglish = inEnglish,
                .tables = &tables};
        Await(job);
        if (!job.missing) return std::move(job.reply);
        slowWork[job.missing->name] = job.missing->work();
    }
}

void World::Visit(const std::function<void(Request&)>& visit) {
    Job job{.visit = &visit};
    Await(job);
}

void World::Await(Job& job) {
    std::future<void> done = job.done.get_future();
    {
        std::lock_guard lock(mutex);
        if (!ending) waiting.push_back(&job); // else he waits for the program's end
    }
    wake.notify_one();
    done.get();
}

void World::Work() {
    while (true) {
        std::vector<Job*> jobs;
        {
            std::unique_lock lock(mutex);
            wake.wait(lock, [&] { return ending || !waiting.empty(); });
            if (waiting.empty()) return;
            jobs.swap(waiting);
        }
        std::exception_ptr failure;
        try {
            db.Script("BEGIN");
            for (Job* job : jobs) job->visit ? Do(*job->visit) : Do(*job);
            db.Script("COMMIT");
        } catch (const std::exception& error) {
            engine::Error(std::string("nothing was stored: ") + error.what());
            failure = std::current_exception();
            try {
                db.Script("ROLLBACK");
            } catch (const DatabaseError&) {
            } // SQLite has done so itself
        }
        for (Job* job : jobs) {
            std::promise<void> done = std::move(job->done); // the job is gone as soon as its thread wakes
            if (failure)
                done.set_exception(failure);
            else
                done.set_value();
        }
    }
}

std::string World::Refuse(const Page& page, int code) {
    pugi::xml_document reply;
    page.Refuse(code, reply.append_child("Reply"));
    return Text(reply);
}

void World::Do(Job& job) {
    db.Script("SAVEPOINT page");
    try {
        job.reply = Run(job);
        db.Script("RELEASE page");
        return;
    } catch (Request::SlowWork& work) {
        job.missing = std::move(work);
    } catch (const Refusal& refused) {
        job.reply = Refuse(*job.page, refused.code);
    } catch (const std::exception& error) {
        engine::Error(job.page->name + ": " + error.what());
        job.reply = Refuse(*job.page, ErrorNumber::UnkownException);
    }
    db.Script("ROLLBACK TO page; RELEASE page");
}

void World::Do(const std::function<void(Request&)>& visit) {
    Form nothing;
    SlowWork none;
    Rows newest = db.Query(
        "SELECT id FROM players ORDER BY EXISTS"
        " (SELECT 1 FROM facts WHERE player = id AND name = 'neighbour'), id DESC LIMIT 1");
    newest.Next();
    Request request = Begin(nothing, Player(db, newest.Int64(0)), none);
    visit(request);
}

std::string World::Run(const Job& job) {
    Request request = Begin(*job.form, Player(db, 0), *job.slowWork);
    request.inEnglish = job.inEnglish;
    request.tables = *job.tables;
    const std::string name = job.requestId->empty() ? "" : job.page->name + ' ' + *job.requestId;
    const std::string digest = name.empty() ? "" : Secret::Digest(name);
    if (!name.empty()) {
        Rows outcome = db.Query("SELECT reply, made FROM outcomes WHERE request = ? AND given > ?", digest,
                                request.now - keepAnswers);
        if (outcome.Next()) {
            request.made = outcome.Int64(1);
            if (request.made == 0) return outcome.Text(0);
        }
    }
    if (job.page->access == Page::Players) request.player = Identify(db, *job.form);
    const bool tooLong =
        std::ranges::any_of(job.form->entries, [](auto& entry) { return entry.second.size() > longestText; });
    if (tooLong || !job.page->HasKeys(*job.form)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    if (!name.empty() && request.player.id != 0) {
        Rows given = db.Query("SELECT reply, given FROM answers WHERE player = ? AND request IN (?, ?)",
                              request.player.id, digest, name);
        if (given.Next()) {
            pugi::xml_document reply;
            reply.load_string(given.Text(0).c_str());
            job.page->Age(reply.document_element(), request.now - given.Int64(1));
            return Text(reply);
        }
    }
    const int64_t before = db.Changes();
    pugi::xml_document document;
    job.page->Answer(request, document.append_child("Reply"));
    std::string reply = Text(document);
    if (!name.empty() && db.Changes() != before) Keep(request, digest, reply);
    return reply;
}

void World::Keep(const Request& request, const std::string& digest, const std::string& reply) {
    const int64_t old = request.now - keepAnswers, player = request.player.id;
    db.Run("DELETE FROM outcomes WHERE given <= ?", old);
    if (request.made != 0) {
        db.Run("INSERT OR REPLACE INTO outcomes (request, reply, made, given) VALUES (?, '', ?, ?)", digest,
               request.made, request.now);
        return;
    }
    if (request.secretReply) return;
    // Who never comes back clears nothing himself: each answer that is kept looks after one other player's.
    {
        Rows next = db.Query("SELECT player FROM answers WHERE player > ? ORDER BY player LIMIT 1", cleared);
        cleared = next.Next() ? next.Int64(0) : 0;
    }
    for (int64_t each : {player, cleared}) db.Run("DELETE FROM answers WHERE player = ? AND given <= ?", each, old);
    db.Run(
        "DELETE FROM answers WHERE player = ?1 AND request IN"
        " (SELECT request FROM answers WHERE player = ?1 ORDER BY given DESC LIMIT -1 OFFSET ?2)",
        player, mostAnswers - 1);
    if (db.Run("INSERT INTO answers (player, request, reply, given) SELECT id, ?, ?, ? FROM players WHERE id = ?",
               digest, reply, request.now, player))
        return;
    // He came without keys, or has just left.
    db.Run("INSERT INTO outcomes (request, reply, made, given) VALUES (?, ?, NULL, ?)", digest, reply, request.now);
}

int64_t World::NewKey(Database& db, const Player& player) {
    const int64_t key = Secret::RandomNumber();
    db.Run("INSERT INTO new_keys (digest, player) VALUES (?, ?)", Secret::Digest(std::to_string(key)), player.id);
    return key;
}

void World::DropNewKeys(Database& db, const Player& player) {
    db.Run("DELETE FROM new_keys WHERE player = ?", player.id);
}

std::optional<Player> World::UseKey(Database& db, const std::string& key) {
    const std::string digest = Secret::Digest(key);
    if (Rows row = db.Query("SELECT id FROM players WHERE key = ?", digest); row.Next())
        return Player(db, row.Int64(0));
    Rows row = db.Query("SELECT player FROM new_keys WHERE digest = ?", digest);
    if (!row.Next()) return {};
    const Player player(db, row.Int64(0));
    db.Run("UPDATE players SET key = ? WHERE id = ?", digest, player.id);
    DropNewKeys(db, player);
    // Not his way to a new password: whoever knows the old one could keep him from it by signing in again and again.
    db.Run("DELETE FROM login_keys WHERE player = ? AND purpose <> ?", player.id, NewPassword);
    return player;
}

Player World::Identify(Database& db, const Form& form) {
    for (const char* name : {"uuid", "UUID", "UUID_Player", "SenderUUID", "uuid_sender"}) {
        if (!form.Has(name)) continue;
        const std::string& key = form[form.Has("UserKey") ? "UserKey" : "user_key"];
        Rows row = db.Query("SELECT id FROM players WHERE uuid = ?", form[name]);
        if (!row.Next()) break;
        if (const auto holder = UseKey(db, key); holder && holder->id == row.Int64(0)) return *holder;
        // Each sign-in brings a new key: he plays on another device now.
        throw Refusal{ErrorNumber::IsExistAccountFromUUID};
    }
    throw Refusal{ErrorNumber::NotExistAccountFromUUID};
}
