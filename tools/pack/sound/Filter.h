#pragma once
#include <algorithm>
#include <cmath>
#include <numbers>

namespace sound {

// One filter that gives the low, the middle and the high part of what runs through it.
class Filter {
public:
    Filter(float hertz, float sharpness, float rate = 44100) {
        const float g = std::tan(std::numbers::pi_v<float> * std::min(hertz, rate * 0.45f) / rate);
        damping = 1 / sharpness;
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
        a3 = g * a2;
    }
    void Feed(float in) {
        const float v3 = in - s2;
        band = a1 * s1 + a2 * v3;
        low = s2 + a2 * s1 + a3 * v3;
        s1 = 2 * band - s1;
        s2 = 2 * low - s2;
        high = in - damping * band - low;
        band *= damping; // the same loudness for every sharpness
    }
    float low = 0, band = 0, high = 0;

private:
    float damping, a1, a2, a3, s1 = 0, s2 = 0;
};

} // namespace sound
