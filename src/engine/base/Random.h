#pragma once
#include <cstdint>
#include <random>
#include <utility>

namespace engine {

// The one source of chance. Seeded from the machine in the real program, by hand in tests.
class Random {
public:
    void Seed(uint64_t seed) { generator.seed(seed); }
    void SeedFromDevice() { generator.seed((uint64_t{std::random_device{}()} << 32) ^ std::random_device{}()); }

    // Both ends included.
    int Int(int from, int to);
    float Float(float from, float to);

    template <class List>
    void Shuffle(List& list) {
        for (int i = static_cast<int>(list.size()) - 1; i > 0; --i) std::swap(list[i], list[Int(0, i)]);
    }

private:
    std::mt19937_64 generator;
};

extern Random theRandom;

} // namespace engine
