#include "ui/UIStoryIcon.h"

template class engine::Kind<UIStoryIcon>;

void UIStoryIcon::Fields(FieldList& f) {
    UIBaseIcon::Fields(f);
    f("count", count).Maybe("selected", selected).Maybe("extandIcon", extandIcon);
}

void UIStoryIcon::Created() {
    UIBaseIcon::Created();
    SetSelected(false);
    SetExtandIcon(false);
}

void UIStoryIcon::SetSelected(bool isSelected) {
    if (selected) selected->SetActive(isSelected);
}

void UIStoryIcon::SetExtandIcon(bool isEnable) {
    if (extandIcon) extandIcon->SetActive(isEnable);
}
