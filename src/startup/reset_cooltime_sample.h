#pragma once
#include "core/Game.h"

// For trying out the server's page for timers: sends one fixed request and logs the answer. It spends coins and stars,
// so it belongs into scenes of developers only.
class reset_cooltime_sample : public Component {
public:
    void Started() override;
};
