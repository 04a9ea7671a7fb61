#pragma once
#include "core/Game.h"

// The switch between the garden by day and by night. A touch only tells its owner, who turns it; while it turns, none
// counts.
class UIInteriorSystemTimeToggle : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void SetToggle(bool isDay); // at once
    // Within a moment, in which nothing else can be touched.
    void ChangeToggle(bool isDay, Action then);

    Action onCompleteToggle;

private:
    void ShowState(bool isDay);

    Button* button = nullptr;
    Label* stateText = nullptr;
    Node* knob = nullptr;
    std::vector<Node*> dayLook, nightLook;
    bool isAnim = false;
};
