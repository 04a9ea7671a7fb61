#pragma once
#include "core/Game.h"

// Each time its node is switched on, this rises and grows out of where it stands, and is gone a little later.
class HarvestAnimation : public Component {
public:
    void Fields(FieldList& f) override;
    void Enabled() override;

private:
    Task End();
    bool disableObject = false; // at the end, besides shrinking to nothing
    Ease easeType = Ease::InOutQuad;
    float time = 1, destoryTime = 2; // seconds
};
