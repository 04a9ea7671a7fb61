#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <vector>

namespace engine {

// The platform's player account with its leaderboards and achievements. A desktop has none: it is never available, and
// signing in fails.
class GameServices {
public:
    struct Item {
        std::string id, title;
    };
    struct Account {
        std::string playerId; // empty: not signed in
        std::string token;    // proves it to the game's server; only from RequestCredentials, never logged
        std::string error;
    };
    using AccountDone = std::function<void(const Account&)>;
    using Done = std::function<void(bool ok)>;

    void Start(std::vector<Item> boards, std::vector<Item> achievements);
    bool Available() const { return standIn.available; }
    bool SignedIn() const { return signedIn; }
    void SignIn(AccountDone done);
    void SignOut() { signedIn = false; }
    void RequestCredentials(AccountDone done);

    void ReportAchievement(const std::string& id, double percent, Done done = {});
    void ReportScore(const std::string& board, int64_t score, Done done = {});
    void ShowAchievements(Done closed = {});
    void ShowBoards(Done closed = {});

    struct {
        bool available = false;
        Account account{"", "", "no game service on this device"}; // what signing in gives
        std::map<std::string, double> achievements;
        std::map<std::string, int64_t> scores;
    } standIn;

private:
    void Answer(Done done);

    bool signedIn = false;
};

extern GameServices theGameServices;

} // namespace engine
