#include "net/ServerTime.h"

#include "core/PublicManager.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"
#include "wire/records/ProfileRecords.h"

static constexpr double oldest = 20; // seconds

void SyncServerTime(std::function<void(bool, DateTime)> done) {
    HttpRequester& requester = *PublicManager::Instance().m_HttpRequester;
    requester.RequestForStructured<GetServerTimeResult>(
        Pages::ajax_GetServerTime, Form(),
        [&requester, done = std::move(done), day = ServerClock::Now()](const GetServerTimeResult& reply) {
            const double asked = requester.AskedAt();
            // An old answer would set the clock back, and one from before midnight begin the day twice.
            if (theClock.Seconds() - asked > oldest || !ServerClock::IsToday(day)) return SyncServerTime(done);
            const bool ok = reply.result == 0;
            if (ok) PublicManager::Instance().serverClock->Set(reply.server_datetime, asked);
            if (done) done(ok, ServerClock::Now());
        });
}
