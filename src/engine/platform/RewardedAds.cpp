/*
 * Plays the part of an ad network with a set of loaded placements and the dispatcher: Load fills
 * the set, Show takes from it, and answers go through the queue.
 */
#include "engine/platform/RewardedAds.h"

#include "engine/base/Dispatcher.h"

namespace engine {

RewardedAds theVideoAds, theMobileAds;

void RewardedAds::Start(const std::string&, bool, Done done) {
    theDispatcher.Enqueue([done = std::move(done)] {
        if (done) done(true, "");
    });
}

void RewardedAds::Load(const std::string& placement, Done done) {
    theDispatcher.Enqueue([this, placement, done = std::move(done)] {
        if (standIn.loads) loaded.insert(placement);
        if (done) done(standIn.loads, standIn.loads ? "" : "no video");
    });
}

void RewardedAds::Show(const std::string& placement, std::function<void(AdResult)> done) {
    // The video is used up here, before the wait, so a second Show during it fails.
    bool plays = loaded.erase(placement) > 0;
    theDispatcher.EnqueueAfter(plays ? standIn.seconds : 0, [this, plays, done = std::move(done)] {
        done(plays ? standIn.result : AdResult::Failed);
    });
}

} // namespace engine
