#pragma once
#include "core/Game.h"
#include "core/GnarletInfo.h"

// Who grows from a seed, side by side: friends the player has met can be touched, the others are still a guess.
class UISeedGnarlets : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Show(const GnarletList& list, bool isOrganic);

private:
    Node* OnGetItem(int index);
    ScrollGrid* grid = nullptr;
    Label* count = nullptr; // of the friends met; may be missing
    std::vector<GnarletInfo> gnarlets;
    bool organic = false;
};
