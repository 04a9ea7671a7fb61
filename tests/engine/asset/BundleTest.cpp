/*
 * Writes a small bundle to a temporary file, opens it again and compares the atlas, the clips and
 * the plain file inside with what went in. One test also plays a clip and unloads the bundle to
 * see what lives on; the other feeds damaged bytes to Open. MakeBundle is the single source of
 * good bytes for both.
 */
#include <gtest/gtest.h>

#include "engine/asset/Bundle.h"
#include "engine/base/Log.h"
#include "engine/store/Files.h"

using namespace engine;

namespace {

struct BundleTest : testing::Test {
    std::filesystem::path file = std::filesystem::path(testing::TempDir()) / "fruit.vbdl";

    // Two pictures on one page, a clip of them, and a file.
    std::string MakeBundle() {
        auto page = std::make_shared<Texture>(8, 4);
        // The one coloured pixel lies in the right half of the page, which belongs to plum. It
        // shows later that the picture itself came through and not just its measures.
        page->SetPixel(5, 1, {1, 0, 0, 1});
        SpriteAtlas atlas("fruit");
        // The picture was cut to 4 x 4 out of 6 x 5, and trim tells where the cut piece lies in
        // the whole.
        atlas.Add({.texture = page,
                   .pixels = {4, 0, 4, 4},
                   .size = {6, 5},
                   .trim = {1, 0.5f},
                   .pivot = {0.5f, 0},
                   .name = "plum"});
        atlas.Add({.texture = page, .pixels = {0, 0, 4, 4}, .size = {4, 4}, .border = {1, 2, 3, 4}, .name = "frame"});
        return EncodeBundle(
            {{AssetKind::Atlas, "fruit", atlas.Encode()},
             {AssetKind::Clips, "clip", "clip hop\n frame plum\n frame frame event scale=1,0.5 turn=90 shift=0,3\n"},
             {AssetKind::File, "note", "hello"}});
    }
};

TEST_F(BundleTest, HoldsPicturesAndFiles) {
    ASSERT_TRUE(WriteFile(file, MakeBundle()));
    auto bundle = Bundle::Open(file);
    ASSERT_TRUE(bundle);
    EXPECT_EQ(bundle->Name(), "fruit.vbdl");
    EXPECT_EQ(*bundle->File("note"), "hello");
    Ref<const SpriteAtlas> atlas = bundle->Atlas("fruit");
    ASSERT_TRUE(atlas);
    EXPECT_FALSE(atlas->Find("pear"));
    SpritePtr plum = atlas->Find("plum"), frame = atlas->Find("frame");
    ASSERT_TRUE(plum && frame);
    // The page is shared: two sprites must not load it twice.
    EXPECT_EQ(plum->texture, frame->texture);
    EXPECT_EQ(plum->pixels, (Rect{4, 0, 4, 4}));
    EXPECT_EQ(plum->size, (Vec2{6, 5}));
    EXPECT_EQ(plum->trim, (Vec2{1, 0.5f}));
    EXPECT_EQ(plum->pivot, (Vec2{0.5f, 0}));
    EXPECT_EQ(frame->border, (Edges{1, 2, 3, 4}));
    EXPECT_EQ(plum->texture->Pixel(5, 1), (Color{1, 0, 0, 1}));

    Ref<const ClipLibrary> clips = bundle->Clips("clip");
    ASSERT_TRUE(clips);
    EXPECT_FALSE(clips->Find("run"));
    ClipPlayer player;
    player.Play(clips->Find("hop"));
    EXPECT_EQ(player.Sprite(), plum);
    // The step has to reach the second frame, since only that one has the scale, turn and shift
    // worked out below.
    player.Step(0.1f);
    // Half as high, a quarter turn to the left about the middle of its 4 x 4, then 3 up.
    std::vector<Quad> quads;
    player.Build({0, 0, 4, 4}, {}, quads);
    ASSERT_EQ(quads.size(), 1u);
    // Seen from the middle at (2, 2), the lower left corner of the flattened picture is at (-2,
    // -1). The turn takes it to (1, -2), which is (3, 0), and the shift lifts it to (3, 3).
    EXPECT_NEAR(quads[0].corners[0].position.x, 3, 1e-5);
    EXPECT_NEAR(quads[0].corners[0].position.y, 3, 1e-5);

    // Opened twice, each has its own; what is shown outlives the unloading.
    auto again = Bundle::Open(file);
    bundle->Unload();
    // The atlas and the clips belong to their bundle, so these Refs are empty after Unload. The
    // sprite is held by plum and keeps its texture.
    EXPECT_FALSE(atlas);
    EXPECT_FALSE(clips);
    EXPECT_TRUE(again->Atlas("fruit"));
    EXPECT_EQ(plum->texture->Pixel(5, 1).r, 1);
}

TEST_F(BundleTest, BrokenFilesAreNoneWithOneError) {
    std::string whole = MakeBundle(), flipped = whole, newer = whole;
    // One bit near the end changes while the length stays right, so comparing lengths would not
    // find it.
    flipped[whole.size() - 2] ^= 1;
    newer[4] = 9;
    for (const std::string& broken :
         {std::string(), std::string("PNG?0000"), whole.substr(0, whole.size() / 2), flipped, newer}) {
        ASSERT_TRUE(WriteFile(file, broken));
        // Errors are counted from here, as the log is shared and may hold some already.
        int before = theLog.errors;
        EXPECT_FALSE(Bundle::Open(file));
        EXPECT_EQ(theLog.errors, before + 1);
    }
    std::filesystem::remove(file);
    // A missing file also gives no bundle; its errors are not counted here.
    EXPECT_FALSE(Bundle::Open(file));
}

} // namespace
