#pragma once
#include <map>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/text/Utf.h"

namespace sound {

using engine::Split;

// A line of words, "#" begins a comment. Words of the form key=value are its settings, wherever they stand.
struct Line {
    std::string where; // file and line number, for errors
    std::vector<std::string> words;
    std::vector<std::pair<std::string, std::string>> settings;
    bool indented = false;

    const std::string& Word(size_t index) const;
    // Puts a setting's numbers, parted by ":", where its name says; `what` is what has it.
    using Places = std::map<std::string_view, std::vector<float*>>;
    void Set(const std::string& key, std::string_view value, const std::string& what, const Places& places) const;
    [[noreturn]] void Fail(const std::string& what) const { throw std::runtime_error(where + ": " + what); }
};

// Every line that says something.
std::vector<Line> ReadLines(std::string_view text, const std::string& fileName);

float Number(const Line& line, std::string_view text);
std::vector<float> Numbers(const Line& line, std::string_view text, char separator);
// As many numbers as `key` wants, parted by ":".
std::vector<float> Numbers(const Line& line, const std::string& key, std::string_view text, size_t count);

// Hertz of a note written as letter, sharp or flat, octave: a4, f#5, bb3.
float Pitch(const Line& line, std::string_view note);
// Semitones above C of a letter with its sharps and flats; moves `text` on behind them.
std::optional<int> PitchClass(std::string_view& text);
float Hertz(float midi); // 69 is 440 Hz

} // namespace sound
