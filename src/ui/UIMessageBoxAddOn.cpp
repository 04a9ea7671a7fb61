/*
 * Slides a note into the place that the layout gives it, remembered once at creation. Each new
 * note first goes through Hide, which stops a slide still under way.
 */
#include "ui/UIMessageBoxAddOn.h"

template class engine::Kind<UIMessageBoxAddOn>;

void UIMessageBoxAddOn::Fields(FieldList& f) { f("addPanel", addPanel)("addLabelText", addLabelText); }

void UIMessageBoxAddOn::Created() {
    showPos = addPanel->LocalPosition();
    Hide();
}

void UIMessageBoxAddOn::Hide() {
    engine::theTweens.Kill(*addPanel);
    addPanel->SetActive(false);
}

void UIMessageBoxAddOn::ShowAddonMessage(std::string text) {
    Hide();
    if (text.empty()) return;
    addLabelText->SetText(std::move(text));
    addPanel->SetActive(true);
    // Starts its own height away in y and moves back to showPos after half a second.
    addPanel->SetLocalPosition(showPos + Vec2{0, addPanel->Size().y});
    engine::TweenMove(*addPanel, showPos, 0.3f).Delay(0.5f);
}
