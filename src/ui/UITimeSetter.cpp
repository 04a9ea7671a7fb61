/*
 * Opens the time window for UIControl and reports back through onClosed whether a value was
 * changed.
 */
#include "ui/UITimeSetter.h"

#include "ui/UIControl.h"
#include "ui/UITimeSet.h"

template class engine::Kind<UITimeSetter>;

void UIControl::Open_TimeSetter(std::function<void(bool changed)> onChange) {
    UIBasePanel::Create<UITimeSetter>().Show(onChange);
}

void UITimeSetter::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("confirmButton", confirmButton)("timeSet", timeSet);
}

void UITimeSetter::Created() {
    UIBasePanel::Created();
    for (Button* button : {cancelButton, confirmButton}) button->OnClick([this] { Close(); });
}

void UITimeSetter::Show(std::function<void(bool changed)> onChange) {
    onClosed = [this, told = std::move(onChange)] {
        // timeSet is asked when onClosed runs, not when the window opens, so the answer covers
        // changes made in between. A caller may pass an empty function.
        if (told) told(timeSet->IsChangeValue());
    };
    timeSet->Init();
    Show();
}
