#include "net/ServerTime.h"

#include "core/PublicManager.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"
#include "wire/records/ProfileRecords.h"

void SyncServerTime(std::function<void(bool, DateTime)> done) {
    HttpRequester& requester = *PublicManager::Instance().m_HttpRequester;
    requester.RequestForStructured<GetServerTimeResult>(
        Pages::ajax_GetServerTime, Form(),
        [&requester, done = std::move(done), day = ServerClock::Now()](const GetServerTimeResult& reply) {
            // An answer from before midnight would begin the day twice.
            if (!ServerClock::IsToday(day)) return SyncServerTime(done);
            const bool ok = reply.result == 0;
            if (ok) PublicManager::Instance().serverClock->Set(reply.server_datetime, requester.AskedAt());
            if (done) done(ok, ServerClock::Now());
        });
}
