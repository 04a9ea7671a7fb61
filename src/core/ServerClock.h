#pragma once
#include "core/Game.h"

// The game server's time, by which days change, events run and passes expire. Until the server has told it the
// device's clock moved to UTC+9 stands in. How long something takes is counted in universal time, DateTime::UtcNow();
// the device's own time says nothing but the hour that the player sees.
class ServerClock : public Component {
public:
    static DateTime Now();
    // An answer may come a day after its request. What counts by the day notes when it asked, and looks.
    static bool IsToday(const DateTime& time) { return time.SameDay(Now()); }
    // What is left of so many seconds that began at a time of the server's.
    static int SecondsLeft(int seconds, const DateTime& begun) {
        return std::clamp(seconds - static_cast<int>(Now().SecondsSince(begun)), 0, seconds);
    }
    // For whoever shows something of a day: `look` is called when another one has begun, and when the player is back in
    // the app. Not while the component is switched off: it looks by itself when it is opened.
    static void WatchDay(Component& watcher, Action look);
    // The hour of the device, by which the garden's day and night go.
    static int DeviceHour();
    // The latest that the server's own clock can show by now. None until it has told its time.
    std::optional<DateTime> Latest() const;
    // The server's time, as it has just been received; it was asked for at `asked`, in seconds of the game's clock.
    void Set(DateTime time, double asked);
    // From "yyyy/MM/dd HH:mm:ss"; the minimum date for anything else.
    static DateTime ConvertStringToDatetime(std::string_view text);

    void Update() override;
    void AppPaused(bool paused) override { isBack |= !paused; }

private:
    DateTime serverTime;                // as it was received; never before that
    double askedAt = 0, receivedAt = 0; // seconds of the game's clock
    DateTime day;                       // when the watchers looked last
    bool isBack = false;                // the player, since then
};
