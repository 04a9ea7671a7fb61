#include "core/EventManager.h"

void EventManager::Deploy(const std::vector<EventState>& events) {
    for (auto& list : lists) list.clear();
    for (const EventState& event : events)
        if (event.event_type == 1 || event.event_type == 2) lists[size_t(event.event_type) - 1].push_back(event);
}

void EventManager::RemoveEvent(TYPE type, int eventKey) {
    auto& list = lists[Number(type)];
    auto found = std::ranges::find(list, eventKey, &EventState::event_key);
    if (found != list.end()) list.erase(found);
}

const EventState* EventManager::Find(TYPE type, int id) const {
    const auto& list = Events(type);
    auto found = std::ranges::find(list, id, &EventState::excute_id);
    return found == list.end() ? nullptr : &*found;
}
