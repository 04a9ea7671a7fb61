#pragma once
#include <functional>
#include <string>

namespace engine {

// Sends something to friends through the system's share sheet. A desktop has none: the text goes to the clipboard and
// the picture to the Pictures folder, and the answer says so, for the game to tell the player.
class Share {
public:
    struct Result {
        bool copied = false; // the text waits in the clipboard
        std::string savedAs; // where the picture was put
    };
    using Done = std::function<void(const Result&)>;

    void Text(const std::string& text, Done done = {});
    void Picture(std::string png, const std::string& text, Done done = {});
};

extern Share theShare;

} // namespace engine
