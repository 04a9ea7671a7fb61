#pragma once
#include <optional>

#include "core/MonoSingleton.h"

namespace engine {
class RewardedAds;
}

// Videos that the player watches for a reward. Keeps one ready from each network and shows one of them.
class AdsManager : public MonoSingleton<AdsManager> {
public:
    using Watched = std::function<void(bool toTheEnd)>;

    void InitRewardAds(); // at every start
    void LoadVideos();    // those that are not ready
    void CleanUpAdmob();  // before a restart

    // Starts loading where nothing is ready.
    bool IsReadyAds();
    // Answers exactly once. Of a video that was not watched to its end the player is told.
    void ShowAds(Watched onResultRewardAds);

    // For developers: of that network. The log says what came of it.
    void ShowVideoAd(AdsType type);

    // The lowest and highest amount of the mascot's gift, drawn from the table; none without one.
    std::optional<std::pair<int, int>> GetAdmobRewardAtTable() const;

private:
    struct Network {
        AdsType type;
        engine::RewardedAds* ads;
        std::string placement;
    };
    // Those with a video to show; the others are told to load one.
    std::vector<Network> ReadyNetworks() const;
    void LoadVideo(const Network& network) const;
    void Run(const Network& network, Watched done);
    static void OnResultShowAds(ShowResult result, const Watched& done);

    std::vector<Network> networks;
};
