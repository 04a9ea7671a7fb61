#include "net/AdServerBridge.h"

#include "core/AdsManager.h"
#include "core/AnalyticsKeys.h"
#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Utf.h"
#include "net/GardenFlowerServerBridge.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

AdServerBridge& ServerBridges::ads = bridge<AdServerBridge>;

namespace {

std::string Table(const char* row) { return Tables().GetVidReelDB(row); }
// Test builds need not wait as long.
std::string Wait(const char* row, const char* inTests) {
    return Memory::Instance().GameMode == GameMode::R ? Table(row) : inTests;
}

template <class Reply>
void KeepCounts(const Reply& reply, const DateTime& asked) {
    Memory& memory = Memory::Instance();
    memory.Ads_PlayCount_Today = ServerClock::IsToday(asked) ? reply.playCount : 0;
    memory.Ads_PlayCount_Left = reply.playCount + reply.leftPlayCount - memory.Ads_PlayCount_Today;
    memory.Ads_PlayCount_Total = reply.totalPlayCount;
    memory.Ads_CoolTime = DateTime::UtcNow().AddSeconds(reply.cooldownExpireLeftTime);
}

void Take(const RewardItemInfo& present) {
    MainSystem::ChangeCurrency(present.id, present.count, true);
    TapjoyManager& statistics = TapjoyManager::Instance();
    if (present.id == Number(CurrnecyType::Star))
        statistics.Tapjoy_TrackEvent(AnalyticsEventKey::WOBRIN_STAR, AnalyticsValueString::GetStar, present.count);
    else if (present.id == Number(CurrnecyType::Coin))
        statistics.Tapjoy_TrackEvent(AnalyticsEventKey::WOBRIN_COIN, AnalyticsValueString::GetCoin, present.count);
}

int DrawGift() {
    std::optional<std::pair<int, int>> range;
    if (QorExtensions::ToInt(Table("Wobrin_admob_reward_count")) > 0)
        range = AdsManager::Instance().GetAdmobRewardAtTable();
    else
        range = std::pair(QorExtensions::ToInt(Table("Wobring_admob_R_min")),
                          QorExtensions::ToInt(Table("Wobring_admob_R_max")));
    if (!range) return 0;
    return theRandom.Int(std::min(range->first, range->second), std::max(range->first, range->second));
}

} // namespace

void AdServerBridge::GetAdsState(Action onComplete, Action onFailConnect) {
    Requester().RequestForStructured<VidReelStateResponse>(
        Pages::ajax_GetVidReelRewardSystemState, OfUuid(),
        [onComplete = std::move(onComplete), asked = ServerClock::Now()](const VidReelStateResponse& reply) {
            KeepCounts(reply, asked);
            if (onComplete) onComplete();
        },
        Quietly(std::move(onFailConnect)));
}

void AdServerBridge::GetVidReelReward(Present callback, Action onFailed) {
    const std::string reward = Table("Wobring_v2_Reward");
    const std::vector<std::string_view> parts = engine::Split(reward, '=');
    if (parts.size() < 2) {
        Warn("db_vidreel: Wobring_v2_Reward: " + reward);
        if (onFailed) onFailed();
        return;
    }
    const Memory& memory = Memory::Instance();
    Form form = OfUuid();
    form("rewardItemType", Number(RewardItemType::Currency));
    form("rewardItemID", parts[0])("rewardItemCount", parts[1]);
    form("cooldownInterval", Wait("Wobrin_v2_Cooltime", "30"))("currentTotalPlayCount", memory.Ads_PlayCount_Total);
    Ask<VidReelRequestRewardResponse>(
        Pages::ajax_AcquireVidReelReward, std::move(form),
        [callback = std::move(callback), asked = ServerClock::Now()](const VidReelRequestRewardResponse& reply) {
            KeepCounts(reply, asked);
            const RewardItemInfo present{RewardItemType::Currency, reply.rewardItemID, reply.rewardItemCount};
            Take(present);
            if (callback) callback(present);
        },
        std::move(onFailed));
}

void AdServerBridge::GetAdmobReward(Present callback, Action onFailed) {
    const int gift = DrawGift();
    const bool inStars = Table("Wobring_admob_R_type") == "2";
    Form form = OfPlayer();
    form("id", Number(CooltimeType::RewardVideoRandom))("item_id", 1);
    form("endtime", Wait("Wobrin_admob_Cooltime", "300"));
    form("gain_money", inStars ? 0 : gift)("gain_star", inStars ? gift : 0);
    Ask<GainStarForCoolTimeResult>(
        Pages::ajax_GainStarForCoolTime, std::move(form),
        [callback = std::move(callback)](const GainStarForCoolTimeResult& reply) {
            MainSystem::SaveCoolTimeFromServer(reply.id, reply.endtime, reply.endtime, reply.item_id);
            const bool stars = reply.gain_star > 0;
            const RewardItemInfo present{RewardItemType::Currency,
                                         Number(stars ? CurrnecyType::Star : CurrnecyType::Coin),
                                         stars ? reply.gain_star : reply.gain_money};
            Take(present);
            if (callback) callback(present);
        },
        std::move(onFailed));
}

void AdServerBridge::ReduceVezezuWithAd(std::function<void(response_explore_reduce_time_commercial&)> callback,
                                        Action onFailed) {
    Form form = OfPlayer();
    form("reduce_time", Table("Wobring_Vezezu_Reward"))("cooltime_id", Number(CooltimeType::Wobrin_Vezezu));
    form("cooltime_next_time", Table("Wobrin_Vezezu_Cooltime"))("cooltime_item_id", 1);
    Ask<response_explore_reduce_time_commercial>(Pages::ajax_ReduceVezezuWithAds, std::move(form), std::move(callback),
                                                 std::move(onFailed));
}

void AdServerBridge::ChangeFlowerWithAds(int flowerID, Action onComplete, Action onFailed) {
    const NextHarvestGnarletInfo next = MainSystem::GetNextGnarletDataWithRotationSeed();
    Form form = OfPlayer();
    form("pod_id", flowerID)("next_rare", next.rareType)("gnarlet_id", next.gnarDB["id"])("rare", next.rareType);
    form("seed_type", 0)("next_endtime_scalar", GardenFlowerServerBridge::DrawGrowTime(next.gnarDB));
    Log(form.ForLog());
    Ask<response_ChangeFlowerByAds>(
        Pages::ajax_ChangeFlowerByAds, std::move(form),
        [onComplete = std::move(onComplete), asked = ServerClock::Now()](const response_ChangeFlowerByAds& reply) {
            MainSystem::UpdateFlowerTime(reply.pod_id, reply.next_endTime_scalar, std::to_string(reply.next_gnar_id),
                                         QorExtensions::ToGnartype(reply.next_rare),
                                         std::to_string(reply.next_seed_type), reply.next_endTime_scalar);
            if (ServerClock::IsToday(asked)) Memory::Instance().RotationAds.playCount = reply.ads_count;
            if (onComplete) onComplete();
        },
        std::move(onFailed));
}
