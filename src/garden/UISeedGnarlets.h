#pragma once
#include "core/Game.h"
#include "core/GnarletInfo.h"

// Who grows from a seed, side by side. Organic seeds also tell how to meet those whom the player has not met yet.
class UISeedGnarlets : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Show(const GnarletList& list, bool isOrganic);

private:
    ScrollGrid* grid = nullptr;
    Label* count = nullptr; // of the friends met; may be missing
    std::vector<GnarletInfo> gnarlets;
    bool organic = false;
};
