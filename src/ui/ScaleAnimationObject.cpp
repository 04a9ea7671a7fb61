/*
 * Plays one scale tween between two sizes. Started launches it unless the layout waits to be asked
 * or code has already played it.
 */
#include "ui/ScaleAnimationObject.h"

template class engine::Kind<ScaleAnimationObject>;

void ScaleAnimationObject::Fields(FieldList& f) {
    f("toScale", toScale)("fromScale", fromScale)("time", time)("delay", delay)("easeType", easeType);
    f("loopCount", loopCount)("backAndForth", backAndForth)("isDonPlayStart", isDonPlayStart);
    f("isDestory", isDestory)("destoryTime", destoryTime);
}

void ScaleAnimationObject::Started() {
    if (!isDonPlayStart && !played) Play();
}

void ScaleAnimationObject::PlayWithCallback(Action callback) {
    Node& node = GetNode();
    played = true;
    // Set at once, so the node stands at fromScale during the delay, too.
    node.SetScale(fromScale);
    TweenScale(node, toScale, time)
        .Delay(delay)
        .Ease(easeType)
        .Loops(loopCount, backAndForth)
        .Then(std::move(callback));
    // Not tied to the tween: a destoryTime shorter than delay plus time takes the node away before
    // toScale is reached.
    if (isDestory) node.DestroyAfter(destoryTime);
}
