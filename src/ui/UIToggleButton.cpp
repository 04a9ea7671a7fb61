/*
 * Changes a toggle by touch or by code and decides which callbacks hear of it.
 */
#include "ui/UIToggleButton.h"

#include "core/SoundSystem.h"

template class engine::Kind<UIToggleButton>;

// A lit button in a group without allowSwitchOff gives on || true, so switching it off leaves it
// on.
void UIToggleButton::SetWithoutNotify(bool on) { SetSilently(on || (IsOn() && group && !group->allowSwitchOff)); }

void UIToggleButton::Set(bool on) {
    SetWithoutNotify(on);
    if (IsOn() && onClick) onClick();
}

void UIToggleButton::OnClickButton() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    SetWithoutNotify(!IsOn());
    Pop();
    // Runs even when the group kept the button on.
    if (onClick) onClick();
    if (onValueChanged) onValueChanged(IsOn());
}
