#pragma once
#include <utility>

#include "engine/task/Task.h"

// While one of these lives, the game asks the server on its own, not because of something the player did: when he is
// back in the app, or a day has begun. He neither waits nor is asked for what gets lost then, nor for what the answers
// ask next: requests, awaited callbacks and tasks take the mark along.
class Unasked {
public:
    explicit Unasked(bool is = true) : before(std::exchange(engine::taskMark, is)) {}
    ~Unasked() { engine::taskMark = before; }
    Unasked(const Unasked&) = delete;
    void operator=(const Unasked&) = delete;

    static bool IsOn() { return engine::taskMark; }

private:
    bool before;
};
