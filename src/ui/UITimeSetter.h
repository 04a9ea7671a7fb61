#pragma once
#include "ui/UIBasePanel.h"

class UITimeSet;

// The hours of day and night in a window of their own. Both buttons only close it: what is moved counts at once.
class UITimeSetter : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(std::function<void(bool changed)> onChange);

private:
    Button* cancelButton = nullptr;
    Button* confirmButton = nullptr;
    UITimeSet* timeSet = nullptr;
};
