#pragma once
#include <cstddef>
#include <optional>
#include <string>
#include <string_view>

// Bytes travel in strings, which may hold any value. Damaged input gives none.
namespace engine {

// AES-256 in CBC mode with PKCS#7 padding: a key of 32 bytes, an initialisation vector of 16.
std::optional<std::string> AesEncrypt(std::string_view plain, std::string_view key, std::string_view iv);
std::optional<std::string> AesDecrypt(std::string_view cipher, std::string_view key, std::string_view iv);

// The digest's 32 bytes.
std::string Sha256(std::string_view bytes);
// Bytes that nobody can guess.
std::string SecureRandomBytes(size_t count);

// The standard alphabet with "=" padding.
std::string ToBase64(std::string_view bytes);
std::optional<std::string> FromBase64(std::string_view text);

std::string Gzip(std::string_view bytes);
// None as well when more than `limit` bytes would come out.
std::optional<std::string> Gunzip(std::string_view bytes, size_t limit);

} // namespace engine
