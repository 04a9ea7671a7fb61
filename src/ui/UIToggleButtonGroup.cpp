/*
 * Finds toggles by their place in Toggles() and switches them through SetWithoutNotify, with a
 * default to start from.
 */
#include "ui/UIToggleButtonGroup.h"

template class engine::Kind<UIToggleButtonGroup>;

void UIToggleButtonGroup::Fields(FieldList& f) {
    ToggleGroup::Fields(f);
    f.Maybe("defaultTB", defaultTB);
}

UIToggleButton* UIToggleButtonGroup::At(int index) const {
    bool there = index >= 0 && index < static_cast<int>(Toggles().size());
    // Null for a toggle of another class too; such a toggle still takes up a number.
    return there ? dynamic_cast<UIToggleButton*>(Toggles()[static_cast<size_t>(index)]) : nullptr;
}

UIToggleButton* UIToggleButtonGroup::CheckedToggle() const {
    for (Toggle* toggle : Toggles())
        if (toggle->IsOn()) return dynamic_cast<UIToggleButton*>(toggle);
    return nullptr;
}

void UIToggleButtonGroup::CheckDefaultToggle() {
    // An empty group without defaultTB gets null from At(0) and stays as it is.
    if (UIToggleButton* button = defaultTB ? defaultTB : At(0)) CheckToggle(*button);
}

void UIToggleButtonGroup::CheckToggle(int index) {
    if (UIToggleButton* button = At(index)) CheckToggle(*button);
}

void UIToggleButtonGroup::UnCheckToggle(int index) {
    // A group without allowSwitchOff keeps its lit button on here too.
    if (UIToggleButton* button = At(index)) UnCheckToggle(*button);
}

void UIToggleButtonGroup::SwitchOffToggle() {
    if (allowSwitchOff)
        AllOff();
    else
        Warn(Path() + ": one of these buttons is always on");
}
