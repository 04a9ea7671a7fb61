#pragma once
#include "core/Game.h"

// Keeps its node gently alive: breathing, swaying, hopping now and then, or turning round.
class IdleMotion : public Component {
public:
    void Fields(FieldList& f) override;
    void Started() override;
    void Update() override;

private:
    float breath = 0;        // share by which it grows and sinks, from its pivot
    float pulse = 0;         // share by which it grows and shrinks all round
    float sway = 0;          // degrees to each side
    float period = 2.4f;     // seconds of one breath
    float turn = 0;          // degrees a second
    float hop = 0;           // how high it jumps
    float hopEvery = 5;      // seconds
    float begin = 0;         // seconds that have passed already
    float scatter = 0;       // up to so many more, drawn anew, so that neighbours move each in their own time
    Vec2 place, scale{1, 1}; // at rest
    double passed = 0;       // the garden may stay open for days
};
