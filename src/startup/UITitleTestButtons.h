#pragma once
#include "core/Game.h"

// Tools for developers on the title, behind a small button; builds for players don't have them.
class UITitleTestButtons : public Component {
public:
    static inline Ref<UITitleTestButtons> Current;

    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;

private:
    Button* openButton = nullptr;
    Node* tools = nullptr;   // on show while it is open
    Node* buttons = nullptr; // where each tool gets its button
};
