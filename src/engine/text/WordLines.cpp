/*
 * Cuts a text into lines and sorts each line's pieces into plain words and `key=value` pairs,
 * which the lookups serve until Next moves on. A lookup marks its pair as asked, and Next checks
 * those marks before it drops the line, so callers go on until Next returns false, or the last
 * line's unknown keys pass unnoticed. Words and values are views into the text given to the
 * constructor, which must outlive them.
 */
#include "engine/text/WordLines.h"

#include "engine/text/Numbers.h"

namespace engine {

bool WordLines::Next() {
    // Still the pairs of the line before, and `line` has not moved yet, so the message names the
    // right one. Find marks only the first match, so a key given twice fails here too.
    for (const Value& value : values)
        if (!value.asked) Fail("nothing is called " + std::string(value.key) + " here");
    words.clear();
    values.clear();
    // Blank lines and pure comments leave `words` empty and are passed over, but they count in
    // `line`.
    while (words.empty() && !rest.empty()) {
        ++line;
        size_t end = std::min(rest.find('\n'), rest.size());
        std::string_view text = rest.substr(0, end);
        rest.remove_prefix(std::min(end + 1, rest.size()));
        // A colour begins with # too, but never a word.
        for (size_t at = 0; (at = text.find_first_not_of(" \t\r", at)) != text.npos && text[at] != '#';) {
            size_t wordEnd = std::min(text.find_first_of(" \t\r", at), text.size());
            std::string_view word = text.substr(at, wordEnd - at);
            at = wordEnd;
            size_t equals = word.find('=');
            if (equals == word.npos)
                words.push_back(word);
            else
                values.push_back({word.substr(0, equals), word.substr(equals + 1)});
        }
        if (words.empty() && !values.empty()) Fail("begins with " + std::string(values[0].key) + "=");
    }
    return !words.empty();
}

std::string_view WordLines::Word(size_t index) const {
    if (index >= words.size()) Fail("ends too early");
    return words[index];
}

WordLines::Value* WordLines::Find(std::string_view key) {
    for (Value& value : values)
        if (value.key == key) {
            value.asked = true;
            return &value;
        }
    return nullptr;
}

std::string_view WordLines::Text(std::string_view key, std::string_view otherwise) {
    const Value* value = Find(key);
    return value ? value->text : otherwise;
}

float WordLines::Number(std::string_view key, float otherwise) {
    const Value* value = Find(key);
    return value ? ReadNumber(value->text) : otherwise;
}

Vec2 WordLines::Pair(std::string_view key, Vec2 otherwise) {
    const Value* value = Find(key);
    if (!value) return otherwise;
    // Without a comma, `substr(0, npos)` takes the whole text, so "3" gives {3, 3}.
    size_t comma = value->text.find(',');
    float first = ReadNumber(value->text.substr(0, comma));
    return {first, comma == value->text.npos ? first : ReadNumber(value->text.substr(comma + 1))};
}

float WordLines::ReadNumber(std::string_view text) const {
    std::optional<float> number = ParseFloat(text);
    if (!number) Fail("\"" + std::string(text) + "\" is no number");
    return *number;
}

void WordLines::Fail(const std::string& why) const { throw std::runtime_error(std::to_string(line) + ": " + why); }

} // namespace engine
