/*
 * Runs the real application loop offscreen against the wall clock, with a component that counts
 * its updates. Window events are pushed into SDL's queue and take effect in the next Frame, so
 * each Tell is followed by one.
 */
#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/platform/App.h"
#include "engine/scene/Stage.h"

using namespace engine;

namespace {

struct Counting : Component {
    void Update() override { ++frames; }
    int frames = 0;
};

void Tell(uint8_t windowEvent) {
    SDL_Event event{.window = {.type = SDL_WINDOWEVENT, .event = windowEvent}};
    SDL_PushEvent(&event);
}

} // namespace

TEST(App, DrawsSixtyFramesASecondAndNoneInTheBackground) {
    theStage.Reset();
    ASSERT_TRUE(theApp.Open({.mode = Renderer::Mode::Offscreen}));
    auto& counting = theStage.SceneRoot().Add<Counting>();
    theClock.Step(0, 0); // live
    theApp.Frame();

    auto secondsOf = [](int frames) {
        const auto begin = std::chrono::steady_clock::now();
        for (int i = 0; i < frames; ++i) theApp.Frame();
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
    };
    // 31 frames have 30 gaps between them, 30 / 60 = 0.5 seconds, less a little for timer error.
    EXPECT_GT(secondsOf(31), 0.49);

    Tell(SDL_WINDOWEVENT_MINIMIZED);
    theApp.Frame();
    const int before = counting.frames;
    // In the background Frame still waits, more than 0.2 seconds over three calls, so the loop
    // doesn't spin while nothing is updated.
    EXPECT_GT(secondsOf(3), 0.2);
    EXPECT_EQ(counting.frames, before);
    Tell(SDL_WINDOWEVENT_RESTORED);
    theApp.Frame();
    EXPECT_EQ(counting.frames, before + 1);

    // While the window's edge is pulled, the picture waits for its last size.
    const float unit = theStage.PixelsPerUnit();
    theRenderer.Resize(540, 960);
    for (int i = 0; i < 3; ++i) {
        // A size event before every frame keeps the resize going; the first frame without one
        // takes on the new scale of 0.5.
        Tell(SDL_WINDOWEVENT_SIZE_CHANGED);
        theApp.Frame();
        EXPECT_EQ(theStage.PixelsPerUnit(), unit);
    }
    theApp.Frame();
    EXPECT_EQ(theStage.PixelsPerUnit(), 0.5f);

    // Puts the clock back on fixed steps, as it would otherwise stay live for whatever test
    // follows.
    theClock.Step(1 / 60.f, 0);
    theApp.Close();
}
