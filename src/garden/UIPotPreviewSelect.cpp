/*
 * Turns presses on the pots into a pot number for the owner. With nothing picked the buttons of
 * all pots and the hint are on; after a pick only that pot's button stays, marked, and the reset
 * button takes the hint's place. A reset brings the first state back and reports the fallback
 * number.
 */
#include "garden/UIPotPreviewSelect.h"

#include "garden/UIPotFocusButton.h"

template class engine::Kind<UIPotPreviewSelect>;

void UIPotPreviewSelect::Fields(FieldList& f) {
    UIPotPreview::Fields(f);
    f("potFocusButtons", potFocusButtons)("resetButton", resetButton)("hint", hint);
}

void UIPotPreviewSelect::Created() {
    UIPotPreview::Created();
    resetButton->OnClick([this] { OnClickReset(); });
}

void UIPotPreviewSelect::Set(std::function<void(int)> onChange, int fallback) {
    OnChangeSelectedPotID = std::move(onChange);
    fallbackPotID = fallback;
    for (size_t i = 0; i < potFocusButtons.size(); ++i) {
        // The array counts from 0 and the pots from 1: button 0 is for pot 1, button 4 for pot 5.
        const int pot = static_cast<int>(i) + 1;
        potFocusButtons[i]->Set([this](int id) { OnClickFocus(id); }, pot, !IsOpen(static_cast<PotID>(pot)));
    }
    ShowAll();
}

void UIPotPreviewSelect::ShowAll() {
    for (UIPotFocusButton* button : potFocusButtons) {
        button->GetNode().SetActive(true);
        button->SetSelected(false);
    }
    ShowReset(false);
}

void UIPotPreviewSelect::ShowReset(bool on) {
    resetButton->GetNode().SetActive(on);
    hint->SetActive(!on);
}

void UIPotPreviewSelect::OnClickFocus(int pot) {
    Log("click Focus: " + std::to_string(pot));
    for (UIPotFocusButton* button : potFocusButtons) {
        button->GetNode().SetActive(button->potID == pot);
        button->SetSelected(button->potID == pot);
    }
    ShowReset(true);
    OnChangeSelectedPotID(pot);
}

void UIPotPreviewSelect::OnClickReset() {
    ShowAll();
    OnChangeSelectedPotID(fallbackPotID);
}
