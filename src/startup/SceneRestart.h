#pragma once
#include "core/Game.h"

// Every restart leads through here: lets go of what was loaded and begins with the update again.
class SceneRestart : public Component {
public:
    void Started() override;
};
