/*
 * Keeps the running tweens and moves them on in Step. Advance turns the time passed into a round
 * and a share of it, eases the share and hands it to the tween's callback. The functions at the
 * end join a getter and a setter of a node to such a callback. Kill only marks, and Step erases
 * what is marked after its loop, so callbacks may add and kill tweens while it runs.
 */
#include "engine/tween/Tween.h"

#include <algorithm>

#include "engine/base/Guard.h"
#include "engine/scene/Node.h"

namespace engine {

Tweens theTweens;

Tween& Tweens::Add(Node& target, float seconds, std::function<void(float, bool)> apply) {
    // Each tween has its own allocation, so the reference returned here and the one Step holds
    // stay good when a callback makes the list grow.
    auto& tween = *tweens.emplace_back(std::make_unique<Tween>());
    tween.target = &target;
    tween.duration = seconds;
    tween.apply = std::move(apply);
    return tween;
}

void Tweens::Kill(const Node& target) {
    for (auto& tween : tweens)
        if (tween->target == &target) tween->killed = true;
}

void Tweens::Pause(const Node& target, bool on) {
    for (auto& tween : tweens)
        if (tween->target == &target) tween->paused = on;
}

void Tweens::Step(float seconds) {
    // What callbacks add begins in the next frame.
    for (size_t i = 0, count = tweens.size(); i < count; ++i) {
        Tween& tween = *tweens[i];
        // The callbacks hold the node by plain reference, so they must not run once it is gone.
        if (!tween.target) tween.killed = true;
        if (!tween.killed && !tween.paused) Guard(nullptr, "tween", [&] { Advance(tween, seconds); });
    }
    std::erase_if(tweens, [](auto& tween) { return tween->killed; });
}

void Tweens::Advance(Tween& tween, float seconds) {
    if (tween.wait > 0) {
        tween.wait -= seconds;
        if (tween.wait > 0) return;
        // What the delay leaves of this step counts for the way: a wait of 0.1 and a step of 0.25
        // pass on 0.15.
        seconds = -tween.wait;
    }
    tween.passed += seconds;
    // Without a duration the rounds count as done at once, which also avoids dividing by zero.
    float rounds = tween.duration > 0 ? tween.passed / tween.duration : static_cast<float>(std::max(tween.loops, 1));
    bool ended = tween.loops >= 0 && rounds >= static_cast<float>(std::max(tween.loops, 1));
    // At the end the last round is held at its full share, however far the step overshot. Two
    // rounds with yoyo end in round 1, whose share turns to 0: back at the start.
    int round = ended ? std::max(tween.loops, 1) - 1 : static_cast<int>(rounds);
    float share = ended ? 1 : rounds - static_cast<float>(round);
    // Odd rounds run backwards, so the endless case below takes off rounds in pairs; dropping a
    // single one would flip the direction.
    if (tween.yoyo && round % 2) share = 1 - share;
    // Endless loops keep their count small, so that precision lasts.
    if (tween.loops < 0 && tween.duration > 0 && round >= 2) tween.passed -= 2 * tween.duration * float(round / 2);

    if (ended) tween.killed = true; // before the callback, which may look for it or kill this node's tweens
    // The start value is read here, after the delay, and just once.
    if (!std::exchange(tween.begun, true)) tween.apply(0, true);
    tween.apply(Eased(tween.curve, share), false);
    if (ended && tween.done) std::exchange(tween.done, nullptr)();
}

Tween& TweenMove(Node& node, Vec2 to, float seconds) {
    return TweenValue<Vec2>(
        node, [&] { return node.LocalPosition(); }, [&](Vec2 at) { node.SetLocalPosition(at); }, to, seconds);
}
Tween& TweenMoveX(Node& node, float to, float seconds) {
    // The other coordinate is read afresh at each step, so TweenMoveX and TweenMoveY can run on
    // one node together.
    return TweenValue<float>(
        node, [&] { return node.LocalPosition().x; },
        [&](float x) { node.SetLocalPosition({x, node.LocalPosition().y}); }, to, seconds);
}
Tween& TweenMoveY(Node& node, float to, float seconds) {
    return TweenValue<float>(
        node, [&] { return node.LocalPosition().y; },
        [&](float y) { node.SetLocalPosition({node.LocalPosition().x, y}); }, to, seconds);
}
Tween& TweenMoveWorld(Node& node, Vec2 to, float seconds) {
    return TweenValue<Vec2>(
        node, [&] { return node.WorldPosition(); }, [&](Vec2 at) { node.SetWorldPosition(at); }, to, seconds);
}
Tween& TweenScale(Node& node, Vec2 to, float seconds) {
    return TweenValue<Vec2>(node, [&] { return node.Scale(); }, [&](Vec2 scale) { node.SetScale(scale); }, to, seconds);
}
Tween& TweenRotate(Node& node, float to, float seconds) {
    return TweenValue<float>(
        node, [&] { return node.Rotation(); }, [&](float angle) { node.SetRotation(angle); }, to, seconds);
}
Tween& TweenAlpha(Node& node, float to, float seconds) {
    return TweenValue<float>(
               node, [&] { return node.alpha; }, [&](float alpha) { node.alpha = alpha; }, to, seconds)
        .Ease(Ease::Linear);
}

Tween& TweenShake(Node& node, float strength, float seconds, int vibrato, bool fadeOut) {
    // Two waves whose lengths have no common measure look random and need no dice.
    return theTweens
        .Add(node, seconds,
             [=, &node, rest = Vec2{}](float share, bool first) mutable {
                 if (first) rest = node.LocalPosition();
                 float phase = share * seconds * static_cast<float>(vibrato) * 2 * pi;
                 // No reach at the end puts the node back exactly on `rest`, even without fading.
                 // The linear curve keeps the waves even.
                 float reach = share >= 1 ? 0 : fadeOut ? strength * (1 - share) : strength;
                 node.SetLocalPosition(rest + Vec2{std::sin(phase), std::sin(phase * 1.618f + 1)} * reach);
             })
        .Ease(Ease::Linear);
}

} // namespace engine
