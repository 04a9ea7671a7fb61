#pragma once
#include <optional>
#include <string>

namespace engine {

class Texture;

// A PNG file that is whole and undamaged, still packed. Ours are written without the format's filters: drawings with
// flat colours are smaller so, and unpacked in a tenth of the time. Others are read all the same.
class PngFile {
public:
    // None for damaged files, for other kinds and for sizes that no device takes.
    static std::optional<PngFile> Open(std::string bytes);

    static constexpr int largest = 8192;
    int width = 0, height = 0;
    // RGBA, rows from the top. `pixels` has room for a byte more in each row.
    void Unpack(uint32_t* pixels) const;

private:
    std::string bytes;
    size_t data = 0, dataSize = 0; // where the packed pixels lie; 0 unless they can be unpacked in one go
};

std::string EncodePng(const Texture& picture);

} // namespace engine
