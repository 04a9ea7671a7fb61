/*
 * Encrypts, digests, packs and unpacks byte strings through OpenSSL and zlib, and turns them to
 * Base64 text and back. Both AES directions run through one helper that differs only by a flag.
 * Results are sized for the worst case first and then cut to what the library reports. Functions
 * that read foreign input answer none when it is malformed. No state is kept between calls.
 */
#include "engine/store/Crypto.h"

#include <openssl/evp.h>
#include <openssl/rand.h>
#include <zlib.h>

#include <algorithm>
#include <array>
#include <cstdint>
#include <cstdlib>
#include <memory>

#include "engine/base/Log.h"

namespace engine {

namespace {
const unsigned char* In(std::string_view bytes) { return reinterpret_cast<const unsigned char*>(bytes.data()); }
unsigned char* Out(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }

// OpenSSL is given bare pointers and takes 32 and 16 bytes from them, so other sizes must be
// turned away first. In decryption a last block with wrong padding makes the final step fail and
// gives none.
std::optional<std::string> Aes(bool encrypt, std::string_view from, std::string_view key, std::string_view iv) {
    if (key.size() != 32 || iv.size() != 16) return {};
    std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    // Padding adds 1 to 16 bytes: 20 bytes become 32, and 16 become 32 as well. Decryption never
    // needs more than this.
    std::string result(from.size() + 16, '\0');
    int length = 0, rest = 0;
    if (!context || !EVP_CipherInit_ex(context.get(), EVP_aes_256_cbc(), nullptr, In(key), In(iv), encrypt) ||
        !EVP_CipherUpdate(context.get(), Out(result), &length, In(from), static_cast<int>(from.size())) ||
        !EVP_CipherFinal_ex(context.get(), Out(result) + length, &rest))
        return {};
    // Decrypting those 32 bytes, the update holds the last block back and yields 16; the final
    // step strips the padding and yields the other 4.
    result.resize(static_cast<size_t>(length + rest));
    return result;
}

constexpr std::string_view base64 = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
// Built at compile time. A byte outside the alphabet maps to -1, and "=" is one of these.
constexpr auto base64Values = [] {
    std::array<int8_t, 256> values;
    values.fill(-1);
    for (size_t i = 0; i < base64.size(); ++i) values[static_cast<unsigned char>(base64[i])] = static_cast<int8_t>(i);
    return values;
}();
} // namespace

std::optional<std::string> AesEncrypt(std::string_view plain, std::string_view key, std::string_view iv) {
    return Aes(true, plain, key, iv);
}

std::optional<std::string> AesDecrypt(std::string_view cipher, std::string_view key, std::string_view iv) {
    return Aes(false, cipher, key, iv);
}

std::string Sha256(std::string_view bytes) {
    std::string digest(32, '\0');
    EVP_Digest(bytes.data(), bytes.size(), Out(digest), nullptr, EVP_sha256(), nullptr);
    return digest;
}

std::string SecureRandomBytes(size_t count) {
    std::string bytes(count, '\0');
    // The caller gets no failure to check: either all bytes are random or the program ends.
    if (RAND_bytes(Out(bytes), static_cast<int>(count)) != 1) {
        // Whatever was to be protected would not be.
        Error("no source of secure random bytes");
        std::abort();
    }
    return bytes;
}

std::string ToBase64(std::string_view bytes) {
    // EVP_EncodeBlock writes a zero byte behind the text but doesn't count it. For 4 bytes that is
    // room for 9, cut to 8.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
    text.resize(static_cast<size_t>(EVP_EncodeBlock(Out(text), In(bytes), static_cast<int>(bytes.size()))));
    return text;
}

std::optional<std::string> FromBase64(std::string_view text) {
    if (text.size() % 4) return {};
    // At most two signs are taken off. A third stays in the text and fails the table lookup below.
    for (int padding = 0; padding < 2 && text.ends_with('='); ++padding) text.remove_suffix(1);
    std::string bytes;
    bytes.reserve(text.size() * 3 / 4);
    unsigned held = 0;
    int bits = 0;
    for (char c : text) {
        int value = base64Values[static_cast<unsigned char>(c)];
        if (value < 0) return {};
        // "TWE=" holds the values 19, 22 and 4. After the second, 12 bits are held and the upper 8
        // give "M"; after the third, 10 bits give "a". The 2 bits left over are dropped.
        held = held << 6 | static_cast<unsigned>(value);
        bits += 6;
        if (bits >= 8) bytes.push_back(static_cast<char>(held >> (bits -= 8) & 0xFF));
    }
    return bytes;
}

std::string Gzip(std::string_view bytes) {
    z_stream stream{};
    constexpr int gzipFormat = 16 + MAX_WBITS;
    // An empty result means that zlib could not start, as even empty input packs to a header and a
    // trailer.
    if (deflateInit2(&stream, Z_BEST_COMPRESSION, Z_DEFLATED, gzipFormat, 9, Z_DEFAULT_STRATEGY) != Z_OK) return {};
    // The bound covers the worst case, so a single deflate call with Z_FINISH gets through.
    std::string result(deflateBound(&stream, bytes.size()), '\0');
    stream.next_in = const_cast<Bytef*>(In(bytes));
    stream.avail_in = static_cast<uInt>(bytes.size());
    stream.next_out = Out(result);
    stream.avail_out = static_cast<uInt>(result.size());
    deflate(&stream, Z_FINISH);
    result.resize(stream.total_out);
    deflateEnd(&stream);
    return result;
}

std::optional<std::string> Gunzip(std::string_view bytes, size_t limit) {
    // Keeps limit + 1 from wrapping: with SIZE_MAX it would be 0 and the loop would stop before
    // unpacking anything.
    limit = std::min(limit, SIZE_MAX / 4);
    constexpr int gzipFormat = 16 + MAX_WBITS;
    z_stream stream{};
    // A gzip header takes 10 bytes and the trailer 8. The test also keeps the reading of the last
    // four bytes inside the input.
    if (bytes.size() < 18 || inflateInit2(&stream, gzipFormat) != Z_OK) return {};
    stream.next_in = const_cast<Bytef*>(In(bytes));
    stream.avail_in = static_cast<uInt>(bytes.size());

    // The stream's last four bytes tell its size; only a hint, for they may lie. Some room behind the text spares its
    // reader a copy.
    size_t hint = 0;
    for (size_t i = 0; i < 4; ++i) hint |= size_t{In(bytes)[bytes.size() - 4 + i]} << (8 * i);
    std::string result;
    // The factor bounds what a false hint can cost: 1000 bytes of input reserve about 40000 at
    // most, whatever size they claim.
    result.reserve(std::min({hint, limit, bytes.size() * 40}) + 256);
    int state = Z_OK;
    while (state == Z_OK) {
        size_t done = stream.total_out;
        // One byte more than allowed shows that the limit was passed.
        size_t room = std::min(std::max(result.capacity() - 64, done * 2), limit + 1);
        if (done >= room) break;
        result.resize(room);
        stream.next_out = Out(result) + done;
        stream.avail_out = static_cast<uInt>(room - done);
        // Input that was cut off makes no progress on the next pass, which gives Z_BUF_ERROR and
        // ends the loop.
        state = inflate(&stream, Z_NO_FLUSH);
    }
    result.resize(stream.total_out);
    inflateEnd(&stream);
    // Z_STREAM_END comes only after zlib has compared the trailer's checksum and length with the
    // output.
    if (state != Z_STREAM_END || result.size() > limit) return {};
    return result;
}

} // namespace engine
