#pragma once
#include <functional>
#include <vector>

// One part of what the start reads from the server into Memory.
struct PlayerStateStep {
    using Answer = std::function<void()>;

    void (*load)(Answer done, Answer failed);
    int numbersBefore = 1, numbersAfter = 0; // steps counted on the title's line
    // A refusal has been explained already; still wants words; or does no harm, for the garden opens without.
    enum Refusal { Explained, Unexplained, Harmless } refusal = Explained;
    bool (*isWanted)() = nullptr; // empty: always
};

// In their order: later ones rely on what earlier ones have read.
extern const std::vector<PlayerStateStep> playerState;
