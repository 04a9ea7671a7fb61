/*
 * Answers requests through the dispatcher by checking names against the denied set.
 */
#include "engine/platform/Permissions.h"

#include "engine/base/Dispatcher.h"
#include "engine/base/Log.h"

namespace engine {

Permissions thePermissions;

void Permissions::Request(std::vector<std::string> names, std::function<void(std::vector<bool> granted)> done) {
    // The set is read when the answer runs, so a change made in between counts. An empty list of
    // names gives an empty answer.
    theDispatcher.Enqueue([this, names = std::move(names), done = std::move(done)] {
        std::vector<bool> granted;
        for (const std::string& name : names) granted.push_back(Granted(name));
        done(std::move(granted));
    });
}

void Permissions::OpenSettings() { Log("this device has no settings page for the game"); }

} // namespace engine
