/*
 * Keeps a tab as wide as its text and passes a touch on with the tab's index. The select mark is
 * optional: without a LoopScrollRectToggle on the node, ToggleOn does nothing, but a click is
 * still told.
 */
#include "ui/UILoopScrollTextCategoryToggle.h"

#include "ui/LoopScrollRectToggle.h"

template class engine::Kind<UILoopScrollTextCategoryToggle>;

void UILoopScrollTextCategoryToggle::Fields(FieldList& f) {
    f("label", text).Maybe("slotButton", slotButton)("textPadding", textPadding);
}

void UILoopScrollTextCategoryToggle::Created() {
    toggleForLoopScrollRect = GetNode().Get<LoopScrollRectToggle>();
    if (!slotButton) slotButton = GetNode().Get<Button>();
    if (slotButton) slotButton->OnClick([this] { OnClickMenu(); });
}

void UILoopScrollTextCategoryToggle::SetText(const std::string& shown) {
    text->SetText(shown);
    Recalc();
}

// Rounds up before padding, so the text is never short of room: 61.3 with a padding of 20 gives
// 82.
void UILoopScrollTextCategoryToggle::Recalc() { GetNode().SetWidth(std::ceil(text->PreferredSize().x) + textPadding); }

void UILoopScrollTextCategoryToggle::OnClickMenu() {
    // Marked first, so that whatever onClick does to the selection comes last and holds.
    ToggleOn(true);
    if (onClick) onClick(setIndex);
}

void UILoopScrollTextCategoryToggle::ToggleOn(bool isOn) {
    if (!toggleForLoopScrollRect) return;
    if (isOn)
        toggleForLoopScrollRect->Toggle();
    else
        toggleForLoopScrollRect->ChangeSelect(false);
}
