/*
 * Keeps EventManager's list of running events fresh: a call past the stored deadline asks the
 * server, and the answer sets a new deadline and deploys the new list.
 */
#include "net/EventList.h"

#include "core/EventManager.h"
#include "core/PublicManager.h"
#include "core/ServerClock.h"
#include "net/Forms.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"

void GetEventListFromServer(Action returnHandler) {
    // While the list still holds, the handler is dropped uncalled.
    if (ServerClock::Now() < EventManager::Instance().until) return;
    PublicManager::Instance().m_HttpRequester->RequestForStructured<EventEnableListResult>(
        Pages::ajax_GetEventEnableList, OfPlayer(),
        [done = std::move(returnHandler)](const EventEnableListResult& reply) {
            EventManager& events = EventManager::Instance();
            // Nobody says when the next seed begins to whoever has used this week's.
            events.until = std::min(reply.server_datetime.Date().AddDays(1), reply.server_datetime.AddHours(1));
            // An answer of 23:30 holds until midnight at most; an event with 600 seconds left cuts
            // that to 23:40.
            for (const EventState& event : reply.event_state_list)
                events.until = std::min(events.until, reply.server_datetime.AddSeconds(event.left_enable_end_time));
            events.Deploy(reply.event_state_list);
            if (done) done();
        },
        [](int result) { Log(Format("no events: {0}", {result})); });
}
