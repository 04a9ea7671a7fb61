/*
 * Ties up to four arrow buttons to one grid: a press plays the sound and scrolls by one line, -1
 * for the back pair and 1 for the other. The layout may leave out any of the buttons.
 */
#include "ui/LoopScrollRectMovement.h"

#include "core/SoundSystem.h"

template class engine::Kind<LoopScrollRectMovement>;

void LoopScrollRectMovement::Fields(FieldList& f) {
    f.Maybe("gridView", gridView);
    f.Maybe("scrollMovementButtonL", back[0]).Maybe("scrollMovementButtonU", back[1]);
    f.Maybe("scrollMovementButtonR", on[0]).Maybe("scrollMovementButtonD", on[1]);
    // The enum passes through an int that is preset with the present value, not with 0.
    int sound = Number(buttonSound);
    f("buttonSound", sound);
    buttonSound = static_cast<SoundIndex>(sound);
}

void LoopScrollRectMovement::Created() {
    if (!gridView) gridView = GetNode().Get<ScrollGrid>();
    for (Button* button : back)
        if (button) button->OnClick([this] { Move(-1); });
    for (Button* button : on)
        if (button) button->OnClick([this] { Move(1); });
}

void LoopScrollRectMovement::Move(int lines) {
    SoundSystem::Instance().PlaySE_ID(buttonSound);
    // Without a grid the press still sounds but moves nothing.
    if (gridView) gridView->ScrollLines(lines);
}
