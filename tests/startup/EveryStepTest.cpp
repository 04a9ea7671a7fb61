#include "Start.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"

TEST_F(Start, NetworkGoneAtEveryStep) {
    SceneLoadManager::Instance().LoadScene("1_update");
    ASSERT_NO_FATAL_FAILURE(PressOnTo("2_title"));
    LoseNetworkEverywhere(
        [&] {
            SceneLoadManager::Instance().RestartGame();
            while (engine::theScenes.Current() != "1_update") driver->Step();
        },
        "2_title");
    if (HasFatalFailure()) return;

    // And on, with a garden of his own and the news read.
    ASSERT_NO_FATAL_FAILURE(Agree());
    bool made = false;
    ServerBridges::account.CreateAccount(AccountType::GUEST, {{"nick", "plum"}}, [&] { made = true; }, {});
    driver->StepSeconds(1);
    ASSERT_TRUE(made);
    auto enter = [&] {
        BackToTitle();
        driver->Do("tap gameStartButton");
    };
    server->Do("sent");
    LoseNetworkEverywhere(enter, "4_main");
    if (HasFatalFailure()) return;

    // Or a page refuses: he hears of it, or does without, but never waits for ever.
    enter();
    ASSERT_NO_FATAL_FAILURE(PressOnTo("4_main"));
    const std::set<std::string> pages = PagesSent();
    EXPECT_GT(pages.size(), 15u);
    for (const std::string& page : pages) {
        SCOPED_TRACE(page);
        server->Do("refuse " + page + " 2");
        enter();
        driver->StepSeconds(30);
        ASSERT_TRUE(IsAt("4_main") || Offered()) << "silence";
        server->Do("up");
        ASSERT_NO_FATAL_FAILURE(PressOnTo("4_main"));
    }
}
