/*
 * Keeps a request's entries in a list searched from the front, and writes them for logs with the
 * values of listed keys masked.
 */
#include "wire/Form.h"

#include <algorithm>

namespace {
// operator[] returns a reference, so the answer for a missing key needs a string that outlives the
// call.
const std::string nothing;

// Whoever knows one of these can act for the player.
constexpr std::string_view secrets[] = {"user_key",    "UserKey",    "uuid",        "UUID",
                                        "UUID_Player", "SenderUUID", "uuid_sender", "Password",
                                        "Answer",      "answer",     "token",       "temporary_login_key"};
} // namespace

Form& Form::operator()(std::string key, std::string value) {
    // The projection compares the keys alone; a key that is found keeps its place and gets the new
    // value.
    auto same = std::ranges::find(entries, key, &std::pair<std::string, std::string>::first);
    if (same == entries.end())
        entries.emplace_back(std::move(key), std::move(value));
    else
        same->second = std::move(value);
    return *this;
}

bool Form::Has(std::string_view key) const {
    return std::any_of(entries.begin(), entries.end(), [&](auto& entry) { return entry.first == key; });
}

const std::string& Form::operator[](std::string_view key) const {
    for (const auto& [name, value] : entries)
        if (name == key) return value;
    return nothing;
}

std::string Form::ForLog() const {
    std::string text;
    for (const auto& [key, value] : entries) {
        // The key must match to the letter, case included, so each spelling in use needs its own
        // entry in secrets.
        bool secret = std::find(std::begin(secrets), std::end(secrets), key) != std::end(secrets);
        text += (text.empty() ? "" : " ") + key + "=" + (secret ? "***" : value);
    }
    return text;
}
