#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Keeps its node within the part of the screen that cameras, rounded corners and system bars leave free. The node's
// own distances from the edges are then counted from there: `inset="0"` covers exactly the free part.
class SafeAreaFitter : public Component {
public:
    void Created() override { FitToSafeArea(); }
    void Enabled() override { FitToSafeArea(); }
    void Update() override { FitToSafeArea(); }
    void FitToSafeArea();
};

} // namespace engine
