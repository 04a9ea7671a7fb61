#include "UiFixture.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "garden/UIMainSub.h"
#include "garden/UIMainTop.h"
#include "startup/NoticeLoader.h"

namespace {

struct MainBars : UiFixture {
    void SetUp() override {
        UiFixture::SetUp();
        PublicManager::configData.Keys.LocalStorageKey = std::string(32, 'k');
        PublicManager::configData.Keys.LocalStorageVector = std::string(16, 'v');
        sub = &engine::theLayouts.Build<UIMainSub>("UIMainSub", theStage.Root());
        top = &engine::theLayouts.Build<UIMainTop>("UIMainTop", theStage.Root());
        Frames(2);
    }
    static bool Shown(const char* name) { return theStage.Root().Find(name)->Active(); }
    static std::string Text(const char* name) { return theStage.Root().Find(name)->Get<Label>()->Text(); }

    UIMainSub* sub = nullptr;
    UIMainTop* top = nullptr;
};

TEST_F(MainBars, NumbersRunToWhatThePlayerHas) {
    memory.UserData.userCoin = 0;
    const auto gain = [](int coins) { MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), coins, true); };
    gain(100);
    PassSeconds(2);
    EXPECT_EQ(Text("coinValue"), "100");
    gain(30);
    top->ShowUserInfoTypeCoinValue(30); // they still fly
    PassSeconds(0.5f);
    EXPECT_EQ(Text("coinValue"), "100");
    PassSeconds(2);
    EXPECT_EQ(Text("coinValue"), "130");
    gain(123'456'789);
    PassSeconds(5);
    EXPECT_EQ(Text("coinValue"), "123456919");
}

TEST_F(MainBars, MailIsMarkedWhileAGiftWaitsInIt) {
    sub->Update_MailWarningIcon(2);
    EXPECT_TRUE(Shown("mailMark"));
    sub->Update_MailWarningIcon(0);
    EXPECT_FALSE(Shown("mailMark"));
}

TEST_F(MainBars, ShortcutsCloseRanksWhereThePlayerWantsNone) {
    const float rest = theStage.Root().Find("inventory")->WorldPosition().y;
    MainSystem::Instance().SaveLocal_String(SAVE_KEYS::Savekey_Store, "False");
    sub->Set_SubMenuConfig();
    Frames(1);
    EXPECT_FALSE(Shown("store"));
    EXPECT_GT(theStage.Root().Find("inventory")->WorldPosition().y, rest);
    MainSystem::Instance().SaveLocal_String(SAVE_KEYS::Savekey_Store, "True");
}

TEST_F(MainBars, EventsAreMarkedWhileARewardCanBeTaken) {
    struct Case {
        EventTypeCode event;
        bool enabled;
        LoginRewardState today;
        bool marked;
    };
    for (const Case& c : {Case{EventTypeCode::EventDailyLogin, true, LoginRewardState::CanGetIt, true},
                          {EventTypeCode::EventDailyLogin, false, LoginRewardState::CanGetIt, false},
                          {EventTypeCode::EventDailyLogin, true, LoginRewardState::AlreadyReceived, false},
                          {EventTypeCode::DailyLogin, true, LoginRewardState::CanGetIt, false},
                          {EventTypeCode::VIPDailyReward, true, LoginRewardState::CanGetIt, false}}) {
        LoginProgress& reward = Memory::Instance().Calendars[c.event];
        reward.isEnableRewardSystem = c.enabled;
        reward.todayState = c.today;
        NoticeLoader::Instance().EventListData_ = {{.eventCode = c.event}};
        sub->OnLoadCompleteEventList();
        EXPECT_TRUE(Shown("eventList"));
        EXPECT_EQ(Shown("eventMark"), c.marked) << Number(c.event);
        reward = {};
    }
    NoticeLoader::Instance().EventListData_.clear();
    sub->OnLoadCompleteEventList();
    EXPECT_FALSE(Shown("eventList"));
}

} // namespace
