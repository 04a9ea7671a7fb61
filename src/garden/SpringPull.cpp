/*
 * Moves its node sideways with a finger, ever more stiffly, and lets it swing back to x = 0 on
 * release.
 */
#include "garden/SpringPull.h"

template class engine::Kind<SpringPull>;

void SpringPull::DragBegin(const Pointer&) {
    // A swing still running would fight the finger over the position.
    engine::theTweens.Kill(GetNode());
    finger = 0;
}

void SpringPull::Drag(const Pointer& pointer) {
    finger += pointer.delta.x;
    // Nears reach without getting there: with a reach of 150, a pull of 150 moves it 75 and one of
    // 450 moves it 112.5. The sign of the pull is kept.
    GetNode().SetPosition({reach * finger / (reach + std::abs(finger)), 0});
}

void SpringPull::DragEnd(const Pointer&) { TweenMoveX(GetNode(), 0, 0.9f).Ease(Ease::OutElastic); }

void SpringPull::Disabled() {
    // Without this, a node switched off in mid-swing could come back standing aside.
    engine::theTweens.Kill(GetNode());
    GetNode().SetPosition({0, 0});
}
