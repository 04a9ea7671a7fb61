#pragma once
#include "core/Game.h"

class LoopScrollRectToggle;

// A tab of a strip that scrolls: as wide as its text, with the select mark of a LoopScrollRectToggle on the same node.
class UILoopScrollTextCategoryToggle : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Enabled() override { Recalc(); }

    void SetData(int index) { setIndex = index; }
    void SetText(const std::string& shown);
    virtual void OnClickMenu();
    // Selects it without telling; off only takes its mark away.
    void ToggleOn(bool isOn);
    // Takes the text's width; after a change made to the label itself.
    void Recalc();

    std::function<void(int)> onClick; // with its place in the strip
    int setIndex = 0;
    Label* text = nullptr;

private:
    Button* slotButton = nullptr;
    LoopScrollRectToggle* toggleForLoopScrollRect = nullptr;
    float textPadding = 20;
};
