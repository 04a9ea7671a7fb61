#pragma once
#include "ui/UIToggleButton.h"

// A tab: tells its category when a touch leaves it on.
class UICategoryToggle : public UIToggleButton {
public:
    void Fields(FieldList& f) override;
    void Init(int index, std::function<void(int)> onclick);
    void Init(int index, const std::string& labelText, std::function<void(int)> onclick);

    void OnClickButton() override;

    int categoryIndex = 0;
    std::function<void(int)> onClickCategory;
    ::Label* Label = nullptr; // none on tabs with a picture
};
