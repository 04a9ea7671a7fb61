/*
 * Runs singletons, the loading screen, web addresses and timed effects through whole frames. The
 * tests built on Shell start from a reset stage and clock with the layouts opened and two empty
 * scenes registered, and then move time by hand with Frames. The web address test needs no stage
 * and reads what was opened from a recorded list.
 */
#include <gtest/gtest.h>

#include "core/Fx_ParticleManager.h"
#include "core/WebViewManager.h"
#include "engine/platform/Device.h"
#include "engine/platform/Links.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Slider.h"
#include "ui/SceneLoadManager.h"

namespace {

class Single : public MonoSingleton<Single> {};

struct Shell : testing::Test {
    void SetUp() override {
        theStage.Reset();
        // The tests count frames, so their numbers hang on this step of 0.1.
        theClock.Step(0.1f, 0);
        engine::theLayouts.Open(SOURCE_DIR "/content/ui");
        for (const char* name : {"a", "b"}) engine::theScenes.Register(name, [](Node&) {});
    }
    static void Frames(int count) {
        for (int i = 0; i < count; ++i) {
            theClock.BeginFrame();
            theStage.Frame();
        }
    }
};

TEST_F(Shell, ASingletonOutlivesScenesAndStaysAlone) {
    Single& first = Single::Instance();
    EXPECT_EQ(&Single::Instance(), &first);
    EXPECT_EQ(first.GetNode().name, "Single");
    // A Ref turns false once its node is gone, so the check after the scene change can ask about
    // it without touching a dead node.
    Ref<Node> second = &theStage.SceneRoot().AddChild("second");
    second->Add<Single>();
    EXPECT_EQ(&Single::Instance(), &first);
    theStage.ReplaceScene("a", [](Node&) {});
    Frames(1);
    EXPECT_FALSE(second);
    EXPECT_EQ(&Single::Instance(), &first);

    first.GetNode().Destroy();
    Frames(1);
    // Existing looks without creating, while Instance makes a new one, so these two checks can't
    // change places.
    EXPECT_EQ(Single::Existing(), nullptr);
    EXPECT_NE(&Single::Instance(), nullptr);
}

TEST_F(Shell, TheBarEndsBeforeTheSceneBegins) {
    SceneLoadManager& loader = SceneLoadManager::Instance();
    Node* screen = loader.GetNode().Children().at(0).get();
    auto* bar = loader.GetNode().GetBelow<engine::Gauge>();
    EXPECT_FALSE(screen->Active());
    loader.LoadScene("a");
    EXPECT_TRUE(screen->Active());
    Frames(4);
    // Another wish takes the place of the first.
    loader.LoadScene("b");
    float shown = 0;
    // The limit of 60 frames ends the test when the scene never comes. The share is read before
    // each frame, so after the loop shown holds the bar as it stood just before "b" took over.
    for (int i = 0; i < 60 && engine::theScenes.Current() != "b"; ++i) {
        EXPECT_GE(bar->Share(), shown);
        shown = bar->Share();
        Frames(1);
        EXPECT_NE(engine::theScenes.Current(), "a");
    }
    EXPECT_EQ(engine::theScenes.Current(), "b");
    EXPECT_GT(shown, 0.9f);
    EXPECT_FALSE(screen->Active());
}

TEST(WebPages, AreAskedOfTheServerThatRuns) {
    engine::theDevice.contained = true;
    std::vector<std::string>& opened = engine::theLinks.standIn.opened;
    opened.clear();
    WebViewManager::UseServer("http://written:1", "http://running:2");
    // Only the whole server with its port is exchanged: written:11 begins with the same letters as
    // written:1 and yet stays as it is.
    for (const char* url : {"http://written:1/help.html#rare", "http://written:11/", "https://example.com/"})
        WebViewManager::OpenUrl(url);
    // The servers are set on the class and not on an object, so they are cleared for later tests.
    WebViewManager::UseServer("", "");
    EXPECT_EQ(opened, (std::vector<std::string>{"http://running:2/help.html#rare", "http://written:11/",
                                                "https://example.com/"}));
}

TEST_F(Shell, AnEffectGoesAfterItsTime) {
    Node& shown = theStage.SceneRoot().AddChild("effect");
    auto& timer = shown.Add<Fx_ParticleManager>();
    Frames(5);
    EXPECT_TRUE(shown.Active());
    // Five frames are too few and twelve are enough, which puts the end of the effect between the
    // two.
    Frames(7);
    EXPECT_FALSE(shown.Active());
    timer.isDestroy = true;
    // With isDestroy set the node itself goes at the end, so from here on it is watched through a
    // Ref; the plain reference would dangle.
    Ref<Node> effect = &shown;
    shown.SetActive(true);
    Frames(12);
    EXPECT_FALSE(effect);
}

} // namespace
