#include "net/ServerTime.h"

#include "core/PublicManager.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"
#include "wire/records/ProfileRecords.h"

void SyncServerTime(std::function<void(bool, DateTime)> done) {
    PublicManager::Instance().m_HttpRequester->RequestForStructured<GetServerTimeResult>(
        Pages::ajax_GetServerTime, Form(),
        [done = std::move(done), asked = ServerClock::Now()](const GetServerTimeResult& reply) {
            // One that has waited while the device slept would bring yesterday back.
            if (!ServerClock::IsToday(asked)) return SyncServerTime(done);
            const bool ok = reply.result == 0;
            if (ok) PublicManager::Instance().serverClock->Set(reply.server_datetime);
            if (done) done(ok, ServerClock::Now());
        });
}
