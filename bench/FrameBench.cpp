/*
 * Builds one busy screen in the engine's global stage and registers two benchmarks that measure it
 * offscreen. Both go through OpenScreen, which opens the app, then FillScreen, which empties the
 * stage and fills it again, so neither depends on what the other left behind. The first sets a
 * whole app frame against drawing that frame's finished quads once more; the second counts the
 * heap allocations of a frame.
 */
#include "Bench.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/platform/App.h"
#include "engine/scene/Stage.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

using namespace engine;

namespace {

// A busy screen: 600 pictures, 200 texts, 40 of the pictures on their way.
void FillScreen() {
    theStage.Reset();
    theClock.Step(1 / 60.f, 0);
    // With a fixed seed the nodes land in the same places at each filling, so results can be
    // compared between runs.
    theRandom.Seed(3);
    auto drop = std::make_shared<Texture>(64, 64, Color{0.5f, 0.8f, 0.4f, 1});
    SpritePtr sprite = theAtlasPages.Adopt(*Sprite::Whole(drop));
    if (!Label::defaultFont)
        Label::defaultFont = std::make_shared<Font>(Font::SystemFile("NanumSquareRoundR.ttf"),
                                                    Font::SystemFile("NanumSquareRoundB.ttf"));
    auto put = [](Node& node) {
        node.SetSize({90, 60});
        node.SetLocalPosition({theRandom.Float(-480, 480), theRandom.Float(-900, 900)});
    };
    for (int i = 0; i < 600; ++i) {
        Node& node = theStage.SceneRoot().AddChild("picture");
        put(node);
        node.Add<Image>().SetSprite(sprite);
        if (i < 40) TweenMoveX(node, theRandom.Float(-480, 480), 1).Loops(-1);
    }
    for (int i = 0; i < 200; ++i) {
        Node& node = theStage.SceneRoot().AddChild("text");
        put(node);
        auto& label = node.Add<Label>();
        label.style.size = 28;
        label.SetText("초롱이 " + std::to_string(i));
    }
    // What the first frames alone have to do is over before the measuring starts, and Picture()
    // has something to give.
    for (int i = 0; i < 5; ++i) theApp.Frame();
}

bool OpenScreen() {
    // Opened once for both benchmarks. A failure is kept as well and not tried again.
    static bool open =
        theApp.Open({.title = "bench", .mode = Renderer::Mode::Offscreen, .width = 1080, .height = 1920});
    return open;
}

const BenchEntry busy("busy screen: frame / its quads drawn bare", 1.5, [] {
    // 99 lies above the aims of both benchmarks here, so a screen that does not open counts as
    // missed.
    if (!OpenScreen()) return 99.0;
    FillScreen();
    // A copy of its own, since theApp.Frame() runs in turn with `bare` and goes on changing the
    // stage.
    DrawList kept = theStage.Picture();
    auto bare = [&] {
        theRenderer.Draw(kept, theStage.PixelsPerUnit(), theStage.background);
        theRenderer.Present();
    };
    Pair time = QuickestOf(60, [] { theApp.Frame(); }, bare);
    return time.first / time.second;
});

const BenchEntry quiet("busy screen: allocations in a quiet frame", 0, [] {
    if (!OpenScreen()) return 99.0;
    FillScreen();
    // The worst of 30 frames counts, not their average: with an aim of 0, a single allocation in
    // one of them misses it.
    size_t most = 0;
    for (int i = 0; i < 30; ++i)
        most = std::max(most, AllocationsOf([] {
                            theClock.BeginFrame();
                            theStage.Frame();
                        }));
    return static_cast<double>(most);
});

} // namespace
