#pragma once
#include <utility>

// What the player has: currencies, things, creatures, pictures. The rules that change it say so here, and whoever shows
// some of it looks each frame whether to show it anew:
//
//     if (belongings.HaveChanged()) ShowCounts();
class Belongings {
public:
    static void Changed() { ++changes; }
    // Since it was asked last; the first answer is yes.
    bool HaveChanged() { return std::exchange(seen, changes) != changes; }

private:
    static inline unsigned changes = 1;
    unsigned seen = 0;
};
