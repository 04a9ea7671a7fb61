#pragma once
#include <gtest/gtest.h>
#include <unistd.h>

#include <set>
#include <sstream>

#include "Driver.h"
#include "GameServer.h"
#include "core/LocalStore.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "startup/GameProgram.h"
#include "ui/SceneLoadManager.h"
#include "ui/UIControl.h"

// A player at the device, who presses whatever button he is offered.
class Start : public testing::Test {
protected:
    void SetUp() override {
        std::filesystem::create_directories(folder);
        server.emplace(SERVER_PROGRAM, CONTENT_OUT, folder / "server");
        engine::theClock.Step(Driver::frameSeconds, 1'800'000'000'000);
        GameProgram::Options options{.content = CONTENT_OUT "/app", .data = folder, .server = server->Address()};
        options.testBuild = true;
        options.app.mode = engine::Renderer::Mode::None;
        options.app.width = 1080, options.app.height = 1920;
        ASSERT_TRUE(GameProgram::Open(options));
        driver.emplace();
        server->Join(*driver);
    }

    void TearDown() override {
        server.reset();
        std::filesystem::remove_all(folder);
    }

    bool Offered() const {
        return std::any_of(std::begin(buttons), std::end(buttons), [&](auto id) { return driver->Find(id); });
    }
    static bool IsAt(const std::string& scene) {
        return engine::theScenes.Current() == scene && !UIControl::IsShowLoadingUI();
    }
    void PressOnTo(const std::string& scene) {
        auto arrived = [&] { return IsAt(scene) && !driver->Find("UILineQuestion"); };
        for (int halfSeconds = 0; halfSeconds < 240 && !arrived(); ++halfSeconds) {
            driver->StepSeconds(0.5);
            for (const char* button : buttons)
                if (arrived() || (driver->Find(button) && driver->Do(std::string("try tap ") + button) != "not now"))
                    break;
        }
        ASSERT_TRUE(arrived());
    }
    void Play(const std::string& lines) {
        std::istringstream script(lines);
        std::ostringstream answers;
        ASSERT_EQ(driver->Play(script, answers), 0) << answers.str();
    }
    // At the title, as one who has agreed to everything and has read the news.
    void Agree() {
        Play(
            "wait-for checkAllButton 10\nstep 1\ntap checkAllButton\ntap confirmButton\nwait-for cancelButton 10\n"
            "step 1\ntap dontDisplayTodayToggle\ntap cancelButton\nwait-gone cancelButton\nstep 1");
    }
    void BackToTitle() {
        UIControl::SetEnableSystem(false);
        SceneLoadManager::Instance().LoadScene("2_title");
        driver->StepSeconds(3);
    }
    // Sets off again and again, and takes the network away a few frames later each time: wherever that happens, the
    // player is told, and once all is well he arrives.
    void LoseNetworkEverywhere(const std::function<void()>& setOff, const std::string& goal) {
        for (int frames = 0; frames < 300; frames += 4) {
            SCOPED_TRACE(frames);
            setOff();
            driver->Step(frames);
            if (IsAt(goal)) return;
            server->Do("down");
            driver->StepSeconds(30);
            ASSERT_TRUE(IsAt(goal) || Offered()) << "silence";
            server->Do("up");
            ASSERT_NO_FATAL_FAILURE(PressOnTo(goal));
        }
        FAIL() << goal << " is too far away";
    }

    std::set<std::string> PagesSent() {
        std::set<std::string> pages;
        std::istringstream lines(server->Do("sent"));
        for (std::string line; std::getline(lines, line);)
            if (const size_t end = line.find(".aspx"); end != line.npos) pages.insert(line.substr(0, end + 5));
        return pages;
    }

    static constexpr const char* buttons[] = {"confirmButton", "closeButton", "gameStartButton", "skipButton",
                                              "focusButton"};
    const std::filesystem::path folder =
        std::filesystem::path(testing::TempDir()) / ("every-step-" + std::to_string(getpid()));
    std::optional<GameServer> server;
    std::optional<Driver> driver;
};
