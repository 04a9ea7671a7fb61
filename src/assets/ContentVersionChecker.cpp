#include "assets/ContentVersionChecker.h"

#include "assets/VersionChecker.h"
#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "core/Words.h"

void ContentVersionChecker::CheckContentVersion(std::function<void(CheckResult)> onComplete) {
    VersionChecker::CheckVersions(Memory::Instance().serverUrl_AssetbundlePath, "Con_Version.cfg",
                                  Setting("Version_contents"),
                                  [done = std::move(onComplete)](CheckResult result, const std::string&) {
                                      if (done) done(result);
                                      // An unreachable server is no news: whatever needs it next says so, and can be
                                      // tried again.
                                      if (result == CheckResult::VersionMiss)
                                          Dialogs::MessageBox(SoundIndex::Alert, Text(Words::NewThingsArrived),
                                                              Text(Words::OK), Action(), AlertType::Restart, "");
                                  });
}
