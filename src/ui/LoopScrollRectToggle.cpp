/*
 * Items enrol with the controller above them when created and keep the index they get. Toggle
 * hands that index to the controller, which then sets the mark of each item in turn.
 */
#include "ui/LoopScrollRectToggle.h"

template class engine::Kind<LoopScrollRectToggle>;
template class engine::Kind<LoopScrollRectToggleController>;

void LoopScrollRectToggle::Created() {
    ChangeSelect(false);
    group = GetNode().GetInParents<LoopScrollRectToggleController>();
    if (group) myIndex = group->Add(*this);
}

void LoopScrollRectToggle::Toggle() {
    if (group) group->SetToggle(myIndex);
}

int LoopScrollRectToggleController::Add(LoopScrollRectToggle& item) {
    // Entries are never taken out, so the indices handed out stay true; SetToggle skips the empty
    // ones.
    toggleList.emplace_back(&item);
    return static_cast<int>(toggleList.size()) - 1;
}

void LoopScrollRectToggleController::SetToggle(int index) {
    for (size_t i = 0; i < toggleList.size(); ++i)
        if (toggleList[i]) toggleList[i]->ChangeSelect(static_cast<int>(i) == index);
}
