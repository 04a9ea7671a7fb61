#pragma once
#include <cstddef>
#include <cstdlib>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <utility>

#include "engine/base/Geometry.h"

struct SDL_Texture;

namespace engine {

// A picture with its pixels kept readable: RGBA, 4 bytes a pixel, rows from the top. The copy on the graphics device
// is made when it is first drawn; after a change only the changed rows are renewed.
class Texture {
public:
    Texture(int width, int height, Color fill = {0, 0, 0, 0});
    // Decodes PNG, JPEG or whatever SDL_image knows. None, and one error that names it, when it can't be read.
    static std::shared_ptr<Texture> Decode(std::span<const std::byte> file, const std::string& name);
    // One that still lies packed: `unpack` writes its pixels when they are first looked at. Most of what is loaded for
    // the whole game is not looked at for a long time.
    Texture(int width, int height, std::function<void(uint32_t*)> unpack);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }

    // Beyond the edges the nearest pixel is read, and nothing written.
    Color Pixel(int x, int yFromTop) const;
    void SetPixel(int x, int yFromTop, Color color);
    // Smooth look-up at 0..1 from the top left, clamped at the edges. x / width gives exactly pixel x.
    Color Sample(float u, float v) const;
    void Fill(Color color);
    // Copies a whole texture, or a part of it, so that its upper left corner lies at x, y from the top left.
    void Paste(const Texture& from, int x, int yFromTop);
    void Paste(const Texture& from, int fromX, int fromYFromTop, int width, int height, int x, int yFromTop);

    // For whole-block writers: call Changed() after writing.
    uint32_t* Pixels() { return const_cast<uint32_t*>(std::as_const(*this).Pixels()); }
    const uint32_t* Pixels() const {
        if (unpack) std::exchange(unpack, nullptr)(pixels.get());
        return pixels.get();
    }
    void Changed(int firstRow = 0, int rowsEnd = 1 << 30);
    // For a large page that is filled bit by bit: rows without a change so far are never drawn, so spare the device.
    void StartsUnused() { usedRows = 0; }

    std::string name;

private:
    friend class Renderer;
    int width, height;
    struct Free {
        void operator()(uint32_t* block) const { std::free(block); }
    };
    std::unique_ptr<uint32_t[], Free> pixels;
    mutable std::function<void(uint32_t*)> unpack;
    int usedRows; // from the top; the rest need not reach the device
    // What the renderer keeps for itself, on a picture that is otherwise only read: the device's copy, the opening of
    // the device that made it, and the rows it has not seen yet.
    mutable SDL_Texture* onDevice = nullptr;
    mutable int opening = 0;
    mutable int dirtyFrom = 0, dirtyTo = 0;
};

} // namespace engine
