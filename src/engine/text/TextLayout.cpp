#include "engine/text/TextLayout.h"

#include <algorithm>
#include <cmath>

#include "engine/text/Markup.h"

namespace engine {

namespace {
constexpr char32_t dots = U'…';
constexpr float slack = 0.01f; // a text must fit the box that was measured for it

bool Blank(char32_t c) { return c == ' ' || c == '\t' || c == 0x3000 || c == '\n'; }

// Kana and Chinese signs, which are written without blanks and break anywhere. Hangul is not among them.
bool Ideograph(char32_t c) {
    return (c >= 0x2e80 && c < 0xa000 && !(c >= 0x3130 && c < 0x3190)) || (c >= 0xf900 && c < 0xfb00) ||
           (c >= 0xff00 && c < 0xffa0) || (c >= 0x20000 && c < 0x40000);
}

bool MayBreak(char32_t before, char32_t after) {
    if (!Ideograph(before) && !Ideograph(after)) return false;
    constexpr std::u32string_view neverFirst =
        U"、。，．・：；？！ー）」』】〉》〕ぁぃぅぇぉっゃゅょァィゥェォッャュョ…!?,.:;)]%~";
    constexpr std::u32string_view neverLast = U"（「『【〈《〔([";
    return neverFirst.find(after) == std::u32string_view::npos && neverLast.find(before) == std::u32string_view::npos;
}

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
        way.reserve(letters.size() + 1);
        way.push_back(0);
        for (size_t i = 0; i < letters.size(); ++i) {
            const StyledLetter& at = letters[i];
            float step = 0;
            if (at.letter == '\t')
                step = 4 * style.font->Advance(' ', at.size, at.style);
            else if (at.letter != '\n')
                step = style.font->Advance(at.letter, at.size, at.style) + style.letterSpacing;
            if (i + 1 < letters.size() && letters[i + 1].style == at.style)
                step += style.font->Kerning(at.letter, letters[i + 1].letter, at.size, at.style);
            way.push_back(way.back() + step);
        }
    }

    // Fills `lines`; false when a word had to be torn.
    bool Break(float maxWidth) {
        lines.clear();
        bool whole = true;
        ForParagraphs([&](int begin, int end) { whole &= BreakParagraph(begin, end, maxWidth); });
        return whole;
    }

    // The same number of lines, of much the same length: no single word is left over for the last one.
    void Balance(float maxWidth) {
        lines.clear();
        ForParagraphs([&](int begin, int end) {
            const size_t first = lines.size();
            const bool whole = BreakParagraph(begin, end, maxWidth);
            const size_t count = lines.size() - first;
            if (!whole || count < 2) return;
            auto fits = [&](float width) {
                lines.resize(first);
                return BreakParagraph(begin, end, width) && lines.size() - first == count;
            };
            float narrow = 0, wide = maxWidth;
            while (wide - narrow > style.size / 8) {
                const float middle = (narrow + wide) / 2;
                (fits(middle) ? wide : narrow) = middle;
            }
            fits(wide);
        });
    }

    float Width() const {
        float width = 0;
        for (const Line& line : lines) width = std::max(width, line.width);
        return width;
    }

    // Of the first `count` lines.
    float Height(size_t count) const {
        float height = 0;
        for (size_t i = 0; i < count; ++i)
            height += style.font->LineHeight(lines[i].size) * (i == 0 ? 1 : style.lineSpacing);
        return height;
    }

    // Ends with dots what the box cannot hold. The box as seen at full size.
    void Cut(float maxWidth, float maxHeight) {
        size_t fitting = lines.size();
        while (maxHeight > 0 && fitting > 1 && Height(fitting) > maxHeight + slack) --fitting;
        if (fitting < lines.size()) {
            lines.resize(fitting);
            lines.back().cut = true;
        }
        for (Line& line : lines) {
            if (line.width > maxWidth + slack) line.cut = true;
            if (!line.cut) continue;
            float room = maxWidth - Dots(line);
            while (line.end > line.begin &&
                   (way[line.end] - way[line.begin] > room || Blank(letters[line.end - 1].letter)))
                --line.end;
            line.width = way[line.end] - way[line.begin] + Dots(line);
        }
    }

    StyledLetter DotsLetter(const Line& line) const {
        StyledLetter letter{dots, style.size, style.style, style.color, style.footColor.value_or(style.color)};
        if (line.end > line.begin) letter = letters[line.end - 1];
        letter.letter = dots;
        return letter;
    }

    const TextStyle& style;
    std::vector<StyledLetter> letters;
    std::vector<float> way; // from the text's start to each letter, as if on one line
    std::vector<Line> lines;

private:
    template <class F>
    void ForParagraphs(F paragraph) {
        const int count = static_cast<int>(letters.size());
        for (int begin = 0, end = 0; begin <= count; begin = end + 1) {
            for (end = begin; end < count && letters[end].letter != '\n';) ++end;
            paragraph(begin, end);
        }
    }

    bool BreakParagraph(int begin, int end, float maxWidth) {
        bool whole = true;
        int chance = begin;
        for (int i = begin; i < end; ++i) {
            char32_t letter = letters[i].letter;
            if (Blank(letter)) {
                chance = i + 1;
                continue;
            }
            if (i > begin && !Blank(letters[i - 1].letter) && MayBreak(letters[i - 1].letter, letter)) chance = i;
            if (i == begin || way[i + 1] - way[begin] - style.letterSpacing <= maxWidth + slack) continue;
            if (chance <= begin) {
                whole = false;
                chance = i;
            }
            AddLine(begin, chance);
            begin = chance;
            i = begin - 1;
        }
        AddLine(begin, end);
        return whole;
    }

    void AddLine(int begin, int end) {
        while (end > begin && Blank(letters[end - 1].letter)) --end;
        Line line{begin, end, 0, 0};
        for (int i = begin; i < end; ++i) line.size = std::max(line.size, letters[i].size);
        if (line.size == 0) line.size = style.size;
        if (end > begin) line.width = way[end] - way[begin] - style.letterSpacing;
        lines.push_back(line);
    }

    float Dots(const Line& line) const {
        StyledLetter letter = DotsLetter(line);
        return style.font->Advance(dots, letter.size, letter.style);
    }
};

// Breaks the text for its box, made smaller as far as the style allows; the share of the full size that came out.
float Fit(Setter& setter, Vec2 box) {
    const TextStyle& style = setter.style;
    constexpr float endless = 1e9f;
    float wrapWidth = style.wrap && box.x > 0 ? box.x : endless;
    auto fits = [&](float scale) {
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
    if (style.alignX == AlignX::Center && setter.lines.size() > 1) setter.Balance(wrapWidth / scale);
    if (style.ellipsis && box.x > 0) setter.Cut(box.x / scale, box.y / scale);
    return scale;
}

uint8_t Byte(float part) { return static_cast<uint8_t>(std::clamp(part, 0.f, 1.f) * 255 + 0.5f); }

struct LetterPainter {
    TextLayout& out;
    Font& font;
    float grid = Font::ScreenScale(); // letters stand on whole pixels, or they would blur

    void Put(const StyledLetter& letter, float size, float outline, Color top, Color foot, Vec2 pen) {
        const Glyph& glyph = font.Find(letter.letter, size, letter.style, outline);
        if (!glyph.page) return;
        if (out.runs.empty() || out.runs.back().texture != glyph.page.get()) {
            out.runs.push_back({glyph.page.get(), 0});
            if (std::find(out.pages.begin(), out.pages.end(), glyph.page) == out.pages.end())
                out.pages.push_back(glyph.page);
        }
        ++out.runs.back().count;
        float x = std::round(pen.x * grid) / grid, y = std::round(pen.y * grid) / grid;
        Vertex above{{}, Byte(top.r), Byte(top.g), Byte(top.b), Byte(top.a), {}};
        Vertex below{{}, Byte(foot.r), Byte(foot.g), Byte(foot.b), Byte(foot.a), {}};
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
    if (!style.font) return out;
    Setter setter(text, style);
    float scale = Fit(setter, box.Size());
    out.fontSize = style.size * scale;
    out.lines = static_cast<int>(setter.lines.size());
    out.size = {setter.Width() * scale, setter.Height(setter.lines.size()) * scale};

    // Pens first: the layers below need the whole text before the first letter is drawn above them.
    std::vector<Vec2> starts;
    float room = box.h - out.size.y;
    float y = box.Top() - (style.alignY == AlignY::Top ? 0 : style.alignY == AlignY::Middle ? room / 2 : room);
    for (size_t i = 0; i < setter.lines.size(); ++i) {
        const Line& line = setter.lines[i];
        float height = style.font->LineHeight(line.size) * scale;
        y -= i == 0 ? height : height * style.lineSpacing;
        float free = box.w - line.width * scale;
        float x = box.x + (style.alignX == AlignX::Left ? 0 : style.alignX == AlignX::Center ? free / 2 : free);
        starts.push_back({x, y + style.font->Descent(line.size) * scale});
    }
    for (size_t i = 0, line = 0; i <= setter.letters.size(); ++i) {
        int letter = static_cast<int>(i);
        while (line + 1 < setter.lines.size() && letter >= setter.lines[line + 1].begin) ++line;
        out.carets.push_back(starts[line] + Vec2{(setter.way[i] - setter.way[setter.lines[line].begin]) * scale, 0});
    }

    LetterPainter painter{out, *style.font};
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
    if (style.shadowColor.a > 0) layer(outlined ? style.outlineWidth : 0, &style.shadowColor, style.shadowOffset);
    if (outlined) layer(style.outlineWidth, &style.outlineColor, {});
    layer(0, nullptr, {});
    return out;
}

Affine OnWholePixels(const Affine& toWorld) {
    if (toWorld.a != 1 || toWorld.b != 0 || toWorld.c != 0 || toWorld.d != 1) return toWorld;
    float grid = Font::ScreenScale();
    return {1, 0, 0, 1, std::round(toWorld.tx * grid) / grid, std::round(toWorld.ty * grid) / grid};
}

Vec2 MeasureText(std::string_view text, const TextStyle& style, float maxWidth) {
    if (!style.font) return {};
    Setter setter(text, style);
    float scale = Fit(setter, {maxWidth, 0});
    return {setter.Width() * scale, setter.Height(setter.lines.size()) * scale};
}

} // namespace engine
