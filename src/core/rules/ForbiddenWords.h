#pragma once
#include "core/QorExtensions.h"
#include "engine/text/Utf.h"

// No name may hold a word of "db_ng_word", however it is written: both are compared without blanks, in capitals.
inline std::string ComparableWord(std::string_view text) {
    return engine::ToUpper(engine::Trim(QorExtensions::ToReplaceNoneSpace(text)));
}
