#pragma once
#include <functional>
#include <string>

#include "engine/base/Geometry.h"
#include "engine/render/Renderer.h"

namespace engine {

// The program around the stage: opens window, sound and letters, turns what the system reports into input, and runs
// frames until it is told to quit.
class App {
public:
    struct Options {
        std::string title = "Game";
        Renderer::Mode mode = Renderer::Mode::Window;
        int width = 0, height = 0; // pixels; 0: an upright window that fits the screen
        Vec2 reference{1080, 1920};
        float widest = 0.75f; // times the height; a wider window has bars at its sides
    };

    bool Open(const Options& options); // false with one clear line in the log
    void Run();
    // One frame, whoever calls it: 60 a second at most, with sleep in between, unless the clock is stepped. In the
    // background the game stands still, and only what was asked for before is answered.
    void Frame();
    void Close();

    // What the screen shows now, from a rectangle of its pixels (empty: all of it).
    std::shared_ptr<Texture> Picture(Rect pixels = {});
    bool shown = true; // false: frames run without being drawn, for scripts that look only now and then

    void Quit() { quitting = true; }
    bool Quitting() const { return quitting; }

private:
    void PumpEvents();
    void Background(bool on);
    bool quitting = false, background = false;
    bool resizing = false; // the window's edge is being pulled
    Renderer::Mode mode = Renderer::Mode::None;
};

extern App theApp;

} // namespace engine
