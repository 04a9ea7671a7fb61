#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// Numbers as text, the same on every device whatever its language.
namespace engine {

// White space around the number is allowed; anything else beside it, a group separator or an overflow gives none.
std::optional<int> ParseInt(std::string_view text);
std::optional<int64_t> ParseInt64(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);
std::optional<double> ParseDouble(std::string_view text);
// "True" or "False" in any case of letters.
std::optional<bool> ParseBool(std::string_view text);

std::string ToText(int64_t number);
inline std::string ToText(int number) { return ToText(int64_t{number}); }
// The shortest text that reads back as the same number, never with an exponent: 12.5, 1, 0.0001.
std::string ToText(float number);
std::string ToText(double number);

// To the nearest whole number, halves to the even one.
int64_t Round(double number);

} // namespace engine
