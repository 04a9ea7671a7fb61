/*
 * Feeds delayed and immediate work through one queue: Drain moves the timed actions that are due
 * behind those already waiting, then runs the queue until it is empty or an action throws. The
 * lock covers only the queue, not the timed list.
 */
#include "engine/base/Dispatcher.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Guard.h"

namespace engine {

Dispatcher theDispatcher;

void Dispatcher::Enqueue(std::function<void()> action) {
    std::lock_guard guard(lock);
    actions.push_back(std::move(action));
}

void Dispatcher::EnqueueAfter(double seconds, std::function<void()> action) {
    double due = theClock.Seconds() + seconds;
    // Keeps the list sorted by due time, with equal times in the order they were added; Drain
    // relies on this to take a prefix.
    auto later = std::find_if(timed.begin(), timed.end(), [&](const Timed& t) { return t.due > due; });
    timed.insert(later, {due, std::move(action)});
}

void Dispatcher::Drain() {
    auto end = std::find_if(timed.begin(), timed.end(), [](const Timed& t) { return t.due > theClock.Seconds(); });
    for (auto t = timed.begin(); t != end; ++t) Enqueue(std::move(t->action));
    timed.erase(timed.begin(), end);

    while (true) {
        std::function<void()> action;
        {
            // Held only while taking the action out, so that the action itself can call Enqueue.
            std::lock_guard guard(lock);
            if (actions.empty()) return;
            action = std::move(actions.front());
            actions.pop_front();
        }
        bool finished = false;
        Guard(nullptr, "queued action", [&] {
            action();
            finished = true;
        });
        if (!finished) return;
    }
}

void Dispatcher::Clear() {
    std::deque<std::function<void()>> dropped; // outlives the lock: what they hold may enqueue as it goes
    std::vector<Timed> droppedTimed = std::move(timed);
    timed.clear();
    std::lock_guard guard(lock);
    dropped.swap(actions);
}

} // namespace engine
