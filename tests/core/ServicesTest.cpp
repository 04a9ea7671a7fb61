/*
 * Runs the managers for ads, offerwalls, analytics, game services, permissions, pictures and push
 * messages against simulated platform services. A test sets a service's standIn to the answer it
 * should give, calls the manager, lets time pass with Wait, and then looks at the callbacks, the
 * texts shown and the mail checks. The services, Memory and the saved settings are shared by all
 * tests, so the fixture sets them up and clears them around each one. Answers are collected in
 * lists or counted, so a doubled answer fails just like a missing one.
 */
#include "../InPlace.h"
#include "StarterData.h"
#include "core/Above.h"
#include "core/AdsManager.h"
#include "core/AndroidPermissionsManager.h"
#include "core/GameServiceManager.h"
#include "core/IGAWorksManager.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/PushNotificationManager.h"
#include "core/SaveKeyName.h"
#include "core/ScreenShotManager.h"
#include "core/TapjoyManager.h"
#include "core/data/QorExtensions.h"
#include "engine/base/Dispatcher.h"
#include "engine/platform/Analytics.h"
#include "engine/platform/Clipboard.h"
#include "engine/platform/Device.h"
#include "engine/platform/Gallery.h"
#include "engine/platform/GameServices.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/Offerwall.h"
#include "engine/platform/Permissions.h"
#include "engine/platform/Push.h"
#include "engine/platform/RewardedAds.h"
#include "ui/UIControl.h"

namespace {

using engine::AdResult;

// What each service answers on the device, and what then reaches the caller and the player.
class Services : public StarterData {
protected:
    void SetUp() override {
        StarterData::SetUp();
        ASSERT_TRUE(Load(file));
        Install();
        db->InitDB("kor");
        theStage.Reset();
        theClock.Step(0.1f, 1'700'000'000'000);
        // Work queued earlier must not run inside this test.
        engine::theDispatcher.Clear();
        engine::theDevice.contained = true;
    }
    // Undoes the simulated answers and the global switches, then ends with the base class, the
    // reverse of SetUp.
    void TearDown() override {
        engine::theVideoAds.standIn = engine::theMobileAds.standIn = {};
        engine::theOfferwall.standIn = engine::theSecondOfferwall.standIn = {};
        engine::theGameServices.standIn = {};
        engine::thePermissions.standIn = {};
        engine::theGallery.standIn = {};
        engine::thePush.standIn = {};
        // The analytics test installs a callback that refers to its own local list; it must not
        // outlive that test.
        engine::theAnalytics.standIn = {};
        engine::theDispatcher.Clear();
        engine::theDevice.contained = false;
        Memory::Instance().GameMode = GameMode::T;
        Memory::Instance().EnableGameService = false;
        theStage.Reset();
        Save::DeleteAll();
        StarterData::TearDown();
    }
    // Long enough for everything that is under way.
    static void Wait() {
        // Time and queued work take turns, because an answer that falls due may queue work, and
        // that work may start another wait. Four rounds of 3 move the clock by 12.
        for (int i = 0; i < 4; ++i) {
            theClock.Skip(3);
            engine::theDispatcher.Drain();
        }
    }

    // Message boxes and notices both end up here, in the order shown. It is declared before the
    // two replacements that write to it and is therefore destroyed after them.
    std::vector<std::string> said;
    const InPlace<Dialogs::MessageBox> box{
        [this](auto, std::string text, auto&&...) { said.push_back(std::move(text)); }};
    const InPlace<Dialogs::Notify> word{[this](std::string text, Action) { said.push_back(std::move(text)); }};
    int mailChecks = 0;
    const InPlace<MainScene::CheckMailCount> mail{[this] { ++mailChecks; }};
};

TEST_F(Services, EachShowingOfAVideoIsAnsweredOnce) {
    // The two ad sources judge a skipped ad differently: from the video source it counts as
    // watched, from the mobile source it does not. The mobile source also gives the skip text when
    // an ad fails. With neither loaded, the caller gets false and the player the failure text.
    struct Case {
        bool videoLoads, mobileLoads;
        AdResult result;
        bool watched;
        const char* text; // what the player is told
    } cases[] = {{false, false, AdResult::Finished, false, "Wobring_v2_Failed"},
                 {true, false, AdResult::Finished, true, nullptr},
                 {true, false, AdResult::Skipped, true, nullptr},
                 {true, false, AdResult::Failed, false, "Wobring_v2_Failed"},
                 {false, true, AdResult::Finished, true, nullptr},
                 {false, true, AdResult::Skipped, false, "Wobring_v2_Skip"},
                 {false, true, AdResult::Failed, false, "Wobring_v2_Skip"}};
    AdsManager& ads = AdsManager::Instance();
    for (const Case& each : cases) {
        SCOPED_TRACE(&each - cases);
        // Each round ends with another ad loaded; without unloading, it would carry over into a
        // case that expects none.
        engine::theVideoAds.Unload();
        engine::theMobileAds.Unload();
        engine::theVideoAds.standIn = {each.videoLoads, each.result, 2};
        engine::theMobileAds.standIn = {each.mobileLoads, each.result, 2};
        ads.InitRewardAds();
        ads.LoadVideos();
        Wait();
        EXPECT_EQ(ads.IsReadyAds(), each.videoLoads || each.mobileLoads);
        said.clear();
        std::vector<bool> answers;
        ads.ShowAds([&](bool toTheEnd) { answers.push_back(toTheEnd); });
        // The loading cover goes up only if there is an ad to show, and it must be gone after the
        // answer.
        EXPECT_EQ(UIControl::IsShowLoadingUI(), each.videoLoads || each.mobileLoads);
        Wait();
        // Comparing with a list of one element catches a callback that is never called as well as
        // one called twice.
        EXPECT_EQ(answers, std::vector{each.watched});
        EXPECT_FALSE(UIControl::IsShowLoadingUI());
        EXPECT_EQ(said.size(), each.text ? 1 : 0);
        if (each.text) {
            // The case names a key of the vidreel table; the text found there has its line breaks
            // converted before it is shown.
            EXPECT_EQ(said.at(0), QorExtensions::ToReplaceNewline(db->GetVidReelDB(each.text)));
        }
        // The next one is there already.
        EXPECT_EQ(ads.IsReadyAds(), each.videoLoads || each.mobileLoads);
    }
}

TEST_F(Services, TheMascotsGiftComesFromItsTable) {
    auto gift = AdsManager::Instance().GetAdmobRewardAtTable();
    ASSERT_TRUE(gift);
    EXPECT_LE(gift->first, gift->second);
    // With a single entry in the table the draw is certain: "5 ~ 9 = 1" gives the pair 5 and 9,
    // blanks and all.
    Replace(DBNames::VIDREEL, {"id", "value"},
            {{"Wobrin_admob_reward_count", "1"}, {"Wobrin_admob_reward1", "5 ~ 9 = 1"}});
    db->InitDB("kor");
    EXPECT_EQ(AdsManager::Instance().GetAdmobRewardAtTable(), std::pair(5, 9));
    // The same range with 0 behind the equals sign can never be drawn, so there is no gift.
    Replace(DBNames::VIDREEL, {"id", "value"}, {{"Wobrin_admob_reward_count", "1"}, {"Wobrin_admob_reward1", "5~9=0"}});
    db->InitDB("kor");
    EXPECT_FALSE(AdsManager::Instance().GetAdmobRewardAtTable());
}

TEST_F(Services, OfferwallsLeaveNoCoverBehind) {
    // Both offerwalls are tried with a wall that fails to open and one that opens. The cover must
    // go either way; a failure shows one message and checks no mail.
    for (bool opens : {false, true}) {
        engine::theOfferwall.standIn.opens = engine::theSecondOfferwall.standIn.opens = opens;
        const std::function<void()> open[] = {[] { TapjoyManager::Instance().Tapjoy_ShowPlacement("Store"); },
                                              [] { IGAWorksManager::Instance().IGAW_ShowOfferwall(); }};
        for (const auto& show : open) {
            said.clear();
            mailChecks = 0;
            show();
            EXPECT_TRUE(UIControl::IsShowLoadingUI());
            Wait();
            EXPECT_FALSE(UIControl::IsShowLoadingUI());
            EXPECT_EQ(said.size(), opens ? 0 : 1);
            EXPECT_EQ(mailChecks, opens ? 1 : 0); // what was earned comes by mail
        }
    }
    // Holds the cover up until the end of the test.
    const Cover another; // somebody else's request is under way
    IGAWorksManager::Instance().AppPaused(true);
    Wait();
    // The 1 is left from the last wall opened in the loop, so pausing has added nothing.
    EXPECT_EQ(mailChecks, 1) << "whoever leaves has no use for an answer";
    IGAWorksManager::Instance().AppPaused(false);
    Wait();
    // Coming back checks the mail once more but must not take away a cover that belongs to another
    // request.
    EXPECT_TRUE(UIControl::IsShowLoadingUI());
    EXPECT_EQ(mailChecks, 2);
}

TEST_F(Services, OnlyPlayersBuildsReport) {
    std::vector<std::string> events;
    engine::theAnalytics.standIn.seen = [&](std::string_view name, std::string_view parameter, int64_t value) {
        events.push_back(Format("{0}|{1}|{2}", {name, parameter, value}));
    };
    TapjoyManager& reports = TapjoyManager::Instance();
    // The events of mode T are dropped, so only the two from mode R arrive. An event without a
    // parameter loses its value too: the 5 becomes 0.
    for (GameMode mode : {GameMode::T, GameMode::R}) {
        Memory::Instance().GameMode = mode;
        reports.Tapjoy_TrackEvent("sold", "coins", 5);
        reports.Tapjoy_TrackEvent("opened", "", 5);
    }
    EXPECT_EQ(events, (std::vector<std::string>{"sold|coins|5", "opened||0"}));
}

TEST_F(Services, SigningInIsAnsweredOnce) {
    GameServiceManager& service = GameServiceManager::Instance();
    Memory::Instance().EnableGameService = true;
    // An account holds an id, a token and an error text. A non-empty error or an unavailable
    // service counts as failure; an empty account counts as completed but does not make the
    // service ready.
    struct Case {
        bool available;
        engine::GameServices::Account account;
        int completed, failed;
        bool ready;
        std::string token;
    } cases[] = {{false, {"", "", "none here"}, 0, 1, false, "not signed in"},
                 {true, {"", "", "refused"}, 0, 1, false, "not signed in"},
                 {true, {"", "", ""}, 1, 0, false, "not signed in"}, // answered, though nobody is signed in
                 {true, {"ann", "secret", ""}, 1, 0, true, "ann secret"}};
    // Nobody signs out between the rounds, so the one successful account comes last; earlier, it
    // could make the following cases look ready.
    for (const Case& each : cases) {
        engine::theGameServices.standIn.available = each.available;
        engine::theGameServices.standIn.account = each.account;
        int completed = 0, failed = 0;
        std::vector<std::string> tokens;
        service.SignIn([&] { ++completed; }, [&] { ++failed; });
        Wait();
        // Exactly one of the two callbacks may answer; both write to the same list, so a second
        // answer would show.
        service.GetIDToken([&](auto token) { tokens.push_back(token["id"] + " " + token["token"]); },
                           [&](const std::string& error) { tokens.push_back(error); });
        Wait();
        EXPECT_EQ(std::pair(completed, failed), std::pair(each.completed, each.failed));
        EXPECT_EQ(tokens, std::vector{each.token});
        EXPECT_EQ(service.IsGameServiceReady(), each.ready);
        said.clear();
        // No Wait here: if the service is not ready, the text has to appear at once.
        service.ShowLeaderboardUI();
        EXPECT_EQ(said, each.ready ? std::vector<std::string>() : std::vector{db->TextLoad(8024)});
    }
    service.SignOut();
    EXPECT_FALSE(service.IsGameServiceReady());
}

TEST_F(Services, AchievementsAreReportedOnceTheyAreReached) {
    // A new player already meets a count of 0 and is far from 1000000, so "first" and "second" are
    // due and "never" is not. "by hand" has no condition and must not be reported by
    // UnlockAchievement.
    Replace(DBNames::CONDITIONS, {"key", "check_type", "check_id", "check_cnt"},
            {{"nothing", "12", "0", "0"}, {"much", "12", "0", "1000000"}});
    Replace(DBNames::GAME_SERVICE, {"type", "android", "condition_key"},
            {{"Leaderboard", "a", "-"},
             {"Leaderboard", "b", "-"},
             {"Leaderboard", "c", "-"},
             {"Acievement", "by hand", "-"},
             {"Acievement", "first", "nothing"},
             {"Acievement", "never", "much"},
             {"Acievement", "second", "nothing"}});
    db->InitDB("kor");
    GameServiceManager& service = GameServiceManager::Instance();
    auto& reported = engine::theGameServices.standIn.achievements;
    // Asks twice in a row, the second time while the first reports may still be under way, then
    // takes the results out so that each call starts from an empty map.
    auto report = [&] {
        service.UnlockAchievement();
        service.UnlockAchievement();
        Wait();
        return std::exchange(reported, {});
    };
    const std::map<std::string, double> both{{"first", 100}, {"second", 100}};
    // Nothing may be reported while the game service is switched off.
    EXPECT_TRUE(report().empty());
    Memory::Instance().EnableGameService = true;
    engine::theGameServices.standIn.available = true;
    engine::theGameServices.standIn.account = {"ann", "secret", ""};
    service.SignIn();
    Wait();
    // Signs out at the platform without telling the manager. The failed reports must not be
    // remembered as done, or the two achievements would be missing after the next sign-in.
    engine::theGameServices.SignOut(); // all reports fail
    EXPECT_TRUE(report().empty());
    service.SignIn();
    Wait();
    EXPECT_EQ(report(), both);
    // Once a report has succeeded, it is not sent again.
    EXPECT_TRUE(report().empty());
    service.ReportLeaderBoardScore(GameServiceManager::LeaderboardId::Story, 7);
    // Story leads to the third Leaderboard row, "c", so the order of those rows in the table
    // matters.
    EXPECT_EQ(engine::theGameServices.standIn.scores, (std::map<std::string, int64_t>{{"c", 7}}));
}

TEST_F(Services, PermissionsPicturesAndSharesAreAnsweredOnce) {
    std::vector<bool> answers;
    auto keep = [&](bool ok) { answers.push_back(ok); };
    engine::thePermissions.standIn.denied = {"b"};
    AndroidPermissionsManager::RequestPermission({"a"}, keep);
    AndroidPermissionsManager::RequestPermission({"a", "b", "c"}, keep);
    Wait();
    // A request for several permissions gets a single answer, and one denial among them makes it
    // false.
    EXPECT_EQ(answers, (std::vector{true, false}));

    answers.clear();
    // The scene owns the manager, so the reference is good until the stage is reset in TearDown.
    ScreenShotManager& pictures = theStage.SceneRoot().Add<ScreenShotManager>();
    for (bool saves : {true, false}) {
        engine::theGallery.standIn.saves = saves;
        pictures.SaveScreenShot("png", keep);
        Wait();
        EXPECT_EQ(answers.size(), 1);
        EXPECT_EQ(answers.back(), saves);
        answers.clear();

        int shared = 0;
        said.clear();
        pictures.ShareScreenShot("png", "look", [&] { ++shared; });
        Wait();
        // Sharing calls back once even if the picture could not be saved; only the text shown
        // tells the difference. The message is on the clipboard in both cases.
        EXPECT_EQ(shared, 1);
        EXPECT_EQ(said, std::vector{db->TextLoad(saves ? 9401 : 9400)});
        EXPECT_EQ(engine::theClipboard.GetText(), "look");
    }
}

TEST_F(Services, OneReminderOfEachKind) {
    PushNotificationManager& push = PushNotificationManager::Instance();
    // A reference to the live list, so each check below sees the current state.
    const auto& scheduled = engine::theNotifications.Scheduled();
    for (PushType type : {PushType::VEZEZU, PushType::SPRINKLER, PushType::FLOWER, PushType::GACHA}) {
        EXPECT_TRUE(PushNotificationManager::GetPushSetting(type));
        push.SetLocalPush(type, "first", "", 60);
        // A new reminder replaces the pending one of the same kind rather than joining it.
        push.SetLocalPush(type, "second", "", 90);
        ASSERT_EQ(scheduled.size(), 1);
        EXPECT_EQ(scheduled.begin()->second.title, "second");
        // A delay of 0 cancels what is pending and schedules nothing.
        push.SetLocalPush(type, "third", "", 0);
        EXPECT_TRUE(scheduled.empty());
        push.SetLocalPush(type, "fourth", "", 60);
        // Switching a kind off withdraws its pending reminder at once.
        PushNotificationManager::SetPushSetting(type, false);
        EXPECT_TRUE(scheduled.empty());
        // While the kind is off, the reminder is kept but not scheduled; switching the kind on
        // again brings it back.
        push.SetLocalPush(type, "fifth", "", 60);
        EXPECT_TRUE(scheduled.empty());
        PushNotificationManager::SetPushSetting(type, true);
        ASSERT_EQ(scheduled.size(), 1);
        EXPECT_EQ(scheduled.begin()->second.title, "fifth");
        // Who plays next has not set out on that trip.
        push.SetLocalPush(type, "sixth", "", 60);
        // Leaves the list empty, which the next kind relies on when it expects exactly one entry.
        MainSystem::Instance().ForgetPlayer();
        EXPECT_TRUE(scheduled.empty());
    }
}

TEST_F(Services, TheDeviceHearsWhatItsPlayerChose) {
    PushNotificationManager& push = PushNotificationManager::Instance();
    const std::set<std::string>& topics = engine::thePush.standIn.topics;
    push.GetPushtoken();
    Wait();
    EXPECT_TRUE(topics.empty()); // no service, no address
    // Plays the service's part by delivering the address itself; from here on topics can be
    // joined.
    engine::thePush.onToken("address");
    EXPECT_EQ(Memory::Instance().PushToken, "address");
    push.EnablePush(0, true);
    push.EnablePush(1, true);
    push.EnablePush(1, false);
    push.EnablePush(2, true);
    // Kind 1 was switched on and off again and leaves no topic behind, while kinds 0 and 2 keep
    // theirs.
    EXPECT_EQ(topics, (std::set<std::string>{"AndroidNotice", "Day", "GeneralNotice"}));
    // Each default is the opposite of the expected value, so a setting that was never saved would
    // fail the check.
    EXPECT_TRUE(Load::LoadBool(SaveKeyName::SET_PUSH_DAY, false));
    EXPECT_FALSE(Load::LoadBool(SaveKeyName::SET_PUSH_NIGHT, true));
}

} // namespace
