/*
 * Prints developer lines to standard error, counting warnings and errors first.
 */
#include "engine/base/Log.h"

#include <cstdio>

namespace engine {

LogState theLog;

namespace {
void Print(const char* kind, std::string_view line) {
    // An empty kind marks plain information, which bypasses the listener. The listener gets the
    // line without its prefix.
    if (*kind && theLog.listener) return theLog.listener(line);
    std::fprintf(stderr, "%s%.*s\n", kind, static_cast<int>(line.size()), line.data());
}
} // namespace

void Log(std::string_view line) {
    if (theLog.shown) Print("", line);
}

void Warn(std::string_view line) {
    ++theLog.warnings;
    Print("warning: ", line);
}

void Error(std::string_view line) {
    ++theLog.errors;
    Print("error: ", line);
}

} // namespace engine
