#include "Start.h"
#include "core/Memory.h"
#include "core/SoundManager.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/ui/ScrollView.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/UITitleGameStart.h"

// What the title lays before a player: the terms once, the news once a day.
TEST_F(Start, TermsAndNewsKeepTheirRules) {
    auto told = [&](int text) { return driver->Find(Text(text)) != nullptr; };
    SceneLoadManager::Instance().LoadScene("1_update");
    ASSERT_NO_FATAL_FAILURE(PressOnTo("2_title"));
    Play("wait-for checkAllButton 10\nstep 1\nback\nstep 1\ntap checkBox #1\ntap confirmButton\nstep 1");
    EXPECT_TRUE(told(587)) << "two must be ticked, and the way back is closed";
    Play("tap closeButton\nstep 1\ntap checkBox #2\ntap confirmButton\nwait-for cancelButton 10\nstep 2");

    // As many pages as there is news, round and round.
    auto* pages = driver->Find("noticeScrollSnap")->Get<engine::Pager>();
    for (int page : {1, 2, 0, 1}) {
        Play("tap nextNoticeButton\nstep 0.4");
        EXPECT_EQ(pages->Page(), page);
    }
    EXPECT_TRUE(driver->Find("noticeCountToggles", 3));
    EXPECT_FALSE(driver->Find("noticeCountToggles", 4));

    auto isShownAtTitle = [&] {
        BackToTitle();
        return driver->Find("dontDisplayTodayToggle") != nullptr;
    };
    EXPECT_TRUE(isShownAtTitle());
    Play("tap dontDisplayTodayToggle\ntap cancelButton\nwait-gone cancelButton");
    EXPECT_FALSE(isShownAtTitle());

    // Nothing lies over Wobrin: he has a word for each tip, and never two at a time.
    auto speaks = [](const char* voice) {
        return SoundManager::Instance().IsPlaying(Memory::Instance().Asset_TitleSound.at(voice));
    };
    Play("tap showTipButton\nstep 0.1");
    EXPECT_TRUE(speaks("voice_wobrin_2"));
    Play("tap showTipButton\nstep 0.1");
    EXPECT_TRUE(!speaks("voice_wobrin_2") && speaks("voice_wobrin_3"));

    server->Do("edit notice/notice.xml noticeVersion=\"1\" noticeVersion=\"2\"");
    EXPECT_TRUE(isShownAtTitle()) << "there is something new";
    Play("tap cancelButton\nwait-gone cancelButton"); // the box is still ticked
    EXPECT_FALSE(isShownAtTitle());
    Play("skip 86400");
    EXPECT_TRUE(isShownAtTitle()) << "another day";

    // Lines alone: nothing to turn.
    for (int i = 0; i < 3; ++i) server->Do("edit notice/notice.xml \"<image \" \"<picture \"");
    EXPECT_TRUE(isShownAtTitle());
    driver->StepSeconds(12);
    for (const char* turning : {"nextNoticeButton", "prevNoticeButton", "noticeCountToggles", "readMoreButton"})
        EXPECT_FALSE(driver->Find(turning)) << turning;
    EXPECT_TRUE(driver->Find("contentLines"));

    // Whoever goes on at once is not held up.
    SceneLoadManager::Instance().LoadScene("2_title");
    const UITitleGameStart* before = UITitleGameStart::Current.Get();
    for (int i = 0; i < 300 && (!UITitleGameStart::Current || UITitleGameStart::Current == before); ++i) driver->Step();
    UITitleGameStart::Current->OnClickGameStart();
    driver->StepSeconds(3);
    EXPECT_TRUE(driver->Find("guestLoginButton"));
    EXPECT_FALSE(driver->Find("contentLines"));
}

TEST_F(Start, WobrinGreetsWhoeverEntersUnlessSwitchedOff) {
    SceneLoadManager::Instance().LoadScene("1_update");
    ASSERT_NO_FATAL_FAILURE(PressOnTo("2_title"));
    ASSERT_NO_FATAL_FAILURE(Agree());
    ServerBridges::account.CreateAccount(AccountType::GUEST, {{"nick", "plum"}}, {}, {});
    driver->StepSeconds(1);
    for (bool greets : {true, false}) {
        EXPECT_EQ(driver->Find("ToggleStartVoice") != nullptr, greets);
        Play("tap gameStartButton\nstep 0.1");
        EXPECT_EQ(std::ranges::any_of(Memory::Instance().Asset_TitleSound,
                                      [](auto& each) { return SoundManager::Instance().IsPlaying(each.second); }),
                  greets);
        BackToTitle();
        if (!greets) break;
        Play("tap startVoiceButton");
        BackToTitle();
    }
}
