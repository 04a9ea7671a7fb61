#pragma once
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Geometry.h"

namespace engine {

// Reads our small text formats: a line is a row of words, some of them `key=value`; indentation is for the eye, and #
// begins a comment. Whatever is wrong throws `std::runtime_error`
// that begins with the line: "12: there is no such wrap".
class WordLines {
public:
    explicit WordLines(std::string_view text) : rest(text) {}

    // Moves on to the next line that holds words; false at the end. A key that nobody asked for is a slip of the pen
    // and fails the line it stands on.
    bool Next();

    // The words without a key; the first says what kind of line it is. One that is not there fails.
    std::string_view Word(size_t index) const;
    size_t Count() const { return words.size(); }
    int Line() const { return line; }

    bool Has(std::string_view key) { return Find(key) != nullptr; }
    std::string_view Text(std::string_view key, std::string_view otherwise = {});
    float Number(std::string_view key, float otherwise = 0);
    Vec2 Pair(std::string_view key, Vec2 otherwise = {}); // "3,4"; "3" stands for both

    float ReadNumber(std::string_view text) const;
    [[noreturn]] void Fail(const std::string& why) const;

private:
    struct Value {
        std::string_view key, text;
        bool asked = false;
    };
    Value* Find(std::string_view key);

    std::string_view rest;
    int line = 0;
    std::vector<std::string_view> words;
    std::vector<Value> values;
};

} // namespace engine
