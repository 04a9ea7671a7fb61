#pragma once
#include "garden/UIPotPreview.h"

class UIPotFocusButton;

// A picture of the garden in which the player picks one of the open pots 1 to 5.
class UIPotPreviewSelect : public UIPotPreview {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // After UpdateSkins, which knows the open pots: offers all of them. Resetting the choice returns to `fallback`.
    void Set(std::function<void(int potID)> onChange, int fallback);

private:
    void OnClickFocus(int pot);
    void OnClickReset();
    void ShowAll();
    void ShowReset(bool on);

    std::array<UIPotFocusButton*, 5> potFocusButtons{}; // of pots 1 to 5
    Button* resetButton = nullptr;
    Node* hint = nullptr; // as long as nothing is picked
    std::function<void(int)> OnChangeSelectedPotID;
    int fallbackPotID = -1;
};
