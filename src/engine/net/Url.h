#pragma once
#include <string>
#include <string_view>

namespace engine {

// The escaping that the game's servers and stored nicknames use: a blank becomes "+", reserved characters and bytes
// outside ASCII "%" and two lower-case digits. Not the one browsers use: ( ) * ~ stay.
std::string EscapeUrl(std::string_view text);
// Accepts every escaping. A "%" without two digits behind it stands for itself.
std::string UnescapeUrl(std::string_view text);

// An http or https address: the only ones fetched or opened for others.
bool IsWebUrl(std::string_view url);

} // namespace engine
