#include "garden/UIInteriorSystemTimeToggle.h"

#include "core/Cover.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "garden/Words.h"

template class engine::Kind<UIInteriorSystemTimeToggle>;

namespace {
constexpr float turnTime = 0.3f;
Vec2 KnobPlace(bool isDay) { return {isDay ? -40.f : 40.f, 0}; }
} // namespace

void UIInteriorSystemTimeToggle::Fields(FieldList& f) {
    f("button", button)("stateText", stateText)("knob", knob)("dayLook", dayLook)("nightLook", nightLook);
}

void UIInteriorSystemTimeToggle::Created() {
    button->OnClick([this] {
        if (isAnim) return;
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        if (onCompleteToggle) onCompleteToggle();
    });
}

void UIInteriorSystemTimeToggle::ShowState(bool isDay) { stateText->SetText(Text(isDay ? Words::Day : Words::Night)); }

void UIInteriorSystemTimeToggle::SetToggle(bool isDay) {
    ShowState(isDay);
    knob->SetPosition(KnobPlace(isDay));
    for (Node* part : dayLook) part->alpha = isDay ? 1 : 0;
    for (Node* part : nightLook) part->alpha = isDay ? 0 : 1;
}

void UIInteriorSystemTimeToggle::ChangeToggle(bool isDay, Action then) {
    isAnim = true;
    for (Node* part : dayLook) TweenAlpha(*part, isDay ? 1 : 0, turnTime).Ease(Ease::OutCubic);
    for (Node* part : nightLook) TweenAlpha(*part, isDay ? 0 : 1, turnTime).Ease(Ease::OutCubic);
    const Vec2 way = KnobPlace(isDay) - knob->Position();
    TweenMove(*knob, knob->LocalPosition() + way, turnTime)
        .Ease(Ease::OutCubic)
        .Then(Awaited(Bound(this, [this, isDay, then = std::move(then)] {
            isAnim = false;
            ShowState(isDay);
            if (then) then();
        })));
}
