// What comes back every day, against the real server: calendars, quests, collection rewards, shares and videos.
#include "BridgesTest.h"
#include "core/AtTitle.h"
#include "core/QuestSystem.h"
#include "net/AdServerBridge.h"
#include "net/CollectionRewardServerBridge.h"
#include "net/DailyRewardServerBridge.h"
#include "net/QuestServerBridge.h"
#include "net/ShareSNSServerBridge.h"

namespace {

struct DailyBridges : Bridges {
    LocalDB& tables = memory.localDB;
    DailyRewardServerBridge& daily = ServerBridges::dailyReward;
};

// The title reads everything in one go.
TEST_F(DailyBridges, Start) {
    struct Case {
        AtTitle::Step& step;
        const char* sent;
    };
    for (const Case& c :
         std::initializer_list<Case>{{AtTitle::GetSNSSharedState, "ajax_GetRewardSystemAcquiredList U\n"},
                                     {AtTitle::GetCollectionQuestList, "ajax_GetCompleteCollectQuestList U\n"},
                                     {AtTitle::GetAdsState, "ajax_GetVidReelRewardSystemState U\n"},
                                     {AtTitle::GetDailyRewardCommonList, "ajax_GetLoginRewardInfoList U\n"},
                                     // New players begin the running version.
                                     {AtTitle::GetDailyRewardEventState,
                                      "ajax_GetStateEventLoginReward K\najax_ResetEventLoginReward K version=1\n"},
                                     {AtTitle::GetDailyRewardEventState, "ajax_GetStateEventLoginReward K\n"},
                                     {AtTitle::GetDailyRewardNewbieState,
                                      "ajax_GetStateNewbieLoginReward K\najax_ResetNewbieLoginReward K version=1\n"},
                                     {AtTitle::InitQuestInfo, "ajax_DailyQuestGetInfo K\n"}}) {
        EXPECT_EQ(Run([&] { c.step(Says("ok"), Says("no")); }), c.sent);
        EXPECT_EQ(answers + boxes, "ok") << c.sent;
    }
    EXPECT_GE(memory.SNSResultNormal.size(), 60u);
    EXPECT_GE(memory.LoadCollectionReward.size(), 60u);
    EXPECT_GT(memory.Ads_PlayCount_Left, 0);
    EXPECT_EQ(tables.LoginReward_Common.rewardList.size(), 28u);
    EXPECT_TRUE(tables.LoginReward_Event.isEnableRewardSystem && tables.LoginReward_Newbie.isEnableRewardSystem);
    EXPECT_TRUE(GameSystem::Instance().quest->IsToday());

    server->Do("refuse ajax_GetLoginRewardInfoList.aspx 502");
    Run([&] { AtTitle::GetDailyRewardCommonList(Says("ok"), Says("no")); });
    EXPECT_EQ(answers, "no");
    EXPECT_FALSE(tables.LoginReward_Common.isEnableRewardSystem);
    EXPECT_EQ(tables.LoginReward_Common.rewardList.size(), 28u);
}

TEST_F(DailyBridges, Calendars) {
    Run([&] {
        daily.GetDailyRewardCommonList({}, {});
        daily.GetDailyRewardNewbieState({}, {});
    });
    Run([&] { daily.GetDailyRewardCommonState({}, {}); });
    RewardDataList& common = tables.LoginReward_Common;
    EXPECT_EQ(common.todayState, LoginRewardState::CanGetIt);
    auto take = [&](int day, const char* count) {
        return Run([&] {
            daily.ReceiveDailyRewardCommon(
                day, "1", "1", count, [&](RewardItemInfo reward) { answers += std::to_string(reward.count); },
                Says("no"));
        });
    };
    take(1, "100000");
    EXPECT_EQ(answers, "no");
    EXPECT_EQ(take(1, "100"),
              "ajax_AcquireLoginReward K rewardLoginDay=1 rewardItemType=1 rewardItemID=1 rewardItemCount=100\n");
    EXPECT_EQ(answers, "100");
    EXPECT_EQ(common.todayState, LoginRewardState::AlreadyReceived);
    take(2, "150");
    EXPECT_EQ(answers, "no");

    Run([&] { daily.ReceiveDailyRewardNewbie(1, RewardItemType::InventoryItem, 140, 5, Says("ok"), Says("no")); });
    EXPECT_EQ(answers + boxes, "ok!");
    EXPECT_EQ(tables.LoginReward_Newbie.lastReceiveDay, 1);
    Run([&] { daily.ReceiveDailyRewardNewbie(2, RewardItemType::Currency, 1, 500, Says("ok"), Says("no")); });
    EXPECT_EQ(answers + boxes, "no");

    // Nobody without a pass gets its presents.
    Run([&] { daily.GetDailyRewardVIPState(1, {RewardItemType::Currency, 2, 1}, {}, Says("ok"), Says("no")); });
    EXPECT_EQ(answers + boxes, "no!");
}

TEST_F(DailyBridges, Quests) {
    QuestServerBridge& quests = ServerBridges::quest;
    memory.Quest.InitQuestData();
    memory.QUEST_System_Enable = true;
    Run([&] { quests.InitQuestInfo({}); });
    server->Do("refuse ajax_DailyQuestUpdateQuestValue.aspx 510");
    EXPECT_EQ(Run([&] { quests.IncreaseQuestValue(QuestType::UseWateringCan, 3, Says("ok")); }),
              "ajax_DailyQuestUpdateQuestValue K quest_number=2 update_value=3\n");
    EXPECT_EQ(answers, "ok");
    EXPECT_EQ(memory.Quest.GetQuestState(QuestType::UseWateringCan).value, 0);
    auto retry = [&] {
        Run([&] {
            PublicManager::Instance().Start(
                quests.cor_RetryAllFailedQuestUpdates([&](int count) { answers += std::to_string(count); }));
        });
        return answers;
    };
    EXPECT_EQ(retry(), "1");
    EXPECT_EQ(retry(), "0");
    EXPECT_EQ(memory.Quest.GetQuestState(QuestType::UseWateringCan).value, 3);

    const RewardItemInfo reward = memory.Quest.QuestRewardItem(QuestType::UseWateringCan, false);
    auto take = [&] {
        Run([&] { quests.ReceiveQuestReward(2, false, reward, Says("ok"), Says("no")); });
        return answers;
    };
    EXPECT_EQ(take(), "no");
    Run([&] { quests.IncreaseQuestValue(QuestType::UseWateringCan, 3, {}); });
    EXPECT_EQ(take(), "ok");
    EXPECT_EQ(take(), "no");
    EXPECT_EQ(memory.Quest.GetQuestState(QuestType::UseWateringCan).reward, 1);
}

TEST_F(DailyBridges, CollectionSharesAndVideos) {
    int code = -1;
    EXPECT_EQ(Run([&] {
                  ServerBridges::collectionReward.GetCollectionReward(
                      tables.CollectionRewardList.at(0),
                      [&](RequestCompleteCollectQuestResponse& reply) { code = reply.result; });
              }),
              "ajax_CompleteCollectQuest U collect_quest_id=1 reward_item_type=1 reward_item_id=1 "
              "reward_item_count=300\n");
    EXPECT_EQ(code, ErrorNumber::COLLECTQUEST_NOT_ENOUGH_CONDITION);
    EXPECT_EQ(Run([&] {
                  ServerBridges::shareSNS.GetSNSShardReward(GnarType::Rare, "7", [&](int result) { code = result; });
              }),
              "ajax_RequestRewardOnRewardSystem U reward_record_type=3 reward_record_id=7\n");
    EXPECT_EQ(code, ErrorNumber::REWARD_SYSTEM_INVALID_REWARD_RECORD_ID);

    AdServerBridge& ads = ServerBridges::ads;
    Run([&] { ads.GetVidReelReward(Says("ok"), Says("no")); });
    EXPECT_EQ(answers + Balance(), "ok300/12");
    Run([&] { ads.GetVidReelReward(Says("ok"), Says("no")); });
    EXPECT_EQ(answers + Balance(), "no300/12");
    Run([&] { ads.GetAdmobReward(Says("ok"), Says("no")); });
    EXPECT_EQ(answers, "ok");
    EXPECT_GE(memory.UserData.userCoin, 350);
    Run([&] { ads.ReduceVezezuWithAd({}, Says("no")); });
    EXPECT_EQ(answers, "no");
    Run([&] { ads.ChangeFlowerWithAds(1, Says("ok"), Says("no")); });
    EXPECT_EQ(answers + boxes, "ok");
    EXPECT_EQ(memory.RotationAds.playCount, 1);
}

} // namespace
