/*
 * Computes the pose of each frame afresh from the time passed and the pose at rest, so that no
 * error adds up. Started takes the rest pose and the first phase; Update writes from them.
 */
#include "ui/IdleMotion.h"

template class engine::Kind<IdleMotion>;

void IdleMotion::Fields(FieldList& f) {
    f("breath", breath)("pulse", pulse)("sway", sway)("period", period)("turn", turn);
    f("hop", hop)("hopEvery", hopEvery)("begin", begin)("scatter", scatter);
}

void IdleMotion::Started() {
    place = GetNode().Position();
    scale = GetNode().Scale();
    passed = begin + (scatter > 0 ? theRandom.Float(0, scatter) : 0);
}

void IdleMotion::Update() {
    passed += theClock.Delta();
    // The remainder is taken in double and only then cut to float, so the phase stays fine after
    // days.
    auto since = [this](float round) { return static_cast<float>(std::fmod(passed, round)); };
    Node& node = GetNode();
    // Turning excludes all other motions. At 90 degrees a second a round lasts 4 seconds, so after
    // 5 seconds the angle is 90.
    if (turn != 0) return node.SetRotation(since(360 / turn) * turn);

    constexpr float circle = 2 * engine::pi;
    const float wave = std::sin(since(period) / period * circle);
    float stretch = breath * wave;
    if (hop > 0) {
        // Crouches, leaps, and lands softly.
        constexpr float crouch = 0.18f, flight = 0.42f, landing = 0.2f;
        const float at = since(hopEvery);
        const float up = (at - crouch) / flight;
        // A parabola: 0 at take-off and landing, 1 halfway through the flight, where up is 0.5.
        const float height = up > 0 && up < 1 ? 4 * up * (1 - up) : 0;
        node.SetPosition(place + Vec2{0, hop * height});
        if (at < crouch)
            stretch = -0.12f * std::sin(at / crouch * circle / 4);
        else if (up < 1)
            stretch = 0.08f * (1 - height);
        else if (at < crouch + flight + landing)
            stretch = -0.1f * std::sin((at - crouch - flight) / landing * circle / 2);
    }
    if (breath > 0 || hop > 0) node.SetScale(Vec2{scale.x * (1 - stretch), scale.y * (1 + stretch)});
    // Written after the stretch and in its place, so a pulse overrides the scale of breath and
    // hop.
    if (pulse > 0) node.SetScale(scale * (1 + pulse * wave));
    // A full swing to both sides takes two periods.
    if (sway != 0) node.SetRotation(sway * std::sin(since(2 * period) / period * circle / 2));
}
