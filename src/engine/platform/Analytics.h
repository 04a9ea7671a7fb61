#pragma once
#include <cstdint>
#include <functional>
#include <string_view>

namespace engine {

// Counts what players do. A desktop sends nothing; the developer's log shows the events.
class Analytics {
public:
    void Event(std::string_view name);
    void Event(std::string_view name, std::string_view parameter, int64_t value);
    // The account's key names the player: it never goes into a log.
    void LevelUp(std::string_view player, int level);

    struct {
        std::function<void(std::string_view name, std::string_view parameter, int64_t value)> seen;
    } standIn;
};

extern Analytics theAnalytics;

} // namespace engine
