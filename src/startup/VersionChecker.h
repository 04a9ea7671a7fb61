#pragma once
#include "core/Game.h"

struct ServerMaintenanceInfo;

// Asks the file server, ahead of the game server, whether there is anything to talk to. Each check reads its file anew
// and answers once.
class VersionChecker : public Component {
public:
    // State None: open, and so it is when the file can't be had.
    void CheckServerState(std::function<void(const std::shared_ptr<ServerMaintenanceInfo>&)> done);
    // Whether this build is too old. A file that can't be had shuts nobody out.
    void CheckClientUpdate(std::function<void(bool mustUpdate)> done);

    // Compares a file's version with ours, letter by letter.
    using Compared = std::function<void(CheckResult, const std::string& remoteVersion)>;
    void CheckVersions(const std::string& folder, const std::string& file, const std::string& currentVersion,
                       Compared done);
};
