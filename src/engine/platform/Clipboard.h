#pragma once
#include <string>

namespace engine {

// What the player copies and pastes. While the device is contained the text stays within the program.
class Clipboard {
public:
    void SetText(const std::string& text);
    std::string GetText() const;

private:
    std::string kept;
};

extern Clipboard theClipboard;

} // namespace engine
