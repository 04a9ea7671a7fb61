#include "engine/render/Texture.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <cmath>

#include "engine/base/Log.h"
#include "engine/render/Png.h"
#include "engine/render/Renderer.h"

namespace engine {

namespace {
uint32_t Pack(const Color& color) {
    auto part = [](float v) { return static_cast<uint32_t>(std::lround(std::clamp(v, 0.f, 1.f) * 255)); };
    return part(color.r) | part(color.g) << 8 | part(color.b) << 16 | part(color.a) << 24;
}

Color Unpack(uint32_t pixel) { return Color::Bytes(pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255, pixel >> 24); }

// The longer side of a JPEG picture, as the file says; 0 where it says nothing sensible.
int JpegSide(std::span<const std::byte> file) {
    auto number = [&](size_t at) { return std::to_integer<int>(file[at]) << 8 | std::to_integer<int>(file[at + 1]); };
    constexpr size_t headerSize = 9;
    if (file.size() < headerSize || number(0) != 0xffd8) return 0;
    for (size_t at = 2; at + headerSize <= file.size();) {
        const int mark = number(at);
        if (mark == 0xffff) {
            ++at;
            continue;
        }
        const bool isTable = mark == 0xffc4 || mark == 0xffc8 || mark == 0xffcc;
        if (mark >= 0xffc0 && mark <= 0xffcf && !isTable) return std::max(number(at + 5), number(at + 7));
        if (!isTable && mark < 0xffda) return 0;
        at += 2 + static_cast<size_t>(number(at + 2));
    }
    return 0;
}

SDL_Surface* ReadJpeg(std::span<const std::byte> file) {
    const int side = JpegSide(file);
    if (side == 0 || side > PngFile::largest) {
        SDL_SetError("no picture that a device takes");
        return nullptr;
    }
    std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> source(
        SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), SDL_RWclose);
    return IMG_LoadJPG_RW(source.get());
}
} // namespace

Texture::Texture(int w, int h, Color fill) : width(std::max(w, 1)), height(std::max(h, 1)), usedRows(height) {
    Allocate(true);
    if (fill.a > 0 || fill.r > 0 || fill.g > 0 || fill.b > 0) Fill(fill);
}

Texture::Texture(int w, int h, std::function<void(uint32_t*)> unpack)
    : width(w), height(h), unpack(std::move(unpack)), usedRows(height) {}

Texture::~Texture() {
    if (onDevice) theRenderer.Release(*this);
}

std::shared_ptr<Texture> Texture::Decode(std::span<const std::byte> file, const std::string& name) {
    if (auto png = PngFile::Open({reinterpret_cast<const char*>(file.data()), file.size()})) {
        const int w = png->width, h = png->height;
        auto texture =
            std::make_shared<Texture>(w, h, [png = std::move(*png)](uint32_t* pixels) { png.Unpack(pixels); });
        texture->name = name;
        return texture;
    }
    SDL_Surface* read = ReadJpeg(file);
    SDL_Surface* surface = read ? SDL_ConvertSurfaceFormat(read, SDL_PIXELFORMAT_RGBA32, 0) : nullptr;
    SDL_FreeSurface(read);
    if (!surface) {
        Error("picture " + name + " can't be read: " + SDL_GetError());
        return nullptr;
    }
    auto texture = std::make_shared<Texture>(surface->w, surface->h);
    texture->name = name;
    for (int y = 0; y < surface->h; ++y)
        std::memcpy(texture->pixels.get() + static_cast<size_t>(y) * surface->w,
                    static_cast<const std::byte*>(surface->pixels) + static_cast<size_t>(y) * surface->pitch,
                    static_cast<size_t>(surface->w) * 4);
    SDL_FreeSurface(surface);
    return texture;
}

void Texture::Free::operator()(uint32_t* block) const {
    pixelMemory.now -= size;
    std::free(block);
}

void Texture::Allocate(bool clear) const {
    const size_t size = static_cast<size_t>(width) * height * sizeof(uint32_t) + static_cast<size_t>(height);
    // Clear memory straight from the system costs nothing until it is written.
    void* block = clear ? std::calloc(size, 1) : std::malloc(size);
    if (!block) throw std::bad_alloc();
    pixelMemory.Add(size);
    pixels = {static_cast<uint32_t*>(block), Free{size}};
}

const uint32_t* Texture::Pixels() const {
    if (!pixels) {
        Allocate(false);
        unpack(pixels.get());
    }
    return pixels.get();
}

uint32_t* Texture::Pixels() {
    std::as_const(*this).Pixels();
    unpack = nullptr;
    return pixels.get();
}

void Texture::LetGo() const {
    if (unpack) pixels.reset();
}

Color Texture::Pixel(int x, int y) const {
    x = std::clamp(x, 0, width - 1);
    y = std::clamp(y, 0, height - 1);
    return Unpack(Pixels()[static_cast<size_t>(y) * width + x]);
}

void Texture::SetPixel(int x, int y, Color color) {
    if (x < 0 || y < 0 || x >= width || y >= height) return;
    Pixels()[static_cast<size_t>(y) * width + x] = Pack(color);
    Changed(y, y + 1);
}

void Texture::Fill(Color color) {
    std::fill_n(Pixels(), static_cast<size_t>(width) * height, Pack(color));
    Changed();
}

void Texture::Paste(const Texture& from, int x, int y) { Paste(from, 0, 0, from.width, from.height, x, y); }

void Texture::Paste(const Texture& from, int fromX, int fromY, int w, int h, int x, int y) {
    int left = std::max({0, -fromX, -x}), top = std::max({0, -fromY, -y});
    int right = std::min({w, from.width - fromX, width - x}), bottom = std::min({h, from.height - fromY, height - y});
    if (right <= left || bottom <= top) return;
    for (int row = top; row < bottom; ++row) {
        const uint32_t* source = &from.Pixels()[static_cast<size_t>(fromY + row) * from.width + fromX + left];
        std::copy(source, source + (right - left), &Pixels()[static_cast<size_t>(y + row) * width + x + left]);
    }
    Changed(y + top, y + bottom);
}

void Texture::Changed(int firstRow, int rowsEnd) {
    dirtyFrom = std::min(dirtyFrom, std::max(firstRow, 0));
    dirtyTo = std::max(dirtyTo, std::min(rowsEnd, height));
    usedRows = std::max(usedRows, dirtyTo);
}

} // namespace engine
