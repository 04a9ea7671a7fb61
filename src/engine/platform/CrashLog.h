#pragma once
#include <functional>
#include <string_view>

namespace engine {

// Lines that travel with the report of a crash. A desktop makes no reports; the lines go to the developer's log.
class CrashLog {
public:
    void Line(std::string_view text);
    // Whose crash it is.
    void SetUser(std::string_view) {}

    struct {
        std::function<void(std::string_view)> seen;
    } standIn;
};

extern CrashLog theCrashLog;

} // namespace engine
