/*
 * Turns the layout's fields into one tween. PlayMovement picks the goal and the space it is
 * measured in; code may call it before Started, which then does not play again.
 */
#include "ui/MoveAnimationObject.h"

template class engine::Kind<MoveAnimationObject>;

void MoveAnimationObject::Fields(FieldList& f) {
    f("isLocalSpace", isLocalSpace)("isRelative", isRelative)("positionX", positionX)("positionY", positionY);
    f("moveTime", moveTime)("moveDelay", moveDelay)("easeType", easeType)("loopCount", loopCount);
    f("backAndForth", backAndForth)("isDestory", isDestory)("destoryTime", destoryTime)("isPlayOnStart", isPlayOnStart);
    Node* node = nullptr;
    f.Maybe("target", node);
    target = node;
}

void MoveAnimationObject::Started() {
    if (isPlayOnStart && !played) PlayMovement();
}

void MoveAnimationObject::PlayMovement() {
    Node& node = GetNode();
    played = true;
    Vec2 to{positionX, positionY};
    // A target is found by its world position, so it overrides isLocalSpace as well as isRelative.
    bool local = isLocalSpace && !target;
    if (target)
        to = target->WorldPosition();
    else if (isRelative)
        to += local ? node.LocalPosition() : node.WorldPosition();
    auto& tween = local ? TweenMove(node, to, moveTime) : TweenMoveWorld(node, to, moveTime);
    tween.Delay(moveDelay).Ease(easeType).Loops(loopCount, backAndForth);
    // Counts from now, delay included: with moveDelay 1 and moveTime 1, a destoryTime of 1.5 cuts
    // the way off halfway through its time.
    if (isDestory) node.DestroyAfter(destoryTime);
}
