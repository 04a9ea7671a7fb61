#include "assets/ContentVersionChecker.h"

#include "assets/UpdateList.h"
#include "assets/VersionChecker.h"
#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "core/Words.h"

// The next start fetches the tables anew, whatever the device's list says of them: those that it has may have been put
// there while it fetched them, and taken back.
static void AskToRestart() {
    UpdateList::ForgetTables();
    Dialogs::MessageBox(SoundIndex::Alert, Text(Words::NewThingsArrived), Text(Words::OK), Action(), AlertType::Restart,
                        "");
}

void ContentVersionChecker::CheckContentVersion(std::function<void(CheckResult)> onComplete) {
    VersionChecker::CheckVersions(Memory::Instance().serverUrl_AssetbundlePath, "Con_Version.cfg",
                                  Setting("Version_contents"),
                                  [done = std::move(onComplete)](CheckResult result, const std::string&) {
                                      if (done) done(result);
                                      // An unreachable server is no news: whatever needs it next says so, and can be
                                      // tried again.
                                      if (result == CheckResult::VersionMiss) AskToRestart();
                                  });
}
