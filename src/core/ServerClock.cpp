#include "core/ServerClock.h"

#include "core/PartOf.h"
#include "core/PublicManager.h"
#include "net/HttpRequester.h"
#include "net/Pages.h"
#include "net/records/ProfileRecords.h"

static const PartOf<PublicManager, ServerClock> part(&PublicManager::serverClock);

DateTime ServerClock::Now() {
    const PublicManager* hub = PublicManager::Existing();
    const ServerClock* clock = hub ? hub->serverClock : nullptr;
    if (!clock || !clock->isUpdate) return DateTime::FromTicks(DateTime::UtcNow().AddHours(9).Ticks());
    return clock->serverTime.AddSeconds(std::floor(theClock.Seconds() - clock->receivedAt));
}

int ServerClock::DeviceHour() { return DateTime::Now().Hour(); }

void ServerClock::SyncServerTime(TimeDone resultHandler) {
    isUpdate = false;
    PublicManager::Instance().m_HttpRequester->RequestForStructured<GetServerTimeResult>(
        Pages::ajax_GetServerTime, Form(),
        Bound(this, [this, done = std::move(resultHandler)](const GetServerTimeResult& reply) {
            const bool ok = reply.result == 0;
            if (ok) {
                serverTime = reply.server_datetime;
                receivedAt = theClock.Seconds();
                isUpdate = true;
            }
            if (done) done(ok, ok ? serverTime : DateTime::Now());
        }));
}

DateTime ServerClock::ConvertStringToDatetime(std::string_view text) {
    return DateTime::Parse(text, "yyyy/MM/dd HH:mm:ss").value_or(DateTime());
}
