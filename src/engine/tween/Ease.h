#pragma once
#include <string_view>

namespace engine {

enum class Ease {
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InCirc,
    OutCirc,
    InOutCirc,
    InBack,
    OutBack,
    InOutBack,
    InElastic,
    OutElastic,
    InOutElastic,
    InBounce,
    OutBounce,
    InOutBounce
};

// From 0 to 1, with `t` from 0 to 1; some swing beyond on the way.
float Eased(Ease ease, float t);
// By its name ("OutBack"); OutQuad for an unknown one.
Ease EaseNamed(std::string_view name);
std::string_view EaseName(Ease ease);
inline constexpr int easeCount = static_cast<int>(Ease::InOutBounce) + 1;

} // namespace engine
