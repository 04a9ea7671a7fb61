/*
 * Reads, writes, measures and changes UTF-8 text, with NextCodePoint as the one decoder that the
 * counting, cutting, trimming and case functions share. It moves an index forward by at least one
 * byte, so loops over it end even on broken input, and it gives U+FFFD for what it can't read.
 * Functions that build text from code points write that sign out, while those that return views
 * leave the bytes as they are and need the original text to stay alive.
 */
#include "engine/text/Utf.h"

#include <algorithm>
#include <array>

namespace engine {

namespace {
constexpr char32_t Unknown = 0xFFFD;

bool IsSpace(char32_t c) {
    return c == ' ' || (c >= 0x09 && c <= 0x0D) || c == 0x85 || c == 0xA0 || c == 0x1680 ||
           (c >= 0x2000 && c <= 0x200A) || c == 0x2028 || c == 0x2029 || c == 0x202F || c == 0x205F || c == 0x3000;
}

// Capital letters first..last in steps, and how far each one's small letter lies behind it.
struct CaseRange {
    char32_t first, last;
    int step, toSmall;
};
// Where the step is 2, capitals and small letters alternate: 0x100 is a capital, 0x101 its small
// letter. Letters outside the table keep their case.
constexpr std::array caseRanges{
    CaseRange{'A', 'Z', 1, 32},      CaseRange{0xC0, 0xD6, 1, 32},     CaseRange{0xD8, 0xDE, 1, 32},
    CaseRange{0x100, 0x12E, 2, 1},   CaseRange{0x132, 0x136, 2, 1},    CaseRange{0x139, 0x147, 2, 1},
    CaseRange{0x14A, 0x176, 2, 1},   CaseRange{0x178, 0x178, 1, -121}, CaseRange{0x179, 0x17D, 2, 1},
    CaseRange{0x1A0, 0x1A4, 2, 1},   CaseRange{0x1AF, 0x1AF, 1, 1},    CaseRange{0x1CD, 0x1DB, 2, 1},
    CaseRange{0x1F8, 0x21E, 2, 1},   CaseRange{0x386, 0x386, 1, 38},   CaseRange{0x388, 0x38A, 1, 37},
    CaseRange{0x38C, 0x38C, 1, 64},  CaseRange{0x38E, 0x38F, 1, 63},   CaseRange{0x391, 0x3A1, 1, 32},
    CaseRange{0x3A3, 0x3AB, 1, 32},  CaseRange{0x400, 0x40F, 1, 80},   CaseRange{0x410, 0x42F, 1, 32},
    CaseRange{0x460, 0x480, 2, 1},   CaseRange{0x48A, 0x4BE, 2, 1},    CaseRange{0x4D0, 0x52E, 2, 1},
    CaseRange{0x1E00, 0x1E94, 2, 1}, CaseRange{0x1EA0, 0x1EFE, 2, 1},  CaseRange{0xFF21, 0xFF3A, 1, 32},
};

char32_t UpperOf(char32_t c) {
    // Taking 32 away would give 0x3A2, which is in no range.
    if (c == 0x3C2) return 0x3A3; // the sigma that ends words
    for (const CaseRange& r : caseRanges) {
        // Undoes the shift and checks that a capital lies there: 0xE9 - 32 = 0xC9. A shift larger
        // than `c` wraps round to a huge value, which no range holds.
        char32_t capital = c - static_cast<char32_t>(r.toSmall);
        if (capital >= r.first && capital <= r.last && (capital - r.first) % static_cast<unsigned>(r.step) == 0)
            return capital;
    }
    return c;
}

char32_t LowerOf(char32_t c) {
    for (const CaseRange& r : caseRanges)
        if (c >= r.first && c <= r.last && (c - r.first) % static_cast<unsigned>(r.step) == 0)
            return c + static_cast<char32_t>(r.toSmall);
    return c;
}

template <class Change>
std::string Mapped(std::string_view text, Change change) {
    std::string result;
    // Only a first guess: a broken byte grows to the three bytes of U+FFFD.
    result.reserve(text.size());
    for (size_t at = 0; at < text.size();) AppendCodePoint(result, change(NextCodePoint(text, at)));
    return result;
}
} // namespace

char32_t NextCodePoint(std::string_view text, size_t& at) {
    auto byte = [&](size_t i) { return static_cast<unsigned char>(text[i]); };
    // `at` must lie before the text's end. Each failure below returns with only this byte
    // consumed, so a good letter right after a broken one is still read.
    unsigned lead = byte(at++);
    if (lead < 0x80) return lead;
    // 0xC0 and 0xC1 could only begin overlong forms, and 0xF5 and up would pass U+10FFFF.
    int more = lead >= 0xC2 && lead < 0xE0 ? 1 : lead >= 0xE0 && lead < 0xF0 ? 2 : lead >= 0xF0 && lead < 0xF5 ? 3 : 0;
    if (more == 0 || at + static_cast<size_t>(more) > text.size()) return Unknown;
    // The mask keeps 5, 4 or 3 bits of the lead byte. For EA B0 80 it leaves 0xA, then 0x2B0, then
    // 0xAC00.
    char32_t c = lead & (0x3Fu >> more);
    for (int i = 0; i < more; ++i) {
        unsigned next = byte(at + static_cast<size_t>(i));
        if ((next & 0xC0) != 0x80) return Unknown;
        c = c << 6 | (next & 0x3F);
    }
    // Refuses what was written with more bytes than it needs, such as E0 80 80, and the
    // surrogates.
    constexpr char32_t least[] = {0, 0x80, 0x800, 0x10000};
    if (c < least[more] || c > 0x10FFFF || (c >= 0xD800 && c < 0xE000)) return Unknown;
    at += static_cast<size_t>(more);
    return c;
}

// `c` must be a valid code point, as nothing is checked here. U+20AC becomes E2 82 AC.
void AppendCodePoint(std::string& text, char32_t c) {
    auto add = [&](char32_t byte) { text.push_back(static_cast<char>(byte)); };
    if (c < 0x80) return add(c);
    if (c < 0x800) {
        add(0xC0 | c >> 6);
    } else {
        if (c < 0x10000) {
            add(0xE0 | c >> 12);
        } else {
            add(0xF0 | c >> 18);
            add(0x80 | (c >> 12 & 0x3F));
        }
        add(0x80 | (c >> 6 & 0x3F));
    }
    add(0x80 | (c & 0x3F));
}

// Each broken byte counts as one.
size_t CodePointCount(std::string_view text) {
    size_t count = 0;
    for (size_t at = 0; at < text.size(); ++count) NextCodePoint(text, at);
    return count;
}

// From U+10000 on, UTF-16 needs a pair of units.
size_t Utf16Length(std::string_view text) {
    size_t count = 0;
    for (size_t at = 0; at < text.size();) count += NextCodePoint(text, at) >= 0x10000 ? 2 : 1;
    return count;
}

std::string_view FirstCodePoints(std::string_view text, size_t limit) {
    size_t at = 0;
    while (at < text.size() && limit-- > 0) NextCodePoint(text, at);
    return text.substr(0, at);
}

std::string_view FirstUtf16Units(std::string_view text, size_t limit) {
    size_t kept = 0;
    // `kept` moves on only after a code point has fitted, so a pair is never halved: an "a" and an
    // emoji with a limit of 2 leave just the "a".
    for (size_t at = 0; at < text.size(); kept = at) {
        size_t units = NextCodePoint(text, at) >= 0x10000 ? 2 : 1;
        if (units > limit) break;
        limit -= units;
    }
    return text.substr(0, kept);
}

std::string_view Trim(std::string_view text) {
    // `to` is the end of the last code point that isn't a space, so inner spaces stay, and a text
    // of nothing but spaces comes out empty.
    size_t from = 0, to = 0;
    bool begun = false;
    for (size_t at = 0; at < text.size();) {
        size_t start = at;
        if (IsSpace(NextCodePoint(text, at))) continue;
        if (!begun) from = start;
        begun = true;
        to = at;
    }
    return text.substr(from, to - from);
}

std::string ToUpper(std::string_view text) { return Mapped(text, UpperOf); }
std::string ToLower(std::string_view text) { return Mapped(text, LowerOf); }

std::string ComposeHangul(std::string_view text) {
    // There are 19 leads, 21 vowels and 28 tails, the first of which means none; so `tails` lies
    // one before the first real tail.
    constexpr char32_t syllables = 0xAC00, leads = 0x1100, vowels = 0x1161, tails = 0x11A7;
    std::string result;
    result.reserve(text.size());
    char32_t held = 0; // the last code point, as long as it may still grow
    for (size_t at = 0; at < text.size();) {
        char32_t c = NextCodePoint(text, at);
        if (held >= leads && held < leads + 19 && c >= vowels && c < vowels + 21) {
            // U+1112 and U+1161 give 0xAC00 + (18 * 21 + 0) * 28 = U+D558; the tail U+11AB then
            // adds 4 for U+D55C.
            held = syllables + ((held - leads) * 21 + (c - vowels)) * 28;
            continue;
        }
        // A remainder of 0 means the syllable has no tail yet.
        if (held >= syllables && held < syllables + 11172 && (held - syllables) % 28 == 0 && c > tails &&
            c < tails + 28) {
            held += c - tails;
            continue;
        }
        if (held) AppendCodePoint(result, held);
        held = c;
        // In `held` a zero means nothing is waiting, so a real NUL is written at once.
        if (c == 0) result.push_back('\0');
    }
    if (held) AppendCodePoint(result, held);
    return result;
}

std::string Replace(std::string_view text, std::string_view what, std::string_view with) {
    std::string result;
    result.reserve(text.size());
    size_t from = 0;
    // An empty `what` would be found at the same place for ever; the text then comes back
    // unchanged. What was put in isn't searched again.
    if (!what.empty()) {
        for (size_t found; (found = text.find(what, from)) != text.npos; from = found + what.size())
            result.append(text, from, found - from).append(with);
    }
    return result.append(text, from);
}

// Gives one piece more than there are separators: "a,,b" has an empty one in the middle, and an
// empty text gives one empty piece.
std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> pieces;
    size_t from = 0;
    for (size_t found; (found = text.find(separator, from)) != text.npos; from = found + 1)
        pieces.push_back(text.substr(from, found - from));
    pieces.push_back(text.substr(from));
    return pieces;
}

} // namespace engine
