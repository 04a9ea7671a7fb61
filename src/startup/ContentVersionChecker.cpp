/*
 * Compares the version of the loaded content with the one on the server and, where wanted, tells
 * the player to restart. VersionChecker does the comparing; its result goes to the caller and then
 * decides about the message. The same check is offered as GameAssets::CheckContentVersion, with
 * nothing but a bool for an answer.
 */
#include "startup/ContentVersionChecker.h"

#include "core/Above.h"
#include "core/Memory.h"
#include "core/PartOf.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "startup/VersionChecker.h"
#include "startup/Words.h"
#include "ui/UIControl.h"

template class PartOf<&PublicManager::m_ContentVersionChecker>;

static const Fills check(GameAssets::CheckContentVersion, [](bool useRestartWindow, std::function<void(bool)> done) {
    // The checker is looked up at each call, not when this static object is made at program start.
    PublicManager::Instance().m_ContentVersionChecker->CheckContentVersion(
        useRestartWindow, [done = std::move(done)](bool matches, CheckResult, const std::string&) {
            // False does not prove that there is newer content: it is also the answer when the
            // versions could not be compared.
            if (done) done(matches);
        });
});

void ContentVersionChecker::CheckContentVersion(bool useRestartWindow, Checked onComplete) {
    const Memory& memory = Memory::Instance();
    PublicManager::Instance().m_VersionChecker->CheckVersions(
        memory.serverUrl_AssetbundlePath, "Con_Version.cfg", Setting("Version_contents"),
        [useRestartWindow, done = std::move(onComplete)](CheckResult result, const std::string& version) {
            if (done) done(result == CheckResult::VersionMatch, result, version);
            // An unreachable server is no news: whatever needs it next says so, and can be tried again.
            if (result == CheckResult::VersionMiss && useRestartWindow)
                UIControl::MessageBox(SoundIndex::Alert, Text(Words::NewThingsArrived), Text(Words::OK), nullptr,
                                      AlertType::Restart);
        });
}
