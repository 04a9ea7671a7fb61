#pragma once
#include <optional>

#include "core/MonoSingleton.h"

// Videos that the player watches for a reward. Keeps one ready from each network and shows one of them.
class AdsManager : public MonoSingleton<AdsManager> {
public:
    using Watched = std::function<void(bool toTheEnd)>;

    void InitRewardAds(); // at every start
    void LoadVideos();    // those that are not ready
    void CleanUpAdmob();  // before a restart

    // Starts loading where nothing is ready.
    bool IsReadyAds();
    // Answers exactly once. After a video watched to its end the loading cover stays up for the caller's own request;
    // otherwise it goes, and the player is told.
    void ShowAds(Watched onResultRewardAds);

    // The lowest and highest amount of the mascot's gift, drawn from the table; none without one.
    std::optional<std::pair<int, int>> GetAdmobRewardAtTable() const;

private:
    void OnResultShowAds(ShowResult result);
    void Run(AdsType network);

    Watched onResultRewardAds; // of the video on show
};
