#include "Secret.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>

#include <atomic>
#include <cstring>
#include <semaphore>

#include "engine/store/Crypto.h"
#include "engine/text/Format.h"

namespace {

constexpr size_t saltSize = 16, hashSize = 32;

// Each hash takes 16 MB and a processor: four are made at once. A few more wait, each holding a thread that others
// need, too.
class Place {
public:
    Place() {
        if (++taken > most) {
            --taken;
            throw Secret::Busy("too many wait for a hash");
        }
        processors.acquire();
    }
    ~Place() {
        processors.release();
        --taken;
    }

private:
    static constexpr int most = 32;
    static inline std::atomic<int> taken = 0;
    static inline std::counting_semaphore<4> processors{4};
};

std::string Stretch(const std::string& secret, const std::string& salt) {
    const Place place;
    std::string hash(hashSize, '\0');
    int good =
        EVP_PBE_scrypt(secret.data(), secret.size(), reinterpret_cast<const unsigned char*>(salt.data()), salt.size(),
                       1 << 14, 8, 1, 64 << 20, reinterpret_cast<unsigned char*>(hash.data()), hash.size());
    if (good != 1) throw std::runtime_error("scrypt failed");
    return hash;
}

std::string Hex(const std::string& bytes) {
    std::string text;
    for (unsigned char byte : bytes) text += engine::Format("{0:x2}", {byte});
    return text;
}

} // namespace

std::string Secret::Hash(const std::string& secret) {
    std::string salt = engine::SecureRandomBytes(saltSize);
    return engine::ToBase64(salt + Stretch(secret, salt));
}

bool Secret::Matches(const std::string& secret, const std::string& hash) {
    std::string kept = engine::FromBase64(hash).value_or("");
    if (kept.size() != saltSize + hashSize) return false;
    std::string made = Stretch(secret, kept.substr(0, saltSize));
    return CRYPTO_memcmp(made.data(), kept.data() + saltSize, hashSize) == 0;
}

std::string Secret::Digest(const std::string& key) { return Hex(engine::Sha256(key)); }

std::string Secret::RandomText(size_t bytes) { return Hex(engine::SecureRandomBytes(bytes)); }

int64_t Secret::RandomNumber() {
    int64_t number = 0;
    while (number <= 0) {
        std::memcpy(&number, engine::SecureRandomBytes(sizeof number).data(), sizeof number);
        number &= INT64_MAX;
    }
    return number;
}
