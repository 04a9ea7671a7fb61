/*
 * Steps clips, figures and particles by hand and compares what they show with worked-out values;
 * no device is opened. Clips and figures are read from text, and AnySprite stands in for the
 * picture lookup by naming a texture after what was asked for. Events and ends reach the tests
 * through callbacks that run inside Play or Step. Figures and particles are judged by the vertices
 * they add to a DrawList.
 */
#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/render/Clip.h"
#include "engine/render/Figure.h"
#include "engine/render/Particles.h"
#include "engine/store/Files.h"

using namespace engine;

namespace {
// The name travels with the texture, so a test can read from the sprite which frame is showing.
// The size of 10 by 10 enters the positions expected below.
SpritePtr AnySprite(const std::string& name) {
    auto texture = std::make_shared<Texture>(10, 10, Color{});
    texture->name = name;
    return Sprite::Whole(texture);
}
} // namespace

TEST(Clips, EachWrapShowsItsFrames) {
    auto library = ClipLibrary::Read(
        "clip loop wrap=loop fps=10\n frame a\n frame b\n frame c event\n"
        "clip section wrap=loopSection fps=10 loopStart=1\n frame a\n frame b\n frame c\n"
        "clip once wrap=once fps=10\n frame a event\n frame b\n frame c event\n"
        "clip there wrap=pingPong fps=10\n frame a\n frame b event\n frame c\n"
        "clip single wrap=single\n frame a\n frame b\n",
        "test", AnySprite);
    ASSERT_TRUE(library);
    struct Case {
        const char* clip;
        const char* seen; // a letter a step, each a tenth of a second; event frames are followed by !, the end by .
    };
    // The section clip plays a once and then repeats from loopStart, b and c. The pingPong one
    // turns without doubling its ends: a b c b a. The once clip tells its end and stays on c.
    for (const Case& c : {Case{"loop", "abc!abc!ab"}, Case{"section", "abcbcbcb"}, Case{"once", "a!bc!.ccccc"},
                          Case{"there", "ab!cb!ab!cb!"}, Case{"single", "aaaaaaaa"}}) {
        ClipPlayer player;
        std::string told, seen;
        player.onEvent = [&](int) { told += '!'; };
        player.onEnd = [&] { told += '.'; };
        // The tiny offset keeps steps of 0.1 seconds off the exact frame borders, where rounding
        // could pick either neighbour.
        player.Play(library->Find(c.clip), 0.0001f);
        for (int i = 0; i < 8; ++i) {
            // The end is told with the step that would show one frame more.
            std::string end = told.find('.') != told.npos ? "." : "";
            // The end mark is taken out here because it was already put in front of the frame's
            // letter.
            std::erase(told, '.');
            seen += end + player.Sprite()->name + told;
            told.clear();
            player.Step(0.1f);
        }
        EXPECT_EQ(seen, c.seen) << c.clip;
    }

    ClipPlayer player;
    // 30 days are 2,592,000 seconds, where neighbouring floats lie 0.25 apart. Adding 1/60 to such
    // a time would change nothing, so the player can't simply keep a growing sum.
    player.Play(library->Find("loop"), 30 * 86400);
    const int before = player.Frame();
    // Seven steps make about 0.117 seconds, more than one frame of 0.1 but fewer than the three
    // that would lead back to the same frame.
    for (int i = 0; i < 7; ++i) player.Step(1 / 60.f);
    EXPECT_NE(player.Frame(), before) << "a month later";

    // Whoever hears of the end may play on at once; a long step passes every event.
    int events = 0;
    player.onEvent = [&](int) { ++events; };
    player.onEnd = [&] { player.Play(library->Find("loop")); };
    player.Play(library->Find("once"));
    // Both events of the clip are told although the step skips its frames. The rest of the five
    // seconds must not run on into the loop started by onEnd, whose own event would raise the
    // count.
    player.Step(5);
    EXPECT_EQ(events, 2);
    EXPECT_TRUE(player.Playing());
    EXPECT_EQ(player.Current()->name, "loop");
    player.Play(nullptr);
    EXPECT_FALSE(player.Playing());
    EXPECT_FALSE(player.Sprite());
}

TEST(Figures, MoveTheirBonesAndTellTheirEvents) {
    auto data = FigureData::Read(
        "bone arm at=10,0\n"
        "bone hand parent=arm at=10,0\n"
        "slot glove bone=hand picture=glove\n"
        "skin\n picture glove\n"
        "skin red scale=2\n picture glove sprite=other\n"
        "animation wave seconds=1\n"
        "  turn arm 0:0 0.5:90 1:0\n"
        "  color glove 0:#fff 1:#f00\n"
        "  event 0:start 0.5:top 1:end\n",
        "test", AnySprite);
    ASSERT_TRUE(data);
    Figure figure(data.get());
    std::string told;
    figure.onEvent = [&](const std::string& event) { told += event + " "; };
    figure.onEnd = [&] { told += "over"; };
    // The figure shows a single picture, so the list holds four vertices and a quarter of each
    // adds up to the centre.
    auto middle = [&] {
        DrawList list;
        figure.Draw(list, {}, 1);
        Vec2 sum;
        for (const Vertex& vertex : list.Vertices()) sum += vertex.position / 4;
        return sum;
    };
    EXPECT_NEAR(middle().x, 20, 0.01f);
    ASSERT_TRUE(figure.Play("wave", false));
    figure.Step(0.5f);
    // The hand rests at 10 + 10 = 20. With the arm turned by 90 degrees about (10, 0), its own 10
    // points upwards, which gives (10, 10).
    EXPECT_NEAR(middle().x, 10, 0.01f);
    EXPECT_NEAR(middle().y, 10, 0.01f);
    // An event lying exactly where the step ends is not told yet; "top" at 0.5 comes with the next
    // step.
    EXPECT_EQ(told, "start ");
    figure.Step(2);
    EXPECT_EQ(told, "start top end over");
    EXPECT_NEAR(middle().x, 20, 0.01f) << "stands as it ended";
    EXPECT_FALSE(figure.Playing());
    EXPECT_TRUE(figure.SetSkin("red"));
    // The skin's scale of 2 applies to the whole figure, so the hand moves from 20 to 40.
    EXPECT_NEAR(middle().x, 40, 0.01f);
    EXPECT_FALSE(figure.SetSkin("green"));
    EXPECT_FALSE(figure.Play("dance", true));

    // The figure doesn't keep its data alive. It has to notice the loss, draw nothing and survive
    // a Step, so the sum stays zero.
    data.reset();
    figure.Step(1);
    EXPECT_EQ(middle(), Vec2{}) << "what it was made from is gone";
}

TEST(Figures, BrokenFilesAreRefusedWithOneError) {
    // Among the faults are unknown parents, bones and keywords, a missing name, a bad number, keys
    // out of time order and a turn without keys. Each must give null and exactly one logged error,
    // not a chain of them.
    for (const char* text : {"bone a parent=b", "slot s bone=a", "bone", "bone a at=x", "bone a colour=3",
                             "wobble a 0:1", "bone a\nanimation x\nturn a 0.5:1 0.2:1", "bone a\nanimation x\nturn a",
                             "bone a\nanimation x\nturn a 0:1:Sideways", "at=3"}) {
        int errors = theLog.errors;
        EXPECT_FALSE(FigureData::Read(text, "broken", AnySprite)) << text;
        EXPECT_EQ(theLog.errors, errors + 1) << text;
    }
}

TEST(Figures, ThoseOfTheGameAreWhole) {
    for (const auto& file : std::filesystem::directory_iterator(SOURCE_DIR "/content/figures"))
        EXPECT_TRUE(FigureData::Read(*ReadFile(file.path()), file.path().string(), AnySprite));
}

TEST(ParticlesTest, RateBurstAndEnd) {
    theRandom.Seed(3);
    Particles snow;
    snow.style = {.sprites = {AnySprite("flake")}, .rate = 20, .life = {2, 2}};
    // Starts as if 10 seconds had passed. At 20 a second and 2 seconds of life, about 20 * 2 = 40
    // are alive.
    snow.Start(10);
    EXPECT_NEAR(static_cast<double>(snow.Count()), 40, 3);
    snow.style.rate = 10;
    // Five seconds outlast the flakes made at the old rate, leaving 10 * 2 = 20.
    for (int i = 0; i < 50; ++i) snow.Step(0.1f);
    EXPECT_NEAR(static_cast<double>(snow.Count()), 20, 3);
    snow.emitting = false;
    // Finished needs both: no more emitting and no particle left alive.
    EXPECT_FALSE(snow.Finished());
    for (int i = 0; i < 30; ++i) snow.Step(0.1f);
    EXPECT_TRUE(snow.Finished());

    Particles burst;
    burst.style = {.sprites = {AnySprite("star")}, .burst = 12, .life = {1, 1}, .speed = {100, 100}, .spread = 0};
    burst.Start();
    EXPECT_EQ(burst.Count(), 12u);
    burst.Step(0.5f);
    DrawList list;
    burst.Draw(list, {}, 1);
    // Twelve particles with four corners each.
    ASSERT_EQ(list.Vertices().size(), 48u);
    // Speed 100 for 0.5 seconds gives 50, less half the sprite's height of 10.
    EXPECT_NEAR(list.Vertices()[0].position.y, 45, 0.01f) << "flown up, its lower corner below";
    burst.Step(0.6f);
    EXPECT_TRUE(burst.Finished());
}
