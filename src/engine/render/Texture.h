#pragma once
#include <atomic>
#include <cstddef>
#include <functional>
#include <memory>
#include <span>
#include <string>

#include "engine/base/Geometry.h"

struct SDL_Texture;

namespace engine {

// Counts bytes, from any thread.
struct ByteCount {
    std::atomic<size_t> now = 0, most = 0;
    void Add(size_t bytes) {
        if (const size_t sum = now += bytes; sum > most) most = sum;
    }
};

// A picture: RGBA, 4 bytes a pixel, rows from the top.
//
// What it takes up. A picture that was loaded stays packed. It is unpacked while somebody reads its pixels or the
// graphics device gets its copy, and the copy lasts as long as the picture is on show, and a little longer (see
// Renderer). So a screen that was left needs no tidying up, and a device that lost its copies gets them again. Only
// what the program itself draws, such as the page of letters, keeps its pixels.
class Texture : public std::enable_shared_from_this<Texture> {
public:
    // To be drawn by the program.
    Texture(int width, int height, Color fill = {0, 0, 0, 0});
    // Loaded: `unpack` writes all pixels, each time that they are wanted. It has room for a byte more in each row.
    Texture(int width, int height, std::function<void(uint32_t*)> unpack);
    // PNG or JPEG. None, and one error that names it, when it can't be read or is larger than any device takes.
    static std::shared_ptr<Texture> Decode(std::span<const std::byte> file, const std::string& name);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }

    // Beyond the edges the nearest pixel is read, and nothing written.
    Color Pixel(int x, int yFromTop) const;
    void SetPixel(int x, int yFromTop, Color color);
    void Fill(Color color);
    // Copies a whole texture, or a part of it, so that its upper left corner lies at x, y from the top left.
    void Paste(const Texture& from, int x, int yFromTop);
    void Paste(const Texture& from, int fromX, int fromYFromTop, int width, int height, int x, int yFromTop);

    // For whole-block writers: call Changed() after writing. Whoever writes has drawn the picture, and it stays
    // unpacked.
    uint32_t* Pixels();
    const uint32_t* Pixels() const;
    // Has read: a picture that was loaded is packed again.
    void LetGo() const;
    void Changed(int firstRow = 0, int rowsEnd = 1 << 30);
    // For a large page that is filled bit by bit: rows without a change so far are never drawn, so spare the device.
    void StartsUnused() { usedRows = 0; }

    std::string name;

    // Of all textures: pixels kept, and copies on the device.
    static inline ByteCount pixelMemory, deviceMemory;

private:
    friend class Renderer;
    struct Free {
        size_t size;
        void operator()(uint32_t* block) const;
    };
    void Allocate(bool clear) const;

    int width, height;
    mutable std::unique_ptr<uint32_t[], Free> pixels;
    std::function<void(uint32_t*)> unpack; // none: drawn
    int usedRows;                          // from the top; the rest need not reach the device
    // What the renderer keeps for itself, on a picture that is otherwise only read: the device's copy and its bytes,
    // when it was last drawn, and the rows that have changed since.
    mutable SDL_Texture* onDevice = nullptr;
    mutable size_t deviceSize = 0;
    mutable double drawnAt = 0;
    mutable int dirtyFrom = 0, dirtyTo = 0;
};

} // namespace engine
