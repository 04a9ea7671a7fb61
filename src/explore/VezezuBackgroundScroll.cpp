#include "explore/VezezuBackgroundScroll.h"

static const Kind<VezezuBackgroundScroll> kind("VezezuBackgroundScroll");

void VezezuBackgroundScroll::Update() {
    const Vec2 next = GetNode().LocalPosition() + speed;
    GetNode().SetLocalPosition(next.x <= start.x + MoveX ? start : next);
}
