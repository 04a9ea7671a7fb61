#pragma once
#include "core/Game.h"

// For short effects placed by a layout: takes one off the screen a while after it was shown.
class Fx_ParticleManager : public Component {
public:
    void Fields(FieldList& f) override { f("isDestroy", isDestroy)("DisableTime", DisableTime); }
    void Enabled() override { Start(Wait()); }

    bool isDestroy = false; // for good, or only until it is shown again
    float DisableTime = 1;  // seconds

private:
    Task Wait();
};
