#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/base/Dispatcher.h"
#include "engine/platform/Clipboard.h"
#include "engine/platform/Device.h"
#include "engine/platform/GameServices.h"
#include "engine/platform/Launch.h"
#include "engine/platform/Links.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/Offerwall.h"
#include "engine/platform/Permissions.h"
#include "engine/platform/Push.h"
#include "engine/platform/RewardedAds.h"
#include "engine/platform/Share.h"
#include "engine/platform/SignIn.h"

using namespace engine;

namespace {
struct Services : testing::Test {
    Services() {
        theDevice.contained = true;
        // Cleared on both sides: a leftover action might hold references to locals of a test that
        // has ended.
        theDispatcher.Clear();
    }
    ~Services() override {
        theDispatcher.Clear();
        theDevice.contained = false;
    }
};
} // namespace

TEST_F(Services, AnswerOnceAndLater) {
    int answers = 0;
    // Taking any arguments, one lambda fits the callbacks of all these services.
    auto count = [&](auto&&...) { ++answers; };
    thePush.RequestToken(count);
    thePermissions.Request({"a", "b"}, count);
    theVideoAds.Start("id", true, count);
    theVideoAds.Load("video", count);
    theMobileAds.Show("not loaded", count);
    theOfferwall.Connect("key", count);
    theOfferwall.Open("shop", count, count);
    theGameServices.SignIn(count);
    theGameServices.RequestCredentials(count);
    theGameServices.ReportScore("board", 1, count);
    theGameServices.ShowBoards(count);
    theSignIn.Start("provider", count);
    theShare.Text("hello", count);
    EXPECT_EQ(answers, 0);
    theDispatcher.Drain();
    theClock.Skip(60);
    theDispatcher.Drain();
    // Thirteen calls pass fourteen callbacks, as Open takes two. With one answer to a call, one of
    // that pair stays unused.
    EXPECT_EQ(answers, 13);
    EXPECT_EQ(theClipboard.GetText(), "hello");
}

TEST_F(Services, AVideoPlaysOnceItIsLoaded) {
    std::vector<AdResult> results;
    auto keep = [&](AdResult r) { results.push_back(r); };
    RewardedAds ads;
    ads.Load("video");
    theDispatcher.Drain();
    ASSERT_TRUE(ads.Ready("video"));
    ads.Show("video", keep);
    // Showing uses the video up at once, even before its result is known.
    EXPECT_FALSE(ads.Ready("video"));
    theDispatcher.Drain();
    EXPECT_TRUE(results.empty());
    theClock.Skip(5);
    theDispatcher.Drain();
    // Nothing was loaded since the first showing, so this one answers Failed, and without the
    // clock having to move.
    ads.Show("video", keep);
    theDispatcher.Drain();
    EXPECT_EQ(results, (std::vector{AdResult::Finished, AdResult::Failed}));
}

TEST_F(Services, LinksAreWebPages) {
    theLinks.standIn.opened.clear();
    // The address must arrive unchanged, with $(id) neither expanded nor escaped.
    EXPECT_TRUE(theLinks.Open("https://example.com/?a=$(id)"));
    EXPECT_FALSE(theLinks.Open("file:///etc/passwd"));
    // Spaces become %20 here, not the + that forms use, and the line break is escaped so that it
    // stays inside the body.
    EXPECT_TRUE(theLinks.Mail("help@example.com", "A question", "1\r\n2"));
    EXPECT_EQ(theLinks.standIn.opened,
              (std::vector<std::string>{"https://example.com/?a=$(id)",
                                        "mailto:help@example.com?subject=A%20question&body=1%0d%0a2"}));
    EXPECT_TRUE(Launch({"true"}));
    // The result tells whether the program could be started, so a missing one has to be noticed.
    EXPECT_FALSE(Launch({"no-such-program-here"}));
}

TEST_F(Services, RemindersComeUnlessCancelled) {
    int first = theNotifications.Schedule("a", "b", 10), second = theNotifications.Schedule("c", "d", 10);
    EXPECT_NE(first, second);
    theNotifications.Cancel(first);
    // Cancelling an id twice is harmless and leaves the other reminder alone.
    theNotifications.Cancel(first);
    EXPECT_EQ(theNotifications.Scheduled().size(), 1u);
    theClock.Skip(11);
    theDispatcher.Drain();
    EXPECT_TRUE(theNotifications.Scheduled().empty());
    // Ids go on rising after the list has emptied, so an old id can't cancel a newer reminder.
    EXPECT_GT(theNotifications.Schedule("e", "f", 10), second);
}
