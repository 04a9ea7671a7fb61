/*
 * Carries the server's last told time forward by the game's clock, and from Update starts a new
 * day in Memory before it tells the watchers.
 */
#include "core/ServerClock.h"

#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/Unasked.h"

static std::vector<std::pair<Ref<Component>, Action>> watchers;

DateTime ServerClock::Now() {
    const PublicManager* hub = PublicManager::Existing();
    const ServerClock* clock = hub ? hub->serverClock : nullptr;
    if (!clock || clock->serverTime == DateTime()) return DateTime::FromTicks(DateTime::UtcNow().AddHours(9).Ticks());
    return clock->serverTime.AddSeconds(std::floor(theClock.Seconds() - clock->receivedAt));
}

int ServerClock::DeviceHour() { return DateTime::FromUnix(theClock.WallClock()).ToLocal().Hour(); }

std::optional<DateTime> ServerClock::Latest() const {
    if (serverTime == DateTime()) return {};
    // Counts from the request, as the server may have read its clock right then. Asked at 10,
    // received at 12 and now 15: Now() adds 3 seconds, this adds 6.
    return serverTime.AddSeconds(theClock.Seconds() - askedAt + 1); // it tells whole seconds
}

void ServerClock::Set(DateTime time, double asked) {
    serverTime = time;
    askedAt = asked;
    receivedAt = theClock.Seconds();
}

void ServerClock::WatchDay(Component& watcher, Action look) {
    std::erase_if(watchers, [](const auto& each) { return !each.first; });
    watchers.emplace_back(&watcher, std::move(look));
}

void ServerClock::Update() {
    if (serverTime == DateTime()) return;
    const DateTime before = std::exchange(day, Now().Date());
    // The first look has no day before it and does not count as a new one.
    const bool isNew = before != DateTime() && before != day;
    if (isNew) Memory::Instance().BeginDay();
    // The exchange stands first so that the flag is cleared on a new day too.
    if (!std::exchange(isBack, false) && !isNew) return;
    const Unasked byItself;
    // Goes through a copy, since a `look` may call WatchDay and change the list.
    for (const auto& [who, look] : std::vector(watchers))
        if (who && who->ActiveInTree()) look();
}

DateTime ServerClock::ConvertStringToDatetime(std::string_view text) {
    return DateTime::Parse(text, "yyyy/MM/dd HH:mm:ss").value_or(DateTime());
}
