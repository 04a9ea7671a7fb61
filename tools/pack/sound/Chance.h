#pragma once
#include <cstdint>
#include <string_view>

namespace sound {

// The small unevenness of playing by hand. The same seed always plays the same way.
class Chance {
public:
    explicit Chance(std::string_view seed) {
        for (char c : seed) state = (state ^ static_cast<uint8_t>(c)) * 1099511628211ull;
    }
    // Evenly between -1 and 1.
    float Next() {
        state = state * 6364136223846793005ull + 1442695040888963407ull;
        return static_cast<float>(static_cast<int32_t>(state >> 32)) / 2147483648.f;
    }

private:
    uint64_t state = 14695981039346656037ull;
};

} // namespace sound
