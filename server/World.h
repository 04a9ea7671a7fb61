#pragma once
#include <condition_variable>
#include <future>
#include <mutex>
#include <thread>

#include "Page.h"

// All players and what they do. Pages run one after the other on a thread of their own, each a transaction; those that
// wait together are committed together, so that the disk is waited for once. An answer goes out only when what it
// tells is on the disk.
class World {
public:
    struct Options {
        std::filesystem::path folder; // of the database; made when it is missing
        bool trustSignIns = false;
    };
    World(const Options& options, GameData data);
    ~World() { End(); }
    // Answers who waits already, and nobody else, and leaves all players in one file.
    void End();

    // The reply as XML. From any thread; waits for it. What was done under the same `requestId` is not done again: the
    // first answer comes once more, its seconds counted from now. Known are the last day's, a hundred of each player.
    std::string Answer(const Page& page, const Form& form, const std::string& requestId = "", bool inEnglish = false,
                       const std::string& tables = "");
    // The reply of a page that does not do it.
    static std::string Refuse(const Page& page, int code);
    // Does this with the record of the newest player (of a neighbour only where there is nobody else), between two
    // requests; `visit` answers for its own exceptions.
    void Visit(const std::function<void(Request&)>& visit);
    // From now on the clock shows this, until it is set anew: for played scripts, whose time is their own.
    void SetClock(int64_t seconds) { clock = seconds; }
    // Seconds since 1970 by that clock.
    int64_t Now() const;

    // A new player with all that every family of pages gives him.
    static Player CreatePlayer(Request& request, const std::string& nick);
    // Who asks leaves the game; every family of pages sets right what others have of him.
    static void DeletePlayer(Request& request);

    // A key for a device that signs in. It takes the old one's place when it is first used, not before: its answer may
    // be lost, or its request be a late twin, and a key that nobody has must sign nobody out.
    static int64_t NewKey(Database& db, const Player& player);
    // Those that `player` has been given and has not used yet.
    static void DropNewKeys(Database& db, const Player& player);
    // Whose key it is; from now on it is his only one. A device that takes another's place ends the login keys, too,
    // that the other was given.
    static std::optional<Player> UseKey(Database& db, const std::string& key);
    // What a login key is for. One that was typed to sign in holds until the new device has shown that it knows its own
    // key: the answer may have been lost, and the old device be given away.
    enum Purpose { SignIn = 1, NewPassword = 2, UsedSignIn = 3 };
    // The player whose identity and key the form has; refused without them.
    static Player Identify(Database& db, const Form& form);

private:
    using SlowWork = std::map<std::string, std::string>;
    struct Job {
        const Page* page = nullptr;
        const Form* form = nullptr;
        const std::string* requestId = nullptr;
        SlowWork* slowWork = nullptr;
        bool inEnglish = false;
        const std::string* tables = nullptr;
        const std::function<void(Request&)>* visit = nullptr; // instead of a page
        std::optional<Request::SlowWork> missing;
        std::string reply;
        std::promise<void> done;
    };
    void Prepare();
    void Work();
    void Await(Job& job);
    void Do(Job& job);
    void Do(const std::function<void(Request&)>& visit);
    std::string Run(const Job& job);
    void Keep(const Request& request, const std::string& digest, const std::string& reply);
    Request Begin(const Form& form, Player player, SlowWork& slowWork);

    // The players' folder, which no other server opens meanwhile.
    struct Folder {
        explicit Folder(const std::filesystem::path& path);
        ~Folder();
        Folder(const Folder&) = delete;
        const int descriptor;
    };

    Options options;
    const Folder folder;
    Database db;
    GameData data;
    std::atomic<int64_t> clock = 0; // 0: the system's
    int64_t cleared = 0;            // the player whose old answers were looked for last

    std::mutex mutex;
    std::condition_variable wake;
    std::vector<Job*> waiting;
    bool ending = false;
    std::thread thread;
};
