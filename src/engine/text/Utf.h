#pragma once
#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

// All text is UTF-8. Limits that players and the server know (a nickname's ten characters) count UTF-16 units.
namespace engine {

// The code point at `at`, which moves on behind it; U+FFFD for a byte that is no UTF-8. `at` must be inside the text.
char32_t NextCodePoint(std::string_view text, size_t& at);
void AppendCodePoint(std::string& text, char32_t codePoint);

size_t CodePointCount(std::string_view text);
size_t Utf16Length(std::string_view text);
// The longest beginning within the limit that cuts no code point.
std::string_view FirstCodePoints(std::string_view text, size_t limit);
std::string_view FirstUtf16Units(std::string_view text, size_t limit);

// Without the white space at both ends, the ideographic space and its kind included.
std::string_view Trim(std::string_view text);
// Latin, Greek, Cyrillic and full-width letters; everything else stays.
std::string ToUpper(std::string_view text);
std::string ToLower(std::string_view text);
// Loose Hangul letters (as some keyboards and file systems give them) joined to syllables.
std::string ComposeHangul(std::string_view text);

std::string Replace(std::string_view text, std::string_view what, std::string_view with);
// At every separator; empty pieces are kept, and an empty text is one empty piece.
std::vector<std::string_view> Split(std::string_view text, char separator);

} // namespace engine
