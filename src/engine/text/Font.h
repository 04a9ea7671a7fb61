#pragma once
#include <filesystem>
#include <string>

#include "engine/render/AtlasPages.h"

namespace engine {

enum FontStyle { fontRegular = 0, fontBold = 1, fontItalic = 2, fontBoldItalic = 3 };

// One glyph as drawn at a pixel size: its box around the pen in canvas units, y up, and its place on the pages.
struct Glyph {
    bool found = false;
    float advance = 0;
    float minX = 0, minY = 0, maxX = 0, maxY = 0; // all 0: nothing to draw, as for a blank
    std::shared_ptr<const Texture> page;
    Vec2 uvMin, uvMax; // top left, bottom right
};

// Scalable letters, drawn as they are first needed. A family file and its bold sibling; where it lacks a letter with an
// accent, that is put together from the two. Other missing letters come from the fall-back fonts given; what none of
// them has is a square, so that nobody's name is a gap.
class Font {
public:
    // One clear error that names the file when it can't be read; letters then come from the fall-backs or are empty.
    Font(const std::filesystem::path& regular, const std::filesystem::path& bold,
         std::vector<std::filesystem::path> fallbacks = {});
    ~Font();
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;

    // Where the system keeps the font file of that name; the bare name where it has none.
    static std::filesystem::path SystemFile(const std::string& fileName);

    // `size` is the letter height in canvas units; glyphs are drawn sharp for the current screen scale.
    // `outline` > 0 gives the letter's halo of that width instead of the letter: the letter itself included, as it
    // lies beneath. Valid until the screen scale changes.
    const Glyph& Find(char32_t letter, float size, int style, float outline = 0);
    // Only the way to the next letter: draws nothing.
    float Advance(char32_t letter, float size, int style) const;
    float Kerning(char32_t left, char32_t right, float size, int style) const;
    float Descent(float size) const; // positive
    float LineHeight(float size) const;

    // Pixels a canvas unit takes on the screen; letters drawn for another scale are drawn anew.
    static void SetScreenScale(float pixelsPerUnit);
    static float ScreenScale();

private:
    struct Faces;
    std::unique_ptr<Faces> faces;
};

} // namespace engine
