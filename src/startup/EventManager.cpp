/*
 * Keeps the events that the server has enabled, in one list for each type, and answers questions
 * about them through the ServerEvents hooks. GetEventListFromServer fetches them and notes the
 * server's day, and Deploy replaces the lists. Find and RemoveEvent work on these lists alone, so
 * a removal is not told to the server from here.
 */
#include "startup/EventManager.h"

#include "core/Above.h"
#include "core/PublicManager.h"
#include "core/ServerClock.h"
#include "net/Forms.h"
#include "net/HttpRequester.h"
#include "wire/Pages.h"

static const Fills seedItemIds(ServerEvents::SeedItemIds, [] {
    std::vector<int> ids;
    for (const EventState& event : EventManager::Instance().Events(EventManager::TYPE::Seed))
        ids.push_back(event.excute_id);
    return ids;
});
static const Fills seedKey(ServerEvents::GetEventKey_Seed,
                           [](int id) { return EventManager::Instance().GetEventKey_Seed(id); });
static const Fills removeSeed(ServerEvents::RemoveSeedEvent,
                              [](int key) { EventManager::Instance().RemoveEvent(EventManager::TYPE::Seed, key); });
static const Fills explorationOn(ServerEvents::IsItEnabledExploration,
                                 [](int id) { return EventManager::Instance().IsItEnabledExploration(id); });

static const Fills explorationKey(ServerEvents::GetEventKey_Explore,
                                  [](int id) { return EventManager::Instance().GetEventKey_Explore(id); });
static const Fills removeExploration(ServerEvents::RemoveExploreEvent, [](int key) {
    EventManager::Instance().RemoveEvent(EventManager::TYPE::Explore, key);
});

void EventManager::GetEventListFromServer(Action returnHandler) {
    // Nothing is requested while the noted day is still the server's today. The handler hears only
    // of a list that has just arrived, not of this early return or of a failed request.
    if (day == ServerClock::Now().DayCode()) return;
    PublicManager::Instance().m_HttpRequester->RequestForStructured<EventEnableListResult>(
        Pages::ajax_GetEventEnableList, OfPlayer(),
        Bound(this,
              [this, done = std::move(returnHandler)](EventEnableListResult& reply) {
                  // The day comes from the reply and is noted only on success, so after a failure
                  // the next call asks again.
                  day = reply.server_datetime.DayCode();
                  Deploy(reply.event_state_list);
                  if (done) done();
              }),
        [](int result) { Log(Format("no events: {0}", {result})); });
}

void EventManager::Deploy(const std::vector<EventState>& events) {
    for (auto& list : lists) list.clear();
    // Type 1 goes to lists[0] and type 2 to lists[1]; other types are left out.
    for (const EventState& event : events)
        if (event.event_type == 1 || event.event_type == 2) lists[size_t(event.event_type) - 1].push_back(event);
}

void EventManager::RemoveEvent(TYPE type, int eventKey) {
    auto& list = lists[Number(type)];
    // Looks for event_key, while Find goes by excute_id. A key that is not in the list changes
    // nothing.
    auto found = std::ranges::find(list, eventKey, &EventState::event_key);
    if (found != list.end()) list.erase(found);
}

const EventState* EventManager::Find(TYPE type, int id) const {
    const auto& list = Events(type);
    auto found = std::ranges::find(list, id, &EventState::excute_id);
    // Points into the list itself, so it must not be kept beyond the next Deploy or RemoveEvent.
    return found == list.end() ? nullptr : &*found;
}
