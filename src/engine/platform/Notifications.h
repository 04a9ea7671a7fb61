#pragma once
#include <cstdint>
#include <map>
#include <string>

namespace engine {

// Reminders that the device shows at their time. The desktop shows them only while the game runs.
class Notifications {
public:
    struct Reminder {
        std::string title, text;
        int64_t time; // milliseconds since 1970, UTC
    };

    // The answer names the reminder, also for a later run of the game; no number is ever given twice.
    int Schedule(std::string title, std::string text, double seconds);
    // Of a reminder that is gone: nothing.
    void Cancel(int id);
    // Takes what has been shown off the screen; when the player comes back.
    void ClearShown();

    const std::map<int, Reminder>& Scheduled() const { return scheduled; }

private:
    void Fire(int id);

    std::map<int, Reminder> scheduled;
    int lastId = 0;
};

extern Notifications theNotifications;

} // namespace engine
