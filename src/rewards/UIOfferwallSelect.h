#pragma once
#include "ui/UIBasePanel.h"

// Which of the two offerwalls to visit. What players earn there comes by mail.
class UIOfferwallSelect : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

private:
    Button *cancelButton = nullptr, *adpopcornButton = nullptr, *tapjoyButton = nullptr;
};
