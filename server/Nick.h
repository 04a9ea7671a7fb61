#pragma once
#include "engine/net/Url.h"
#include "engine/text/Utf.h"

// A name as names are compared and searched: two that nobody can tell apart are the same. They travel URL-escaped.
inline std::string ComparableNick(std::string_view escapedNick) {
    return engine::ToLower(engine::Trim(engine::ComposeHangul(engine::UnescapeUrl(escapedNick))));
}
