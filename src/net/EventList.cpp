#include "net/EventList.h"

#include "core/EventManager.h"
#include "core/PublicManager.h"
#include "core/ServerClock.h"
#include "net/Forms.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"

void GetEventListFromServer(Action returnHandler) {
    if (EventManager::Instance().day == ServerClock::Now().DayCode()) return;
    PublicManager::Instance().m_HttpRequester->RequestForStructured<EventEnableListResult>(
        Pages::ajax_GetEventEnableList, OfPlayer(),
        [done = std::move(returnHandler)](const EventEnableListResult& reply) {
            EventManager& events = EventManager::Instance();
            events.day = reply.server_datetime.DayCode();
            events.Deploy(reply.event_state_list);
            if (done) done();
        },
        [](int result) { Log(Format("no events: {0}", {result})); });
}
