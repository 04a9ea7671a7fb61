#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Enlarges its node, with its shape kept, until it reaches the screen's upper and lower edge: for the pictures behind
// everything, also where those have moved aside for a camera.
class TallEnough : public Component {
public:
    void Created() override { Fit(); }
    void Update() override { Fit(); }

private:
    void Fit();
};

} // namespace engine
