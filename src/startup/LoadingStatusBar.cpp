/*
 * Turns steps or shares of work into a gauge, a percentage, a status text and a growing picture.
 * Ready sets how many steps make the whole; UpdateProgressStep divides by that and goes through
 * Show, which fits the share into the current stretch. Complete ignores the stretch and fills the
 * gauge.
 */
#include "startup/LoadingStatusBar.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "engine/text/Numbers.h"
#include "startup/TitlePicture.h"

template class engine::Kind<LoadingStatusBar>;

void LoadingStatusBar::Fields(FieldList& f) {
    f.Text("steps", StateTexts)("status", TextStepStatus)("percent", TextPercent)("gauge", gauge)("check", CheckIcon);
    f.Maybe("plant", plant).Name("plantKind", plantKind, "title/{}_0");
}

std::string LoadingStatusBar::StepText(int step) const {
    // A step outside the list gets a numbered text.
    if (step >= 0 && step < static_cast<int>(StateTexts.size())) return StateTexts[size_t(step)];
    return Format("Loading Step {0}", {step});
}

void LoadingStatusBar::Fill(float share) {
    gauge->Set(share);
    // A share of 0.6 gives stage 2; stage 4 comes only at a full 1. The exchange below remembers
    // the stage, so the picture bounces only when it changes.
    const int grown = static_cast<int>(std::clamp(share, 0.f, 1.f) * 4);
    if (!plant || grown == std::exchange(growth, grown)) return;
    plant->Show(plantKind + "_" + std::to_string(grown));
    Node& node = plant->GetNode();
    // An earlier bounce may still be setting the scale.
    engine::theTweens.Kill(node);
    node.SetScale({0.84f, 1.16f});
    engine::TweenScale(node, {1, 1}, 0.5f).Ease(engine::Ease::OutElastic);
}

void LoadingStatusBar::Init() {
    Fill(0);
    for (Node* node : {&TextStepStatus->GetNode(), &TextPercent->GetNode(), CheckIcon}) node->SetActive(false);
}

void LoadingStatusBar::Ready(int maximum) {
    // At least 1, because UpdateProgressStep divides by it.
    MaxValue = static_cast<float>(std::max(1, maximum));
    TextStepStatus->GetNode().SetActive(true);
    TextPercent->GetNode().SetActive(true);
    CheckIcon->SetActive(false);
    UpdateProgressStep(0);
}

void LoadingStatusBar::UpdateProgressStep(int step) { Show(static_cast<float>(step) / MaxValue, StepText(step)); }

void LoadingStatusBar::Complete() {
    Fill(1);
    TextStepStatus->SetText(StateTexts.empty() ? "Complete" : StateTexts.back());
    TextPercent->GetNode().SetActive(false);
    CheckIcon->SetActive(true);
}

void LoadingStatusBar::Show(float share, const std::string& status) {
    // With a stretch from 0.5 to 1, a share of 0.5 becomes 0.75 and reads "75 %".
    const float whole = engine::Lerp(stretchFrom, stretchTo, share);
    Fill(whole);
    TextPercent->SetText(Format("{0} %", {engine::Round(whole * 100)}));
    if (!status.empty()) TextStepStatus->SetText(status);
}

void LoadingStatusBar::SetStretch(float from, float to) {
    stretchFrom = from;
    stretchTo = to;
}
