#pragma once
#include <string>
#include <string_view>

// A name as names are compared and searched: two that nobody can tell apart are the same, and one that nobody can see
// is empty. They travel URL-escaped.
std::string ComparableNick(std::string_view escapedNick);

// Sorts nicks: first those that are written as the player's language is, who reads English (1) or Korean (0).
constexpr std::string_view ownWritingFirst = "nick GLOB '*[가-힣]*' = ?";
