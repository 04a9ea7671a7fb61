#pragma once
#include "engine/render/Particles.h"
#include "engine/ui/Graphic.h"

namespace engine {

// Particles around the node's pivot, begun anew each time the node is switched on. The style's parts are attributes:
//     <ParticleView pictures="fx_star fx_spark_gold" burst="12" life="0.6 1" speed="200 420" gravity="0 -600"/>
class ParticleView : public Graphic {
public:
    void Fields(FieldList& f) override;
    void Enabled() override { particles.Start(ahead); }
    void LateUpdate() override;

    Particles particles;
    float ahead = 0;           // seconds that have passed already when it begins
    bool destroyAtEnd = false; // the node goes with the last particle

protected:
    void Build(std::vector<Quad>&, std::vector<QuadRun>&) override {}
    void Show(DrawList& list, float alpha) override;
};

} // namespace engine
