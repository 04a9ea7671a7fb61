#pragma once
#include <vector>

#include "engine/render/DrawList.h"

namespace engine {

// What an emitter gives off. Pairs are the least and the most of what chance picks. Angles are degrees against the
// clock, 0 to the right.
struct ParticleStyle {
    std::vector<SpritePtr> sprites; // one by chance; none: nothing is drawn
    float rate = 0;                 // a second, all the while
    int burst = 0;                  // at once, at each start
    float duration = 0;             // seconds after which it gives off no more; 0: never ends
    int most = 500;                 // alive at a time

    Vec2 area; // the rectangle, around the emitter's place, in which they begin
    Vec2 life{1, 1};
    Vec2 speed{100, 100};
    float angle = 90, spread = 360;
    Vec2 gravity;                 // added to the speed each second
    float drag = 0;               // share of the speed lost each second
    float sway = 0, swayTime = 2; // to and fro across, like a falling leaf: how far, and how long for once

    Vec2 size{1, 1};                     // of the sprite's own
    Vec2 grow{1, 1};                     // factor at the beginning and at the end of its life
    Vec2 turn, spin;                     // degrees at the beginning, and a second
    bool along = false;                  // the sprite's right side points where it flies
    Color from, to;                      // over its life
    float fadeIn = 0.1f, fadeOut = 0.3f; // shares of its life
};

// An emitter and what it has given off, in its own plane.
class Particles {
public:
    ParticleStyle style;
    bool emitting = true;

    // Everything anew; `ahead` seconds have passed already, so that snow does not begin with an empty sky.
    void Start(float ahead = 0);
    void Step(float seconds);
    void Draw(DrawList& list, const Affine& toWorld, float alpha, Color tint = {});

    size_t Count() const { return alive.size(); }
    // Its duration is over, or it only had a burst, and the last particle is gone.
    bool Finished() const;

private:
    struct Particle {
        Vec2 place, speed;
        float age, life, size, turn, spin, swayStart;
        int sprite; // of the style's
    };
    void Emit();

    std::vector<Particle> alive;
    std::vector<Quad> quads;
    float age = 0, due = 0;
    bool started = false;
};

} // namespace engine
