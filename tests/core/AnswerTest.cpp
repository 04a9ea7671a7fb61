/*
 * A task that waits for an Answer ends with the first value given, or without one when the last
 * copy of the callback is gone. The component hands its callback out through a field, and frames
 * are stepped by hand after each act so that the task can move on.
 */
#include <gtest/gtest.h>

#include "core/Answer.h"
#include "core/Game.h"

namespace {

class Asks : public Component {
public:
    Task Wait() {
        Answer<int> answer;
        asked = answer;
        heard = co_await answer;
    }
    std::function<void(int)> asked;
    int heard = 0;
};

// Whoever was asked answers late, twice, or lets go of the question.
TEST(Answers, EndTheWaitingHoweverItGoes) {
    theClock.Step(0.1f, 0);
    theStage.Reset();
    auto& asks = theStage.SceneRoot().AddChild("asks").Add<Asks>();
    auto frames = [] {
        for (int i = 0; i < 3; ++i) {
            theClock.BeginFrame();
            theStage.Frame();
        }
    };
    for (const bool isAnswered : {true, false}) {
        asks.heard = 0;
        const engine::TaskHandle task = asks.Start(asks.Wait());
        const auto copy = std::make_unique<std::function<void(int)>>(asks.asked);
        frames();
        EXPECT_TRUE(task.Running());
        if (isAnswered) {
            (*copy)(5);
            (*copy)(6);
        }
        asks.asked = {};
        frames();
        EXPECT_EQ(task.Running(), !isAnswered); // one copy is left
        *copy = {};
        frames();
        EXPECT_FALSE(task.Running());
        // The first answer, 5, counts and the 6 after it is dropped; a question that is let go
        // leaves heard at 0.
        EXPECT_EQ(asks.heard, isAnswered ? 5 : 0);
    }
    theStage.Reset();
}

} // namespace
