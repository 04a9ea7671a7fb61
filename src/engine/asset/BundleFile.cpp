/*
 * Packs named blocks of bytes into one string and back: the mark, the version, the count, then
 * each entry's kind, name, checksum and data. Decoding reads in that same order and throws when
 * the bytes run out or when the mark, the version or a checksum differs.
 */
#include "engine/asset/BundleFile.h"

#include <zlib.h>

namespace engine {

namespace {

constexpr std::string_view mark = "VBDL";
constexpr uint32_t version = 1;

uint32_t EntryChecksum(std::string_view bytes) {
    return uint32_t(crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()));
}

} // namespace

std::string EncodeBundle(const std::vector<BundleEntry>& entries) {
    ByteWriter out;
    out.bytes += mark;
    out.Put(version);
    out.Put(uint32_t(entries.size()));
    for (const BundleEntry& entry : entries) {
        out.Put(uint8_t(entry.kind));
        out.Block(entry.name);
        out.Put(EntryChecksum(entry.data));
        out.Block(entry.data);
    }
    // A plain return of a member would copy the whole bundle.
    return std::move(out.bytes);
}

std::vector<BundleEntry> DecodeBundle(std::string_view file) {
    ByteReader in(file);
    if (in.Take(mark.size()) != mark) throw std::runtime_error("is not a bundle");
    if (uint32_t found = in.Get<uint32_t>(); found != version)
        throw std::runtime_error("has the unknown version " + std::to_string(found));
    std::vector<BundleEntry> entries;
    for (uint32_t left = in.Get<uint32_t>(); left > 0; --left) {
        BundleEntry& entry = entries.emplace_back();
        entry.kind = AssetKind(in.Get<uint8_t>());
        entry.name = in.Block();
        auto checksum = in.Get<uint32_t>();
        auto data = in.Block();
        // Until here `data` is only a view into `file`; it is copied into the entry once its
        // checksum fits.
        if (EntryChecksum(data) != checksum) throw std::runtime_error("is damaged at '" + entry.name + "'");
        entry.data = data;
    }
    return entries;
}

} // namespace engine
