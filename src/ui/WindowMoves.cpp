/*
 * Runs the scale and move animations of windows, all through Animate, which gives them the same
 * length and easing.
 */
#include "ui/WindowMoves.h"

namespace {

engine::Tween& Animate(Node& window, engine::Tween& (*tween)(Node&, Vec2, float), Vec2 target, Action then) {
    // Must come before the new tween, which would otherwise be stopped too. It stops tweens of
    // either kind: a MoveTo during a ShowWin_Scale leaves the window at the scale it had reached.
    engine::theTweens.Kill(window);
    return tween(window, target, WindowMoves::tweenTime).Ease(engine::Ease::InOutQuad).Then(std::move(then));
}

} // namespace

void WindowMoves::ShowWin_Scale(Node& window, Vec2 scale, Action then) {
    Animate(window, engine::TweenScale, scale, std::move(then));
}

void WindowMoves::ShowWin_ScaleHorizontal(Node& window, Action then) {
    // Sets the start at no width and full height; ShowWin_Scale instead begins at whatever scale
    // the window has.
    window.SetScale(Vec2{0, 1});
    Animate(window, engine::TweenScale, {1, 1}, std::move(then));
}

void WindowMoves::CloseWin_Scale(Node& window, Action then) {
    Animate(window, engine::TweenScale, {0, 0}, std::move(then));
}

void WindowMoves::CloseWin_Scalehorizontal(Node& window, Action then) {
    Animate(window, engine::TweenScale, {0, 1}, std::move(then));
}

void WindowMoves::CloseWin_ScaleVertical(Node& window, Action then) {
    Animate(window, engine::TweenScale, {1, 0}, std::move(then));
}

void WindowMoves::ScaleTo(Node& window, Vec2 scale) { Animate(window, engine::TweenScale, scale, {}); }

void WindowMoves::MoveTo(Node& window, Vec2 localPosition, Action then) {
    Animate(window, engine::TweenMove, localPosition, std::move(then));
}
