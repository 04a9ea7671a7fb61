/*
 * Splits the sound texts into lines of words and settings and turns their words into numbers and
 * pitches. ReadLines gives each line its place in the file, and the checks that can fail throw
 * through Line::Fail with that place. PitchClass is the exception: it returns nothing, so that its
 * callers can word the fault themselves.
 */
#include "Text.h"

#include <cmath>

#include "engine/text/Numbers.h"

namespace sound {

const std::string& Line::Word(size_t index) const {
    if (index >= words.size()) Fail("something is missing");
    return words[index];
}

void Line::Set(const std::string& key, std::string_view value, const std::string& what, const Places& places) const {
    const auto found = places.find(key);
    if (found == places.end()) Fail(what + " has no '" + key + "'");
    // The count must match exactly, and all the numbers are read before one is stored, so a bad
    // setting changes nothing.
    const std::vector<float> numbers = Numbers(*this, key, value, found->second.size());
    for (size_t i = 0; i < numbers.size(); ++i) *found->second[i] = numbers[i];
}

std::vector<Line> ReadLines(std::string_view text, const std::string& fileName) {
    std::vector<Line> lines;
    int number = 0;
    for (std::string_view row : Split(text, '\n')) {
        // Empty rows count as well, so that the place named in a fault is right. Only a space
        // indents, not a tab.
        ++number;
        Line line{fileName + ":" + std::to_string(number), {}, {}, !row.empty() && row[0] == ' '};
        for (std::string_view word : Split(row, ' ')) {
            if (word.empty()) continue;
            // A sharp is part of a word, a comment begins one.
            if (word[0] == '#') break;
            // Splits at the first "=", so a value may contain others.
            const size_t equals = word.find('=');
            if (equals == std::string::npos)
                line.words.emplace_back(word);
            else
                line.settings.emplace_back(word.substr(0, equals), word.substr(equals + 1));
        }
        if (!line.words.empty() || !line.settings.empty()) lines.push_back(std::move(line));
    }
    return lines;
}

float Number(const Line& line, std::string_view text) {
    const std::optional<float> value = engine::ParseFloat(text);
    if (!value) line.Fail("'" + std::string(text) + "' is no number");
    return *value;
}

std::vector<float> Numbers(const Line& line, std::string_view text, char separator) {
    std::vector<float> values;
    for (std::string_view part : Split(text, separator)) values.push_back(Number(line, part));
    return values;
}

std::vector<float> Numbers(const Line& line, const std::string& key, std::string_view text, size_t count) {
    std::vector<float> values = Numbers(line, text, ':');
    if (values.size() != count) line.Fail(key + " wants " + std::to_string(count) + " numbers");
    return values;
}

std::optional<int> PitchClass(std::string_view& text) {
    // The place of a letter is its pitch: c is 0, e is 4, f is 5, b is 11. The gaps are spaces,
    // hence the check for a space below.
    constexpr std::string_view letters = "c d ef g a b";
    if (text.empty() || text[0] == ' ') return std::nullopt;
    const size_t place = letters.find(text[0]);
    if (place == std::string_view::npos) return std::nullopt;
    int semitones = static_cast<int>(place);
    text.remove_prefix(1);
    // The result isn't folded: "cb" is -1 and "b#" is 12.
    for (; !text.empty() && (text[0] == '#' || text[0] == 'b'); text.remove_prefix(1))
        semitones += text[0] == '#' ? 1 : -1;
    return semitones;
}

float Pitch(const Line& line, std::string_view note) {
    std::string_view rest = note;
    const std::optional<int> semitones = PitchClass(rest);
    // Exactly one digit must be left. For "a4" that gives 12 * 5 + 9 = 69, which is 440 Hz.
    if (!semitones || rest.size() != 1 || rest[0] < '0' || rest[0] > '9')
        line.Fail("'" + std::string(note) + "' is no note");
    return Hertz(static_cast<float>(12 * (rest[0] - '0' + 1) + *semitones));
}

float Hertz(float midi) { return 440 * std::exp2((midi - 69) / 12); }

} // namespace sound
