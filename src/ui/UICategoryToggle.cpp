#include "ui/UICategoryToggle.h"

template class engine::Kind<UICategoryToggle>;

void UICategoryToggle::Fields(FieldList& f) {
    UIToggleButton::Fields(f);
    f.Maybe("label", Label);
    std::string text;
    f.Text("text", text);
    if (Label && !text.empty()) Label->SetText(text);
}

void UICategoryToggle::Init(int index, std::function<void(int)> onclick) {
    categoryIndex = index;
    onClickCategory = std::move(onclick);
}

void UICategoryToggle::Init(int index, const std::string& labelText, std::function<void(int)> onclick) {
    Init(index, std::move(onclick));
    if (Label) Label->SetText(labelText);
}

void UICategoryToggle::OnClickButton() {
    UIToggleButton::OnClickButton();
    if (Value() && onClickCategory) onClickCategory(categoryIndex);
}
