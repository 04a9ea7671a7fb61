#pragma once
#include "engine/scene/Component.h"

namespace engine {

// For windows that stretch with the screen; none does today. As tall as the screen, but no taller than a set ratio of
// its width, and centred: on long screens a window then does not grow without end. From side to side the node keeps its
// own distances.
class MaximumRect : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override { Fit(); }
    void Update() override { Fit(); }

    float ratio = 1.9f;
    float margin = 0; // canvas units; above 0, a longer screen keeps this much free in place of the ratio

private:
    void Fit();
};

} // namespace engine
