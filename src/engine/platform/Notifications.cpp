#include "engine/platform/Notifications.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Clock.h"
#include "engine/base/Dispatcher.h"
#include "engine/base/Log.h"
#include "engine/platform/Device.h"
#include "engine/platform/Launch.h"

namespace engine {

Notifications theNotifications;

int Notifications::Schedule(std::string title, std::string text, double seconds) {
    // Counted on from the time, so that a later run can't give a number again that some file still holds.
    constexpr int64_t start = 1'600'000'000;
    lastId = std::max(lastId + 1, static_cast<int>(theClock.Now() / 1000 - start));
    int id = lastId;
    scheduled[id] = {std::move(title), std::move(text), theClock.Now() + std::llround(seconds * 1000)};
    theDispatcher.EnqueueAfter(seconds, [this, id] { Fire(id); });
    return id;
}

void Notifications::Fire(int id) {
    auto node = scheduled.extract(id);
    if (node.empty()) return;
    const Reminder& reminder = node.mapped();
    Log("notification: " + reminder.title + ": " + reminder.text);
    // Transient: the desktop shows it for a moment and keeps no list that would have to be cleared.
    if (!theDevice.contained)
        Launch({"notify-send", "--hint=int:transient:1", "--app-name=" + theDevice.appName, "--", reminder.title,
                reminder.text});
}

void Notifications::Cancel(int id) { scheduled.erase(id); }
void Notifications::ClearShown() {}

} // namespace engine
