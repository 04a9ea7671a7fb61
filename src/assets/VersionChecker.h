#pragma once
#include "core/Game.h"
#include "engine/store/Xml.h"

// What the resource server says of the game server's state.
struct ServerMaintenanceInfo {
    ServerState state = ServerState::None;
    std::string serverMaintenanceTitle, serverMaintenanceContent, durationInfo;
    std::string noticeLintText, noticeLinkURL; // "-": no link
    std::string noticeResourceURL;             // its picture
};

// Asks the file server, ahead of the game server, whether there is anything to talk to. Each check reads its file anew
// and answers once.
struct VersionChecker {
    // What the file says; state None for no document.
    static ServerMaintenanceInfo ReadServerState(const engine::XmlDocument& document);
    static bool MustUpdate(const engine::XmlDocument& document); // this build
    // State None: open, and so it is when the file can't be had.
    static void CheckServerState(std::function<void(const std::shared_ptr<ServerMaintenanceInfo>&)> done);
    // Whether this build is too old. A file that can't be had shuts nobody out.
    static void CheckClientUpdate(std::function<void(bool mustUpdate)> done);

    // Compares a file's version with ours, letter by letter.
    using Compared = std::function<void(CheckResult, const std::string& remoteVersion)>;
    static void CheckVersions(const std::string& folder, const std::string& file, const std::string& currentVersion,
                              Compared done);
};
