/*
 * Counts the time since the cover began and derives both the fade and the flower's picture from
 * it.
 */
#include "ui/UILoadingCover.h"

template class engine::Kind<UILoadingCover>;

namespace {
constexpr float patience = 0.35f, coverFades = 0.2f, petalTime = 0.1f;
constexpr int petals = 8;
} // namespace

void UILoadingCover::Fields(FieldList& f) { f("veil", veil)("mark", mark)("flower", flower); }

void UILoadingCover::Created() { veil->alpha = mark->alpha = 0; }

void UILoadingCover::Update() {
    age += theClock.Delta();
    // Invisible for the first 0.35 seconds, then fading in over 0.2: at 0.45 the alpha is 0.5,
    // from 0.55 on it is 1.
    veil->alpha = mark->alpha = std::clamp((age - patience) / coverFades, 0.f, 1.f);
    const int now = static_cast<int>(age / petalTime) % petals;
    if (now == petal) return;
    petal = now;
    flower->SetSprite("loading_" + std::to_string(petal + 1));
}
