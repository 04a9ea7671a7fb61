#pragma once
#include "core/Game.h"

class AtlasImageAnimator;

// The moving marks of the player's passes: one with a text beside it, or a row of all that are active.
class UIVipIcons : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void UpdateVIPIcons(); // the row
    void EnableVIPIcon(bool enable);
    void UpdateVIPIcon(int vipID);
    void UpdateVIPText(const std::string& text);

private:
    Node* iconGrid = nullptr;
    std::vector<AtlasImageAnimator*> VIPIcons; // in the grid
    AtlasImageAnimator* VIPIcon = nullptr;
    Label* VIPText = nullptr;
};
