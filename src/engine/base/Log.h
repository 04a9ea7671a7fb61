#pragma once
#include <atomic>
#include <functional>
#include <string_view>

namespace engine {

// One line for the developer. Information is printed only while the log is shown (a build setting); warnings and
// errors always are, and counted, so that a played script can ask for a clean log. From any thread.
void Log(std::string_view line);
void Warn(std::string_view line);
void Error(std::string_view line);

struct LogState {
    bool shown = false;
    std::atomic<int> warnings = 0, errors = 0;
    // Gets warnings and errors in place of standard error: for tools that read files with the game's own readers.
    std::function<void(std::string_view)> listener;
};
extern LogState theLog;

} // namespace engine
