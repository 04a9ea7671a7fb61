/*
 * Converts single field values between XML text and C++ types; RecordReader calls the ReadValue
 * overloads and RecordWriter the ValueText ones. Reading goes through TextOf: where an element
 * stands in place of text the overloads return false, and text that does not fit the type raises
 * RecordError through Fail. In both cases the field keeps the value it had.
 */
#include "wire/Record.h"

#include <charconv>

#include "engine/text/Format.h"
#include "engine/text/Utf.h"

namespace {

// The element's text; `joined` holds it where it comes in pieces. None where an element stands in its place.
std::optional<std::string_view> TextOf(pugi::xml_node element, std::string& joined) {
    pugi::xml_node first = element.first_child();
    if (!first) return "";
    // The usual case: one piece of text, returned as a view into the document without a copy.
    if (first.type() == pugi::node_pcdata && !first.next_sibling()) return first.value();
    for (pugi::xml_node child : element.children()) {
        if (child.type() == pugi::node_element) return {};
        // Other nodes, such as comments, are passed over, so text split by one is joined: 12 and 3
        // become "123".
        if (child.type() == pugi::node_pcdata || child.type() == pugi::node_cdata) joined += child.value();
    }
    // The view points into the caller's string, which must outlive its use.
    return joined;
}

[[noreturn]] void Fail(pugi::xml_node element, std::string_view text, const char* kind) {
    throw RecordError(
        engine::Format("{0}: \"{1}\" is no {2}", {element.name(), engine::FirstCodePoints(text, 40), kind}));
}

template <class T>
bool ReadNumber(pugi::xml_node element, T& value) {
    std::string joined;
    auto text = TextOf(element, joined);
    if (!text) return false;
    std::string_view digits = engine::Trim(*text);
    // from_chars takes no '+', so "+5" becomes "5" for signed types. "+-5" keeps its plus and
    // fails below.
    if (std::is_signed_v<T> && digits.size() > 1 && digits[0] == '+' && digits[1] != '-') digits.remove_prefix(1);
    T number;
    auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
    // Refuses empty text, a rest as in "12x", and a number too large, such as 300 for uint8_t.
    if (error != std::errc() || end != digits.data() + digits.size()) Fail(element, *text, "number of its size");
    value = number;
    return true;
}

} // namespace

bool ReadValue(pugi::xml_node element, uint8_t& value) { return ReadNumber(element, value); }
bool ReadValue(pugi::xml_node element, int16_t& value) { return ReadNumber(element, value); }
bool ReadValue(pugi::xml_node element, int32_t& value) { return ReadNumber(element, value); }
bool ReadValue(pugi::xml_node element, int64_t& value) { return ReadNumber(element, value); }
bool ReadValue(pugi::xml_node element, uint64_t& value) { return ReadNumber(element, value); }
bool ReadValue(pugi::xml_node element, std::string& value) {
    std::string joined;
    auto text = TextOf(element, joined);
    // Not trimmed, unlike numbers and bool, so spaces around the text are kept.
    if (text) value = *text;
    return text.has_value();
}

bool ReadValue(pugi::xml_node element, bool& value) {
    std::string joined;
    auto text = TextOf(element, joined);
    if (!text) return false;
    std::string_view word = engine::Trim(*text);
    bool yes = word == "true" || word == "1";
    // The match is exact, case included: "True" raises.
    if (!yes && word != "false" && word != "0") Fail(element, *text, "true or false");
    value = yes;
    return true;
}

bool ReadValue(pugi::xml_node element, engine::DateTime& value) {
    std::string joined;
    auto text = TextOf(element, joined);
    if (!text) return false;
    std::optional<engine::DateTime> date = engine::DateTime::FromXml(*text);
    if (!date) Fail(element, *text, "date");
    value = *date;
    return true;
}

// to_string takes the uint8_t as an int, so 65 is written as "65" and not as a letter.
std::string ValueText(uint8_t value) { return std::to_string(value); }
std::string ValueText(int16_t value) { return std::to_string(value); }
std::string ValueText(int32_t value) { return std::to_string(value); }
std::string ValueText(int64_t value) { return std::to_string(value); }
std::string ValueText(uint64_t value) { return std::to_string(value); }
// Written as a word, though the reader takes 1 and 0 as well.
std::string ValueText(bool value) { return value ? "true" : "false"; }
std::string ValueText(const std::string& value) { return value; }
std::string ValueText(const engine::DateTime& value) { return value.ToXml(); }
