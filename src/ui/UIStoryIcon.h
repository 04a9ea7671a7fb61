#pragma once
#include "ui/UIBaseIcon.h"

// A story to touch, with its short title.
class UIStoryIcon : public UIBaseIcon {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void SetSelected(bool isSelected);
    void SetExtandIcon(bool isEnable); // there is more behind it
    void SetCountText(const std::string& text) { count->SetText(text); }

    Label* count = nullptr;

private:
    Node* selected = nullptr;
    Node* extandIcon = nullptr;
};
