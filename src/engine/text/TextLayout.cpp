/*
 * Breaks a styled text into lines, shrinks or cuts it to fit a box, and turns it into textured
 * quads and cursor positions. Setter holds the letters and their running widths at full size; Fit
 * tries scales on it by enlarging the box instead of measuring the letters again. LayOutText then
 * places the lines and has LetterPainter add the quads layer by layer, while MeasureText stops
 * after Fit. The lines exist only after Break, and Cut has to come last because Break fills them
 * anew.
 */
#include "engine/text/TextLayout.h"

#include <algorithm>
#include <cmath>

#include "engine/text/Markup.h"

namespace engine {

namespace {
constexpr char32_t dots = U'…';
constexpr float slack = 0.01f; // a text must fit the box that was measured for it
// Stands for a width without limit, and in Even for the sum of a split that can't be had.
constexpr float endless = 1e9f;

bool Blank(char32_t c) { return c == ' ' || c == '\t' || c == 0x3000 || c == '\n'; }

// Kana and Chinese signs, which are written without blanks and break anywhere. Hangul is not among them.
bool Ideograph(char32_t c) {
    return (c >= 0x2e80 && c < 0xa000 && !(c >= 0x3130 && c < 0x3190)) || (c >= 0xf900 && c < 0xfb00) ||
           (c >= 0xff00 && c < 0xffa0) || (c >= 0x20000 && c < 0x40000);
}

bool MayBreak(char32_t before, char32_t after) {
    // Without an ideograph on either side only a blank parts a line, so Latin words and Hangul
    // stay whole. With one, the two lists keep closing signs from starting a line and opening
    // brackets from ending it.
    if (!Ideograph(before) && !Ideograph(after)) return false;
    constexpr std::u32string_view neverFirst =
        U"、。，．・：；？！ー）」』】〉》〕ぁぃぅぇぉっゃゅょァィゥェォッャュョ…!?,.:;)]%~";
    constexpr std::u32string_view neverLast = U"（「『【〈《〔([";
    return neverFirst.find(after) == std::u32string_view::npos && neverLast.find(before) == std::u32string_view::npos;
}

// Its letters are indices into the Setter's `letters` and `way`, and its measures are at full
// size.
struct Line {
    int begin, end; // letters; blanks at its end left out
    float width;
    float size; // of its largest letter
    bool cut = false;
};

// Letters with their ways added up, all at full size: a smaller text is the same one in a larger box.
class Setter {
public:
    Setter(std::string_view text, const TextStyle& style) : style(style), letters(ReadMarkup(text, style)) {
        // One entry more than letters, so that letters i up to j, j left out, measure way[j] -
        // way[i] without a loop.
        way.reserve(letters.size() + 1);
        way.push_back(0);
        for (size_t i = 0; i < letters.size(); ++i) {
            const StyledLetter& at = letters[i];
            // A tab is four spaces wide and gets no letter spacing; a line feed has no advance.
            float step = 0;
            if (at.letter == '\t')
                step = 4 * style.font->Advance(' ', at.size, at.style);
            else if (at.letter != '\n')
                step = style.font->Advance(at.letter, at.size, at.style) + style.letterSpacing;
            // Kerning goes into the left letter's step, and only where both letters have the same
            // style.
            if (i + 1 < letters.size() && letters[i + 1].style == at.style)
                step += style.font->Kerning(at.letter, letters[i + 1].letter, at.size, at.style);
            way.push_back(way.back() + step);
        }
    }

    // Fills `lines`, on demand evenly; false when a word had to be torn.
    bool Break(float maxWidth, bool even = false) {
        lines.clear();
        bool whole = true;
        const int count = static_cast<int>(letters.size());
        // Running up to and including `count` gives an empty text one empty line, and a line feed
        // at the end an empty line after it. So `lines` is never empty after this, which
        // LayOutText relies on.
        for (int begin = 0, end = 0; begin <= count; begin = end + 1) {
            for (end = begin; end < count && letters[end].letter != '\n';) ++end;
            const size_t first = lines.size();
            // A paragraph with a torn word is left as it is: Even knows only the regular places to
            // break, and the tear isn't one.
            if (!BreakParagraph(begin, end, maxWidth))
                whole = false;
            else if (even && lines.size() - first > 1)
                Even(begin, end, first, maxWidth);
        }
        return whole;
    }

    // Fills each line as far as it goes. `chance` is the latest place where the next line may
    // begin. With letters 10 wide and room for 30, "ab cd" notes chance 3 behind the blank,
    // overflows at "c", and becomes "ab" and "cd".
    bool BreakParagraph(int begin, int end, float maxWidth) {
        bool whole = true;
        int chance = begin;
        for (int i = begin; i < end; ++i) {
            char32_t letter = letters[i].letter;
            // Blanks never overflow a line: they hang over its end, where LineOf leaves them out.
            if (Blank(letter)) {
                chance = i + 1;
                continue;
            }
            if (i > begin && !Blank(letters[i - 1].letter) && MayBreak(letters[i - 1].letter, letter)) chance = i;
            // The first letter of a line is taken however wide it is, or the loop would never get
            // on. The spacing behind the last letter doesn't count as width.
            if (i == begin || way[i + 1] - way[begin] - style.letterSpacing <= maxWidth + slack) continue;
            // The line has no place to break, so the word is torn before the letter that
            // overflows: "abcde" with room for three becomes "abc" and "de".
            if (chance <= begin) {
                whole = false;
                chance = i;
            }
            AddLine(begin, chance);
            begin = chance;
            // The letters from the new line's start are measured again, since some may already
            // have been passed.
            i = begin - 1;
        }
        AddLine(begin, end);
        return whole;
    }

    // Breaks the paragraph, whose lines are the last from `first` on, into as many lines of like length, so that no
    // word is left alone on the last one. Of a long paragraph the end is enough.
    void Even(int begin, int end, size_t first, float maxWidth) {
        constexpr size_t most = 6;
        if (lines.size() - first > most) {
            // Only the last six lines are set anew; the earlier ones keep their breaks.
            first = lines.size() - most;
            begin = lines[first].begin;
        }
        // The text is cut into pieces that can't be parted further, each from one entry to the
        // next. The paragraph's end closes the last one.
        chances.clear();
        for (int i = begin; i < end; ++i) {
            const bool afterBlank = i > begin && Blank(letters[i - 1].letter);
            if (i == begin ||
                (!Blank(letters[i].letter) && (afterBlank || MayBreak(letters[i - 1].letter, letters[i].letter))))
                chances.push_back(i);
        }
        chances.push_back(end);

        // best[line][piece]: the least sum of squared lengths with which so many lines hold the text up to there. The
        // more alike the lines, the smaller it is.
        const size_t count = lines.size() - first, pieces = chances.size();
        best.assign((count + 1) * pieces, {endless, 0});
        // No lines hold no text at no cost; the other entries start as out of reach.
        best[0].sum = 0;
        for (size_t line = 1; line <= count; ++line)
            for (size_t to = line; to < pieces; ++to)
                for (size_t from = to; from-- > 0;) {
                    // `from` moves backwards, so the line grows with each step, and once it is too
                    // wide the longer ones needn't be tried.
                    const float width = WidthOf(chances[from], chances[to]);
                    if (width > maxWidth + slack) break;
                    // With letters 10 wide and room for 90, "aaaa bbbb c" first breaks into 90 and
                    // 10, a sum of 8200. Breaking after "aaaa" gives 40 and 60, a sum of 5200, and
                    // wins.
                    const float sum = best[(line - 1) * pieces + from].sum + width * width;
                    if (Share& share = best[line * pieces + to]; sum < share.sum) share = {sum, from};
                }
        // No split into so many lines fits, so the lines stay as they were.
        if (best.back().sum >= endless) return;
        lines.resize(first + count);
        // The table is followed back from the text's end, so the lines are filled from the last to
        // the first.
        for (size_t line = count, to = pieces - 1; line > 0; --line) {
            const size_t from = best[line * pieces + to].from;
            lines[first + line - 1] = LineOf(chances[from], chances[to]);
            to = from;
        }
    }

    float Width(size_t first = 0) const {
        float width = 0;
        for (size_t i = first; i < lines.size(); ++i) width = std::max(width, lines[i].width);
        return width;
    }

    // Of the first `count` lines.
    float Height(size_t count) const {
        float height = 0;
        // Line spacing scales the lines after the first, so it adds nothing above the text.
        for (size_t i = 0; i < count; ++i)
            height += style.font->LineHeight(lines[i].size) * (i == 0 ? 1 : style.lineSpacing);
        return height;
    }

    // Ends with dots what the box cannot hold. The box as seen at full size.
    void Cut(float maxWidth, float maxHeight) {
        // A height of 0 sets no limit, and one line stays even where it is too high. The last line
        // kept is marked as cut even if its own width fits, to show that text is missing.
        size_t fitting = lines.size();
        while (maxHeight > 0 && fitting > 1 && Height(fitting) > maxHeight + slack) --fitting;
        if (fitting < lines.size()) {
            lines.resize(fitting);
            lines.back().cut = true;
        }
        for (Line& line : lines) {
            if (line.width > maxWidth + slack) line.cut = true;
            if (!line.cut) continue;
            // With letters and dots 10 wide and room for 50, "abcdefg" has 40 left and keeps
            // "abcd". Blanks before the dots go too, and a line with no letter left shows the dots
            // alone.
            float room = maxWidth - Dots(line);
            while (line.end > line.begin &&
                   (way[line.end] - way[line.begin] > room || Blank(letters[line.end - 1].letter)))
                --line.end;
            // The dots are measured again, as the letter that is now last may have another size or
            // style.
            line.width = way[line.end] - way[line.begin] + Dots(line);
        }
    }

    // The dots look like the last letter kept, or like the plain style when none is left.
    StyledLetter DotsLetter(const Line& line) const {
        StyledLetter letter{dots, style.size, style.style, style.color, style.footColor.value_or(style.color)};
        if (line.end > line.begin) letter = letters[line.end - 1];
        letter.letter = dots;
        return letter;
    }

    // Held by reference, so the style must outlive the Setter.
    const TextStyle& style;
    std::vector<StyledLetter> letters;
    std::vector<float> way; // from the text's start to each letter, as if on one line
    std::vector<Line> lines;

private:
    struct Share {
        float sum;
        size_t from; // the piece with which its last line begins
    };

    int WithoutBlanks(int begin, int end) const {
        while (end > begin && Blank(letters[end - 1].letter)) --end;
        return end;
    }

    // `way` holds letter spacing behind each letter, and the last one's is taken off again. A line
    // of blanks has no width.
    float WidthOf(int begin, int end) const {
        end = WithoutBlanks(begin, end);
        return end > begin ? way[end] - way[begin] - style.letterSpacing : 0;
    }

    Line LineOf(int begin, int end) const {
        Line line{begin, WithoutBlanks(begin, end), WidthOf(begin, end), 0};
        for (int i = begin; i < line.end; ++i) line.size = std::max(line.size, letters[i].size);
        // An empty line still takes the height of the style's own size.
        if (line.size == 0) line.size = style.size;
        return line;
    }

    void AddLine(int begin, int end) { lines.push_back(LineOf(begin, end)); }

    float Dots(const Line& line) const {
        StyledLetter letter = DotsLetter(line);
        return style.font->Advance(dots, letter.size, letter.style);
    }

    std::vector<int> chances; // where a line may begin
    std::vector<Share> best;
};

// Breaks the text for its box, made smaller as far as the style allows; the share of the full size that came out.
float Fit(Setter& setter, Vec2 box) {
    const TextStyle& style = setter.style;
    // Without wrapping, or without a box width, only line feeds break the text.
    float wrapWidth = style.wrap && box.x > 0 ? box.x : endless;
    auto fits = [&](float scale) {
        // At half the size a box of 100 holds what 200 holds at full size, so the box is divided
        // by the scale and the results are multiplied by it.
        bool whole = setter.Break(wrapWidth / scale);
        return whole && (box.x <= 0 || setter.Width() * scale <= box.x + slack) &&
               (box.y <= 0 || setter.Height(setter.lines.size()) * scale <= box.y + slack);
    };
    float scale = 1;
    if (!fits(1) && style.shrinkTo > 0)
        for (float size = style.size - 1; size > style.shrinkTo - 1; --size) {
            scale = std::max(size, style.shrinkTo) / style.size;
            if (fits(scale)) break;
        }
    const bool whole = box.y <= 0 || setter.Height(setter.lines.size()) * scale <= box.y + slack;
    // Lines are evened only once the scale is settled, and not when Cut is about to drop some of
    // them for want of height.
    if (style.wrap && setter.lines.size() > 1 && (whole || !style.ellipsis)) setter.Break(wrapWidth / scale, true);
    if (style.ellipsis && box.x > 0) setter.Cut(box.x / scale, box.y / scale);
    return scale;
}

// Adding a half rounds to the nearest: 0.5 becomes 128.
uint8_t Byte(float part) { return static_cast<uint8_t>(std::clamp(part, 0.f, 1.f) * 255 + 0.5f); }

// Adds quads to `out` and keeps its runs and pages in step with them.
struct LetterPainter {
    TextLayout& out;
    Font& font;
    float grid = Font::ScreenScale(); // letters stand on whole pixels, or they would blur

    void Put(const StyledLetter& letter, float size, float outline, Color top, Color foot, Vec2 pen) {
        const Glyph& glyph = font.Find(letter.letter, size, letter.style, outline);
        if (!glyph.page) return;
        // A run covers neighbouring quads with one texture, so a change of page starts a new run.
        // Runs hold bare pointers; `pages` lists each page once and keeps it alive.
        if (out.runs.empty() || out.runs.back().texture != glyph.page.get()) {
            out.runs.push_back({glyph.page.get(), 0});
            if (std::find(out.pages.begin(), out.pages.end(), glyph.page) == out.pages.end())
                out.pages.push_back(glyph.page);
        }
        ++out.runs.back().count;
        float x = std::round(pen.x * grid) / grid, y = std::round(pen.y * grid) / grid;
        Vertex above{{}, Byte(top.r), Byte(top.g), Byte(top.b), Byte(top.a), {}};
        Vertex below{{}, Byte(foot.r), Byte(foot.g), Byte(foot.b), Byte(foot.a), {}};
        // Corners run from the bottom left by the bottom right and top right to the top left, so
        // the foot colour comes first. The lower corners take uvMax.y.
        Quad& quad = out.quads.emplace_back(Quad{{below, below, above, above}});
        quad.corners[0].position = {x + glyph.minX, y + glyph.minY};
        quad.corners[1].position = {x + glyph.maxX, y + glyph.minY};
        quad.corners[2].position = {x + glyph.maxX, y + glyph.maxY};
        quad.corners[3].position = {x + glyph.minX, y + glyph.maxY};
        quad.corners[0].uv = {glyph.uvMin.x, glyph.uvMax.y};
        quad.corners[1].uv = glyph.uvMax;
        quad.corners[2].uv = {glyph.uvMax.x, glyph.uvMin.y};
        quad.corners[3].uv = glyph.uvMin;
    }
};
} // namespace

TextLayout LayOutText(std::string_view text, const TextStyle& style, const Rect& box) {
    TextLayout out;
    // Without a font even `carets` stays empty.
    if (!style.font) return out;
    Setter setter(text, style);
    float scale = Fit(setter, box.Size());
    out.fontSize = style.size * scale;
    out.lines = static_cast<int>(setter.lines.size());
    out.size = {setter.Width() * scale, setter.Height(setter.lines.size()) * scale};

    // Pens first: the layers below need the whole text before the first letter is drawn above them.
    std::vector<Vec2> starts;
    // Negative when the text is higher than the box: it then sticks out below, on both sides or
    // above, by its alignment.
    float room = box.h - out.size.y;
    float y = box.Top() - (style.alignY == AlignY::Top ? 0 : style.alignY == AlignY::Middle ? room / 2 : room);
    for (size_t i = 0; i < setter.lines.size(); ++i) {
        const Line& line = setter.lines[i];
        float height = style.font->LineHeight(line.size) * scale;
        // y counts upwards, so each line moves it down to its bottom edge; the descent then lifts
        // the pen to the baseline.
        y -= i == 0 ? height : height * style.lineSpacing;
        float free = box.w - line.width * scale;
        float x = box.x + (style.alignX == AlignX::Left ? 0 : style.alignX == AlignX::Center ? free / 2 : free);
        starts.push_back({x, y + style.font->Descent(line.size) * scale});
    }
    // One caret per letter and one for the end, counted after ReadMarkup has left out the tags.
    // Letters that Cut dropped carry on to the right of the last line kept before them.
    for (size_t i = 0, line = 0; i <= setter.letters.size(); ++i) {
        int letter = static_cast<int>(i);
        while (line + 1 < setter.lines.size() && letter >= setter.lines[line + 1].begin) ++line;
        out.carets.push_back(starts[line] + Vec2{(setter.way[i] - setter.way[setter.lines[line].begin]) * scale, 0});
    }

    LetterPainter painter{out, *style.font};
    // Paints the whole text once; a null colour leaves the letters their own. Going layer by layer
    // keeps one letter's outline from covering its neighbour's face.
    auto layer = [&](float outline, const Color* color, Vec2 offset) {
        for (size_t i = 0; i < setter.lines.size(); ++i) {
            const Line& line = setter.lines[i];
            auto put = [&](const StyledLetter& letter, float way) {
                if (Blank(letter.letter)) return;
                painter.Put(letter, letter.size * scale, outline, color ? *color : letter.color,
                            color ? *color : letter.footColor, starts[i] + offset + Vec2{way * scale, 0});
            };
            for (int k = line.begin; k < line.end; ++k) put(setter.letters[k], setter.way[k] - setter.way[line.begin]);
            if (line.cut) put(setter.DotsLetter(line), setter.way[line.end] - setter.way[line.begin]);
        }
    };
    bool outlined = style.outlineWidth > 0 && style.outlineColor.a > 0;
    size_t layers = 1 + outlined + (style.shadowColor.a > 0);
    out.quads.reserve(setter.letters.size() * layers);
    // The shadow is as wide as the outlined letters, so that it matches the shape that casts it.
    if (style.shadowColor.a > 0) layer(outlined ? style.outlineWidth : 0, &style.shadowColor, style.shadowOffset);
    if (outlined) layer(style.outlineWidth, &style.outlineColor, {});
    layer(0, nullptr, {});
    return out;
}

Affine OnWholePixels(const Affine& toWorld) {
    // Only a plain shift can be rounded: at 2 pixels per unit, 10.3 becomes 10.5. Put rounds
    // within the plane, so both together land on whole pixels.
    if (toWorld.a != 1 || toWorld.b != 0 || toWorld.c != 0 || toWorld.d != 1) return toWorld;
    float grid = Font::ScreenScale();
    return {1, 0, 0, 1, std::round(toWorld.tx * grid) / grid, std::round(toWorld.ty * grid) / grid};
}

Vec2 MeasureText(std::string_view text, const TextStyle& style, float maxWidth) {
    if (!style.font) return {};
    Setter setter(text, style);
    // No height is given, so only the width can make the text shrink.
    float scale = Fit(setter, {maxWidth, 0});
    return {setter.Width() * scale, setter.Height(setter.lines.size()) * scale};
}

} // namespace engine
