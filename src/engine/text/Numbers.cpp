/*
 * Converts between numbers and text through std::from_chars and std::to_chars, which ignore the
 * locale, with one template for each direction behind the typed functions.
 */
#include "engine/text/Numbers.h"

#include <charconv>
#include <cmath>

#include "engine/text/Utf.h"

namespace engine {

namespace {
template <class Number>
std::optional<Number> Parse(std::string_view text) {
    text = Trim(text);
    // from_chars takes no leading plus, so one is dropped here; "+-5" keeps its plus and fails.
    if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
    Number number{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc{} || end != text.data() + text.size()) return {};
    if constexpr (std::is_floating_point_v<Number>) {
        // from_chars also reads "inf" and "nan".
        if (!std::isfinite(number)) return {};
    }
    return number;
}

template <class Number>
std::string Written(Number number) {
    // That is a minus sign, "0.", 323 zeros and a 5: 327 characters.
    char buffer[400]; // the longest: the smallest double without its exponent
    if constexpr (std::is_floating_point_v<Number>)
        return {buffer, std::to_chars(buffer, std::end(buffer), number, std::chars_format::fixed).ptr};
    else
        return {buffer, std::to_chars(buffer, std::end(buffer), number).ptr};
}
} // namespace

std::optional<int> ParseInt(std::string_view text) { return Parse<int>(text); }
std::optional<int64_t> ParseInt64(std::string_view text) { return Parse<int64_t>(text); }
std::optional<float> ParseFloat(std::string_view text) { return Parse<float>(text); }
std::optional<double> ParseDouble(std::string_view text) { return Parse<double>(text); }

std::optional<bool> ParseBool(std::string_view text) {
    std::string word = ToLower(Trim(text));
    if (word == "true") return true;
    if (word == "false") return false;
    return {};
}

std::string ToText(int64_t number) { return Written(number); }
// Kept apart from the double: 0.1f widened first would come out as 0.10000000149011612.
std::string ToText(float number) { return Written(number); }
std::string ToText(double number) { return Written(number); }

// llrint follows the current rounding mode, by default 2.5 -> 2 and 3.5 -> 4. The result must fit
// an int64_t.
int64_t Round(double number) { return std::llrint(number); }

} // namespace engine
