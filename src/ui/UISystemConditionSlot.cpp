#include "ui/UISystemConditionSlot.h"

template class engine::Kind<UISystemConditionSlot>;

void UISystemConditionSlot::Fields(FieldList& f) {
    f("conditionText", conditionText)("icon_Locked", icon_Locked)("icon_Checked", icon_Checked);
}

void UISystemConditionSlot::InitSlot(bool isCheck, const std::string& text) {
    conditionText->color = isCheck ? Color::Bytes(0x4A, 0x37, 0x28) : Color::Bytes(0xD0, 0x3A, 0x4E);
    conditionText->SetText(text);
    conditionText->Changed();
    icon_Locked->SetActive(!isCheck);
    icon_Checked->SetActive(isCheck);
}
