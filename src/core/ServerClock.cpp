#include "core/ServerClock.h"

#include "core/PartOf.h"
#include "core/PublicManager.h"

template class PartOf<&PublicManager::serverClock>;

DateTime ServerClock::Now() {
    const PublicManager* hub = PublicManager::Existing();
    const ServerClock* clock = hub ? hub->serverClock : nullptr;
    if (!clock || !clock->isUpdate) return DateTime::FromTicks(DateTime::UtcNow().AddHours(9).Ticks());
    return clock->serverTime.AddSeconds(std::floor(theClock.Seconds() - clock->receivedAt));
}

int ServerClock::DeviceHour() { return DateTime::Now().Hour(); }

void ServerClock::Set(DateTime time) {
    serverTime = time;
    receivedAt = theClock.Seconds();
    isUpdate = true;
}

DateTime ServerClock::ConvertStringToDatetime(std::string_view text) {
    return DateTime::Parse(text, "yyyy/MM/dd HH:mm:ss").value_or(DateTime());
}
