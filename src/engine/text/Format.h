#pragma once
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>

namespace engine {

// What a pattern's place is filled with: text or a number.
struct FormatArgument {
    enum class Kind : uint8_t { Text, Integer, Single, Double };

    FormatArgument(std::string_view value) : kind(Kind::Text), text(value) {}
    FormatArgument(const std::string& value) : kind(Kind::Text), text(value) {}
    FormatArgument(const char* value) : kind(Kind::Text), text(value ? value : "") {}
    FormatArgument(bool value) : kind(Kind::Text), text(value ? "True" : "False") {}
    FormatArgument(std::integral auto value) : kind(Kind::Integer), integer(static_cast<int64_t>(value)) {}
    FormatArgument(float value) : kind(Kind::Single), number(value) {}
    FormatArgument(double value) : kind(Kind::Double), number(value) {}

    Kind kind;
    std::string_view text;
    int64_t integer = 0;
    double number = 0;
};

// Fills a pattern that comes from the game's tables: "{0}" by position, in any order and as often as wanted.
//   {0:D2}      at least two digits         7 -> 07
//   {0:F0}..F9  fixed decimals              12.345 -> 12.35 (F2)
//   {0:X2}      hexadecimal                 10 -> 0A
//   {0:#,###}   groups of thousands         1234567 -> 1,234,567 and 0 -> nothing
//   {0:##.##}   at most so many decimals    12.50 -> 12.5
//   {0:을}      a text and its Korean particle, whichever of 을/를, 이/가, 은/는, 과/와 it takes: 꽃을, 나무를
//   {{ and }}   the braces themselves
// A pattern can't fail: a place without an argument stays empty, surplus arguments are ignored, odd braces stand as
// they are.
std::string Format(std::string_view pattern, std::initializer_list<FormatArgument> arguments);

} // namespace engine
