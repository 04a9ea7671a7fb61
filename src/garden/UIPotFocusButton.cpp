/*
 * Passes a press on to the owner's callback with the pot's number, and swaps two pictures to show
 * whether the pot is picked.
 */
#include "garden/UIPotFocusButton.h"

template class engine::Kind<UIPotFocusButton>;

void UIPotFocusButton::Fields(FieldList& f) {
    f("focusButton", focusButton)("focusImage", focusImage)("selectedImage", selectedImage);
}

void UIPotFocusButton::Created() {
    // Reads callback and number at the press, so a later Set needs no new binding.
    focusButton->OnClick([this] { onClickCallback(potID); });
}

void UIPotFocusButton::Set(std::function<void(int)> onClick, int pot, bool locked) {
    onClickCallback = std::move(onClick);
    potID = pot;
    focusButton->GetNode().SetActive(!locked);
}

void UIPotFocusButton::SetSelected(bool selected) {
    focusImage->SetActive(!selected);
    selectedImage->SetActive(selected);
}
