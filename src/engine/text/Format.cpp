/*
 * Fills numbered places such as {0} or {1:F2} in a pattern, laying out numbers by the spec after
 * the colon and choosing the Korean particle that suits a text. Format finds the places and hands
 * each argument to Filled. Numbers are mostly handled as decimal text: DigitsOf splits it, Cut
 * rounds it, the spec pads or groups it, and Joined puts sign, whole and fraction together again.
 * Hex digits are made from the integer directly.
 */
#include "engine/text/Format.h"

#include <algorithm>
#include <cctype>
#include <charconv>

#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"

namespace engine {

namespace {
// A number's digits around the point, without its sign.
struct Digits {
    bool negative = false;
    std::string whole, fraction;
};

Digits DigitsOf(const FormatArgument& argument) {
    using Kind = FormatArgument::Kind;
    // As a double, 0.1f would be 0.10000000149011612; narrowed back, it is written as the float it
    // was.
    std::string text = argument.kind == Kind::Integer  ? ToText(argument.integer)
                       : argument.kind == Kind::Single ? ToText(static_cast<float>(argument.number))
                                                       : ToText(argument.number);
    Digits digits;
    digits.negative = text[0] == '-';
    text.erase(0, digits.negative);
    size_t point = text.find('.');
    digits.whole = text.substr(0, point);
    if (point != text.npos) digits.fraction = text.substr(point + 1);
    return digits;
}

// Rounds as one does on paper: a 5 goes up, away from zero.
void Cut(Digits& digits, size_t decimals) {
    if (digits.fraction.size() <= decimals) return;
    bool up = digits.fraction[decimals] >= '5';
    digits.fraction.resize(decimals);
    // The carry runs left from the last decimal kept and on into the whole part. 9.96 cut to one
    // decimal: the 9 behind the point becomes 0, the whole 9 becomes 0, and the carry left over
    // puts a 1 in front, giving 10.0.
    for (std::string* part : {&digits.fraction, &digits.whole})
        for (size_t i = part->size(); up && i-- > 0;) {
            up = (*part)[i] == '9';
            (*part)[i] = up ? '0' : static_cast<char>((*part)[i] + 1);
        }
    if (up) digits.whole.insert(0, 1, '1');
}

bool IsZero(const Digits& digits) {
    auto zeros = [](const std::string& part) { return part.find_first_not_of('0') == part.npos; };
    return zeros(digits.whole) && zeros(digits.fraction);
}

std::string Joined(const Digits& digits) {
    // The sign is dropped when rounding has left zero: -0.04 with F1 is 0.0.
    std::string text = digits.negative && !IsZero(digits) ? "-" : "";
    text += digits.whole;
    if (!digits.fraction.empty()) text.append(".").append(digits.fraction);
    return text;
}

// Patterns of # and 0: "#,###", "##.##", "0.0".
std::string Patterned(Digits digits, std::string_view pattern) {
    size_t first = pattern.find_first_of("#0.,"), last = pattern.find_last_of("#0.,");
    std::string_view places = pattern.substr(first, last + 1 - first);
    size_t point = std::min(places.find('.'), places.size());
    std::string_view wholePlaces = places.substr(0, point), decimalPlaces = places.substr(point);

    Cut(digits, static_cast<size_t>(std::count_if(decimalPlaces.begin(), decimalPlaces.end(),
                                                  [](char c) { return c == '#' || c == '0'; })));
    // decimalPlaces still begins with the point, so the index of its last 0 is the number of
    // decimals to keep: 1 for ".0#", where 2 becomes 2.0.
    size_t lastZero = decimalPlaces.rfind('0');
    size_t leastDecimals = lastZero == decimalPlaces.npos ? 0 : lastZero;
    while (digits.fraction.size() > leastDecimals && digits.fraction.back() == '0') digits.fraction.pop_back();
    if (digits.fraction.size() < leastDecimals) digits.fraction.resize(leastDecimals, '0');

    // Leading zeros all go, a lone one too, and `least` brings back what the pattern asks for:
    // "0,000" has 4 places from its first 0 on, so 7 becomes 0,007, while 0.5 in "#.#" is .5.
    digits.whole.erase(0, std::min(digits.whole.find_first_not_of('0'), digits.whole.size()));
    size_t firstZero = wholePlaces.find('0');
    size_t least = firstZero == wholePlaces.npos
                       ? 0
                       : static_cast<size_t>(std::count_if(wholePlaces.begin() + static_cast<long>(firstZero),
                                                           wholePlaces.end(), [](char c) { return c != ','; }));
    if (digits.whole.size() < least) digits.whole.insert(0, least - digits.whole.size(), '0');
    // Goes from the right, so commas already set don't move the places still to come: 1234567
    // becomes 1234,567, then 1,234,567.
    if (wholePlaces.find(',') != wholePlaces.npos)
        for (size_t at = digits.whole.size(); at > 3;) digits.whole.insert(at -= 3, 1, ',');

    return std::string(pattern.substr(0, first)) + Joined(digits) + std::string(pattern.substr(last + 1));
}

// Whether a word is spoken with a consonant at its end; quotes, brackets and marks behind it say nothing.
bool EndsInConsonant(std::string_view word) {
    bool consonant = false;
    for (size_t at = 0; at < word.size();) {
        const char32_t c = NextCodePoint(word, at);
        // Hangul syllables come in runs of 28 by their final sound, the first of each run having
        // none: 가 gives 0, 한 gives 4. Digits and Latin letters go by their Korean names, 1 as 일, L
        // as 엘. The last character that counts decides.
        if (c >= 0xAC00 && c <= 0xD7A3)
            consonant = (c - 0xAC00) % 28 != 0;
        else if (c < 0x80 && std::isalnum(static_cast<int>(c)))
            consonant = std::string_view("013678LMNRlmnr").find(static_cast<char>(c)) != std::string_view::npos;
    }
    return consonant;
}

std::string_view Particle(std::string_view word, std::string_view asked) {
    constexpr std::string_view pairs[][2] = {{"을", "를"}, {"이", "가"}, {"은", "는"}, {"과", "와"}};
    // The spec names the form after a consonant: asked for 을, 집 gets 을 and 나무 gets 를. Any other
    // spec adds nothing.
    for (const auto& [afterConsonant, afterVowel] : pairs)
        if (asked == afterConsonant) return EndsInConsonant(word) ? afterConsonant : afterVowel;
    return "";
}

std::string Filled(const FormatArgument& argument, std::string_view spec) {
    if (argument.kind == FormatArgument::Kind::Text)
        return std::string(argument.text).append(Particle(argument.text, spec));
    Digits digits = DigitsOf(argument);
    if (spec.empty() || !std::isdigit(static_cast<unsigned char>(digits.whole[0]))) return Joined(digits);

    char letter = static_cast<char>(std::toupper(static_cast<unsigned char>(spec[0])));
    // F without a number means 2 decimals, D and X without one no padding; 99 bounds the length.
    size_t count = static_cast<size_t>(std::clamp(ParseInt(spec.substr(1)).value_or(letter == 'F' ? 2 : 0), 0, 99));
    switch (letter) {
    case 'D':
        Cut(digits, 0);
        if (digits.whole.size() < count) digits.whole.insert(0, count - digits.whole.size(), '0');
        return Joined(digits);
    case 'F':
        Cut(digits, count);
        digits.fraction.resize(count, '0');
        return Joined(digits);
    case 'X': {
        // 64 bits take at most 16 hex digits, and to_chars writes no closing zero. 255 with X4 is
        // 00FF, with x4 00ff.
        char text[16];
        char* end = std::to_chars(text, std::end(text), static_cast<uint64_t>(argument.integer), 16).ptr;
        const std::string hex(text, end), zeros(count - std::min(count, hex.size()), '0');
        return zeros + (spec[0] == 'X' ? ToUpper(hex) : hex);
    }
    default:
        return spec.find_first_of("#0") == spec.npos ? Joined(digits) : Patterned(std::move(digits), spec);
    }
}
} // namespace

std::string Format(std::string_view pattern, std::initializer_list<FormatArgument> arguments) {
    std::string result;
    result.reserve(pattern.size() + 16);
    for (size_t at = 0; at < pattern.size(); ++at) {
        char c = pattern[at];
        if ((c == '{' || c == '}') && at + 1 < pattern.size() && pattern[at + 1] == c) {
            result.push_back(c);
            ++at;
            continue;
        }
        size_t end = c == '{' ? pattern.find('}', at) : pattern.npos;
        if (end != pattern.npos) {
            std::string_view place = pattern.substr(at + 1, end - at - 1);
            size_t colon = std::min(place.find(':'), place.size());
            std::optional<int> index = ParseInt(place.substr(0, colon));
            if (index && *index >= 0) {
                // An index beyond the arguments makes the place vanish; a place that isn't
                // numbered is copied as it stands.
                if (static_cast<size_t>(*index) < arguments.size())
                    result += Filled(arguments.begin()[*index], place.substr(std::min(colon + 1, place.size())));
                at = end;
                continue;
            }
        }
        result.push_back(c);
    }
    return result;
}

} // namespace engine
