// What comes back every day, against the real server: calendars, quests, collection rewards, shares and videos.
#include "BridgesTest.h"
#include "core/QuestSystem.h"
#include "core/Tables.h"
#include "net/AdServerBridge.h"
#include "net/CollectionRewardServerBridge.h"
#include "net/DailyRewardServerBridge.h"
#include "net/QuestServerBridge.h"
#include "net/ServerTime.h"
#include "net/ShareSNSServerBridge.h"

namespace {

using testing::MatchesRegex;
using enum RewardItemType;

struct DailyBridges : Bridges {
    template <class Bridge>
    Action Reads(Bridge& bridge, void (Bridge::*get)(Action, Action)) {
        return [=, this, &bridge] { (bridge.*get)(Says("ok"), Says("no")); };
    }
    const LocalDB& tables = Tables();
    DailyRewardServerBridge& daily = ServerBridges::dailyReward;
};

// The title reads everything in one go.
TEST_F(DailyBridges, Start) {
    constexpr const char* event = "ajax_GetStateEventLoginReward K";
    Play({
        {Reads(ServerBridges::shareSNS, &ShareSNSServerBridge::GetSNSSharedState), "ajax_GetRewardSystemAcquiredList U",
         "ok", "", "no"},
        {Reads(ServerBridges::collectionReward, &CollectionRewardServerBridge::GetCollectionQuestList),
         "ajax_GetCompleteCollectQuestList U", "ok", "", "no!"},
        {Reads(ServerBridges::ads, &AdServerBridge::GetAdsState), "ajax_GetVidReelRewardSystemState U", "ok", "", "no"},
        {Reads(daily, &DailyRewardServerBridge::GetDailyRewardCommonList), "ajax_GetLoginRewardInfoList U", "ok", "",
         "no"},
        // New players begin the running version.
        {Reads(daily, &DailyRewardServerBridge::GetDailyRewardEventState),
         (event + std::string("\najax_ResetEventLoginReward K version=1")).c_str(), "ok", "", "no"},
        {Reads(daily, &DailyRewardServerBridge::GetDailyRewardEventState), event, "ok"},
        {Reads(daily, &DailyRewardServerBridge::GetDailyRewardNewbieState),
         "ajax_GetStateNewbieLoginReward K\najax_ResetNewbieLoginReward K version=1", "ok", "", "no"},
        // Without quests the start goes on all the same.
        {[&] { ServerBridges::quest.InitQuestInfo(Says("ok")); }, "ajax_DailyQuestGetInfo K", "ok", "", "ok"},
    });
    EXPECT_GE(memory.SNSResultNormal.size(), 60u);
    EXPECT_GE(memory.LoadCollectionReward.size(), 60u);
    EXPECT_GT(memory.Ads_PlayCount_Left, 0);
    EXPECT_EQ(memory.LoginReward_Common.rewardList.size(), 28u);
    EXPECT_TRUE(memory.Calendars[EventTypeCode::EventDailyLogin].isEnableRewardSystem &&
                memory.Calendars[EventTypeCode::NewbieDailyLogin].isEnableRewardSystem);
    EXPECT_TRUE(GameSystem::Instance().quest->IsToday());

    server->Do("refuse ajax_GetLoginRewardInfoList.aspx 502");
    Run(Reads(daily, &DailyRewardServerBridge::GetDailyRewardCommonList));
    EXPECT_FALSE(memory.Calendars[EventTypeCode::DailyLogin].isEnableRewardSystem);
    EXPECT_EQ(memory.LoginReward_Common.rewardList.size(), 28u);
}

TEST_F(DailyBridges, Calendars) {
    auto take = [&](int day, int count) {
        return [=, this] {
            daily.ReceiveDailyRewardCommon(
                day, {Currency, 1, count}, [&](RewardItemInfo reward) { answers += std::to_string(reward.count); },
                Says("no"));
        };
    };
    auto newbie = [&](int day, RewardItemType type, int id, int count) {
        return [=, this] { daily.ReceiveDailyRewardNewbie(day, {type, id, count}, Says("ok"), Says("no")); };
    };
    Run([&] {
        daily.GetDailyRewardCommonList({}, {});
        daily.GetDailyRewardEventState({}, {});
        daily.GetDailyRewardNewbieState({}, {});
    });
    Play({{[&] { daily.GetDailyRewardCommonState(Says("ok"), Says("no")); }, "ajax_GetLoginRewardState U", "ok", "",
           "no"}});
    LoginProgress &common = memory.Calendars[EventTypeCode::DailyLogin],
                  &newcomer = memory.Calendars[EventTypeCode::NewbieDailyLogin];
    EXPECT_EQ(common.todayState, LoginRewardState::CanGetIt);
    Play({
        {take(1, 100000), "ajax_AcquireLoginReward .*", "no"},
        {take(1, 100), "ajax_AcquireLoginReward K rewardLoginDay=1 rewardItemType=1 rewardItemID=1 rewardItemCount=100",
         "100", "", "no"},
        {take(2, 150), "ajax_AcquireLoginReward .*", "no"},
        {[&] { daily.ReceiveDailyRewardEvent(1, {Currency, 1, 200}, Says("ok"), Says("no")); },
         "ajax_ReceiveEventLoginReward K reward_item_type=1 reward_item_id=1 reward_item_count=200 "
         "mail_title=Event Login 1 Day\\(s\\) mail_message=.*1.*",
         "ok", "", "no"},
        {newbie(1, InventoryItem, 140, 5),
         "ajax_ReceiveNewbieLoginReward K reward_item_type=2 reward_item_id=140 reward_item_count=5 "
         "mail_title=New Gardener 1 Day\\(s\\) mail_message=.*1.*",
         "ok", "", "no"},
        {newbie(2, Currency, 1, 500), "ajax_ReceiveNewbieLoginReward .*", "no"},
    });
    EXPECT_EQ(common.todayState, LoginRewardState::AlreadyReceived);
    EXPECT_EQ(newcomer.lastReceiveDay, 1);
    // After the last day nothing is left, although some days have several rows.
    const LoginProgress before = newcomer;
    newcomer.lastReceiveDay = tables.LoginReward_Newbie.maxRewardCount;
    newcomer.receiveDatetime = 0;
    daily.CheckDailyRewardNewbieState();
    EXPECT_EQ(newcomer.todayState, LoginRewardState::AlreadyReceived);
    newcomer = before;
    // Who has all the seeds of the third day takes what stands in their place.
    Edit("REPLACE INTO facts VALUES (?, 'newbie_login_day', 2), (?, 'newbie_login_time', 0)");
    EXPECT_EQ((Run(newbie(3, Currency, 1, 1500)), answers), "no");
    Edit("INSERT INTO owned VALUES (?, 9, 4, 1), (?, 9, 5, 1), (?, 9, 6, 1)");
    EXPECT_EQ((Run(newbie(3, Currency, 1, 1500)), answers), "ok");
    ReadState(); // the screen applies the reward of the common calendar, the others come by mail
    EXPECT_EQ(Balance(), "400/10");
}

TEST_F(DailyBridges, Passes) {
    auto present = [&] {
        daily.GetDailyRewardVIPState(1, {Currency, 2, 10}, {InventoryItem, 140, 5}, Says("ok"), Says("no"));
    };
    const char* form =
        "ajax_RequestDailyRewardForVIP K subscription_type=1 reward_type_1=1 reward_id_1=2 reward_count_1=10 "
        "reward_type_2=2 reward_id_2=140 reward_count_2=5";
    Play({{present, form, "no!", "", "no!"}}); // nobody without a pass gets its presents
    const int64_t now = theClock.Now() / 1000;
    Edit(Format("INSERT INTO facts VALUES (?, 'pass_start_1', {0}), (?, 'pass_end_1', {1})",
                {now - 86400, now + 86400}));
    ReadState();
    EXPECT_TRUE(memory.VIP_Data.IsEnableVIP(1));
    EXPECT_EQ(memory.VIP_Data.IsRewardAcquisition(1), LoginRewardState::CanGetIt);
    Play({{present, form, "ok", "300/20"}, {present, form, "no!"}});
    EXPECT_EQ(memory.VIP_Data.IsRewardAcquisition(1), LoginRewardState::AlreadyReceived);
    ExpectSame();
    EXPECT_EQ(memory.VIP_Data.IsRewardAcquisition(1), LoginRewardState::AlreadyReceived);
}

TEST_F(DailyBridges, Quests) {
    QuestServerBridge& quests = ServerBridges::quest;
    memory.Quest.InitQuestData();
    memory.QUEST_System_Enable = true;
    GameSystem::Instance().quest->IsGetQuestInfo = false;
    auto water = [&](int cans) { return [=, &quests] { quests.IncreaseQuestValue(QuestType::UseWateringCan, cans); }; };
    auto retry = [&] {
        PublicManager::Instance().Start(
            quests.cor_RetryAllFailedQuestUpdates([&](int count) { answers += std::to_string(count); }));
    };
    auto value = [&](QuestType quest) { return memory.Quest.GetQuestState(quest).value; };
    const RewardItemInfo can = memory.Quest.QuestRewardItem(QuestType::UseWateringCan, false);
    auto take = [&] { quests.ReceiveQuestReward(2, false, can, Says("ok"), Says("no")); };
    Play({
        {[&] { quests.GetQuestInfo(Says("ok"), Says("no")); }, "ajax_DailyQuestGetInfo K", "ok", "", "no!"},
    });
    // What is refused is counted later; nobody waits for it.
    server->Do("refuse ajax_DailyQuestUpdateQuestValue.aspx 1");
    Run(water(3));
    EXPECT_EQ(answers + boxes, "");
    Play({
        {water(3), "ajax_DailyQuestUpdateQuestValue K quest_number=2 update_value=3", ""},
        {[&] { retry(), retry(); }, "ajax_DailyQuestUpdateQuestValue K quest_number=2 update_value=3", "01"},
        {take, "ajax_DailyQuestReceiveRewardForQuest .*", "ok", "", "no!"},
        {take, "ajax_DailyQuestReceiveRewardForQuest .*", "no!"},
    });
    EXPECT_EQ(Run(retry) + answers, "0");
    EXPECT_EQ(Run(water(1)), ""); // it is done
    EXPECT_EQ(value(QuestType::UseWateringCan), 5);
    EXPECT_EQ(memory.Quest.GetQuestState(QuestType::UseWateringCan).reward, 1);
    // After midnight it begins anew, though the game still knows yesterday's.
    memory.Quest.validDate = memory.Quest.validDate.AddDays(-1);
    Play({{water(1), "ajax_DailyQuestUpdateQuestValue K quest_number=2 update_value=1", ""}});

    const RewardItemInfo all{Currency, 1, 300};
    auto takeAll = [&] { quests.ReceiveCompleteReward(false, all, Says("ok"), Says("no")); };
    Run(takeAll);
    EXPECT_EQ(answers, "no");
    Run([&] {
        for (QuestType quest : {QuestType::HarvestGnarlet, QuestType::TouchedLadybug,
                                QuestType::GetMarerialFromGatchaMachine, QuestType::GetPresentFromTownGnarlet})
            quests.IncreaseQuestValue(quest, 10);
    });
    Play({{takeAll,
           "ajax_DailyQuestCompletelyReceiveRewardForQuest K vip=0 reward_item_type=1 reward_item_id=1 "
           "reward_item_count=300",
           "ok", "600/10", "no!"},
          {takeAll, "ajax_DailyQuestCompletelyReceiveRewardForQuest .*", "no!"}});
    ExpectSame();
}

// The server repeats the answer that it has kept, however long ago that was.
TEST_F(DailyBridges, ALateCountUndoesNothing) {
    QuestServerBridge& quests = ServerBridges::quest;
    memory.Quest.InitQuestData();
    memory.QUEST_System_Enable = true;
    Run([&] {
        SyncServerTime();
        quests.InitQuestInfo({});
    });
    auto harvest = [&] { quests.IncreaseQuestValue(QuestType::HarvestGnarlet, 1); };
    auto lose = [&] {
        server->Do("drop ajax_DailyQuestUpdateQuestValue.aspx");
        Run(harvest);
    };
    auto countOnceAskedAgain = [&] {
        std::string sent;
        for (int i = 0; i < 20; ++i) sent += Run([] {});
        EXPECT_THAT(sent, testing::HasSubstr("ajax_DailyQuestUpdateQuestValue"));
        return memory.Quest.GetQuestState(QuestType::HarvestGnarlet).value;
    };
    lose();
    Run(harvest);
    EXPECT_EQ(countOnceAskedAgain(), 2) << "after a newer one";
    lose();
    Skip(20 * 3600);
    EXPECT_EQ(countOnceAskedAgain(), 0) << "on the next day";
}

TEST_F(DailyBridges, CollectionAndShares) {
    auto complete = [&] {
        ServerBridges::collectionReward.GetCollectionReward(
            tables.CollectionRewardList.at(0), Hears<RequestCompleteCollectQuestResponse>("ok"), Says("no"));
    };
    auto share = [&](GnarType type, const char* id) {
        return [=, this] {
            ServerBridges::shareSNS.GetSNSShardReward(type, id, [&](int code) { answers += std::to_string(code); });
        };
    };
    Play({
        {complete, "ajax_CompleteCollectQuest .*", "no!"}, // not enough creatures
        {share(GnarType::Rare, "7"), "ajax_RequestRewardOnRewardSystem U reward_record_type=3 reward_record_id=7",
         "562"}, // he has none of them
    });
    Own({{GnarletNormal, 1, 3}, {GnarletNormal, 2, 3}, {GnarletNormal, 3, 3}});
    Play({
        {complete,
         "ajax_CompleteCollectQuest U collect_quest_id=1 reward_item_type=1 reward_item_id=1 reward_item_count=300",
         "ok", "", "no!"},
        {complete, "ajax_CompleteCollectQuest .*", "no!"},
        {share(GnarType::Normal, "2"), "ajax_RequestRewardOnRewardSystem U reward_record_type=2 reward_record_id=2",
         "0", "", "2"},
        {share(GnarType::Normal, "2"), "ajax_RequestRewardOnRewardSystem .*", "561"},
    });
    ReadState(); // the screen applies the reward
    EXPECT_EQ(Balance(), "600/10");
}

TEST_F(DailyBridges, Videos) {
    AdServerBridge& ads = ServerBridges::ads;
    auto given = [&](const RewardItemInfo&) { answers += "ok"; };
    auto reward = [&] { ads.GetVidReelReward(given, Says("no")); };
    Run([&] { ads.GetAdsState({}, {}); });
    Play({
        {reward,
         "ajax_AcquireVidReelReward U rewardItemType=1 rewardItemID=2 rewardItemCount=2 cooldownInterval=30 "
         "currentTotalPlayCount=0",
         "ok", "300/12", "no!"},
        {reward, "ajax_AcquireVidReelReward .*", "no!"},
        {[&] { ads.ReduceVezezuWithAd(Hears<response_explore_reduce_time_commercial>("ok"), Says("no")); },
         "ajax_explore_reduce_time_commercial K reduce_time=[0-9]+ cooltime_id=16 cooltime_next_time=[0-9]+ "
         "cooltime_item_id=1",
         "no!"}, // nobody is under way
        {[&] { ads.ChangeFlowerWithAds(1, Says("ok"), Says("no")); },
         "ajax_ChangeFlowerByAds K pod_id=1 next_rare=[01] gnarlet_id=[0-9]+ rare=[01] seed_type=0 "
         "next_endtime_scalar=[0-9]+",
         "ok", "", "no!"},
    });
    EXPECT_EQ(memory.RotationAds.playCount, 1);
    EXPECT_THAT(Run([&] { ads.GetAdmobReward(given, Says("no")); }),
                MatchesRegex("ajax_GainStarForCoolTime K id=13 item_id=1 endtime=300 gain_money=[0-9]+ gain_star=0\n"));
    EXPECT_EQ(answers, "ok");
    EXPECT_GE(memory.UserData.userCoin, 350);
    ExpectSame();
}

} // namespace
