#pragma once
#include "core/Game.h"

// Pictures that leave the game: into the device's gallery, or to friends. `png` is the file's bytes.
class ScreenShotManager : public Component {
public:
    void SaveScreenShot(std::string png, std::function<void(bool saved)> done);
    // The callback comes a moment after the share sheet, also where there is none.
    void ShareScreenShot(std::string png, const std::string& text, Action done);
    void ShareText(const std::string& text);
};
