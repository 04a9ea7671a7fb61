#pragma once
#include <cstddef>
#include <filesystem>

#include "engine/render/DrawList.h"

struct SDL_Window;
struct SDL_Renderer;

namespace engine {

// The window and what shows a draw list in it. One for the process.
class Renderer {
public:
    enum class Mode {
        Window,    // what a player sees
        Offscreen, // true pictures without a screen
        None       // no pictures at all: unit tests
    };

    // False, with one clear line in the log, where there is no screen or no driver.
    bool Open(Mode mode, const std::string& title, int width, int height);
    void Close();

    // The picture is at most this many times as wide as it is high, in the middle of a wider window; 0: it fills it.
    float widest = 0;
    // The picture's size in pixels; a window may change it at any time.
    int Width() const;
    int Height() const;
    void Resize(int width, int height);
    Rect Place() const; // of the picture, in the window's pixels from the top left
    // Where a point of the window, given as shares of its size, lies in the picture.
    Vec2 ToPicture(Vec2 shares) const;

    // Draws the list: canvas units are scaled by `pixelsPerUnit` around the screen's middle.
    void Draw(const DrawList& list, float pixelsPerUnit, Color background);
    // What was drawn last, read back; `area` in pixels from the top left, clamped to the screen; empty: everything.
    // Between Draw and Present: what a screen has been given can't be read again.
    std::shared_ptr<Texture> Capture(Rect area = {});
    // Ends the frame: the player sees what was drawn. Waits for the screen.
    void Present();

    static bool SavePng(const Texture& texture, const std::filesystem::path& file);
    static std::vector<std::byte> EncodePng(const Texture& texture);

    SDL_Window* Window() const { return window; }

private:
    friend class Texture;
    SDL_Texture* Upload(const Texture& texture);
    void Release(const Texture& texture);

    Mode mode = Mode::None;
    int width = 1080, height = 1920;
    SDL_Window* window = nullptr;
    SDL_Renderer* device = nullptr;
    int opening = 0; // counts; copies of textures made for an earlier one are gone
    std::vector<Vertex> placed;
    std::vector<uint32_t> rows;
};

extern Renderer theRenderer;

} // namespace engine
