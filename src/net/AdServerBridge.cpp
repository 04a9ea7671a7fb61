#include "net/AdServerBridge.h"

#include "core/Above.h"
#include "core/AdsManager.h"
#include "core/AnalyticsKeys.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "engine/text/Utf.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

static AdServerBridge bridge;
AdServerBridge& ServerBridges::ads = bridge;

namespace {

std::string Table(const char* row) { return Tables().GetVidReelDB(row); }
// Test builds need not wait as long.
std::string Wait(const char* row, const char* inTests) {
    return Memory::Instance().GameMode == GameMode::R ? Table(row) : inTests;
}

template <class Reply>
void KeepCounts(const Reply& reply) {
    Memory& memory = Memory::Instance();
    memory.Ads_PlayCount_Today = reply.playCount;
    memory.Ads_PlayCount_Left = reply.leftPlayCount;
    memory.Ads_PlayCount_Total = reply.totalPlayCount;
    memory.Ads_CoolTime = DateTime::Now().AddSeconds(reply.cooldownExpireLeftTime);
}

void Show(int currency, int count) { MainScene::ShowReward(RewardItemType::Currency, currency, count); }

void Track(int currency, int count) {
    TapjoyManager& statistics = TapjoyManager::Instance();
    if (currency == Number(CurrnecyType::Star))
        statistics.Tapjoy_TrackEvent(AnalyticsEventKey::WOBRIN_STAR, AnalyticsValueString::GetStar, count);
    else if (currency == Number(CurrnecyType::Coin))
        statistics.Tapjoy_TrackEvent(AnalyticsEventKey::WOBRIN_COIN, AnalyticsValueString::GetCoin, count);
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

void AdServerBridge::Fail_Connect(int, const std::string&) { ShowFailure(); }

void AdServerBridge::GetAdsState(Action onComplete, Action onFailConnect) {
    Form form;
    form("uuid", Memory::Instance().uuid)("user_key", Memory::Instance().userkey);
    Requester().RequestForStructured<VidReelStateResponse>(
        Pages::ajax_GetVidReelRewardSystemState, std::move(form), [=](const VidReelStateResponse& reply) {
            if (!reply.result) KeepCounts(reply);
            if (const Action& answer = reply.result ? onFailConnect : onComplete) answer();
        });
}

void AdServerBridge::GetVidReelReward(Action callback, Action onFailed) {
    const std::string reward = Table("Wobring_v2_Reward");
    const std::vector<std::string_view> parts = engine::Split(reward, '=');
    if (parts.size() < 2) {
        Warn("db_vidreel: Wobring_v2_Reward: " + reward);
        if (onFailed) onFailed();
        return;
    }
    const Memory& memory = Memory::Instance();
    Form form;
    form("uuid", memory.uuid)("user_key", memory.userkey)("rewardItemType", Number(RewardItemType::Currency));
    form("rewardItemID", parts[0])("rewardItemCount", parts[1]);
    form("cooldownInterval", Wait("Wobrin_v2_Cooltime", "30"))("currentTotalPlayCount", memory.Ads_PlayCount_Total);
    Requester().RequestForStructured<VidReelRequestRewardResponse>(
        Pages::ajax_AcquireVidReelReward, std::move(form), [=, this](const VidReelRequestRewardResponse& reply) {
            if (reply.result) {
                ServerBridge::Fail_Connect(reply.result, "error");
                if (onFailed) onFailed();
                return;
            }
            KeepCounts(reply);
            MainSystem::ChangeCurrency(reply.rewardItemID, reply.rewardItemCount, true);
            MainScene::ShowUserInfo();
            Show(reply.rewardItemID, reply.rewardItemCount);
            Track(reply.rewardItemID, reply.rewardItemCount);
            if (callback) callback();
        });
}

void AdServerBridge::GetAdmobReward(Action callback, Action onFailed) {
    const int gift = DrawGift();
    const bool inStars = Table("Wobring_admob_R_type") == "2";
    Form form = Form::OfPlayer();
    form("id", Number(CooltimeType::RewardVideoRandom))("item_id", 1);
    form("endtime", Wait("Wobrin_admob_Cooltime", "300"));
    form("gain_money", inStars ? 0 : gift)("gain_star", inStars ? gift : 0);
    Requester().RequestForStructured<GainStarForCoolTimeResult>(
        Pages::ajax_GainStarForCoolTime, std::move(form), [=, this](const GainStarForCoolTimeResult& reply) {
            if (reply.result) {
                ServerBridge::Fail_Connect(reply.result, "error");
                if (onFailed) onFailed();
                return;
            }
            MainSystem::SaveCoolTimeFromServer(reply.id, reply.endtime, reply.endtime, reply.item_id);
            for (auto [currency, count] : {std::pair(Number(CurrnecyType::Coin), reply.gain_money),
                                           std::pair(Number(CurrnecyType::Star), reply.gain_star)}) {
                if (count <= 0) continue;
                MainSystem::ChangeCurrency(currency, count, true);
                Show(currency, count);
                if (currency == Number(CurrnecyType::Coin))
                    MainScene::ShowUserInfoTypeCoinValue(count);
                else
                    MainScene::ShowUserInfo();
                Track(currency, count);
            }
            if (callback) callback();
        });
}

void AdServerBridge::ReduceVezezuWithAd(std::function<void(response_explore_reduce_time_commercial&)> callback,
                                        Action onFailed) {
    Form form = Form::OfPlayer();
    form("reduce_time", Table("Wobring_Vezezu_Reward"))("cooltime_id", Number(CooltimeType::Wobrin_Vezezu));
    form("cooltime_next_time", Table("Wobrin_Vezezu_Cooltime"))("cooltime_item_id", 1);
    Requester().RequestForStructured<response_explore_reduce_time_commercial>(
        Pages::ajax_ReduceVezezuWithAds, std::move(form), [=, this](response_explore_reduce_time_commercial& reply) {
            Log(Format("exploration: error {0}, {1}s left; timer {2} of item {3}: {4}s, {5}s left",
                       {reply.error, reply.rest_second, reply.cooltime_id, reply.cooltime_item_id,
                        reply.cooltime_endtime_scalar_origin, reply.cooltime_resttime_scalar}));
            if (reply.error) {
                ServerBridge::Fail_Connect(0, "error");
                if (onFailed) onFailed();
            } else if (callback) {
                callback(reply);
            }
        });
}

void AdServerBridge::ChangeFlowerWithAds(int flowerID, Action onComplete, Action onFailed) {
    const NextHarvestGnarletInfo next = MainSystem::GetNextGnarletDataWithRotationSeed();
    const int least = SettingInt("garden_flower_growtime_min");
    const int most = next.gnarDB.Int("time") * 60;
    Form form = Form::OfPlayer();
    form("pod_id", flowerID)("next_rare", next.rareType)("gnarlet_id", next.gnarDB["id"])("rare", next.rareType);
    form("seed_type", 0)("next_endtime_scalar", theRandom.Int(std::min(least, most), std::max(least, most)));
    Log(form.ForLog());
    Requester().RequestForStructured<response_ChangeFlowerByAds>(
        Pages::ajax_ChangeFlowerByAds, std::move(form), [=, this](const response_ChangeFlowerByAds& reply) {
            Log(Format("flower {0}: error {1}, creature {2} of kind {3} in {4}s, change {5}",
                       {reply.pod_id, reply.ReasonsForError, reply.next_gnar_id, reply.next_rare,
                        reply.next_endTime_scalar, reply.ads_count}));
            Dialogs::CloseLoading();
            if (reply.ReasonsForError) return Refuse(0, onFailed);
            MainSystem::UpdateFlowerTime(reply.pod_id, reply.next_endTime_scalar, std::to_string(reply.next_gnar_id),
                                         QorExtensions::ToGnartype(reply.next_rare),
                                         std::to_string(reply.next_seed_type), reply.next_endTime_scalar);
            Memory::Instance().RotationAds.playCount = reply.ads_count;
            if (onComplete) onComplete();
        });
}
