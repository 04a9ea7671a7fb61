#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Hands pages and letters to the device's own programs.
class Links {
public:
    // Only http and https: links come from servers and tables. False when it is neither or nothing can open it.
    bool Open(std::string_view url);
    // A new letter in the mail program, ready to be sent by the player.
    bool Mail(std::string_view address, std::string_view subject, std::string_view body);

    struct {
        std::vector<std::string> opened; // while contained: what would have been
    } standIn;
};

extern Links theLinks;

} // namespace engine
