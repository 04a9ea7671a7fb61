#include <gtest/gtest.h>

#include "Driver.h"
#include "GameServer.h"
#include "core/GameProgram.h"
#include "core/LocalStore.h"
#include "core/SceneLoadManager.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "ui/UIControl.h"

// Starts the game again and again, and takes the network away a few frames later each time: wherever that happens, the
// player is told, and once all is well he gets to the title by pressing the one button he is offered.
TEST(Start, NetworkGoneAtEveryStep) {
    const auto folder = std::filesystem::path(testing::TempDir()) / "every-step";
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    GameServer server(SERVER_PROGRAM, CONTENT_OUT, folder / "server");
    engine::theClock.Step(Driver::frameSeconds, 1'800'000'000'000);
    GameProgram::Options options{.content = CONTENT_OUT "/app", .data = folder, .server = server.Address()};
    options.app.mode = engine::Renderer::Mode::None;
    options.app.width = 1080, options.app.height = 1920;
    ASSERT_TRUE(GameProgram::Open(options));
    Driver driver;
    server.Join(driver);

    auto atTitle = [] { return engine::theScenes.Current() == "2_title" && !UIControl::IsShowLoadingUI; };
    auto pressOn = [&](double seconds) {
        for (double passed = 0; passed < seconds && !atTitle(); passed += 0.5) {
            driver.StepSeconds(0.5);
            if (driver.Find("confirmButton")) driver.Do("tap confirmButton");
        }
    };
    SceneLoadManager::Instance().LoadScene("1_update");
    pressOn(120);
    ASSERT_TRUE(atTitle());

    for (int frames = 0; frames < 200; frames += 4) {
        SceneLoadManager::Instance().RestartGame();
        while (engine::theScenes.Current() != "1_update") driver.Step();
        driver.Step(frames);
        if (atTitle()) return;
        server.Do("down");
        driver.StepSeconds(30);
        ASSERT_TRUE(atTitle() || driver.Find("confirmButton")) << "silence after " << frames << " frames";
        server.Do("up");
        pressOn(120);
        ASSERT_TRUE(atTitle()) << "no way on after " << frames << " frames";
    }
    FAIL() << "the title is too far away";
}
