#pragma once
#include <functional>
#include <set>
#include <string>

namespace engine {

enum class AdResult { Finished, Skipped, Failed };

// One network of videos that the player watches for a reward. A desktop has no advertising: each video is a short wait
// that counts as watched to its end.
class RewardedAds {
public:
    using Done = std::function<void(bool ok, std::string error)>;

    void Start(const std::string& gameId, bool testMode, Done done = {});
    // Fetches a video for a place in the game; needed again after each showing.
    void Load(const std::string& placement, Done done = {});
    bool Ready(const std::string& placement) const { return loaded.contains(placement); }
    // One that is not ready answers Failed.
    void Show(const std::string& placement, std::function<void(AdResult)> done);
    // Lets go of whatever is loaded.
    void Unload() { loaded.clear(); }

    struct {
        bool loads = true;
        AdResult result = AdResult::Finished;
        float seconds = 2;
    } standIn;

private:
    std::set<std::string> loaded;
};

extern RewardedAds theVideoAds;  // the first network
extern RewardedAds theMobileAds; // the second

} // namespace engine
