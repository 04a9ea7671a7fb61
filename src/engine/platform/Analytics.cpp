#include "engine/platform/Analytics.h"

#include <string>

#include "engine/base/Log.h"

namespace engine {

Analytics theAnalytics;

void Analytics::Event(std::string_view name) { Event(name, "", 0); }

void Analytics::Event(std::string_view name, std::string_view parameter, int64_t value) {
    std::string line = "event " + std::string(name);
    if (!parameter.empty()) line.append(" ").append(parameter).append("=").append(std::to_string(value));
    Log(line);
    if (standIn.seen) standIn.seen(name, parameter, value);
}

void Analytics::LevelUp(std::string_view, int level) { Event("level_up", "level", level); }

} // namespace engine
