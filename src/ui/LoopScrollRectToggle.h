#pragma once
#include "core/Game.h"

class LoopScrollRectToggle;

// Above a list: one of its items at the most bears the select mark.
class LoopScrollRectToggleController : public Component {
public:
    int Add(LoopScrollRectToggle& item); // its index
    // An index that no item has leaves all without a mark.
    void SetToggle(int index);

private:
    std::vector<Ref<LoopScrollRectToggle>> toggleList;
};

// The select mark of a list's item. The index is that of the item, which shows other data as the list scrolls: who
// fills the items sets their marks anew.
class LoopScrollRectToggle : public Component {
public:
    void Fields(FieldList& f) override { f("select", select); }
    void Created() override;
    void Toggle(); // this one is selected
    void ChangeSelect(bool value) { select->SetActive(value); }

private:
    Node* select = nullptr;
    LoopScrollRectToggleController* group = nullptr;
    int myIndex = -1;
};
