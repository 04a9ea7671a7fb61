/*
 * Starts a move and a scaling side by side, and a task that ends both, counted from the enabling.
 */
#include "ui/HarvestAnimation.h"

template class engine::Kind<HarvestAnimation>;

void HarvestAnimation::Fields(FieldList& f) {
    f("disableObject", disableObject)("easeType", easeType)("time", time)("destoryTime", destoryTime);
}

void HarvestAnimation::Enabled() {
    Node& node = GetNode();
    node.SetScale(0.25f);
    // The rise counts from where the node stands now, so whoever shows it again places it first.
    TweenMoveWorld(node, node.WorldPosition() + Vec2{0, 150}, time).Ease(easeType);
    TweenScale(node, {0.5f, 0.5f}, time).Ease(easeType);
    Start(End());
}

Task HarvestAnimation::End() {
    co_await Seconds(destoryTime);
    // If time is longer than destoryTime, the tweens still run here and would undo the scale of 0.
    engine::theTweens.Kill(GetNode());
    GetNode().SetScale(0);
    if (disableObject) GetNode().SetActive(false);
}
