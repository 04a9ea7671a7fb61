#pragma once
#include "ui/UIToggleButton.h"

// Of the toggle buttons below it one at the most is on: tabs, and choices of one. None of this calls their listeners.
class UIToggleButtonGroup : public engine::ToggleGroup {
public:
    void Fields(FieldList& f) override;

    // The one that the layout names, or the first, is on.
    void CheckDefaultToggle();
    void CheckToggle(int index); // any other number changes nothing
    void CheckToggle(UIToggleButton& button) { button.SetWithoutNotify(true); }
    void UnCheckToggle(int index);
    void UnCheckToggle(UIToggleButton& button) { button.SetWithoutNotify(false); }
    // Only where the group may be left empty.
    void SwitchOffToggle();

    UIToggleButton* CheckedToggle() const; // null when none is on

private:
    UIToggleButton* At(int index) const;
    UIToggleButton* defaultTB = nullptr;
};
