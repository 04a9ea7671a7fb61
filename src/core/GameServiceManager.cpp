/*
 * Connects the game's tables with the platform's leaderboards and achievements. Created registers
 * the ids, SignIn brings the playerId, and until there is one IsGameServiceReady holds back
 * reports and screens. Achievements pass through achieveQueue and are reported one at a time, each
 * answer starting the next. Those that succeed are kept in completed, so that this object doesn't
 * report them again.
 */
#include "core/GameServiceManager.h"

#include "core/ConditionCheckSystem.h"
#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/platform/GameServices.h"

using engine::theGameServices;

namespace {
constexpr const char* gs_IdKey = "android"; // the column with the service's id

const GameServiceData& Data() { return Tables().GameService; }
} // namespace

void GameServiceManager::Created() {
    MonoSingleton::Created();
    // Without leaderboard rows the service is not started at all, achievements included. One or
    // two rows are an error in the data, and Initialize throws.
    if (!Data().LeaderboardList.empty()) Initialize();
}

void GameServiceManager::Initialize() {
    constexpr std::array titles = {"Gnarlet Rank", "Illust Rank", "Story Rank"};
    if (Data().LeaderboardList.size() < titles.size())
        throw DataError("db_game_service: three leaderboards are needed");
    std::vector<engine::GameServices::Item> boards, achievements;
    // Titles belong to rows by position, and ReportLeaderBoardScore picks a row by the number of
    // its LeaderboardId, so the table's order matters. Rows after the third are not registered.
    for (size_t i = 0; i < titles.size(); ++i) boards.push_back({Data().LeaderboardList[i][gs_IdKey], titles[i]});
    for (const DataRow& row : Data().AchievementList) achievements.push_back({row[gs_IdKey], ""});
    theGameServices.Start(std::move(boards), std::move(achievements));
}

bool GameServiceManager::IsGameServiceReady() const {
    const Memory& memory = Memory::Instance();
    return Tables().SettingLoad_BoolType("game_service_gpgs") && memory.EnableGameService &&
           theGameServices.Available() && !playerId.empty();
}

void GameServiceManager::SignIn(Action onComplete, Action onFailed) {
    auto answered = [this, onComplete = std::move(onComplete),
                     onFailed = std::move(onFailed)](const engine::GameServices::Account& account) {
        // Set before either callback runs, so onComplete can already rely on IsGameServiceReady
        // seeing the new id.
        playerId = account.playerId;
        if (!account.error.empty()) Warn("game service: " + account.error);
        const Action& then = account.error.empty() ? onComplete : onFailed;
        if (then) then();
    };
    theGameServices.SignIn(Bound(this, std::move(answered)));
}

void GameServiceManager::SignOut() {
    theGameServices.SignOut();
    playerId.clear();
}

// Hands out the account's id and token without touching playerId, so this alone doesn't make the
// service ready.
void GameServiceManager::GetIDToken(std::function<void(Token)> onComplete, std::function<void(std::string)> onFailed) {
    theGameServices.RequestCredentials([onComplete = std::move(onComplete),
                                        onFailed = std::move(onFailed)](const engine::GameServices::Account& account) {
        if (!account.error.empty()) {
            if (onFailed) onFailed(account.error);
        } else if (onComplete) {
            onComplete({{"id", account.playerId}, {"token", account.token}});
        }
    });
}

void GameServiceManager::UnlockAchievement() {
    if (!IsGameServiceReady()) return;
    // Taken before the loop adds anything. A queue that isn't empty means that a report is under
    // way, and its answer will go on to the new entries; a second start would report the front
    // twice and remove one entry too many.
    const bool reporting = !achieveQueue.empty();
    for (const DataRow& row : Data().AchievementList) {
        const std::string id = row[gs_IdKey], condition = row["condition_key"];
        // Skips rows whose condition is "-", those already unlocked and those still waiting, so
        // that repeated calls queue no id twice.
        if (condition == "-" || completed.contains(id) || std::ranges::find(achieveQueue, id) != achieveQueue.end())
            continue;
        if (ConditionCheckSystem::Instance().CheckConditionsWithDB(condition)) achieveQueue.push_back(id);
    }
    if (!reporting) ReportAchievement();
}

void GameServiceManager::ReportAchievement() {
    if (achieveQueue.empty()) return;
    theGameServices.ReportAchievement(achieveQueue.front(), 100, Bound(this, [this](bool ok) {
                                          // The entry stays in the queue until its answer comes,
                                          // which is how UnlockAchievement knows that a report is
                                          // running. The id is moved out before pop_front destroys
                                          // the string.
                                          const std::string id = std::move(achieveQueue.front());
                                          achieveQueue.pop_front();
                                          Log((ok ? "unlocked " : "not unlocked: ") + id);
                                          // One that failed comes back with the next UnlockAchievement.
                                          if (ok) completed.insert(id);
                                          // Goes on after a failure too, so one refused
                                          // achievement doesn't hold up the rest; an empty queue
                                          // ends the chain.
                                          ReportAchievement();
                                      }));
}

void GameServiceManager::ReportLeaderBoardScore(LeaderboardId board, int score) {
    if (!IsGameServiceReady()) return;
    const std::string id = Data().LeaderboardList.at(static_cast<size_t>(board))[gs_IdKey];
    theGameServices.ReportScore(id, score, [id](bool ok) { Log((ok ? "score reported: " : "score refused: ") + id); });
}

bool GameServiceManager::CanShowScreen() {
    if (!IsGameServiceReady()) {
        Say(Words::GameServicesNotReady);
        return false;
    }
    // Reached when a playerId is known but the service isn't signed in. If the answer comes only
    // later, the next line returns false and no screen opens this time.
    if (!theGameServices.SignedIn()) SignIn();
    return theGameServices.SignedIn();
}

void GameServiceManager::ShowAchievementUI() {
    if (CanShowScreen()) theGameServices.ShowAchievements();
}

void GameServiceManager::ShowLeaderboardUI() {
    if (CanShowScreen()) theGameServices.ShowBoards();
}
