/*
 * Checks three components that size nodes to the screen by running real stage frames over several
 * screens in turn. The same nodes are kept throughout, so each case also shows that the layout of
 * the one before is undone. Screens and the notch are in pixels, the expected sizes in units of
 * the stage, of which at least 1080 by 1920 fit on the screen.
 */
#include <gtest/gtest.h>

#include "engine/scene/Stage.h"
#include "engine/ui/MaximumRect.h"
#include "engine/ui/SafeAreaFitter.h"
#include "engine/ui/TallEnough.h"

using namespace engine;

TEST(Fit, NodesFollowTheScreen) {
    theStage.Reset();
    auto cover = [](Node& node) { node.SetAnchors({0, 0}, {1, 1}); };
    Node& safe = theStage.SceneRoot().AddChild("safe");
    Node& tall = theStage.SceneRoot().AddChild("tall");
    Node& framed = theStage.SceneRoot().AddChild("framed");
    for (Node* node : {&safe, &tall, &framed}) cover(*node);
    safe.Add<SafeAreaFitter>();
    tall.Add<MaximumRect>();
    framed.Add<MaximumRect>().margin = 100;
    Node& view = safe.AddChild("view");
    view.SetSize({1440, 2400});
    view.Add<TallEnough>();

    struct Case {
        int width, height;
        float notch; // pixels from the top
        Rect safe;
        float tall, framed;
    };
    // On 540 by 1200 pixels a unit is half a pixel, so a notch of 60 takes 120 of 2400 units and
    // leaves 2280. The tall node stops growing at 2052; the margin of 100 lets the framed one
    // reach 2400 - 100 = 2300.
    for (auto& [width, height, notch, free, tallest, inFrame] : {
             Case{1080, 1920, 0, {-540, -960, 1080, 1920}, 1920, 1920},
             Case{1080, 2400, 120, {-540, -1200, 1080, 2280}, 2052, 2300},
             Case{1080, 2520, 0, {-540, -1260, 1080, 2520}, 2052, 2420},
             Case{540, 1200, 60, {-540, -1200, 1080, 2280}, 2052, 2300},
             Case{1536, 2048, 0, {-720, -960, 1440, 1920}, 1920, 1920},
         }) {
        SCOPED_TRACE(height);
        theStage.SetScreen(width, height);
        theStage.safeArea = {0, notch, 0, 0};
        theStage.Frame();
        EXPECT_NEAR(safe.WorldRect().Top(), free.Top(), 0.01f);
        EXPECT_NEAR(safe.WorldRect().y, free.y, 0.01f);
        EXPECT_NEAR(safe.Size().x, free.w, 0.01f);
        EXPECT_NEAR(tall.Size().y, tallest, 0.01f);
        EXPECT_NEAR(tall.WorldRect().Center().y, 0, 0.01f);
        EXPECT_NEAR(framed.Size().y, inFrame, 0.01f);
        const Rect behind = view.WorldRect(), screen = theStage.Root().WorldRect();
        EXPECT_LE(behind.y, screen.y + 0.01f);
        EXPECT_GE(behind.Top(), screen.Top() - 0.01f);
        // The view covers the whole screen, beyond its safe parent, and keeps the shape of its own
        // size: 1440 / 2400 = 0.6.
        EXPECT_NEAR(behind.w / behind.h, 0.6f, 0.001f);
    }
    // The stage is shared with other tests, so the screen and the safe area are put back.
    theStage.safeArea = {};
    theStage.SetScreen(1080, 1920);
    theStage.Reset();
}
