#pragma once
#include "core/Game.h"

// Pictures by their address. The caller decides whether a copy is kept, and how long it is good.
class WebImageDownLoader : public Component {
public:
    // Later, and none when it can't be had.
    using Done = std::function<void(const SpritePtr&)>;

    void Load(const std::string& url, Done done);
    // The copy of that name in the data folder where there is one; else as LoadToSave.
    void LoadCache(const std::string& file, const std::string& url, Done done);
    // Fetches it anew and keeps a copy. One that can't be kept is shown all the same, but only `kept` is told, before
    // `done`, that the device has it: the moment to note its version.
    void LoadToSave(const std::string& file, const std::string& url, Done done, Action kept = {});
};
