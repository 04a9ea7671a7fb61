/*
 * Checks the text helpers that work without a locale: filling numbered patterns, reading and
 * writing numbers, and cutting, trimming and changing UTF-8 text. Bad numbers give an empty
 * result, while bad patterns and bad bytes still give text that shows what was wrong or leaves it
 * out.
 */
#include <gtest/gtest.h>

#include "engine/text/Format.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"

using namespace engine;

TEST(Format, FillsPatternsOfTheTables) {
    struct Case {
        const char* pattern;
        FormatArgument first, second;
        const char* expected;
    };
    // 2.675 is stored slightly too low and still gives 2.68, so rounding goes by the decimal
    // digits. A Korean particle follows the last syllable: 꽃 ends in a consonant and takes 을, 나무
    // takes 를. An index without an argument, {5}, leaves nothing, but braces without a number
    // stay.
    const Case cases[] = {
        {"{1} of {0}, {1}", "ten", 3, "3 of ten, 3"},
        {"{0:D2}:{1:d2}", 7, 123, "07:123"},
        {"{0:D2}", -7, 0, "-07"},
        {"{0:F1}K", 12.3f, 0, "12.3K"},
        {"{0:F2} {1:F0}", 2.675, 9.5, "2.68 10"},
        {"{0:F2}", 3, 0, "3.00"},
        {"{0:#,###}|{1:#,###}", 1234567, 0, "1,234,567|"},
        {"{0:##.##} {1:##.##}", 12.50, 0.125, "12.5 .13"},
        {"{0:0.0}", -0.04, 0, "0.0"},
        {"{0:X2}{1:x2}", 10, 255, "0Aff"},
        {"{0}", 0.1f, 0, "0.1"},
        {"{0:D2}", "text", 0, "text"},
        {"{0:을} {1:을}", "꽃", "나무", "꽃을 나무를"},
        {"{0:이} {1:은}", "‘안녕!’", "모모 (2)", "‘안녕!’이 모모 (2)는"},
        {"{{0}} {0}}", 5, 0, "{0} 5}"},
        {"50%{ } {a} {5}{", 1, 2, "50%{ } {a} {"},
    };
    for (const Case& c : cases) EXPECT_EQ(Format(c.pattern, {c.first, c.second}), c.expected) << c.pattern;
}

TEST(Numbers, ReadAndWriteWithoutALanguage) {
    EXPECT_EQ(ParseInt(" +42 "), 42);
    EXPECT_EQ(ParseInt("-2147483648"), INT32_MIN);
    for (const char* bad : {"", "-", "+-1", "4.0", "1,000", "2147483648", "4 2"}) EXPECT_FALSE(ParseInt(bad)) << bad;
    EXPECT_EQ(ParseFloat("0.5"), 0.5f);
    EXPECT_FALSE(ParseDouble("nan"));
    EXPECT_EQ(ParseBool(" TRUE"), true);
    EXPECT_FALSE(ParseBool("1"));
    EXPECT_EQ(ToText(0.0001f), "0.0001");
    EXPECT_EQ(ToText(1e21), "1000000000000000000000");
    // Halves go to the even neighbour, so 0.5 gives 0 and 1.5 gives 2.
    EXPECT_EQ(Round(0.5), 0);
    EXPECT_EQ(Round(1.5), 2);
    EXPECT_EQ(Round(-2.5), -2);
}

TEST(Utf, BytesThatAreNoneShow) {
    // The literal is split because the b would otherwise be read as a further digit of \xAF. Each
    // byte that can't be decoded gives its own U+FFFD.
    EXPECT_EQ(ToUpper("\xC0\xAF"
                      "b\xE1\x84"),
              "\uFFFD\uFFFDB\uFFFD\uFFFD");
}

TEST(Utf, CutsBetweenCodePoints) {
    std::string_view seedling = "가\U0001F331나";
    EXPECT_EQ(CodePointCount(seedling), 3u);
    EXPECT_EQ(Utf16Length(seedling), 4u);
    // The seedling takes two UTF-16 units. A limit of 2 would cut it in half after 가, so it is
    // left out whole.
    EXPECT_EQ(FirstUtf16Units(seedling, 2), "가");
    EXPECT_EQ(FirstUtf16Units(seedling, 3), "가\U0001F331");
    EXPECT_EQ(FirstCodePoints(seedling, 2), "가\U0001F331");
    EXPECT_EQ(FirstCodePoints(seedling, 9), seedling);
}

TEST(Utf, TrimsChangesCaseAndComposes) {
    EXPECT_EQ(Trim("\u3000\t a b\u00A0\n"), "a b");
    EXPECT_EQ(Trim(" \u3000"), "");
    EXPECT_EQ(ToUpper("aéÿžơạ σς я ｚ 한"), "AÉŸŽƠẠ ΣΣ Я Ｚ 한");
    EXPECT_EQ(ToLower("AÉŸŽƠẠ ΣΏ Я Ｚ ×"), "aéÿžơạ σώ я ｚ ×");
    EXPECT_EQ(ComposeHangul("\u1112\u1161\u11AB\u1100\u1173\u11AFx\u1161"), "한글x\u1161");
    // A final consonant joins a syllable that is already composed, but a vowel after x, above, has
    // nothing to join and stays.
    EXPECT_EQ(ComposeHangul("가\u11A8힣"), "각힣");
    EXPECT_EQ(Replace("a/nb/n", "/n", "\n"), "a\nb\n");
    EXPECT_EQ(Split("1##2", '#'), (std::vector<std::string_view>{"1", "", "2"}));
}
