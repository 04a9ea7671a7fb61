#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Enlarges its node, with its shape kept, where the screen is taller than it: for the pictures behind everything.
class TallEnough : public Component {
public:
    void Created() override { Fit(); }
    void Update() override { Fit(); }

private:
    void Fit();
};

} // namespace engine
