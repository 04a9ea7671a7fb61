#pragma once
#include "core/MonoSingleton.h"
#include "wire/records/ProfileRecords.h"

// The events that the game server has switched on: seeds and explorations that exist only while theirs runs. Empty
// until the server has been asked (net/EventList.h).
class EventManager : public MonoSingleton<EventManager> {
public:
    void SceneLoaded(const std::string&) override { until = {}; }
    void Deploy(const std::vector<EventState>& events);
    DateTime until; // by the server's time, the lists hold; the minimum date when they are to be asked for anew

    // By the id of what an event switches on. Keys go into the requests that use the event; 0 without one.
    bool IsItEventSeed(int id) const { return Find(EventType::Seed, id) != nullptr; }
    bool IsItEnabledExploration(int id) const { return Find(EventType::Exploration, id) != nullptr; }
    int GetEventKey_Seed(int id) const { return KeyOf(Find(EventType::Seed, id)); }
    int GetEventKey_Explore(int id) const { return KeyOf(Find(EventType::Exploration, id)); }
    const std::vector<EventState>& Events(EventType type) const { return lists.at(type); }
    // It has been used.
    void RemoveEvent(EventType type, int eventKey);

private:
    const EventState* Find(EventType type, int id) const;
    static int KeyOf(const EventState* event) { return event ? event->event_key : 0; }

    std::map<EventType, std::vector<EventState>> lists{{EventType::Seed, {}}, {EventType::Exploration, {}}};
};
