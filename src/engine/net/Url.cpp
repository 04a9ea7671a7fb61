#include "engine/net/Url.h"

#include <cctype>

namespace engine {

namespace {
constexpr std::array<bool, 256> escaped = [] {
    std::array<bool, 256> all{};
    for (int byte = 0; byte < 256; ++byte) all[static_cast<size_t>(byte)] = byte < 0x20 || byte > 0x7E;
    for (char c : std::string_view("@&;:<>=?'/\\!#%+$,{}|^[]\"`")) all[static_cast<size_t>(c)] = true;
    return all;
}();

int HexValue(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    int letter = std::tolower(static_cast<unsigned char>(c));
    return letter >= 'a' && letter <= 'f' ? letter - 'a' + 10 : -1;
}
} // namespace

std::string EscapeUrl(std::string_view text) {
    // Filled in place: whole requests go through here, twice.
    std::string result(text.size() * 3, '\0');
    char* to = result.data();
    for (char c : text) {
        auto byte = static_cast<unsigned char>(c);
        if (!escaped[byte]) {
            *to++ = c == ' ' ? '+' : c;
            continue;
        }
        *to++ = '%';
        *to++ = "0123456789abcdef"[byte >> 4];
        *to++ = "0123456789abcdef"[byte & 15];
    }
    result.resize(static_cast<size_t>(to - result.data()));
    return result;
}

std::string UnescapeUrl(std::string_view text) {
    std::string result;
    result.reserve(text.size());
    for (size_t i = 0; i < text.size(); ++i) {
        int high = text[i] == '%' && i + 2 < text.size() ? HexValue(text[i + 1]) : -1;
        int low = high >= 0 ? HexValue(text[i + 2]) : -1;
        if (low >= 0) {
            result += static_cast<char>(high * 16 + low);
            i += 2;
        } else {
            result += text[i] == '+' ? ' ' : text[i];
        }
    }
    return result;
}

bool IsWebUrl(std::string_view url) {
    auto begins = [&](std::string_view scheme) {
        if (url.size() <= scheme.size()) return false;
        for (size_t i = 0; i < scheme.size(); ++i)
            if (std::tolower(static_cast<unsigned char>(url[i])) != scheme[i]) return false;
        return true;
    };
    for (char c : url)
        if (static_cast<unsigned char>(c) <= ' ') return false;
    return begins("http://") || begins("https://");
}

} // namespace engine
