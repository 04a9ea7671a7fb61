#pragma once
#include <cstdint>
#include <cstring>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace engine {

// Numbers and blocks of bytes one after the other, little-endian: how bundles and what lies in them are written.
class ByteWriter {
public:
    template <class T>
        requires std::is_arithmetic_v<T>
    void Put(T value) {
        bytes.append(reinterpret_cast<const char*>(&value), sizeof value);
    }
    void Block(std::string_view block) {
        Put(uint32_t(block.size()));
        bytes += block;
    }

    std::string bytes;
};

// Reads them back; throws `std::runtime_error` where the bytes end too early.
class ByteReader {
public:
    explicit ByteReader(std::string_view bytes) : rest(bytes) {}

    template <class T>
        requires std::is_arithmetic_v<T>
    T Get() {
        T value;
        std::memcpy(&value, Take(sizeof value).data(), sizeof value);
        return value;
    }
    std::string_view Block() { return Take(Get<uint32_t>()); }
    std::string_view Take(size_t count) {
        if (count > rest.size()) throw std::runtime_error("ends too early");
        auto taken = rest.substr(0, count);
        rest.remove_prefix(count);
        return taken;
    }

private:
    std::string_view rest;
};

enum class AssetKind : uint8_t { File, Atlas, Clips, Figure, Sound };

// What lies under one name in a bundle, still as bytes.
struct BundleEntry {
    AssetKind kind = AssetKind::File;
    std::string name;
    std::string data;
};

// One file with everything of a bundle, each entry with its checksum. Data only: nothing in it is ever run.
std::string EncodeBundle(const std::vector<BundleEntry>& entries);
// Throws `std::runtime_error` that says what is wrong.
std::vector<BundleEntry> DecodeBundle(std::string_view file);

} // namespace engine
