/*
 * Fades the colour of a graphic, the alpha of a node, or both. Play uses the stored values after
 * startDelay, StartAnimation takes the caller's and begins at once; both lead to Begin. From there
 * Update shows the share of time that has passed, until OnFinishAnimation sets the end value and
 * tells whoever waits.
 */
#include "ui/ColorAnimationSprite.h"

template class engine::Kind<ColorAnimationSprite>;

void ColorAnimationSprite::Fields(FieldList& f) {
    f("isPlayOnStart", isPlayOnStart)("isDestoryFinish", isDestoryFinish)("startDelay", startDelay)("duration",
                                                                                                    duration);
    f("fromColor", fromColor)("toColor", toColor)("fromAlpha", fromAlpha)("toAlpha", toAlpha);
    f.Maybe("targetImage", targetImage).Maybe("targetCanvasGroup", targetCanvasGroup);
    f.Maybe("handlerTarget", handlerTarget)("handlerName", handlerName);
}

void ColorAnimationSprite::Enabled() {
    if (!targetImage && !targetCanvasGroup) targetImage = GetNode().Get<engine::Graphic>();
    if (isPlayOnStart) Play();
}

void ColorAnimationSprite::Play() {
    // Ends a delay that still runs, or two calls within startDelay would begin the animation
    // twice.
    StopTasks();
    Start(PlaySequence());
}

Task ColorAnimationSprite::PlaySequence() {
    if (startDelay > 0) co_await Seconds(startDelay);
    Begin(duration);
}

// The arguments replace the stored values, so a later Play repeats them, `done` included. A node
// set as targetCanvasGroup before stays a target and fades along.
void ColorAnimationSprite::StartAnimation(engine::Graphic& target, Color from, Color to, float time, Action done) {
    StopTasks();
    targetImage = &target;
    fromColor = from;
    toColor = to;
    resultHandler = std::move(done);
    Begin(time);
}

void ColorAnimationSprite::StartAnimation(Node& target, float from, float to, float time, Action done) {
    StopTasks();
    targetCanvasGroup = &target;
    fromAlpha = from;
    toAlpha = to;
    resultHandler = std::move(done);
    Begin(time);
}

void ColorAnimationSprite::Begin(float time) {
    duration = time;
    t = 0;
    isStart = true;
    Show(0);
    // With no time to fill, the end comes within the call that started it, and so does `done`.
    if (duration <= 0) OnFinishAnimation();
}

void ColorAnimationSprite::Update() {
    if (!isStart) return;
    t += theClock.Delta();
    // After 0.5 of 2 seconds the share is 0.25. A long frame can carry t past the duration, so the
    // end is shown as exactly 1 instead.
    if (t >= duration)
        OnFinishAnimation();
    else
        Show(t / duration);
}

void ColorAnimationSprite::Show(float share) {
    if (targetImage) targetImage->color = Lerp(fromColor, toColor, share);
    if (targetCanvasGroup) targetCanvasGroup->alpha = engine::Lerp(fromAlpha, toAlpha, share);
}

void ColorAnimationSprite::SetColor(Color color) {
    if (targetImage) targetImage->color = color;
    if (targetCanvasGroup) targetCanvasGroup->alpha = color.a;
}

// Breaks off in silence: neither handlerTarget nor `done` hears of it.
void ColorAnimationSprite::StopAnimation(Color color) {
    StopTasks();
    isStart = false;
    SetColor(color);
}

void ColorAnimationSprite::OnFinishAnimation() {
    // The flag falls before anybody is told, so a handler can start the next animation and its
    // flag stays up. It also makes a second finish do nothing.
    if (!std::exchange(isStart, false)) return;
    Show(1);
    if (isDestoryFinish) GetNode().Destroy();
    if (handlerTarget) handlerTarget->Tell(handlerName);
    // Called through a copy, since `done` may call StartAnimation, which replaces resultHandler.
    if (auto done = resultHandler) done();
}

// By this message a running animation can be cut short: it jumps to its end value and tells as
// usual.
void ColorAnimationSprite::Told(const std::string& message) {
    if (message == "OnFinishAnimation") OnFinishAnimation();
}
