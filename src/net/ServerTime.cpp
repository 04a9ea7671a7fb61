#include "net/ServerTime.h"

#include "core/PublicManager.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"
#include "wire/records/ProfileRecords.h"

static constexpr double oldest = 20; // seconds; what comes later would set the clock back

void SyncServerTime(std::function<void(bool, DateTime)> done) {
    PublicManager::Instance().m_HttpRequester->RequestForStructured<GetServerTimeResult>(
        Pages::ajax_GetServerTime, Form(),
        [done = std::move(done), asked = theClock.Seconds()](const GetServerTimeResult& reply) {
            if (theClock.Seconds() - asked > oldest) return SyncServerTime(done);
            const bool ok = reply.result == 0;
            if (ok) PublicManager::Instance().serverClock->Set(reply.server_datetime, asked);
            if (done) done(ok, ServerClock::Now());
        });
}
