#pragma once
#include <functional>
#include <vector>

// One part of what the start reads from the server into Memory.
struct PlayerStateStep {
    using Answer = std::function<void()>;

    void (*load)(Answer done, Answer failed);
    // When the title's line counts on: as the step begins, when it has been done, or both.
    enum Count { Uncounted = 0, CountBefore = 1, CountAfter = 2, CountBoth = 3 } count = CountBefore;
    // What `failed` means to the start.
    enum Refusal {
        Explained,   // it ends; `load` has told the player why
        Unexplained, // it ends, and he is told now
        Harmless     // it goes on without this part
    } refusal = Explained;
    bool (*isWanted)() = nullptr; // empty: always
};

// In their order: later ones rely on what earlier ones have read.
extern const std::vector<PlayerStateStep> playerState;
