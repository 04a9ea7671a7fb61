#pragma once
#include <deque>
#include <functional>
#include <mutex>
#include <vector>

namespace engine {

// Work for the main thread, from any thread.
class Dispatcher {
public:
    void Enqueue(std::function<void()> action);
    // Not before `seconds` of engine time have passed. Main thread only.
    void EnqueueAfter(double seconds, std::function<void()> action);

    // Runs what is due, in order; once a frame, on the main thread. What an action enqueues still runs in the same
    // drain. An action that throws is logged and ends the drain; the rest follows in the next one.
    void Drain();
    // Forgets everything that still waits.
    void Clear();

private:
    struct Timed {
        double due;
        std::function<void()> action;
    };
    std::mutex lock;
    std::deque<std::function<void()>> actions;
    std::vector<Timed> timed;
};

extern Dispatcher theDispatcher;

} // namespace engine
