/*
 * Turns a share of the time into a share of the way. The order of the enumeration carries meaning:
 * behind Linear stand groups of three (in, out, in-out), so arithmetic on the value picks the
 * curve and its variant, and the names follow the same order.
 */
#include "engine/tween/Ease.h"

#include <array>
#include <cmath>

#include "engine/base/Geometry.h"

namespace engine {

namespace {
constexpr std::array<std::string_view, easeCount> names{
    "Linear",    "InSine",     "OutSine",      "InOutSine", "InQuad",    "OutQuad",    "InOutQuad", "InCubic",
    "OutCubic",  "InOutCubic", "InCirc",       "OutCirc",   "InOutCirc", "InBack",     "OutBack",   "InOutBack",
    "InElastic", "OutElastic", "InOutElastic", "InBounce",  "OutBounce", "InOutBounce"};

float Sine(float t) { return 1 - std::cos(t * pi / 2); }
float Quadratic(float t) { return t * t; }
float Cubic(float t) { return t * t * t; }
float Circ(float t) { return 1 - std::sqrt(1 - t * t); }
float Back(float t) { return t * t * (2.70158f * t - 1.70158f); }
float Elastic(float t) {
    // At 0 the wave itself would give about -0.0005, so the ends are returned as they are.
    if (t <= 0 || t >= 1) return t;
    return -std::exp2(10 * (t - 1)) * std::sin((t - 1.075f) * 2 * pi / 0.3f);
}
// Counted back from the end. Each arc is the same parabola, shifted and raised by `height` so that
// neighbours meet: at back = 1/2.75 the first gives 1, the second 0.25 + 0.75.
float Bounce(float t) {
    float back = 1 - t, height = 0.984375f;
    if (back < 1 / 2.75f)
        height = 0;
    else if (back < 2 / 2.75f)
        back -= 1.5f / 2.75f, height = 0.75f;
    else if (back < 2.5f / 2.75f)
        back -= 2.25f / 2.75f, height = 0.9375f;
    else
        back -= 2.625f / 2.75f;
    return 1 - (7.5625f * back * back + height);
}

// Each family is one curve that leaves slowly; the other two are made of it.
constexpr std::array<float (*)(float), 7> families{Sine, Quadratic, Cubic, Circ, Back, Elastic, Bounce};
} // namespace

float Eased(Ease ease, float t) {
    if (ease == Ease::Linear) return t;
    // OutBack is 14, so index is 13: 13 / 3 = 4 picks Back, 13 % 3 = 1 the way out.
    int index = static_cast<int>(ease) - 1;
    auto leave = families[index / 3];
    switch (index % 3) {
    case 0:
        return leave(t);
    case 1:
        return 1 - leave(1 - t);
    default:
        return t < 0.5f ? leave(2 * t) / 2 : 1 - leave(2 - 2 * t) / 2;
    }
}

Ease EaseNamed(std::string_view name) {
    for (int i = 0; i < easeCount; ++i)
        if (names[i] == name) return static_cast<Ease>(i);
    return Ease::OutQuad;
}

std::string_view EaseName(Ease ease) { return names[static_cast<int>(ease)]; }

} // namespace engine
