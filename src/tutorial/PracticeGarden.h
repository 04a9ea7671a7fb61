#pragma once
#include "core/Player.h"

// The first steps are played with a garden that is good for nothing else. While this lives, the player owns no more
// than what he is given there; then he has his own things again.
class PracticeGarden {
public:
    PracticeGarden() {
        other.isPractice = true;
        Exchange();
    }
    ~PracticeGarden() { Exchange(); }
    PracticeGarden(const PracticeGarden&) = delete;
    PracticeGarden& operator=(const PracticeGarden&) = delete;

private:
    void Exchange();
    Player other;
};
