/*
 * Builds the frame when it is first switched on; after that, calls only switch its symbols on or
 * off.
 */
#include "startup/UICameraFrame.h"

#include "engine/ui/Layouts.h"

template class engine::Kind<UICameraFrame>;

void UICameraFrame::SetActiveDevelopmentSymbol(bool active) {
    if (!Existing() && active) engine::theLayouts.Build<UICameraFrame>("UICameraFrame", theStage.Lasting());
    if (UICameraFrame* frame = Existing())
        for (Node* symbol : frame->symbols) symbol->SetActive(active);
}
