#pragma once
#include <filesystem>
#include <string>

// Each header of this folder is one service of the device. A phone's build has sources of its own for them; the ones
// here let the whole game run on a desktop. Three rules hold everywhere:
// - every request is answered exactly once, on the main thread, later and never inside the call;
// - `standIn` says what the desktop answers, so that a test can play any outcome;
// - with `theDevice.contained` nothing leaves the program: no browser, no message on the screen, no picture saved
//   outside the game's own folders.
namespace engine {

class Device {
public:
    // The program's own name and version; set once at its start.
    std::string appName = "Game";
    std::string appVersion = "1.0.0";
    bool contained = false;

    // The preferred language's English name, "Korean" or "ChineseTraditional"; "Unknown" for one the game can't know.
    std::string Language() const;
    // For people who help players: "Linux 6.1 x86_64".
    std::string System() const;
    // False only where no server can be reached at all.
    bool NetworkReachable() const { return standIn.online; }

    // Ends the program after this frame, as if its window had been closed.
    void Quit();

    // Where this user's programs keep what must stay, and what may go at any time.
    std::filesystem::path DataHome() const;
    std::filesystem::path CacheHome() const;
    std::filesystem::path PicturesHome() const;

    struct {
        std::string language; // replaces the system's
        bool online = true;   // the desktop's game server runs on the same machine
    } standIn;
};

extern Device theDevice;

} // namespace engine
