/*
 * Plays a game service from the values in standIn. Calls that take a callback answer through the
 * dispatcher, and signedIn decides what is recorded and what is answered.
 */
#include "engine/platform/GameServices.h"

#include "engine/base/Dispatcher.h"

namespace engine {

GameServices theGameServices;

void GameServices::Start(std::vector<Item>, std::vector<Item>) {}

void GameServices::SignIn(AccountDone done) {
    theDispatcher.Enqueue([this, done = std::move(done)] {
        // Decided when the answer runs, not when it was asked for. The token is left empty here;
        // RequestCredentials gives it.
        signedIn = standIn.available && !standIn.account.playerId.empty();
        if (done) done({signedIn ? standIn.account.playerId : "", "", signedIn ? "" : standIn.account.error});
    });
}

void GameServices::RequestCredentials(AccountDone done) {
    theDispatcher.Enqueue([this, done = std::move(done)] {
        if (done) done(signedIn ? standIn.account : Account{"", "", "not signed in"});
    });
}

void GameServices::Answer(Done done) {
    // The state is taken at the time of asking, so signing out before the answer doesn't change
    // it.
    theDispatcher.Enqueue([ok = signedIn, done = std::move(done)] {
        if (done) done(ok);
    });
}

void GameServices::ReportAchievement(const std::string& id, double percent, Done done) {
    if (signedIn) standIn.achievements[id] = percent;
    Answer(std::move(done));
}

void GameServices::ReportScore(const std::string& board, int64_t score, Done done) {
    // The latest score replaces the one before, even a higher one.
    if (signedIn) standIn.scores[board] = score;
    Answer(std::move(done));
}

void GameServices::ShowAchievements(Done closed) { Answer(std::move(closed)); }
void GameServices::ShowBoards(Done closed) { Answer(std::move(closed)); }

} // namespace engine
