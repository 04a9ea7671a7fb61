#pragma once
#include "core/Game.h"

// Asks which of the pots is to get a skin.
class UIInteriorSystemPotSelectUI : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // The answer is a pot from 1 to 5, or 0 for all; none when the player changes his mind.
    void Show(std::function<void(int pot)> onSelect);
    void HidePanel() { panel->SetActive(false); }
    bool IsOpen() const { return panel->Active(); }

private:
    void Select(int pot);

    Node* panel = nullptr;
    Button *closeButton = nullptr, *allButton = nullptr;
    std::array<Button*, 5> potButtons{};
    std::function<void(int)> onSelectPotIndex;
};
