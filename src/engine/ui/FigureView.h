#pragma once
#include "engine/render/Figure.h"
#include "engine/ui/Graphic.h"

namespace engine {

// A jointed figure; its origin is the node's pivot. The node's rectangle only is where it takes touches.
class FigureView : public Graphic {
public:
    void LateUpdate() override;

    Figure figure;

protected:
    void Build(std::vector<Quad>&, std::vector<QuadRun>&) override {}
    void Show(DrawList& list, float alpha) override;
};

} // namespace engine
