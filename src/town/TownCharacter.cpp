/*
 * Moves one creature about the street and sorts out what a finger on it means: a tap, a swipe of
 * the street or a carry. A coroutine, Stroll, picks what it does and for how long, while Update
 * does the moving and counts the time of a press. StopAll breaks off the stroll and any answer to
 * a tap; SetActionState begins the stroll anew. Init and the clips have to be set before
 * PlayAction, which plays one of the clips at once.
 */
#include "town/TownCharacter.h"

#include "core/SoundSystem.h"

template class engine::Kind<TownCharacter>;

namespace {

constexpr float walkingSpeed = 30, drift = 10;
constexpr float stopsAfter = 0.3f, draggedAfter = 1; // seconds of a press
constexpr float aboveFinger = 80;

} // namespace

void TownCharacter::Fields(FieldList& f) {
    f("dot", dot)("presentIcon", presentIcon)("selectMark", selectMark)("radialRing", radialRing)("talk", talk);
}

void TownCharacter::Created() {
    for (Node* each : {presentIcon, selectMark, talk, &radialRing->GetNode()}) each->SetActive(false);
    dot->player.onEnd = [this] { OnCompleteAnimation(); }; // of the only clip that ends: the answer to a tap
}

void TownCharacter::Init(ScrollView& scrollView, OnClick onClick, Action onMoveY, float size) {
    townScrollView = &scrollView;
    onClickResponseHandler = std::move(onClick);
    onMoveYHandler = std::move(onMoveY);
    houseSize = size;
    firstWait = true;
}

void TownCharacter::PlayAction(float x) {
    StopAction();
    ShowPresent(false);
    GetNode().SetLocalPosition({x, theRandom.Float(charaMinPosY, charaMaxPosY)});
    SetActionState();
}

// --- Strolling

Task TownCharacter::Stroll() {
    for (;;) {
        // The direction was drawn one round earlier. The very first round therefore stands, and a
        // stroll begun again after a break goes on with the direction already drawn.
        Act(moveDirection);
        moveDirection = theRandom.Int(Stand, Right);
        const float wait = firstWait ? theRandom.Float(0, 3) : theRandom.Float(1, 8);
        firstWait = false;
        co_await Seconds(wait);
    }
}

void TownCharacter::Act(int direction) {
    if (direction == Stand) return StopAction();
    const float side = direction == Left ? 1.f : -1.f; // it was drawn walking to the left
    dot->GetNode().SetScale(Vec2{side, 1});
    dot->player.Play(animation.move);
    // Left gives -30 units a second and Right +30, each with up to 10 up or down.
    translate = {-side * walkingSpeed, theRandom.Float(-drift, drift)};
}

void TownCharacter::StopAction() {
    // A zero speed is what Update takes for standing.
    translate = {};
    dot->player.Play(animation.stop);
}

void TownCharacter::StopAll() {
    strolling.Stop();
    isTouched = false;
    talk->SetActive(false);
    StopAction();
}

Vec2 TownCharacter::InBand(Vec2 place) const {
    // When the houses are narrower than the left margin, the right end is raised to it, since
    // std::clamp needs its bounds in order.
    return {std::clamp(place.x, charaMinPosX, std::max(charaMinPosX, houseSize)),
            std::clamp(place.y, charaMinPosY, charaMaxPosY)};
}

void TownCharacter::MoveTo(Vec2 place) {
    const bool otherDepth = place.y != CharaPosY();
    GetNode().SetLocalPosition(place);
    // Called after the new place is set, so the handler reads the new depth from CharaPosY.
    if (otherDepth && onMoveYHandler) onMoveYHandler();
}

void TownCharacter::Update() {
    if (onPress && !isDotDragAndDrop) Hold(theClock.Delta());
    if (translate == Vec2{} || isDotDragAndDrop) return;
    const Vec2 wanted = GetNode().LocalPosition() + translate * theClock.Delta(), kept = InBand(wanted);
    MoveTo(kept);
    // It came to an edge, at the side or in depth, and stands there until Stroll acts on its next
    // draw.
    if (kept != wanted) StopAction();
}

// --- A tap

void TownCharacter::PointerClick(const Pointer&) {
    // Letting go after a carry leaves isDropped set until the next press, so a click that comes
    // with it is no tap.
    if (!isDropped) OnClickCharacter();
}

void TownCharacter::OnClickCharacter() {
    if (isTouched) return;
    StopAll();
    // Set after StopAll, which clears it. While it is set, further taps are ignored.
    isTouched = true;
    if (gnarlet_voice != "-") SoundSystem::Instance().PlaySE_VoiceDot(gnarlet_voice);
    talk->SetActive(true);
    dot->player.Play(animation.touch);
    if (onClickResponseHandler) onClickResponseHandler(*this);
}

void TownCharacter::OnCompleteAnimation() {
    StopAll();
    SetActionState();
}

// --- Held, and carried about

void TownCharacter::PointerDown(const Pointer& pointer) {
    onPress = true;
    pressedAt = pointer.position;
    isDropped = false;
    draggingModeChangeDelay = 0;
}

void TownCharacter::Hold(float seconds) {
    draggingModeChangeDelay += seconds;
    // Up to 0.3 seconds may still be a tap. After that the creature stops, once for each press,
    // and the ring shows the time held: it appears about 30 percent full and is full at one
    // second, when the carry begins.
    if (draggingModeChangeDelay <= stopsAfter) return;
    if (!std::exchange(isStopMoving, true)) StopAll();
    SetRadiusUI(true, draggingModeChangeDelay / draggedAfter);
    if (draggingModeChangeDelay >= draggedAfter) Drag_Start();
}

void TownCharacter::OnRelease() {
    // DragBegin may already have ended this press; the release that follows then does nothing.
    if (!std::exchange(onPress, false)) return;
    SetRadiusUI(false);
    if (isDotDragAndDrop) Drag_Finish();
    isStopMoving = false;
    // While it answers a tap, the stroll waits for OnCompleteAnimation.
    if (!isTouched) SetActionState();
}

void TownCharacter::Drag_Start() {
    SetRadiusUI(false);
    selectMark->SetActive(true);
    if (townScrollView) townScrollView->SetScrolling(false);
    isDotDragAndDrop = true;
    GetNode().SetAsLastSibling();
    Follow(pressedAt);
}

void TownCharacter::Drag_Finish() {
    selectMark->SetActive(false);
    if (townScrollView) townScrollView->SetScrolling(true);
    isDotDragAndDrop = false;
    isDropped = true;
}

void TownCharacter::SetRadiusUI(bool enable, float percentage) {
    radialRing->GetNode().SetActive(enable);
    radialRing->SetFillAmount(percentage);
}

void TownCharacter::Follow(Vec2 finger) {
    // Placed above the finger in world units, then read back in its parent's and kept within the
    // band.
    GetNode().SetWorldPosition(finger + Vec2{0, aboveFinger});
    MoveTo(InBand(GetNode().LocalPosition()));
}

void TownCharacter::DragBegin(const Pointer& pointer) {
    if (isDotDragAndDrop) return;
    // The finger moved before the second was over: the press is given up and the swipe goes to the
    // street.
    OnRelease();
    if (townScrollView) townScrollView->DragBegin(pointer);
}

void TownCharacter::Drag(const Pointer& pointer) {
    if (isDotDragAndDrop) return Follow(pointer.position);
    if (townScrollView) townScrollView->Drag(pointer);
}

void TownCharacter::DragEnd(const Pointer& pointer) {
    if (!isDotDragAndDrop && townScrollView) townScrollView->DragEnd(pointer);
}

void TownCharacter::Disabled() {
    onPress = isStopMoving = isTouched = false;
    // Ends the carry properly, or the street would stay unable to scroll.
    if (isDotDragAndDrop) Drag_Finish();
    SetRadiusUI(false);
    talk->SetActive(false);
}
