#pragma once
#include <optional>

#include "engine/store/Xml.h"
#include "wire/Form.h"

// How requests and replies travel, for the client and for the server alike. Both are XML, scrambled with a key that
// both ends know. Scrambled text holds any character, NUL included.
namespace Wire {

// Each UTF-16 unit of the text XORed with one of the key; done twice it is the text again.
std::string XOR_ShakeWithSringKey(std::string_view text, std::string_view key);

// The list of a form's entries as XML. None for text that is no such list.
std::string Serialize(const Form& form);
std::optional<Form> Deserialize(std::string_view xml);

// The whole body of a request, "Data=...", and back.
std::string RequestBody(const Form& form, std::string_view key);
std::optional<Form> ReadRequestBody(std::string_view body, std::string_view key);

// A reply's text, which the server may have sent in another character set ("" is UTF-8).
std::string ToUtf8(const std::string& text, const std::string& charset);

// The header that names a request, the same each time it is sent again: whoever has done it gives the same answer.
inline constexpr const char* requestId = "Request-Id";
std::string NewRequestId();

// The header that says until when the sender waits for an answer, by the server's clock and as records have dates. What
// comes later isn't done, for he was told that it failed, and has done something else since; its status is this one.
inline constexpr const char* waitsUntil = "Waits-Until";
inline constexpr int tooLate = 408;

// The header with the language in which the player reads what the server itself says: "ko", "en".
inline constexpr const char* language = "Accept-Language";

// The header with the version of the tables by which the player was shown prices: the setting "Version_contents".
inline constexpr const char* tables = "Tables-Version";

// The type of a request's body.
inline constexpr const char* contentType = "application/x-www-form-urlencoded";

} // namespace Wire
