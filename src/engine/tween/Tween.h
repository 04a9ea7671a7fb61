#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/tween/Ease.h"

namespace engine {

class Node;

// One value on its way. Starts from what the value is when the way begins (after the delay), runs on while its node is
// inactive, and ends with the node. Options are set in the same expression that makes it:
//     TweenScale(icon, {1, 1}, 0.3f).Ease(Ease::OutBack).Delay(0.5f).Then(Bound(this, &Thing::Shown));
class Tween {
public:
    Tween& Ease(engine::Ease ease) { return curve = ease, *this; }
    Tween& Delay(float seconds) { return wait = seconds, *this; }
    // -1 goes on for ever; `back` runs every second round backwards.
    Tween& Loops(int count, bool back = true) { return loops = count, yoyo = back, *this; }
    // Not called when the tween is killed.
    Tween& Then(std::function<void()> call) { return done = std::move(call), *this; }

private:
    friend class Tweens;
    Ref<Node> target;
    std::function<void(float, bool)> apply; // share of the way, and whether this is the first step
    engine::Ease curve = engine::Ease::OutQuad;
    float duration = 0, wait = 0, passed = 0;
    int loops = 1;
    bool yoyo = false, begun = false, killed = false, paused = false;
    std::function<void()> done;
};

class Tweens {
public:
    // `apply(share, first)`: reads the start value when `first`, then sets the value for that share of the way.
    Tween& Add(Node& target, float seconds, std::function<void(float, bool)> apply);
    void Kill(const Node& target);
    void Pause(const Node& target, bool on);
    void Step(float seconds);
    size_t Count() const { return tweens.size(); }

private:
    void Advance(Tween& tween, float seconds);
    std::vector<std::unique_ptr<Tween>> tweens;
};

extern Tweens theTweens;

Tween& TweenMove(Node& node, Vec2 localPosition, float seconds);
Tween& TweenMoveX(Node& node, float localX, float seconds);
Tween& TweenMoveY(Node& node, float localY, float seconds);
Tween& TweenMoveWorld(Node& node, Vec2 worldPosition, float seconds);
Tween& TweenScale(Node& node, Vec2 scale, float seconds);
Tween& TweenRotate(Node& node, float degrees, float seconds);
Tween& TweenAlpha(Node& node, float alpha, float seconds);
// Trembles around where it stands, `vibrato` times a second, and comes to rest there.
Tween& TweenShake(Node& node, float strength, float seconds, int vibrato = 10, bool fadeOut = true);
// Any value that has a Lerp.
template <class Value>
Tween& TweenValue(Node& owner, std::function<Value()> get, std::function<void(Value)> set, Value to, float seconds) {
    return theTweens.Add(owner, seconds, [=, from = Value{}](float share, bool first) mutable {
        if (first) from = get();
        set(Lerp(from, to, share));
    });
}

} // namespace engine
