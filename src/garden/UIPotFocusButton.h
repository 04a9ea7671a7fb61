#pragma once
#include "core/Game.h"

// Lies over a pot that can be picked; a locked one offers nothing to press.
class UIPotFocusButton : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Set(std::function<void(int potID)> onClick, int pot, bool locked);
    void SetSelected(bool selected);

    int potID = 0;

private:
    Button* focusButton = nullptr;
    Node *focusImage = nullptr, *selectedImage = nullptr;
    std::function<void(int)> onClickCallback;
};
