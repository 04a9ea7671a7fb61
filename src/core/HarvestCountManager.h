#pragma once
#include "core/Game.h"

// Keeps the counters behind the offerwall's video when the game goes to the background or ends.
class HarvestCountManager : public Component {
public:
    void AppPaused(bool paused) override;
    void AppQuit() override;
};
