/*
 * Checks how text becomes placed letters: markup is read into styled letters, layout breaks them
 * into lines within a box, and the font gives each letter its glyph and width. The tests share one
 * set of real fonts, and many expected numbers rest on a Hangul letter being 0.91 of the font size
 * wide, so other font files would change the results. y grows upward, so a later line has carets
 * with a smaller y.
 */
#include <gtest/gtest.h>

#include "engine/text/Markup.h"
#include "engine/text/TextLayout.h"
#include "engine/text/Utf.h"

using namespace engine;

namespace {
// Built at the first call and shared from then on, so glyphs drawn for one test are there for the
// next. The regular and bold files come first, then the fonts to fall back on, in order.
std::shared_ptr<Font> House() {
    static auto font =
        std::make_shared<Font>(Font::SystemFile("NanumSquareRoundR.ttf"), Font::SystemFile("NanumSquareRoundB.ttf"),
                               std::vector{Font::SystemFile("MTLmr3m.ttf"), Font::SystemFile("Quicksand-Regular.ttf")});
    return font;
}

// The lines as read, "/" between them: carets tell the line on which each letter stands.
std::string Lines(std::string_view text, const TextStyle& style, const Rect& box) {
    TextLayout layout = LayOutText(text, style, box);
    std::string lines;
    size_t caret = 0;
    // at counts bytes and caret counts letters; NextCodePoint moves at past a whole letter, which
    // keeps the two in step.
    for (size_t at = 0; at < text.size(); ++caret) {
        // A line break has its caret on the line that it ends, so the slash comes after it, as in
        // "one\n/\n/two".
        if (caret > 0 && layout.carets[caret].y < layout.carets[caret - 1].y) lines += '/';
        AppendCodePoint(lines, NextCodePoint(text, at));
    }
    return lines;
}
} // namespace

TEST(TextLayout, BreaksWhereEachLanguageDoes) {
    struct Case {
        const char* text;
        float letters; // the line's width in Hangul letters of 0.91 each
        const char* lines;
    };
    TextStyle style{.font = House(), .size = 100};
    // The blank at a break stays at the end of the upper line. A word too long for a line first
    // moves to a new one and is then cut within itself: "나 /씨앗을심/고기다려/요".
    for (const Case& c : {
             Case{"plant a seed", 3.5f, "plant /a seed"},
             Case{"씨앗을 심고 기다려요", 4.5f, "씨앗을 /심고 /기다려요"},
             Case{"씨앗을심고기다려요", 4, "씨앗을심/고기다려/요"},
             Case{"나 씨앗을심고기다려요", 4, "나 /씨앗을심/고기다려/요"},
             Case{"種を植えて待つ。", 7.2f, "種を植え/て待つ。"},
             Case{"種を植。", 3.2f, "種を/植。"}, // no line begins with a full stop
             Case{"one\n\ntwo", 9, "one\n/\n/two"},
             Case{"trailing   ", 4, "trailing   "},
             Case{"Incomprehensibilities", 5, "Incompre/hensibiliti/es"},
         }) {
        // The spare unit keeps a line that fits exactly from breaking through rounding: 4 letters
        // need 364 and get 365.
        std::string lines = Lines(c.text, style, {0, 0, c.letters * 91 + 1, 1000});
        EXPECT_EQ(lines, c.lines);
    }
}

TEST(TextLayout, LinesAreOfLikeLength) {
    TextStyle style{.font = House(), .size = 100};
    const std::string text = "짧은 말\n씨앗을 하나 심고 기다려 보세요.";
    const Rect box{0, 0, 1200, 1000};
    // Filling the first line to the brim would leave the last word alone on the next. Instead the
    // 13 letters of the sentence are divided 7 to 6.
    EXPECT_EQ(Lines(text, style, box), "짧은 말\n/씨앗을 하나 심고 /기다려 보세요.");
    EXPECT_EQ(Lines("Mmm… not a blanket? I hope it's a blanket.", style, {0, 0, 1100, 1000}),
              "Mmm… not a blanket? /I hope it's a blanket.");
    // A box as narrow as the measured width must give the same three lines, or a box fitted to its
    // text would wrap it once more.
    EXPECT_EQ(LayOutText(text, style, {0, 0, MeasureText(text, style, 1200).x, 1000}).lines, 3);
}

TEST(TextLayout, MarkupStylesAndWhatIsNoMarkupShows) {
    struct Case {
        const char* text;
        const char* shown;
        size_t letter; // the one looked at
        int style;
        float size;
        Color color;
    };
    // In #f40 each digit stands for two, as in ff4400. A fourth pair is the alpha: 80 is 128 of
    // 255.
    const Color plain{0, 0, 0, 1}, orange = Color::Bytes(0xff, 0x44, 0);
    // A tag that is unknown, has a bad value or lacks its proper end is shown as plain text, and
    // the style stays as it was.
    for (const Case& c : {
             Case{"a<b>b</b>c", "abc", 1, fontBold, 30, plain},
             Case{"a<b>b</b>c", "abc", 2, fontRegular, 30, plain},
             Case{"<b><i>x</i></b>", "x", 0, fontBoldItalic, 30, plain},
             Case{"<color=#f40>x</color>", "x", 0, fontRegular, 30, orange},
             Case{"<bi>x</bi>", "x", 0, fontBoldItalic, 30, plain},
             Case{"<gradient=#f40,#000>x</gradient>", "x", 0, fontRegular, 30, orange},
             Case{"<gradient=#f40,>x", "<gradient=#f40,>x", 0, fontRegular, 30, plain},
             Case{"<color=#ff440080>x</color>", "x", 0, fontRegular, 30, orange.WithAlpha(128 / 255.f)},
             Case{"<size=40>가</size>", "가", 0, fontRegular, 40, plain},
             Case{"1 < 2 <u>x</u>", "1 < 2 <u>x</u>", 0, fontRegular, 30, plain},
             Case{"<color=red>x</b>", "<color=red>x</b>", 0, fontRegular, 30, plain},
             Case{"<size=-3>x<", "<size=-3>x<", 0, fontRegular, 30, plain},
         }) {
        TextStyle style{.font = House(), .size = 30, .color = plain, .markup = true};
        std::vector<StyledLetter> letters = ReadMarkup(c.text, style);
        std::string shown;
        for (const StyledLetter& letter : letters) AppendCodePoint(shown, letter.letter);
        EXPECT_EQ(shown, c.shown);
        EXPECT_EQ(letters[c.letter].style, c.style) << c.text;
        EXPECT_EQ(letters[c.letter].size, c.size) << c.text;
        EXPECT_EQ(letters[c.letter].color, c.color) << c.text;
        style.markup = false;
        // Without markup the tags are letters too: "a<b>b</b>c" gives 10 instead of 3.
        EXPECT_EQ(ReadMarkup(c.text, style).size(), CodePointCount(c.text));
    }
    // The word joiner after "<" keeps the tag from being read and is itself left out: four code
    // points give three letters.
    EXPECT_EQ(ReadMarkup("<\u2060b>", {.markup = true}).size(), 3);
}

TEST(TextLayout, AlignsMeasuresAndFitsItsBox) {
    TextStyle style{.font = House(), .size = 40, .alignX = AlignX::Right, .alignY = AlignY::Bottom};
    Vec2 size = MeasureText("물 주기", style);
    TextLayout layout = LayOutText("물 주기", style, {10, 20, 300, 200});
    EXPECT_EQ(layout.size, size);
    // The box reaches from 10 to 10 + 300 = 310, and text set to the right ends there.
    EXPECT_NEAR(layout.carets.back().x, 310, 0.01f);
    EXPECT_NEAR(layout.carets.front().x, 310 - size.x, 0.01f);
    // Carets stand on the baseline, which lies above the bottom of the box by the font's descent.
    EXPECT_NEAR(layout.carets.front().y, 20 + House()->Descent(40), 0.01f);
    // Four letters have five carets, one before each and one after the last; that is why empty
    // text still has one.
    EXPECT_EQ(layout.carets.size(), 5u);
    EXPECT_EQ(layout.quads.size(), 3u) << "a blank needs none";
    // A box of the measured size holds the text as it is.
    EXPECT_EQ(LayOutText("물 주기", style, {0, 0, size.x, size.y}).lines, 1);

    style.shrinkTo = 20;
    layout = LayOutText("물 주기", style, {0, 0, size.x * 0.7f, size.y});
    EXPECT_EQ(layout.lines, 1);
    // 0.7 of the width calls for about 0.7 of size 40, which is 28. The fitted size may fall a
    // little short of that but not exceed it.
    EXPECT_GE(layout.fontSize, 26);
    EXPECT_LE(layout.fontSize, 28);

    // Shrunk as far as it may, then cut: the box is never left.
    style.ellipsis = true;
    Rect small{0, 0, size.x * 0.7f, size.y};
    layout = LayOutText("물 주기는 아침에 하는 것이 가장 좋다고 합니다", style, small);
    EXPECT_EQ(layout.fontSize, 20);
    EXPECT_LE(layout.size.x, small.w + 0.1f);
    EXPECT_LE(layout.size.y, small.h + 0.1f);
    EXPECT_EQ(LayOutText("", style, small).quads.size(), 0u);
    EXPECT_EQ(LayOutText("", style, small).carets.size(), 1u);
}

TEST(Font, FindsLettersWhereTheyAre) {
    const Glyph& letter = House()->Find(U'가', 40, fontRegular);
    EXPECT_TRUE(letter.found);
    // 0.91 of size 40 is 36.4.
    EXPECT_NEAR(letter.advance, 36.4f, 0.1f);
    EXPECT_GT(letter.maxX - letter.minX, 25);
    // The same address means that the glyph was kept. The reference also has to outlast later
    // calls of Find, as it is read again below.
    EXPECT_EQ(&letter, &House()->Find(U'가', 40, fontRegular)) << "drawn once";
    // The last argument widens the shape by 5 on each side, so by 10 in all; the tolerance leaves
    // room for whole pixels.
    const Glyph& halo = House()->Find(U'가', 40, fontRegular, 5);
    EXPECT_NEAR(halo.maxX - halo.minX, letter.maxX - letter.minX + 10, 2.1f);
    // An accent comes to the family's own letter.
    for (const int style : {fontRegular, fontBold}) {
        const Glyph &plain = House()->Find(U'a', 40, style), &hat = House()->Find(U'â', 40, style);
        // Same width and same foot, but a higher top: the accent is set above the plain letter,
        // and words keep their width.
        EXPECT_EQ(hat.advance, plain.advance);
        EXPECT_EQ(hat.minY, plain.minY);
        EXPECT_GT(hat.maxY, plain.maxY + 5);
    }
    // In the order of preference; a square for what none has, and nothing for what nobody would see.
    auto advance = [](char32_t each) { return House()->Advance(each, 40, fontRegular); };
    for (char32_t each : {U'種', U'é', U'ő'}) EXPECT_NE(advance(each), advance(U'□'));
    // None of the fonts has these three, so their right edge is that of the square.
    for (char32_t each : {U'ї', U'س', U'🌱'})
        EXPECT_EQ(House()->Find(each, 40, fontRegular).maxX, House()->Find(U'□', 40, fontRegular).maxX);
    EXPECT_EQ(advance(U'\u200d'), 0);
    EXPECT_FALSE(House()->Find(U'\U0010FFFF', 40, fontRegular).found);

    // Font files that don't exist must not stop the program: letters are reported as not found and
    // the layout draws nothing.
    Font missing("nowhere.ttf", "nowhere.ttf");
    EXPECT_FALSE(missing.Find(U'a', 40, fontRegular).found);
    EXPECT_EQ(LayOutText("abc", {.font = std::make_shared<Font>("nowhere.ttf", "")}, {0, 0, 100, 100}).quads.size(),
              0u);
}
