/*
 * Shows rewarded videos from two networks and tells the caller whether the reward is due.
 * InitRewardAds must run first, as it fills the list that the other methods go through.
 * ReadyNetworks picks those with a video and has the rest load one, so even a mere question about
 * readiness starts loading. ShowAds draws one of the ready ones; Run loads its successor
 * afterwards and passes the result through ResultOf to OnResultShowAds, which answers the caller.
 * The amounts of the mascot's gift are drawn apart from this, from table rows.
 */
#include "core/AdsManager.h"

#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/ProbCalc2.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/platform/RewardedAds.h"
#include "engine/text/Utf.h"

using engine::AdResult;

namespace {
constexpr const char* VidReelRewardVideo = "rewardedVideo";

auto Logged(AdsType network, const char* what) {
    // The lambda owns its text, because the answer may come long after this call.
    return [name = std::string(NameOf(network)) + ' ' + what](bool ok, const std::string& error) {
        Log(name + (ok ? ": done" : " failed: " + error));
    };
}

// The first network pays for every video that it has shown, whatever it says of its end.
ShowResult ResultOf(AdsType network, AdResult result) {
    // A skipped VIDREEL video thus counts as Finished and earns the reward, while a skipped ADMOB
    // one doesn't. For ADMOB a failure is reported as Skipped too, so the player gets the text for
    // skipping.
    if (result == AdResult::Finished) return ShowResult::Finished;
    if (network == AdsType::VIDREEL) return result == AdResult::Skipped ? ShowResult::Finished : ShowResult::Failed;
    return ShowResult::Skipped;
}
} // namespace

void AdsManager::InitRewardAds() {
    const Memory& memory = Memory::Instance();
    const GameConfigData::Advertis& ids =
        PublicManager::configData.Ads[static_cast<size_t>(memory.ConfigSettingIndex())];
    networks = {{AdsType::VIDREEL, &engine::theVideoAds, VidReelRewardVideo},
                {AdsType::ADMOB, &engine::theMobileAds, ids.GoogleAdmob_rewardAdID_Android}};
    const bool testMode = memory.GameMode == GameMode::T;
    engine::theVideoAds.Start(ids.VidReel_AndroidID, testMode, Logged(AdsType::VIDREEL, "start"));
    engine::theMobileAds.Start("", testMode, Logged(AdsType::ADMOB, "start"));
}

void AdsManager::LoadVideo(const Network& network) const {
    network.ads->Load(network.placement, Logged(network.type, "load"));
}

// The list is dropped; what counts is that ReadyNetworks starts the missing loads.
void AdsManager::LoadVideos() { ReadyNetworks(); }

void AdsManager::CleanUpAdmob() { engine::theMobileAds.Unload(); }

std::vector<AdsManager::Network> AdsManager::ReadyNetworks() const {
    std::vector<Network> ready;
    for (const Network& network : networks)
        if (network.ads->Ready(network.placement))
            ready.push_back(network);
        else
            LoadVideo(network);
    return ready;
}

bool AdsManager::IsReadyAds() { return !ReadyNetworks().empty(); }

void AdsManager::ShowAds(Watched onResultRewardAds) {
    const std::vector<Network> ready = ReadyNetworks();
    // Answered at once when nothing is ready; this also keeps the draw below from an upper bound
    // of -1.
    if (ready.empty())
        OnResultShowAds(ShowResult::Failed, onResultRewardAds);
    else
        Run(ready[static_cast<size_t>(theRandom.Int(0, static_cast<int>(ready.size()) - 1))],
            std::move(onResultRewardAds));
}

void AdsManager::ShowVideoAd(AdsType type) {
    for (const Network& network : ReadyNetworks())
        if (network.type == type) return Run(network, {});
    Log("rewarded video: " + std::string(NameOf(type)) + " has none");
}

void AdsManager::Run(const Network& network, Watched done) {
    // The network is captured by value, since the list it came from is a local of the caller and
    // gone when the video ends.
    network.ads->Show(network.placement, Awaited(Bound(this, [this, network, done = std::move(done)](AdResult result) {
                          LoadVideo(network);
                          OnResultShowAds(ResultOf(network.type, result), done);
                      })));
}

void AdsManager::OnResultShowAds(ShowResult result, const Watched& done) {
    Log("rewarded video: " + std::string(NameOf(result)));
    // The caller hears first, then the player is told why there is no reward. ShowVideoAd passes
    // an empty function, hence the test.
    if (done) done(result == ShowResult::Finished);
    if (result != ShowResult::Finished)
        Say(Tables().GetVidReelDB(result == ShowResult::Skipped ? "Wobring_v2_Skip" : "Wobring_v2_Failed"));
}

std::optional<std::pair<int, int>> AdsManager::GetAdmobRewardAtTable() const {
    const LocalDB& db = Tables();
    std::vector<std::string> ranges;
    std::vector<int> weights;
    // Rows are numbered from 1 up to this count, so a gap in the numbers is not skipped but looked
    // up like any other row.
    const int count = QorExtensions::ToInt(db.GetVidReelDB("Wobrin_admob_reward_count"));
    for (int i = 1; i <= count; ++i) {
        // "50~100=70"
        const std::string row =
            QorExtensions::ToReplaceNoneSpace(db.GetVidReelDB(Format("Wobrin_admob_reward{0}", {i})));
        const size_t equals = row.find('=');
        if (equals == row.npos) throw DataError("db_vidreel: Wobrin_admob_reward" + std::to_string(i) + ": " + row);
        // The row "50~100=70" gives the range "50~100" with weight 70. If that range is drawn, the
        // result is the pair 50 and 100; the amount between them is not chosen here.
        ranges.push_back(row.substr(0, equals));
        weights.push_back(QorExtensions::ToInt(std::string_view(row).substr(equals + 1)));
    }
    const std::string drawn = ProbCalc2(std::move(ranges), weights).GetNext();
    const std::vector<std::string_view> bounds = engine::Split(drawn, '~');
    // A drawn range without exactly one "~" gives no gift, whereas a row without "=" throws above.
    if (bounds.size() != 2) return {};
    return std::pair(QorExtensions::ToInt(bounds[0]), QorExtensions::ToInt(bounds[1]));
}
