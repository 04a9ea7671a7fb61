#pragma once
#include "core/data/DataRow.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Utf.h"

// Words that nobody may hold up to others. They are found in capitals or not, and in names between blanks, too.
namespace ForbiddenWords {

inline std::string Plain(std::string_view text) { return engine::ToUpper(engine::Trim(text)); }

// Of the table that lists them, as In() wants them.
inline std::vector<std::string> Read(const DataRows& table) {
    std::vector<std::string> words;
    for (const DataRow& row : table) {
        std::string word = Plain(QorExtensions::ToReplaceNoneSpace(row["word"]));
        if (std::ranges::find(words, word) == words.end()) words.push_back(std::move(word));
    }
    return words;
}

inline bool In(std::string_view text, const std::vector<std::string>& words) {
    return std::ranges::any_of(
        words, [plain = Plain(text)](const std::string& word) { return plain.find(word) != plain.npos; });
}
inline bool InName(std::string_view name, const std::vector<std::string>& words) {
    return In(QorExtensions::ToReplaceNoneSpace(name), words);
}

} // namespace ForbiddenWords
