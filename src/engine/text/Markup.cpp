/*
 * Turns a marked-up string into a flat list of letters that each carry their own size, style and
 * colours. ReadMarkup walks the text with one running StyledLetter; at a "<", TakeTag tries to
 * read a tag, and Apply changes the running letter for an opening one. A stack of OpenTag keeps
 * the letter's state from before each opening tag, so a closing tag just puts that state back.
 * What isn't taken as a tag falls through and becomes ordinary letters.
 */
#include "engine/text/Markup.h"

#include <charconv>

#include "engine/text/Utf.h"

namespace engine {

std::optional<Color> ReadColor(std::string_view text) {
    if (text.empty() || text[0] != '#') return {};
    text.remove_prefix(1);
    uint32_t value = 0;
    auto [end, failed] = std::from_chars(text.data(), text.data() + text.size(), value, 16);
    if (failed != std::errc{} || end != text.data() + text.size()) return {};
    // "#f40c" gives 0xf40c: alpha is 0xc * 17 = 204, the shift leaves 0xf40, and the parts become
    // 255, 68 and 0. Times 17 writes a hex digit twice, as 0xf * 17 = 0xff.
    bool single = text.size() == 3 || text.size() == 4, clear = text.size() == 4 || text.size() == 8;
    if (!single && text.size() != 6 && text.size() != 8) return {};
    int bits = single ? 4 : 8, factor = single ? 17 : 1;
    uint32_t mask = (1u << bits) - 1;
    int alpha = 255;
    if (clear) {
        alpha = static_cast<int>(value & mask) * factor;
        value >>= bits;
    }
    auto part = [&](int from) { return static_cast<int>(value >> from & mask) * factor; };
    return Color::Bytes(part(2 * bits), part(bits), part(0), alpha);
}

namespace {
constexpr char32_t wordJoiner = 0x2060; // has no shape of its own, and fonts seldom know it

// The tag is a view into the text being read, which must outlive the stack.
struct OpenTag {
    std::string_view tag;
    StyledLetter before;
};

// The effect of an opening tag on what follows; false where it is none.
bool Apply(std::string_view tag, std::string_view value, StyledLetter& current) {
    if (tag == "b" && value.empty()) {
        current.style |= fontBold;
        return true;
    }
    if (tag == "i" && value.empty()) {
        current.style |= fontItalic;
        return true;
    }
    if (tag == "bi" && value.empty()) {
        current.style |= fontBoldItalic;
        return true;
    }
    // Both colours are read before either is set, since the letter must be unchanged when false
    // comes back. A gradient without a comma uses its one colour for top and foot.
    if (tag == "color" || tag == "gradient") {
        size_t comma = tag == "color" ? std::string_view::npos : value.find(',');
        std::optional<Color> top = ReadColor(value.substr(0, comma));
        std::optional<Color> foot = comma == std::string_view::npos ? top : ReadColor(value.substr(comma + 1));
        if (!top || !foot) return false;
        current.color = *top;
        current.footColor = *foot;
        return true;
    }
    if (tag == "size") {
        int size = 0;
        // Reading stops at the first character that isn't a digit, so "40px" counts as 40.
        std::from_chars(value.data(), value.data() + value.size(), size);
        if (size > 0) current.size = static_cast<float>(size);
        return size > 0;
    }
    return false;
}

// Reads a tag that stands at `at` and moves on behind it; false, and nothing moved, where there is none.
bool TakeTag(std::string_view text, size_t& at, StyledLetter& current, std::vector<OpenTag>& open) {
    size_t end = text.find('>', at);
    if (end == std::string_view::npos) return false;
    std::string_view inside = text.substr(at + 1, end - at - 1);
    if (inside.starts_with('/')) {
        // Only the tag opened last can be closed: in "<b><i></b>" the "</b>" shows as typed.
        if (open.empty() || open.back().tag != inside.substr(1)) return false;
        current = open.back().before;
        open.pop_back();
    } else {
        size_t equals = inside.find('=');
        std::string_view tag = inside.substr(0, equals);
        std::string_view value = equals == std::string_view::npos ? "" : inside.substr(equals + 1);
        StyledLetter before = current;
        if (!Apply(tag, value, current)) return false;
        open.push_back({tag, before});
    }
    at = end + 1;
    return true;
}
} // namespace

std::vector<StyledLetter> ReadMarkup(std::string_view text, const TextStyle& style) {
    std::vector<StyledLetter> letters;
    letters.reserve(text.size());
    std::vector<OpenTag> open;
    StyledLetter current{0, style.size, style.style, style.color, style.footColor.value_or(style.color)};
    for (size_t at = 0; at < text.size();) {
        if (style.markup && text[at] == '<' && TakeTag(text, at, current, open)) continue;
        current.letter = NextCodePoint(text, at);
        // Dropping "\r" makes "\r\n" a single line break.
        if (current.letter != '\r' && current.letter != wordJoiner) letters.push_back(current);
    }
    return letters;
}

} // namespace engine
