/*
 * Draws with an offscreen renderer of 100 by 80 pixels and reads single pixels back. Tests collect
 * quads in the fixture's list through Fill, and At draws that list on first use and then answers
 * from the captured picture. Whoever changes the list or a texture after that must reset picture,
 * or At goes on showing the old one. The clipping and picture file tests at Clipping and
 * PictureFiles need no device and stand outside the fixture.
 */
#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/render/AtlasPages.h"
#include "engine/render/Png.h"
#include "engine/render/Renderer.h"
#include "engine/store/Crypto.h"

using namespace engine;

namespace {
// One driver start for all of them.
class Drawing : public testing::Test {
protected:
    static void SetUpTestSuite() { ASSERT_TRUE(theRenderer.Open(Renderer::Mode::Offscreen, "test", 100, 80)); }
    static void TearDownTestSuite() { theRenderer.Close(); }

    // Without a sprite the quads go into the list with no texture, as a plain fill; the white
    // sprite only lends its shape to BuildSpriteQuads.
    void Fill(const Rect& place, Color color, const Sprite* sprite = nullptr, ImageFill fill = ImageFill::Whole,
              float amount = 1, const Affine& toWorld = {}) {
        std::vector<Quad> quads;
        static SpritePtr white = Sprite::Whole(std::make_shared<Texture>(1, 1, Color{}));
        BuildSpriteQuads(sprite ? *sprite : *white, place, color, fill, amount, quads);
        list.Add(sprite ? sprite->texture.get() : nullptr, quads.data(), static_cast<int>(quads.size()), toWorld, 1);
    }

    // Red, green, blue in two digits each, at canvas coordinates.
    std::string At(float x, float y) {
        if (!picture) {
            theRenderer.Draw(list, 1, {0, 0, 0, 1});
            picture = theRenderer.Capture();
        }
        // The canvas has its origin in the middle and y upwards, while picture rows count down
        // from the top. So (-40, 20) is read at column 10, row 20.
        Color c = picture->Pixel(static_cast<int>(50 + x), static_cast<int>(40 - y));
        // Six digits and the closing zero fit as long as the channels stay between 0 and 1.
        char text[8];
        std::snprintf(text, sizeof text, "%02lx%02lx%02lx", std::lround(c.r * 255), std::lround(c.g * 255),
                      std::lround(c.b * 255));
        return text;
    }

    DrawList list;
    std::shared_ptr<Texture> picture;
};

const Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1};
} // namespace

TEST_F(Drawing, FillsPicturesAndClipsLandWhereTheyShould) {
    auto texture = std::make_shared<Texture>(4, 4, red);
    for (int x = 0; x < 4; ++x) texture->SetPixel(x, 0, green); // the upper row
    // Adopting moves the picture onto a shared page, without which its own texture would need a
    // batch of its own.
    SpritePtr sprite = theAtlasPages.Adopt(*Sprite::Whole(texture));

    Fill({-50, 0, 20, 40}, blue);
    Fill({-20, 0, 8, 8}, {}, sprite.get());
    list.PushClip({0, 0, 10, 10});
    Fill({-5, 5, 30, 30}, green);
    // Clips nest: this one reaches to x = 55, but together with the outer clip only x from 5 to 10
    // and y from 0 to 10 remain.
    list.PushClip({5, 0, 50, 50});
    Fill({0, 0, 30, 2}, red);
    list.PopClip();
    list.PopClip();
    Fill({30, -30, 10, 10}, {1, 1, 1, 0.5f});

    EXPECT_EQ(list.Batches().size(), 1u) << "fills, adopted pictures and upright clips share one batch";
    EXPECT_EQ(At(-40, 20), "0000ff");
    EXPECT_EQ(At(-40, -5), "000000");
    // Four rows on eight units make each two high, so the green upper row covers y from 6 to 8.
    EXPECT_EQ(At(-16, 7.9f), "00ff00");
    EXPECT_EQ(At(-16, 2), "ff0000");
    EXPECT_EQ(At(2, 7), "00ff00");
    EXPECT_EQ(At(-2, 7), "000000") << "left of the clip";
    EXPECT_EQ(At(2, 12), "000000") << "above the clip";
    EXPECT_EQ(At(2, 1.5f), "000000") << "the inner clip keeps it out";
    EXPECT_EQ(At(7, 1.5f), "ff0000");
    // Half-clear white over black gives 0.5 * 255, rounded to 128, which is 80 in hex.
    EXPECT_EQ(At(35, -25), "808080");
}

TEST(Clipping, CutPicturesKeepTheirWidthWhereverTheyStand) {
    // The picture is 144 * 0.6 = 86.4 wide, more than the clip's 80.4, so it is cut on both sides
    // and has to come out exactly as wide as the clip.
    const Rect clip{-40.2f, -42.2f, 80.4f, 84.4f};
    const auto texture = std::make_shared<Texture>(4, 4);
    Quad quad;
    const Vec2 corners[] = {{-72, -120}, {72, -120}, {72, 120}, {-72, 120}};
    for (int i = 0; i < 4; ++i) quad.corners[i].position = corners[i];
    // The picture climbs by 0.31 a round. From i = 97 its lower edge, at -72 + 30.07 = -41.93,
    // lies inside the clip, so the corners compared are cut sideways only.
    for (int i = 0; i < 100; ++i) {
        DrawList list;
        list.PushClip(clip);
        list.Add(texture.get(), &quad, 1, Affine::Placed({0, 0.31f * static_cast<float>(i)}, 0, {0.6f, 0.6f}), 1);
        ASSERT_EQ(list.Vertices().size(), 4u);
        EXPECT_NEAR(list.Vertices()[1].position.x - list.Vertices()[0].position.x, clip.w, 0.01f) << i;
    }
}

TEST_F(Drawing, TurnedPicturesAreClippedByTheDevice) {
    list.PushClip({0, -40, 50, 80});
    // Turned by 45 degrees, the square of 20 reaches 14.14 along the axes. So (12, 0.5) is inside
    // and (9, 9) outside, while (-6, 0) is inside the square but left of the clip.
    Fill({-10, -10, 20, 20}, red, nullptr, ImageFill::Whole, 1, Affine::Placed({}, 45, {1, 1}));
    EXPECT_EQ(At(-6, 0), "000000");
    EXPECT_EQ(At(12, 0.5f), "ff0000") << "a corner of the turned square";
    EXPECT_EQ(At(9, 9), "000000");

    // What follows without a clip is not held to that one.
    list.PopClip();
    Fill({-30, -2, 4, 4}, green);
    // At has already captured a picture, which doesn't contain the new quad yet.
    picture = nullptr;
    EXPECT_EQ(At(-28, 0), "00ff00");
}

TEST_F(Drawing, ClearPixelsDoNotDarkenEdges) {
    // White with clear black beside it, drawn eight times as large: between them lie only lighter and darker reds.
    auto texture = std::make_shared<Texture>(2, 1, Color{0, 0, 0, 0});
    texture->SetPixel(0, 0, {});
    SpritePtr sprite = Sprite::Whole(texture);
    Fill({-50, -40, 100, 80}, red);
    Fill({-8, -8, 16, 16}, {}, sprite.get());
    picture = nullptr;
    At(0, 0);
    // Red and white both have a full red channel. A lower value could only come from the black of
    // the clear pixel, whose colour must not count when neighbours are mixed.
    for (int x = 42; x < 58; ++x) EXPECT_GT(picture->Pixel(x, 40).r, 0.99f) << x;
}

TEST_F(Drawing, PicturesDrawnSmallAreSmooth) {
    auto texture = std::make_shared<Texture>(64, 64, Color{0, 0, 0, 1});
    for (int y = 0; y < 64; ++y)
        for (int x = 0; x < 64; ++x)
            if ((x / 2 + y / 2) % 2) texture->SetPixel(x, y, {});
    SpritePtr sprite = Sprite::Whole(texture);
    // Each pixel on screen covers 8 by 8 of the texture, half of them black and half white.
    // Reading just the nearest few would give one or the other instead of the grey.
    Fill({0, 0, 8, 8}, {}, sprite.get());
    EXPECT_EQ(At(4, 4), "808080");
}

TEST_F(Drawing, FillKindsCoverTheirShare) {
    SpritePtr sprite = Sprite::Whole(std::make_shared<Texture>(10, 10, Color{}));
    struct Case {
        ImageFill fill;
        float amount;
        const char* lowerLeft;
        const char* lowerRight;
        const char* upperLeft;
        const char* upperRight;
    };
    // The square is centred on the origin, so each probe lies in its own quarter. Radial fills
    // start at the top and go clockwise: 0.25 covers the upper right, and 0.75 leaves out only the
    // upper left.
    for (const Case& c : {Case{ImageFill::Horizontal, 0.5f, "ffffff", "000000", "ffffff", "000000"},
                          Case{ImageFill::Vertical, 0.5f, "ffffff", "ffffff", "000000", "000000"},
                          Case{ImageFill::Radial, 0.25f, "000000", "000000", "000000", "ffffff"},
                          Case{ImageFill::Radial, 0.75f, "ffffff", "ffffff", "000000", "ffffff"},
                          Case{ImageFill::Radial, 0.f, "000000", "000000", "000000", "000000"},
                          Case{ImageFill::Tiled, 1, "ffffff", "ffffff", "ffffff", "ffffff"}}) {
        list.Clear();
        picture = nullptr;
        Fill({-20, -20, 40, 40}, {}, sprite.get(), c.fill, c.amount);
        EXPECT_EQ(At(-10, -10), c.lowerLeft) << static_cast<int>(c.fill) << " " << c.amount;
        EXPECT_EQ(At(10, -10), c.lowerRight) << static_cast<int>(c.fill) << " " << c.amount;
        EXPECT_EQ(At(-10, 10), c.upperLeft) << static_cast<int>(c.fill) << " " << c.amount;
        EXPECT_EQ(At(10, 10), c.upperRight) << static_cast<int>(c.fill) << " " << c.amount;
    }
}

TEST_F(Drawing, NineSlicesKeepTheirCorners) {
    // A red frame of three pixels around green.
    auto texture = std::make_shared<Texture>(16, 16, red);
    for (int y = 3; y < 13; ++y)
        for (int x = 3; x < 13; ++x) texture->SetPixel(x, y, green);
    Sprite sprite = *Sprite::Whole(texture);
    // Corners keep their size of 3 while the middle stretches, so on a fill from x = -40 the frame
    // ends at -37 and -38.5 is still red.
    sprite.border = {3, 3, 3, 3};
    Fill({-40, -30, 80, 60}, {}, &sprite, ImageFill::Sliced);
    EXPECT_EQ(At(-38.5f, 0), "ff0000");
    EXPECT_EQ(At(-30, 0), "00ff00");
    EXPECT_EQ(At(30, 20), "00ff00");
    EXPECT_EQ(At(38.5f, 28.5f), "ff0000");

    // So narrow that hardly any middle is left, the frame is as clear there.
    picture = nullptr;
    // Of the 8 units in width the two borders take 6, which leaves 2 for the middle.
    Fill({-4, -30, 8, 60}, {}, &sprite, ImageFill::Sliced);
    EXPECT_EQ(At(0, 28.5f), "ff0000");
}

TEST_F(Drawing, OnlyPicturesThatChangeAreRenewed) {
    auto texture = std::make_shared<Texture>(10, 10, red);
    SpritePtr sprite = Sprite::Whole(texture);
    Fill({0, 0, 10, 10}, {}, sprite.get());
    EXPECT_EQ(At(5, 5), "ff0000");
    // Changes the texture after it was drawn, so the copy on the device is out of date and must be
    // renewed. Row 4 from the top covers y from 5 to 6 in a picture that stands on y = 0.
    for (int x = 0; x < 10; ++x) texture->SetPixel(x, 4, blue);
    picture = nullptr;
    EXPECT_EQ(At(5, 6), "0000ff");
    EXPECT_EQ(At(5, 9), "ff0000");

    // A device opened anew has forgotten everything.
    theRenderer.Resize(100, 81);
    theRenderer.Resize(100, 80);
    picture = nullptr;
    EXPECT_EQ(At(5, 6), "0000ff");
}

TEST_F(Drawing, StandsInTheMiddleOfAWindowTooWide) {
    // The limit is width to height: 80 * 0.5 = 40 columns, which leaves (100 - 40) / 2 = 30 on
    // either side.
    theRenderer.widest = 0.5f;
    EXPECT_EQ(theRenderer.Width(), 40);
    EXPECT_EQ(theRenderer.Place().x, 30);
    // Takes shares of the window and gives pixels from the picture's own edge, so a point in the
    // left margin comes out negative.
    EXPECT_EQ(theRenderer.ToPicture({0.5f, 0.5f}), Vec2(20, 40));
    EXPECT_EQ(theRenderer.ToPicture({0, 1}), Vec2(-30, 80));
    Fill({-50, -40, 70, 80}, blue);
    theRenderer.Draw(list, 1, red);
    picture = theRenderer.Capture();
    // With the limit lifted, Capture returns the whole window of the frame already drawn. Its
    // margins must be black, not the red the picture was cleared with.
    theRenderer.widest = 0;
    auto window = theRenderer.Capture();
    EXPECT_EQ(picture->Pixel(0, 10), blue);
    EXPECT_EQ(window->Pixel(29, 10), Color(0, 0, 0, 1));
    EXPECT_EQ(window->Pixel(30, 10), blue);
    EXPECT_EQ(window->Pixel(80, 10), Color(0, 0, 0, 1));
}

TEST_F(Drawing, LoadedPicturesArePackedAgainAndLeaveTheDeviceWhenTheyAreNotShown) {
    theClock.Step(1, 0);
    theClock.BeginFrame();
    Texture drawn(30, 20, red);
    drawn.SetPixel(15, 10, green);
    const std::string file = EncodePng(drawn);
    // Taken before loading, so that the checks below measure this picture alone, whatever earlier
    // tests still hold.
    const size_t kept = Texture::pixelMemory.now, copied = Texture::deviceMemory.now;
    SpritePtr sprite = Sprite::Whole(Texture::Decode(std::as_bytes(std::span(file)), "drop"));
    auto show = [&] {
        picture.reset();
        // This point lies in the second, smaller fill, the next one on the single green pixel:
        // column 15 starts at x = 0 and row 10 at y = 0 downwards.
        EXPECT_EQ(At(-14.5f, 19.5f), "ff0000");
        EXPECT_EQ(At(0.5f, -0.5f), "00ff00");
        picture.reset();
        theRenderer.Present();
    };
    Fill({-15, -10, 30, 20}, {}, sprite.get());
    Fill({-15, 15, 5, 5}, {}, sprite.get());
    show();
    // Once on the device, the unpacked pixels are released again. After DropCopies they have to be
    // unpacked anew from the file's data for the next show.
    EXPECT_EQ(Texture::pixelMemory.now, kept);
    EXPECT_GT(Texture::deviceMemory.now, copied);
    theRenderer.DropCopies(); // as when the device was lost
    show();

    // Empties the list while keeping its quads, so the frames that follow don't show the picture
    // and its copy may age past keepsCopies.
    const DrawList before = std::exchange(list, {});
    theClock.Skip(Renderer::keepsCopies + 1);
    theRenderer.Present();
    EXPECT_LE(Texture::deviceMemory.now, copied);
    // Showing it again must bring the copy back by itself.
    list = before;
    show();
}

TEST(PictureFiles, RoundTripAndBrokenOnes) {
    Texture texture(3, 2, {1, 0, 0, 0.2f});
    texture.SetPixel(2, 1, green);
    const std::string png = EncodePng(texture);
    // As another program writes it: filtered, and without clear parts.
    const std::string foreign = *FromBase64(
        "iVBORw0KGgoAAAANSUhEUgAAAAMAAAACCAIAAAASFvFNAAAAG0lEQVR4nGNiYPgPRFwickwMDAysrGzfXj8CACfWBRJBxRDTAAAAAElFTkSuQm"
        "CC");
    auto read = [](std::string_view file) { return Texture::Decode(std::as_bytes(std::span(file)), "round.png"); };
    for (const std::string& file : {png, foreign}) {
        auto picture = read(file);
        ASSERT_TRUE(picture);
        EXPECT_EQ(picture->Width(), 3);
        EXPECT_EQ(picture->Pixel(2, 1), green);
    }
    EXPECT_EQ(read(png)->Pixel(0, 0), texture.Pixel(0, 0));
    EXPECT_FALSE(read(png.substr(0, png.size() / 3)));
    std::string damaged = png;
    // One flipped bit is enough, as PNG chunks carry checksums.
    damaged[png.size() / 2] ^= 1;
    EXPECT_FALSE(read(damaged));
    // Larger than any device takes: no other decoder may try.
    EXPECT_FALSE(read(EncodePng(Texture(PngFile::largest + 1, 1))));
    std::string jpeg = *FromBase64(
        "/9j/4AAQSkZJRgABAQAAAQABAAD/2wBDAP//////////////////////////////////////////////////////////////////"
        "////////////////////wAALCAACAAMBAREA/8QAFAABAAAAAAAAAAAAAAAAAAAAAP/EABQQAQAAAAAAAAAAAAAAAAAAAAD/2gAI"
        "AQEAAD8AP//Z");
    ASSERT_TRUE(read(jpeg));
    EXPECT_EQ(read(jpeg)->Width(), 3);
    // Seven bytes after the start of the frame header lies the high byte of the width, so 3
    // becomes 0x7f03, which is 32,515. The data can't fill that, and the file is refused.
    jpeg[jpeg.find("\xff\xc0") + 7] = '\x7f';
    EXPECT_FALSE(read(jpeg));
    // A second header, of a smaller picture: the first one's pixels would not fit.
    constexpr size_t begin = 8, header = 25, end = 12;
    const std::string large = EncodePng(Texture(64, 64));
    EXPECT_FALSE(
        PngFile::Open(large.substr(0, large.size() - end) + png.substr(begin, header) + png.substr(png.size() - end)));
}
