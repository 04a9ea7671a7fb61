#pragma once
#include <stdexcept>
#include <string>

// Passwords and the like as the server keeps them: whoever reads the database can't tell them.
namespace Secret {
// So many wait for theirs that this one is not begun.
struct Busy : std::runtime_error {
    using runtime_error::runtime_error;
};

// With a salt of its own; takes some ten milliseconds on purpose. These two raise Busy.
std::string Hash(const std::string& secret);
bool Matches(const std::string& secret, const std::string& hash);

// Of keys that are random themselves: quick.
std::string Digest(const std::string& key);

// Unguessable: as hexadecimal digits, and as a number above 0.
std::string RandomText(size_t bytes);
int64_t RandomNumber();
} // namespace Secret
