#pragma once
#include <deque>
#include <map>
#include <set>

#include "core/MonoSingleton.h"

// The platform's player account: sign-in, leaderboards and achievements. On only where the build has it and the player
// wants it; otherwise reports do nothing.
class GameServiceManager : public MonoSingleton<GameServiceManager> {
public:
    enum class LeaderboardId { Gnarlet = 0, Illust = 1, Story = 2 };
    using Token = std::map<std::string, std::string>; // "id" and "token", for account requests only

    void Created() override; // initialises, where the tables are there already
    // From the tables, each time they are built.
    void Initialize();
    bool IsGameServiceReady() const;
    // Answers also when the player is not signed in afterwards: ask IsGameServiceReady.
    void SignIn(Action onComplete = {}, Action onFailed = {});
    void SignOut();
    void GetIDToken(std::function<void(Token)> onComplete, std::function<void(std::string)> onFailed);

    // Reports every achievement whose conditions are met now.
    void UnlockAchievement();
    void ReportLeaderBoardScore(LeaderboardId board, int score);
    void ShowAchievementUI();
    void ShowLeaderboardUI();

private:
    // One after the other: the first in the queue is on its way.
    void ReportAchievement();
    // Says why there is no screen, or signs the player in first.
    bool CanShowScreen();

    std::deque<std::string> achieveQueue;
    std::set<std::string> completed; // since the start
    std::string playerId;            // empty: not signed in
};
