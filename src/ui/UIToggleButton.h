#pragma once
#include "core/Game.h"

// A switch, check box or tab: a touch sounds and changes it. In a UIToggleButtonGroup one at the most is on.
class UIToggleButton : public Toggle {
public:
    Action onClick;                           // at each touch, and when Set turns it on
    std::function<void(bool)> onValueChanged; // at each touch, with the new value

    bool Value() const { return IsOn(); }
    // A group that must not be empty keeps its button on, whatever is asked for here.
    void Set(bool on);
    void SetWithoutNotify(bool on);

    virtual void OnClickButton();
    void PointerClick(const Pointer&) override {
        if (Interactable()) OnClickButton();
    }
};
