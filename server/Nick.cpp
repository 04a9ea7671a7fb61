/*
 * Brings a URL-escaped name into the one form in which names are compared, dropping what is drawn
 * as nothing.
 */
#include "Nick.h"

#include "engine/net/Url.h"
#include "engine/text/Utf.h"

namespace {

// Letters without width, and fillers that are drawn as nothing.
constexpr std::pair<char32_t, char32_t> unseen[] = {
    {0xAD, 0xAD},     {0x34F, 0x34F},   {0x61C, 0x61C},   {0x115F, 0x1160}, {0x17B4, 0x17B5},
    {0x180B, 0x180F}, {0x200B, 0x200F}, {0x202A, 0x202E}, {0x2060, 0x206F}, {0x2800, 0x2800},
    {0x3164, 0x3164}, {0xFE00, 0xFE0F}, {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0}, {0xE0000, 0xE0FFF},
};

std::string Seen(std::string_view text) {
    std::string seen;
    for (size_t at = 0; at < text.size();) {
        const char32_t c = engine::NextCodePoint(text, at);
        if (std::ranges::none_of(unseen, [c](auto range) { return c >= range.first && c <= range.second; }))
            engine::AppendCodePoint(seen, c);
    }
    return seen;
}

} // namespace

std::string ComparableNick(std::string_view escapedNick) {
    // Unescaping comes first, as the other steps need the real characters. Unseen ones go before
    // Trim, or they would shield spaces at the edge: "%E2%80%8B%20Ann" becomes "ann".
    return engine::ToLower(engine::Trim(engine::ComposeHangul(Seen(engine::UnescapeUrl(escapedNick)))));
}
