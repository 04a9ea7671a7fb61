#pragma once
#include <optional>
#include <string>
#include <string_view>

// Enciphers what the game keeps on the device. The same text always gives the same cipher text: an entry is found by
// the enciphered name of its key. Key and vector are settings of the build.
struct SimpleAES {
    static std::string Encrypt(std::string_view text);
    // None when it was not enciphered with this build's key.
    static std::optional<std::string> Decrypt(std::string_view text);
};

// The form in which a password travels; the server never sees the word itself.
struct scr_PasswordEnc {
    static std::string GetEncPassword(std::string_view password);
};
