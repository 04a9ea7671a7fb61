/*
 * Moves its node by speed each frame and puts it back at the start once it has drifted as far as
 * MoveX.
 */
#include "explore/VezezuBackgroundScroll.h"

template class engine::Kind<VezezuBackgroundScroll>;

void VezezuBackgroundScroll::Update() {
    const Vec2 next = GetNode().LocalPosition() + speed;
    GetNode().SetLocalPosition(next.x <= start.x + MoveX ? start : next);
}
