#pragma once
#include "engine/base/Geometry.h"

#include <memory>
#include <span>
#include <string>
#include <vector>

struct SDL_Texture;

namespace engine {

// A picture with its pixels kept readable: RGBA, 4 bytes a pixel, rows from the top. The copy on the graphics device
// is made when it is first drawn and renewed after a change.
class Texture {
public:
    Texture(int width, int height, Color fill = {0, 0, 0, 0});
    // Decodes PNG, JPEG or whatever SDL_image knows. None, and one error that names it, when it can't be read.
    static std::shared_ptr<Texture> Decode(std::span<const std::byte> file, const std::string& name);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }

    Color Pixel(int x, int yFromTop) const;
    void SetPixel(int x, int yFromTop, Color color);
    // Smooth look-up at 0..1 from the top left, clamped at the edges.
    Color Sample(float u, float v) const;
    void Fill(Color color);
    // Copies a whole texture so that its upper left corner lies at x, y from the top left.
    void Paste(const Texture& from, int x, int yFromTop);

    // For whole-block writers: call Changed() after writing.
    uint32_t* Pixels() { return pixels.data(); }
    const uint32_t* Pixels() const { return pixels.data(); }
    void Changed(int firstRow = 0, int rowsEnd = 1 << 30);

    std::string name;

private:
    friend class Renderer;
    int width, height;
    std::vector<uint32_t> pixels;
    int dirtyFrom = 0, dirtyTo = 1 << 30;
    SDL_Texture* onDevice = nullptr;
};

} // namespace engine
