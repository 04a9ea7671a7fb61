#pragma once
#include "engine/render/DrawList.h"

#include <filesystem>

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

    // Drawable size in pixels; a window may change it at any time.
    int Width() const;
    int Height() const;
    void Resize(int width, int height);

    // Shows the list: canvas units are scaled by `pixelsPerUnit` around the screen's middle.
    void Show(const DrawList& list, float pixelsPerUnit, Color background);
    // What was shown last, read back; `area` in pixels from the top left, clamped to the screen; empty: everything.
    std::shared_ptr<Texture> Capture(Rect area = {});
    static bool SavePng(const Texture& texture, const std::filesystem::path& file);
    static std::vector<std::byte> EncodePng(const Texture& texture);

    SDL_Window* Window() const { return window; }

private:
    SDL_Texture* Upload(const Texture& texture);

    Mode mode = Mode::None;
    int width = 1080, height = 1920;
    SDL_Window* window = nullptr;
    SDL_Renderer* device = nullptr;
};

extern Renderer theRenderer;

} // namespace engine
