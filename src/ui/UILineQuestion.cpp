/*
 * Asks a question with a single button and keeps one action for the answer. Show fills the window
 * and lets it grow from nothing; Answer hides it and runs the action. A second Show replaces the
 * text and the action of the first.
 */
#include "ui/UILineQuestion.h"

#include "core/SoundSystem.h"
#include "ui/UIPeek.h"
#include "ui/WindowMoves.h"

template class engine::Kind<UILineQuestion>;

void UILineQuestion::Fields(FieldList& f) {
    f("mainPanel", mainPanel)("labelText", labelText)("confirmButton", confirmButton)("peek", peek);
}

void UILineQuestion::Created() {
    confirmButton->OnClick([this] { Answer(); });
}

void UILineQuestion::SceneLoaded(const std::string& name) {
    if (name == "5_restart") GetNode().SetActive(false);
}

void UILineQuestion::Show(std::string text, std::string button, Action then) {
    GetNode().SetActive(true);
    Log("About the line: " + text);
    labelText->SetText(std::move(text));
    confirmButton->label->SetText(std::move(button));
    onAnswer = std::move(then);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Alert);
    mainPanel->SetScale(Vec2{0, 0});
    WindowMoves::ShowWin_Scale(*mainPanel, {});
    peek->Show("wow");
}

void UILineQuestion::Answer() {
    GetNode().SetActive(false);
    // The action is taken out before it runs, so a second Answer finds nothing, and an action that
    // calls Show again keeps its new question.
    if (const Action then = std::exchange(onAnswer, nullptr)) then();
}
