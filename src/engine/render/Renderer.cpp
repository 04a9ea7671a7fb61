#include "engine/render/Renderer.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/render/Minified.h"

namespace engine {

Renderer theRenderer;

namespace {
// Pictures lie on the device with their colours multiplied by alpha: only so do edges next to clear pixels stay clean
// when they are scaled. The software fall-back knows no such blending.
bool premultiplied = false;

SDL_BlendMode PremultipliedBlend() {
    return SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                                      SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
}

uint32_t Premultiply(uint32_t pixel) {
    uint32_t a = pixel >> 24;
    if (a == 255) return pixel;
    if (a == 0) return 0;
    uint32_t redBlue = (pixel & 0xff00ff) * a + 0x800080, green = (pixel >> 8 & 0xff) * a + 0x80;
    redBlue = (redBlue + (redBlue >> 8 & 0xff00ff)) >> 8 & 0xff00ff;
    green = (green + (green >> 8)) & 0xff00;
    return a << 24 | redBlue | green;
}

SDL_Renderer* CreateDevice(SDL_Window* window, bool offscreen) {
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    for (const char* driver : {"opengl", "opengles2", "software"}) {
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, driver);
        uint32_t flags = offscreen ? 0 : SDL_RENDERER_PRESENTVSYNC;
        if (SDL_Renderer* device = SDL_CreateRenderer(window, -1, flags)) return device;
    }
    return nullptr;
}
} // namespace

// Whoever didn't close the window leaves its device to the system.
Renderer::~Renderer() {
    for (const Texture* texture : onDevice) texture->onDevice = nullptr;
}

bool Renderer::Open(Mode wanted, const std::string& title, int w, int h) {
    Close();
    mode = wanted;
    width = std::max(w, 1);
    height = std::max(h, 1);
    if (mode == Mode::None) return true;

    bool offscreen = mode == Mode::Offscreen;
    if (offscreen) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    uint32_t flags = offscreen ? SDL_WINDOW_HIDDEN : SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) == 0) {
        window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, flags);
        if (window) device = CreateDevice(window, offscreen);
        if (!device) {
            if (window) SDL_DestroyWindow(window);
            window = nullptr;
            SDL_QuitSubSystem(SDL_INIT_VIDEO);
        }
    }
    if (!device) {
        mode = Mode::None;
        Error(std::string("no screen to draw on: ") + SDL_GetError());
        return false;
    }
    premultiplied = SDL_SetRenderDrawBlendMode(device, PremultipliedBlend()) == 0;
    Minified::Open(device);
    return true;
}

void Renderer::Close() {
    if (!window) return;
    DropCopies();
    SDL_DestroyRenderer(device);
    SDL_DestroyWindow(window);
    device = nullptr;
    window = nullptr;
    mode = Mode::None;
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

Rect Renderer::Place() const {
    int w = width, h = height;
    if (device) SDL_GetRendererOutputSize(device, &w, &h);
    const int shown = widest > 0 ? std::min(w, static_cast<int>(static_cast<float>(h) * widest)) : w;
    return {static_cast<float>((w - shown) / 2), 0, static_cast<float>(shown), static_cast<float>(h)};
}

int Renderer::Width() const { return static_cast<int>(Place().w); }

int Renderer::Height() const { return static_cast<int>(Place().h); }

Vec2 Renderer::ToPicture(Vec2 shares) const {
    const Rect place = Place();
    return {shares.x * (place.w + 2 * place.x) - place.x, shares.y * place.h};
}

void Renderer::Resize(int w, int h) {
    if (mode == Mode::Offscreen && (w != width || h != height)) {
        // The offscreen picture keeps the size it was made with.
        std::string title = SDL_GetWindowTitle(window);
        Open(Mode::Offscreen, title, w, h);
        return;
    }
    width = w;
    height = h;
    if (window) SDL_SetWindowSize(window, w, h);
}

void Renderer::Release(const Texture& texture) {
    SDL_DestroyTexture(std::exchange(texture.onDevice, nullptr));
    Texture::deviceMemory.now -= texture.deviceSize;
    std::erase(onDevice, &texture);
}

void Renderer::DropCopies() {
    while (!onDevice.empty()) Release(*onDevice.back());
}

SDL_Texture* Renderer::Upload(const Texture& texture) {
    texture.drawnAt = theClock.Seconds();
    if (!texture.onDevice) {
        texture.onDevice =
            SDL_CreateTexture(device, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, texture.width, texture.height);
        if (!texture.onDevice) return nullptr;
        SDL_SetTextureBlendMode(texture.onDevice, premultiplied ? PremultipliedBlend() : SDL_BLENDMODE_BLEND);
        onDevice.push_back(&texture);
        texture.dirtyFrom = 0;
        texture.dirtyTo = texture.usedRows;
        texture.deviceSize = static_cast<size_t>(texture.width) * texture.height * 4 +
                             Minified::Prepare(texture.onDevice, texture.width, texture.height);
        Texture::deviceMemory.Add(texture.deviceSize);
    }
    if (texture.dirtyTo <= texture.dirtyFrom) return texture.onDevice;

    // In strips that stay in the processor's cache, each a multiple of what the smaller copies need.
    constexpr int strip = 128;
    int end = Minified::RowsEnd(texture.dirtyTo, texture.height);
    for (int from = Minified::FirstRow(texture.dirtyFrom), to; from < end; from = to) {
        to = std::min(from + strip, end);
        const uint32_t* first = texture.Pixels() + static_cast<size_t>(from) * texture.width;
        rows.assign(first, first + static_cast<size_t>(to - from) * texture.width);
        if (premultiplied)
            for (uint32_t& pixel : rows) pixel = Premultiply(pixel);
        SDL_Rect part{0, from, texture.width, to - from};
        SDL_UpdateTexture(texture.onDevice, &part, rows.data(), texture.width * 4);
        Minified::Renew(texture.onDevice, rows, texture.width, texture.height, from, to);
    }
    texture.dirtyFrom = texture.height;
    texture.dirtyTo = 0;
    texture.LetGo();
    return texture.onDevice;
}

void Renderer::Draw(const DrawList& list, float pixelsPerUnit, Color background) {
    if (!device) return;
    auto byte = [](float v) { return static_cast<uint8_t>(std::clamp(v, 0.f, 1.f) * 255 + 0.5f); };
    const Rect place = Place();
    const SDL_Rect view{static_cast<int>(place.x), 0, static_cast<int>(place.w), static_cast<int>(place.h)};
    SDL_RenderSetClipRect(device, nullptr);
    SDL_RenderSetViewport(device, &view);
    SDL_SetRenderDrawColor(device, 0, 0, 0, 255);
    if (place.x > 0) SDL_RenderClear(device);
    SDL_SetRenderDrawColor(device, byte(background.r), byte(background.g), byte(background.b), 255);
    if (place.x > 0)
        SDL_RenderFillRect(device, nullptr);
    else
        SDL_RenderClear(device);

    float middleX = place.w / 2, middleY = place.h / 2;
    placed.assign(list.Vertices().begin(), list.Vertices().end());
    for (Vertex& vertex : placed) {
        vertex.position = {middleX + vertex.position.x * pixelsPerUnit, middleY - vertex.position.y * pixelsPerUnit};
        vertex.uv = {std::clamp(vertex.uv.x, 0.f, 1.f), std::clamp(vertex.uv.y, 0.f, 1.f)};
        if (vertex.a == 255 || !premultiplied) continue;
        auto dim = [a = vertex.a](uint8_t part) { return static_cast<uint8_t>((part * a + 127) / 255); };
        vertex.r = dim(vertex.r);
        vertex.g = dim(vertex.g);
        vertex.b = dim(vertex.b);
    }

    for (const DrawList::Batch& batch : list.Batches()) {
        SDL_Texture* texture = Upload(*batch.texture);
        if (!texture) continue;
        if (batch.clipped) {
            int left = static_cast<int>(std::lround(middleX + batch.clip.x * pixelsPerUnit));
            int right = static_cast<int>(std::lround(middleX + batch.clip.Right() * pixelsPerUnit));
            int top = static_cast<int>(std::lround(middleY - batch.clip.Top() * pixelsPerUnit));
            int bottom = static_cast<int>(std::lround(middleY - batch.clip.y * pixelsPerUnit));
            SDL_Rect clip{left, top, right - left, bottom - top};
            if (clip.w <= 0 || clip.h <= 0) continue;
            SDL_RenderSetClipRect(device, &clip);
        } else {
            SDL_RenderSetClipRect(device, nullptr);
        }
        const Vertex* first = placed.data() + batch.firstVertex;
        static_assert(sizeof(SDL_Color) == 4);
        SDL_RenderGeometryRaw(device, texture, &first->position.x, sizeof(Vertex),
                              reinterpret_cast<const SDL_Color*>(&first->r), sizeof(Vertex), &first->uv.x,
                              sizeof(Vertex), batch.vertexCount, list.Indices().data() + batch.firstIndex,
                              batch.indexCount, sizeof(int));
    }
    SDL_RenderFlush(device);
}

void Renderer::Present() {
    if (device) SDL_RenderPresent(device);
    // No screen sets the pace there: unless somebody waits for the drawing, pictures pile up in the driver's memory.
    if (mode == Mode::Offscreen && ++unread == waitsEach) {
        unread = 0;
        const SDL_Rect pixel{0, 0, 1, 1};
        uint32_t read = 0;
        SDL_RenderReadPixels(device, &pixel, SDL_PIXELFORMAT_RGBA32, &read, sizeof read);
    }
    for (size_t i = onDevice.size(); i-- > 0;)
        if (theClock.Seconds() - onDevice[i]->drawnAt > keepsCopies) Release(*onDevice[i]);
}

std::shared_ptr<Texture> Renderer::Capture(Rect area) {
    int w = Width(), h = Height();
    if (area.w <= 0 || area.h <= 0) area = {0, 0, static_cast<float>(w), static_cast<float>(h)};
    int left = std::clamp(static_cast<int>(area.x), 0, w - 1), top = std::clamp(static_cast<int>(area.y), 0, h - 1);
    int right = std::clamp(static_cast<int>(area.Right()), left + 1, w);
    int bottom = std::clamp(static_cast<int>(area.Top()), top + 1, h);
    auto picture = std::make_shared<Texture>(right - left, bottom - top, Color{0, 0, 0, 1});
    SDL_Rect part{left + static_cast<int>(Place().x), top, right - left, bottom - top};
    if (device && SDL_RenderReadPixels(device, &part, SDL_PIXELFORMAT_RGBA32, picture->Pixels(), part.w * 4) != 0)
        Error(std::string("the screen can't be read back: ") + SDL_GetError());
    std::for_each_n(picture->Pixels(), static_cast<size_t>(part.w) * part.h,
                    [](uint32_t& pixel) { pixel |= 0xff000000; });
    return picture;
}

} // namespace engine
