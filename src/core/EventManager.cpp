/*
 * Sorts the server's events into one list for each known type and searches these lists by event
 * key or by id.
 */
#include "core/EventManager.h"

void EventManager::Deploy(const std::vector<EventState>& events) {
    // Each list is emptied first, so a new answer replaces the old one; events of a type without a
    // list are dropped.
    for (auto& [type, list] : lists) {
        list.clear();
        std::ranges::copy_if(events, std::back_inserter(list),
                             [=](const EventState& event) { return event.event_type == Number(type); });
    }
}

void EventManager::RemoveEvent(EventType type, int eventKey) {
    auto& list = lists.at(type);
    auto found = std::ranges::find(list, eventKey, &EventState::event_key);
    if (found != list.end()) list.erase(found);
}

const EventState* EventManager::Find(EventType type, int id) const {
    const auto& list = Events(type);
    auto found = std::ranges::find(list, id, &EventState::excute_id);
    // Points into the list, so it must not be kept across Deploy or RemoveEvent.
    return found == list.end() ? nullptr : &*found;
}
