/*
 * Checks, unpacks and writes PNG files. Open walks the chunks up to the end mark, keeps the bytes
 * and notes where the packed pixels lie if they are in the plain format and in one piece. Unpack
 * then inflates them straight into the caller's buffer, and falls back to libpng for other files
 * or when that fails. EncodePng writes a single piece without filters, which is what the quick way
 * needs.
 */
#include "engine/render/Png.h"

#include <libdeflate.h>
#include <png.h>

#include "engine/base/Log.h"
#include "engine/render/Texture.h"

namespace engine {

namespace {

constexpr std::string_view signature = "\x89PNG\r\n\x1a\n";
// The length is given because the text contains zeros and would otherwise end at the first.
constexpr std::string_view plainFormat("\x08\x06\0\0\0", 5); // 8 bits each of red, green, blue and alpha, row by row
constexpr size_t headerSize = 13, chunkFrame = 12;           // length, kind and checksum

// Highest byte first. Without the step through uint8_t, a byte from 0x80 up could be extended by
// its sign and spoil the bytes above it. The caller sees to it that four bytes are there.
uint32_t Number(std::string_view bytes, size_t at) {
    auto byte = [&](size_t i) { return static_cast<uint32_t>(static_cast<uint8_t>(bytes[at + i])); };
    return byte(0) << 24 | byte(1) << 16 | byte(2) << 8 | byte(3);
}

std::string Number(uint32_t value) {
    return {static_cast<char>(value >> 24), static_cast<char>(value >> 16), static_cast<char>(value >> 8),
            static_cast<char>(value)};
}

uint32_t Checksum(std::string_view bytes) { return libdeflate_crc32(0, bytes.data(), bytes.size()); }

// The length counts the data alone, the checksum covers the kind as well.
std::string Chunk(const std::string& kind, const std::string& data) {
    return Number(static_cast<uint32_t>(data.size())) + kind + data + Number(Checksum(kind + data));
}

// Rows as the file has them, each behind the number of its filter, moved up to where they belong. False when one is
// filtered.
bool Straighten(std::byte* rows, size_t rowSize, size_t count) {
    for (size_t y = 0; y < count; ++y) {
        const std::byte* row = rows + y * (rowSize + 1);
        if (*row != std::byte{0}) return false;
        // Row y moves down by y + 1 bytes, overlapping itself, hence memmove. Going from the first
        // row on, it ends before the next unread one.
        std::memmove(rows + y * rowSize, row + 1, rowSize);
    }
    return true;
}

} // namespace

std::optional<PngFile> PngFile::Open(std::string file) {
    if (!file.starts_with(signature)) return std::nullopt;
    PngFile png;
    bool plain = false;
    int parts = 0;
    // The subtraction can't wrap around, as the size check below keeps the position within the
    // file.
    for (size_t at = signature.size(); file.size() - at >= chunkFrame;) {
        const size_t size = Number(file, at);
        // Compared by subtracting, so that a huge stated size can't overflow a sum.
        if (size > file.size() - at - chunkFrame) return std::nullopt;
        const std::string_view kind = std::string_view(file).substr(at + 4, 4);
        if (Checksum(std::string_view(file).substr(at + 4, 4 + size)) != Number(file, at + 8 + size))
            return std::nullopt;
        // One header, before all else: its size is what there will be room for.
        if ((kind == "IHDR") != (at == signature.size()) || (kind == "IHDR" && size != headerSize)) return std::nullopt;
        if (kind == "IHDR") {
            png.width = static_cast<int>(Number(file, at + 8));
            png.height = static_cast<int>(Number(file, at + 12));
            plain = std::string_view(file).substr(at + 16, plainFormat.size()) == plainFormat;
        } else if (kind == "IDAT") {
            ++parts;
            // Holds the last piece only, so it is of use just when there is one.
            png.data = at + 8;
            png.dataSize = size;
        } else if (kind == "IEND") {
            // A width or height too large for an int turns negative in the cast and is caught by
            // the lower limit.
            if (parts == 0 || std::min(png.width, png.height) < 1 || std::max(png.width, png.height) > largest)
                return std::nullopt;
            // A size of 0 sends Unpack to libpng.
            if (!plain || parts > 1) png.dataSize = 0;
            png.bytes = std::move(file);
            return png;
        }
        at += chunkFrame + size;
    }
    // The bytes ran out before the end mark.
    return std::nullopt;
}

void PngFile::Unpack(uint32_t* pixels) const {
    const size_t rowSize = static_cast<size_t>(width) * 4, rows = static_cast<size_t>(height);
    if (dataSize > 0) {
        std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> reader(
            libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
        // The filter bytes are unpacked too, hence the extra room: 100x50 takes 401 * 50 = 20050
        // bytes for 20000 of pixels. With no place given for the actual size, libdeflate accepts
        // only exactly that many.
        if (libdeflate_zlib_decompress(reader.get(), &bytes[data], dataSize, pixels, (rowSize + 1) * rows, nullptr) ==
                LIBDEFLATE_SUCCESS &&
            Straighten(reinterpret_cast<std::byte*>(pixels), rowSize, rows))
            return;
    }
    // Reads the whole file afresh, so it doesn't matter what the attempt above left in the buffer.
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) {
        image.format = PNG_FORMAT_RGBA;
        if (png_image_finish_read(&image, nullptr, pixels, 0, nullptr)) return;
    }
    Error(std::string("a picture can't be unpacked: ") + image.message);
    // The caller gets a fully transparent picture rather than half of one.
    std::fill_n(pixels, rowSize / 4 * rows, 0);
}

std::string EncodePng(const Texture& picture) {
    const size_t rowSize = static_cast<size_t>(picture.Width()) * 4;
    std::string rows;
    rows.reserve((rowSize + 1) * static_cast<size_t>(picture.Height()));
    for (int y = 0; y < picture.Height(); ++y) {
        rows += '\0'; // no filter
        rows.append(reinterpret_cast<const char*>(picture.Pixels()) + static_cast<size_t>(y) * rowSize, rowSize);
    }
    std::unique_ptr<libdeflate_compressor, decltype(&libdeflate_free_compressor)> writer(libdeflate_alloc_compressor(7),
                                                                                         libdeflate_free_compressor);
    // Room for the worst case first, then cut to what was written.
    std::string packed(libdeflate_zlib_compress_bound(writer.get(), rows.size()), '\0');
    packed.resize(libdeflate_zlib_compress(writer.get(), rows.data(), rows.size(), packed.data(), packed.size()));
    // Four bytes each for width and height and five for the format make the 13 that Open asks for.
    const std::string header = Number(static_cast<uint32_t>(picture.Width())) +
                               Number(static_cast<uint32_t>(picture.Height())) + std::string(plainFormat);
    return std::string(signature) + Chunk("IHDR", header) + Chunk("IDAT", packed) + Chunk("IEND", "");
}

} // namespace engine
