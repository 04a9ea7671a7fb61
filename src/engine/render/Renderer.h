#pragma once
#include <cstddef>
#include <string>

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

    ~Renderer();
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
    // The device has lost its copies of all textures, or will: each is made anew when it is drawn.
    void DropCopies();

    // Textures that were not drawn for so many seconds leave the device. Long enough for a window that covers the
    // screen for a moment, short enough that two screens seldom meet.
    static constexpr double keepsCopies = 4;

    SDL_Window* Window() const { return window; }

private:
    friend class Texture;
    SDL_Texture* Upload(const Texture& texture);
    void Release(const Texture& texture);

    Mode mode = Mode::None;
    int width = 1080, height = 1920;
    static constexpr int waitsEach = 8; // frames, without a screen
    int unread = 0;                     // frames since it last waited
    SDL_Window* window = nullptr;
    SDL_Renderer* device = nullptr;
    std::vector<const Texture*> onDevice;
    std::vector<Vertex> placed;
    std::vector<uint32_t> rows;
};

extern Renderer theRenderer;

} // namespace engine
