// Rewards for watched videos: how much and how often, the tables say.
#include "Explorations.h"
#include "Flowers.h"
#include "Machines.h"
#include "Page.h"
#include "Rewards.h"
#include "engine/text/Utf.h"
#include "wire/Pages.h"
#include "wire/records/RewardRecords.h"

namespace {

// Gives three kinds of reward for a video: currency, a shorter exploration, and another flower in
// a pot. Only the first uses the "videos" facts, which Counts turns into a reply; RewardVideo
// reads them before its checks and again after writing. The exploration waits for a timer of its
// own, and the flower has its own count for the day. Waits and amounts for the first two come from
// the table, while both daily limits are the constants here.
constexpr int videosADay = 10, flowersADay = 5;

// Rows are found by the exact text of their id, so the spellings "Wobring" and "Wobrin" below are
// not interchangeable.
DataRow Table(const Request& request, const char* row) { return request.data.Find(DBNames::VIDREEL, "id", row); }

// Serves both replies, which therefore need the same five count fields.
template <class Reply>
Reply Counts(const Request& request) {
    const Player& player = request.player;
    Reply reply;
    // A count from an earlier day reads as 0, so the day's videos start afresh without being
    // reset.
    reply.playCount = player.Int("videos_day") == request.Today() ? static_cast<int>(player.Int("videos")) : 0;
    reply.leftPlayCount = videosADay - reply.playCount;
    reply.playCountResetLeftTime = Rewards::LeftToday(request);
    // Once the moment for the next video has passed, this stays at 0 and does not turn negative.
    reply.cooldownExpireLeftTime = static_cast<int>(std::max<int64_t>(0, player.Int("videos_next") - request.now));
    reply.totalPlayCount = static_cast<int>(player.Int("videos_total"));
    return reply;
}

VidReelStateResponse GetVideoState(Request& request) { return Counts<VidReelStateResponse>(request); }

VidReelRequestRewardResponse RewardVideo(Request& request) {
    const auto before = Counts<VidReelStateResponse>(request);
    // The total grows with every reward, so the same request sent twice is refused the second
    // time.
    if (before.totalPlayCount != request.Int("currentTotalPlayCount")) throw Refusal{ErrorNumber::NEED_SYNC_VID_REEL};
    if (before.cooldownExpireLeftTime > Request::slack) throw Refusal{ErrorNumber::VID_REEL_NOT_EXPIRE_COOLDOWN};
    if (before.leftPlayCount <= 0) throw Refusal{ErrorNumber::VID_REEL_NOT_ENOUGH_DAILY_PLAY_COUNT};
    const RewardItemInfo asked = Rewards::Asked(request, "rewardItemType", "rewardItemID", "rewardItemCount");
    // The table writes its reward as id=count, so a request for 50 of currency 1 must match "1=50"
    // to the letter.
    const std::string offer = std::to_string(asked.id) + "=" + std::to_string(asked.count);
    if (asked.type != RewardItemType::Currency || Table(request, "Wobring_v2_Reward")["value"] != offer)
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    Player& player = request.player;
    Rewards::Give(request, asked);
    player.SetInt("videos_day", request.Today());
    // Starts from the counts taken above, which are 0 on a new day, so the first video of a day
    // writes 1. The day has to be written with it, or the count would not be valid today.
    player.SetInt("videos", before.playCount + 1);
    player.SetInt("videos_total", before.totalPlayCount + 1);
    player.SetInt("videos_next", request.now + Table(request, "Wobrin_v2_Cooltime").Int("value"));
    // Counted again so that the client sees this video included: after the third of the day, 3
    // played and 7 left.
    auto reply = Counts<VidReelRequestRewardResponse>(request);
    reply.rewardItemType = static_cast<int16_t>(asked.type);
    reply.rewardItemID = asked.id;
    reply.rewardItemCount = asked.count;
    return reply;
}

// The mascot knows a shortcut, now and then.
response_explore_reduce_time_commercial ShortenExploration(Request& request) {
    constexpr auto timer = CooltimeType::Wobrin_Vezezu;
    if (request.Int("cooltime_id") != Number(timer)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    if (!Machines::IsReady(request, timer)) throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
    // The table gives the reward in minutes but the wait in seconds, so only the first is
    // multiplied by 60.
    const int minutes = Table(request, "Wobring_Vezezu_Reward").Int("value");
    const int wait = Table(request, "Wobrin_Vezezu_Cooltime").Int("value");
    // The wait begins anew with each use, so IsReady has to be asked before this.
    request.player.SetTimer({timer, 1, request.now, request.now + wait});
    return {.rest_second = Explorations::Hasten(request, minutes * 60),
            .cooltime_id = Number(timer),
            .cooltime_endtime_scalar_origin = wait,
            .cooltime_resttime_scalar = wait,
            .cooltime_item_id = 1};
}

response_ChangeFlowerByAds ChangeFlowerForVideo(Request& request) {
    Player& player = request.player;
    const int id = request.Int("pod_id"), creature = request.Int("gnarlet_id"), rare = request.Int("rare");
    const int seconds = request.Count("next_endtime_scalar");
    // Counted apart from the reward videos, and lapses with the day in the same way.
    const int changed =
        player.Int("flower_ads_day") == request.Today() ? static_cast<int>(player.Int("flower_ads")) : 0;
    if (id > Flowers::inRotationPot || creature <= 0) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    if (changed >= flowersADay) throw Refusal{ErrorNumber::VID_REEL_NOT_ENOUGH_DAILY_PLAY_COUNT};
    Flowers::Find(request, id);
    Flowers::Plant(request, id, creature, rare, 0, seconds);
    player.SetInt("flower_ads_day", request.Today());
    // The day and the count are written only after planting, so a refused change does not use up
    // one of the five.
    player.SetInt("flower_ads", changed + 1);
    // ads_count includes this change: the fifth of the day answers 5, and a sixth is refused.
    return {.pod_key = id,
            .pod_id = id,
            .next_gnar_id = creature,
            .next_endTime_scalar = seconds,
            .next_endTime_origin = seconds,
            .next_rare = rare,
            .ads_count = changed + 1};
}

const Page videoPages[] = {
    {Pages::ajax_GetVidReelRewardSystemState, {}, GetVideoState},
    {Pages::ajax_AcquireVidReelReward,
     {"rewardItemType", "rewardItemID", "rewardItemCount", "cooldownInterval", "currentTotalPlayCount"},
     RewardVideo},
    {Pages::ajax_ReduceVezezuWithAds,
     {"reduce_time", "cooltime_id", "cooltime_next_time", "cooltime_item_id"},
     ShortenExploration},
    {Pages::ajax_ChangeFlowerByAds,
     {"pod_id", "next_rare", "gnarlet_id", "rare", "seed_type", "next_endtime_scalar"},
     ChangeFlowerForVideo},
};

} // namespace
