#pragma once
#include "core/Game.h"

// A note that slides out from under a dialog once that stands.
class UIMessageBoxAddOn : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Disabled() override { Hide(); }

    // Without a text there is no note.
    void ShowAddonMessage(std::string text);

private:
    void Hide();

    Node* addPanel = nullptr;
    Label* addLabelText = nullptr;
    Vec2 showPos;
};
