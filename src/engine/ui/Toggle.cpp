/*
 * Switches between two pictures and keeps the toggles of a group exclusive. A tap goes through Set
 * to SetSilently, which shows the new state and, when switched on, has the group switch the others
 * off. Toggles enter the group's list when created and leave it when destroyed.
 */
#include "engine/ui/Toggle.h"

#include "engine/scene/Node.h"
#include "engine/tween/Tween.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<Toggle>;
template class Kind<ToggleGroup>;

void Toggle::Fields(FieldList& f) {
    // Read into a copy, so that SetInteractable sees the difference and sets the paleness as well.
    bool usable = interactable;
    f.Maybe("on", on).Maybe("off", off)("isOn", isOn)("interactable", usable);
    SetInteractable(usable);
}

void Toggle::Created() {
    Show();
    group = GetNode().GetInParents<ToggleGroup>();
    if (group) group->toggles.push_back(this);
}

void Toggle::Destroyed() {
    if (group) std::erase(group->toggles, this);
}

void Toggle::PointerClick(const Pointer&) {
    if (interactable && !(isOn && group && !group->allowSwitchOff)) {
        Set(!isOn);
        Pop();
    }
}

void Toggle::Set(bool now) {
    if (isOn == now) return;
    SetSilently(now);
    if (onChanged) onChanged(now);
}

void Toggle::SetSilently(bool now) {
    if (isOn == now) return;
    isOn = now;
    Show();
    // Even a silent switch makes the others tell their onChanged, and they do so before this one
    // tells its own.
    if (now && group) group->Chosen(*this);
}

void Toggle::Pop() {
    Node* shown = isOn ? on : off;
    if (!shown) return;
    // Ends a spring still running from a quick earlier tap.
    theTweens.Kill(*shown);
    shown->SetScale({0.94f, 0.86f});
    TweenScale(*shown, {1, 1}, 0.22f).Ease(Ease::OutBack);
}

void Toggle::SetInteractable(bool now) {
    if (interactable == now) return;
    interactable = now;
    GetNode().alpha = now ? 1 : 0.5f;
}

void Toggle::Show() {
    if (on) on->SetActive(isOn);
    if (off) off->SetActive(!isOn);
}

void ToggleGroup::Fields(FieldList& f) { f("allowSwitchOff", allowSwitchOff); }

void ToggleGroup::Chosen(Toggle& chosen) {
    auto all = toggles; // callbacks may change the group
    for (Toggle* toggle : all)
        if (toggle != &chosen) toggle->Set(false);
}

void ToggleGroup::AllOff() {
    for (Toggle* toggle : toggles) toggle->SetSilently(false);
}

} // namespace engine
