/*
 * Writes each line to the log, then hands it to standIn.seen if that is set.
 */
#include "engine/platform/CrashLog.h"

#include <string>

#include "engine/base/Log.h"

namespace engine {

CrashLog theCrashLog;

void CrashLog::Line(std::string_view text) {
    Log("for a crash report: " + std::string(text));
    if (standIn.seen) standIn.seen(text);
}

} // namespace engine
