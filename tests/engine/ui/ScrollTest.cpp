#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/input/Input.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Button.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"

using namespace engine;

namespace {

struct ScrollTest : testing::Test {
    void SetUp() override {
        theStage.Reset();
        theInput.Reset();
        theClock.Step(1 / 60.f, 0);
    }
    void TearDown() override { theStage.Reset(); }
    static void Frame() {
        theClock.BeginFrame();
        theStage.Frame();
    }
    static void Settle() {
        for (int i = 0; i < 180; ++i) Frame();
    }
    template <class T>
    static T& Build(const std::string& xml) {
        theLayouts.Provide("scrolled", xml);
        T& built = *theLayouts.Build("scrolled", theStage.SceneRoot()).GetBelow<T>();
        Frame();
        return built;
    }
    // A finger that goes to the left at that speed for an eighth of a second, is read so many times a second, and
    // stays for a moment before it lifts.
    static void Swipe(double reads, float speed, double rest) {
        const double end = 0.125;
        double frame = 0, read = 0.3 / reads;
        theInput.Press(1, {});
        for (; read < end; read += 1 / reads) {
            for (; frame + 1 / 60. < read; frame += 1 / 60.) Frame();
            theInput.Move(1, {-speed * static_cast<float>(read), 0});
        }
        for (; frame + 1 / 60. < end + rest; frame += 1 / 60.) Frame();
        theInput.Release(1, {-speed * static_cast<float>(read - 1 / reads), 0});
        Frame();
    }
};

TEST_F(ScrollTest, AFlingIsAsQuickAsTheFinger) {
    auto& list = Build<ScrollView>(R"(<ScrollView size="800 400" horizontal="true" vertical="false">
                                          <Node id="content" size="8000 400"/>
                                      </ScrollView>)");
    for (const double reads : {60, 125, 240, 1000}) {
        for (const float speed : {400.f, 1600.f, 4000.f}) {
            SCOPED_TRACE(testing::Message() << speed << " units a second, read " << reads << " times");
            for (const double rest : {0., 0.15}) {
                list.SetOffset({});
                Swipe(reads, speed, rest);
                const float lifted = list.Offset().x;
                Settle();
                EXPECT_NEAR(list.Offset().x - lifted, rest > 0 ? 0 : speed * 0.24f, speed * 0.03f);
            }
        }
    }
}

TEST_F(ScrollTest, AFingerStopsAFlyingListAndPressesNothing) {
    auto& list = Build<ScrollView>(R"(<ScrollView size="800 400" horizontal="true" vertical="false">
                                          <Node id="content" size="8000 400"><Button inset="0"/></Node>
                                      </ScrollView>)");
    int clicks = 0;
    list.GetNode().GetBelow<Button>()->OnClick([&] { ++clicks; });
    Swipe(60, 4000, 0);
    for (const int expected : {0, 1}) { // the second finds it at rest
        theInput.Press(1, {});
        Frame();
        const float stopped = list.Offset().x;
        theInput.Release(1, {});
        Settle();
        EXPECT_EQ(list.Offset().x, stopped);
        EXPECT_EQ(clicks, expected);
    }
}

TEST_F(ScrollTest, AFlickTurnsThePage) {
    auto& pager = Build<Pager>(R"(<Pager size="800 400"><Row id="content" size="2400 400" hug="true">
                                      <Node size="800 400"/><Node size="800 400"/><Node size="800 400"/>
                                  </Row></Pager>)");
    struct Case {
        float speed;
        double rest;
        int page;
    };
    for (const double reads : {60, 125, 240, 1000}) {
        for (const auto& [speed, rest, page] : {Case{1000, 0, 1}, Case{1000, 0.15, 0}, Case{300, 0, 0}}) {
            SCOPED_TRACE(testing::Message() << speed << " units a second, read " << reads << " times, rest " << rest);
            pager.GoTo(0, false);
            Swipe(reads, speed, rest);
            Settle();
            EXPECT_EQ(pager.Page(), page);
            EXPECT_EQ(pager.Offset().x, static_cast<float>(page) * 800);
        }
    }
}

// A column that scrolls, with a row in it that scrolls too, and beside it a row alone.
TEST_F(ScrollTest, TheWheelMovesWhatGoesItsWay) {
    Build<ScrollView>(R"(<Node size="1000 400">
        <ScrollView name="column" size="400 400" left="0" content="long"><Node id="long" size="400 1000">
            <ScrollView name="row" size="400 200" top="0" horizontal="true" vertical="false">
                <Node id="content" size="900 200"/>
            </ScrollView>
        </Node></ScrollView>
        <ScrollView name="alone" size="400 400" right="0" horizontal="true" vertical="false">
            <Node id="content" size="500 400"/>
        </ScrollView>
    </Node>)");
    struct Case {
        Vec2 mouse, steps;
        const char* moves;
        Vec2 to;
    };
    const Vec2 inRow{-300, 150}, below{-300, -100}, alone{300, 0};
    for (const auto& [mouse, steps, moves, to] : {
             Case{below, {0, 1}, "column", {0, 90}},
             Case{below, {0, 2}, "column", {0, 270}},
             Case{below, {0, -9}, "column", {0, 0}},
             Case{inRow, {1, 0}, "row", {90, 0}},
             Case{inRow, {0, 0.5f}, "column", {0, 45}},
             Case{alone, {0, 1}, "alone", {90, 0}},
             Case{alone, {0, 1}, "alone", {100, 0}}, // its end
             Case{alone, {-1, 0}, "alone", {10, 0}},
         }) {
        SCOPED_TRACE(testing::Message() << moves << " to " << to.x << ", " << to.y);
        theInput.Wheel(mouse, steps);
        Settle();
        EXPECT_EQ(theStage.Root().Find(moves)->Get<ScrollView>()->Offset(), to);
    }
}

} // namespace
