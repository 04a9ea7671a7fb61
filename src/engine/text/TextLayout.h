#pragma once
#include <optional>

#include "engine/render/DrawList.h"
#include "engine/text/Font.h"

namespace engine {

enum class AlignX { Left, Center, Right };
enum class AlignY { Top, Middle, Bottom };

struct TextStyle {
    std::shared_ptr<Font> font;
    float size = 32;
    int style = fontRegular;
    Color color;
    std::optional<Color> footColor; // of the letters' feet, when they are shaded from top to bottom
    AlignX alignX = AlignX::Left;
    AlignY alignY = AlignY::Top;
    float lineSpacing = 1;
    float letterSpacing = 0;
    Color outlineColor{0, 0, 0, 0};
    float outlineWidth = 0; // canvas units; 0: none
    Color shadowColor{0, 0, 0, 0};
    Vec2 shadowOffset;
    bool markup = false;   // <color=#f40>, <b>, <i>... (see Markup.h); unknown tags show as typed
    bool wrap = true;      // at blanks, inside a word only when it is too wide; lines share their words
    float shrinkTo = 0;    // smallest size to shrink to when the text does not fit its box; 0: never
    bool ellipsis = false; // cut with "…" what still does not fit
};

// A laid-out text: its size, and its quads relative to the box it was laid out in.
struct TextLayout {
    Vec2 size;
    int lines = 0;
    float fontSize = 0; // after shrinking
    std::vector<QuadRun> runs;
    std::vector<Quad> quads;
    std::vector<std::shared_ptr<const Texture>> pages; // keeps the runs' textures
    // Where the pen stands before each letter and after the last (for the cursor of an input field).
    std::vector<Vec2> carets;
};

// `box` in the label's own plane; a width of 0 measures without wrapping. UTF-8; "\n" breaks lines.
TextLayout LayOutText(std::string_view text, const TextStyle& style, const Rect& box);
// Where a text's plane lies in the world, moved by less than a pixel so that its letters meet the screen's pixels. Left
// alone while turned or scaled.
Affine OnWholePixels(const Affine& toWorld);

// Only the size.
Vec2 MeasureText(std::string_view text, const TextStyle& style, float maxWidth = 0);

} // namespace engine
