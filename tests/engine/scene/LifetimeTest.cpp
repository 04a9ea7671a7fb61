/*
 * Destroys, switches off and breaks nodes while tasks, tweens and dispatcher calls on them are
 * still under way, and checks that nothing runs on a dead object. Frames imitates the main loop at
 * a fixed sixtieth of a second, so delays can be counted in frames. Components report through the
 * shared list heard or their own counters, and Ref values tell whether an object still exists.
 * SetUp resets clock, random numbers and stage, which makes the random rounds repeatable.
 */
#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/base/Dispatcher.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/scene/Stage.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

using namespace engine;

namespace {

std::vector<std::string> heard;

// Has work of every kind under way that would touch it.
class Busy : public Component {
public:
    void Created() override {
        Start(Wander());
        // The bare this is enough here because the tween belongs to the node and ends with it. The
        // dispatcher knows nothing of nodes, so its calls are wrapped in Bound.
        TweenMove(GetNode(), {10, 10}, 1).Then([this] { ++counter; });
        theDispatcher.Enqueue(Bound(this, [this] { ++counter; }));
        theDispatcher.EnqueueAfter(0.05, Bound(this, &Busy::Count));
    }
    void Disabled() override { heard.push_back("disabled"); }
    void Destroyed() override { heard.push_back("destroyed"); }
    void Update() override { ++counter; }
    void Count() { ++counter; }

    // Awaited by Wander, so that stopping has to end a task while it waits inside another one.
    Task Inner() {
        for (int i = 0; i < 3; ++i) {
            co_await NextFrame();
            ++counter;
        }
    }
    // Never finishes by itself; only switching off or destroying the component ends it.
    Task Wander() {
        for (;;) {
            co_await Inner();
            co_await Seconds(0.02f);
            ++counter;
            co_await EndOfFrame();
        }
    }
    int counter = 0;
};

class Stopper : public Component {
public:
    // Ends its own tasks and its own object from inside a task.
    Task Last() {
        co_await NextFrame();
        // Stopping doesn't cut the code off at this line: the task goes on to its end, so its
        // frame and its object have to last until then.
        StopTasks();
        GetNode().SetActive(false);
        GetNode().Destroy();
        heard.push_back("after");
    }
};

class Thrower : public Component {
public:
    void Update() override { throw std::runtime_error("on purpose"); }
    Task Fail() {
        co_await NextFrame();
        throw std::runtime_error("in a task");
    }
};

class LifetimeTest : public testing::Test {
protected:
    void SetUp() override {
        heard.clear();
        theClock.Step(1 / 60.f, 0);
        theRandom.Seed(7);
        theStage.Reset();
    }
    void TearDown() override { theStage.Reset(); }
    // The order matters: the clock moves first, so that calls now due are run by Drain before the
    // stage updates.
    static void Frames(int count) {
        while (count-- > 0) {
            theClock.BeginFrame();
            theDispatcher.Drain();
            theStage.Frame();
        }
    }
};

TEST_F(LifetimeTest, ObjectsDieInAnyOrderWithWorkUnderWay) {
    for (int round = 0; round < 40; ++round) {
        std::vector<Ref<Node>> nodes;
        std::vector<Ref<Busy>> busy;
        for (int i = 0; i < 12; ++i) {
            // Each node hangs under the scene root or a random earlier node, so destroying one
            // takes a random part of the tree with it.
            Node* parent = i ? nodes[static_cast<size_t>(theRandom.Int(0, i - 1))].Get() : &theStage.SceneRoot();
            Node& node = parent->AddChild("n" + std::to_string(i));
            nodes.push_back(&node);
            busy.push_back(&node.Add<Busy>());
        }
        theRandom.Shuffle(nodes);
        for (auto& node : nodes) {
            Frames(theRandom.Int(0, 4));
            // The node may have gone along with an ancestor destroyed earlier in this round.
            if (!node) continue;
            switch (theRandom.Int(0, 2)) {
            case 0:
                // Falls through on purpose, so that nodes are destroyed both switched on and
                // switched off.
                node->SetActive(false);
                [[fallthrough]];
            case 1:
                node->Destroy();
                break;
            case 2:
                node->DestroyAfter(0.03f);
                break;
            }
        }
        // Ten frames are 0.167 seconds, enough for the 0.03 of DestroyAfter and for the
        // dispatcher's calls at 0.05 to come due after their objects died.
        Frames(10);
        for (auto& component : busy) EXPECT_FALSE(component);
    }
    EXPECT_EQ(theTasks.Count(), 0u);
    EXPECT_EQ(theTweens.Count(), 0u);
}

TEST_F(LifetimeTest, TaskMayEndItsOwnObject) {
    Node& node = theStage.SceneRoot().AddChild("x");
    Ref<Node> ref = &node;
    auto& stopper = node.Add<Stopper>();
    stopper.Start(stopper.Last());
    Frames(3);
    EXPECT_EQ(heard, std::vector<std::string>{"after"});
    EXPECT_FALSE(ref);
}

// The last frame is drawn, and may be photographed, after what was in it has gone.
TEST_F(LifetimeTest, APictureOutlivesItsNode) {
    // Watches without owning: once the inner scope ends, only the image's sprite and what was
    // drawn from it keep the texture.
    std::weak_ptr<const Texture> texture;
    Node& node = theStage.SceneRoot().AddChild("x");
    {
        auto drawn = std::make_shared<Texture>(4, 4, Color{});
        texture = drawn;
        node.Add<Image>().SetSprite(Sprite::Whole(drawn));
    }
    node.SetSize({10, 10});
    node.Destroy();
    Frames(1);
    // The node is gone, but the frame just made still refers to the texture. The next frame
    // replaces it and lets go.
    EXPECT_FALSE(texture.expired());
    Frames(1);
    EXPECT_TRUE(texture.expired());
}

TEST_F(LifetimeTest, AConditionMayEndItsOwnTask) {
    struct Waiting : Component {
        Task Wait() {
            // As a local, the condition lives in the frame of the very task it stops, which must
            // not be freed while the condition runs. Its true on the second look must not resume
            // the task either.
            Until over([this, looks = 0]() mutable {
                if (++looks == 2) GetNode().SetActive(false);
                return looks == 2;
            });
            co_await over;
            heard.push_back("went on");
        }
    };
    auto& waiting = theStage.SceneRoot().AddChild("x").Add<Waiting>();
    waiting.Start(waiting.Wait());
    Frames(4);
    EXPECT_TRUE(heard.empty());
}

TEST_F(LifetimeTest, SwitchingOffStopsTasksButNotTweens) {
    Node& node = theStage.SceneRoot().AddChild("x");
    auto& busy = node.Add<Busy>();
    // Two frames are 0.033 seconds, so the dispatcher's call at 0.05 is still to come when the
    // node is switched off.
    Frames(2);
    node.SetActive(false);
    int counted = busy.counter;
    Frames(30);
    EXPECT_EQ(busy.counter, counted + 1); // only the dispatcher's later call: the component is alive
    // Altogether 72 frames or 1.2 seconds have passed, more than the tween's one second, so it has
    // arrived although the node is off.
    Frames(40);
    EXPECT_EQ(node.LocalPosition(), (Vec2{10, 10}));
}

TEST_F(LifetimeTest, WhatThrowsEndsAloneAndIsLogged) {
    auto& thrower = theStage.SceneRoot().AddChild("thrower").Add<Thrower>();
    auto& busy = theStage.SceneRoot().AddChild("busy").Add<Busy>();
    thrower.Start(thrower.Fail());
    int errors = theLog.errors;
    // Thrower's Update fails in each of the three frames and its task once. Busy, added after it,
    // has to be updated all the same.
    Frames(3);
    EXPECT_EQ(theLog.errors - errors, 4); // three updates and one task
    EXPECT_GE(busy.counter, 3);
}

TEST_F(LifetimeTest, FrameRunsInItsOrder) {
    // Static because a local class can't use the automatic variables of the function around it;
    // hence also the clear, in case the test is repeated.
    static std::vector<std::string> order;
    order.clear();
    class Witness : public Component {
    public:
        void Created() override { order.push_back("created"); }
        void Enabled() override { order.push_back("enabled"); }
        void Started() override { order.push_back("started"); }
        void Update() override {
            if (std::exchange(once, true)) return;
            order.push_back("update");
            // Start runs the task up to its first wait before returning, so "task at once" comes
            // ahead of the tween added below.
            Start(Wait());
            theTweens.Add(GetNode(), 0, [](float, bool first) {
                if (first) order.push_back("tween");
            });
        }
        void LateUpdate() override { order.push_back("late"); }
        Task Wait() {
            order.push_back("task at once");
            co_await EndOfFrame();
            order.push_back("end");
            co_await NextFrame();
            order.push_back("task");
        }
        bool once = false;
    };
    theStage.SceneRoot().AddChild("w").Add<Witness>();
    Frames(2);
    // The first frame ends with "end". In the second the task resumes before LateUpdate, while
    // Update returns early and adds nothing.
    EXPECT_EQ(order, (std::vector<std::string>{"created", "enabled", "started", "update", "task at once", "tween",
                                               "late", "end", "task", "late"}));
}

} // namespace
