#pragma once
#include <string>
#include <vector>

namespace engine {

// Starts another program of the desktop and leaves it to itself. No shell reads the arguments. False when there is no
// such program.
bool Launch(const std::vector<std::string>& programAndArguments);

} // namespace engine
