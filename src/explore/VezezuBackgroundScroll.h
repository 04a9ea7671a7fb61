#pragma once
#include "core/Game.h"

// A layer of the background that drifts by, and begins again after a while.
class VezezuBackgroundScroll : public Component {
public:
    void Fields(FieldList& f) override { f("speed", speed)("MoveX", MoveX); }
    void Started() override { start = GetNode().LocalPosition(); }
    void Update() override;

private:
    Vec2 speed;         // of each frame
    float MoveX = -750; // so far to the left of its start it jumps back
    Vec2 start;
};
