#include "engine/base/Random.h"

namespace engine {

Random theRandom;

// Written out because the standard's distributions differ between libraries, and a seeded run must not.
int Random::Int(int from, int to) {
    if (to <= from) return from;
    uint64_t span = static_cast<uint64_t>(int64_t{to} - from) + 1;
    uint64_t limit = UINT64_MAX - UINT64_MAX % span, drawn;
    do drawn = generator();
    while (drawn >= limit);
    return static_cast<int>(from + static_cast<int64_t>(drawn % span));
}

float Random::Float(float from, float to) {
    constexpr float steps = 1 << 24;
    return from + (to - from) * (static_cast<float>(generator() >> 40) / (steps - 1));
}

} // namespace engine
