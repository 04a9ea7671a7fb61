#pragma once
#include "ui/UIBasePanel.h"

// The credits.
class UIStaff : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

private:
    ScrollView* list = nullptr;
    Label* staffText = nullptr;
    Button* quitButton = nullptr;
};
