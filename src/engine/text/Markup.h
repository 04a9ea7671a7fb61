#pragma once
#include "engine/text/TextLayout.h"

namespace engine {

// One letter of a text with what the markup around it asks for.
struct StyledLetter {
    char32_t letter;
    float size;
    int style;
    Color color, footColor; // at the top, at the bottom
};

// The text's letters, its tags read and left out where the style says so:
//     <b> <i> <bi>   <color=#f40>   <gradient=#fff,#f40> from the letters' top to their feet   <size=40>
// each closed by </b> and so on, one within the other. A tag that is unknown, has no value that can
// be read or closes nothing shows as typed; one that is never closed lasts to the end.
// A word joiner (U+2060) behind a "<" keeps it from being read as a tag, and isn't seen.
std::vector<StyledLetter> ReadMarkup(std::string_view text, const TextStyle& style);

// "#f40", "#f40c", "#ff4400" or "#ff4400cc".
std::optional<Color> ReadColor(std::string_view text);

} // namespace engine
