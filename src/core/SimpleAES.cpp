#include "core/SimpleAES.h"

#include "core/PublicManager.h"
#include "engine/net/Url.h"
#include "engine/store/Crypto.h"

std::string SimpleAES::Encrypt(std::string_view text) {
    const GameConfigData::KeySettings& keys = PublicManager::configData.Keys;
    std::optional<std::string> cipher = engine::AesEncrypt(text, keys.LocalStorageKey, keys.LocalStorageVector);
    // Without a key nothing may be stored: it would all land under one name, for all to read.
    if (!cipher) throw std::runtime_error("the build configuration has no usable LocalStorageKey");
    return engine::ToBase64(*cipher);
}

std::optional<std::string> SimpleAES::Decrypt(std::string_view text) {
    const GameConfigData::KeySettings& keys = PublicManager::configData.Keys;
    std::optional<std::string> cipher = engine::FromBase64(text);
    return cipher ? engine::AesDecrypt(*cipher, keys.LocalStorageKey, keys.LocalStorageVector) : std::nullopt;
}

std::string scr_PasswordEnc::GetEncPassword(std::string_view password) {
    return engine::EscapeUrl(engine::ToBase64(engine::Sha256(password)));
}
