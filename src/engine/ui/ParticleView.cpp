#include "engine/ui/ParticleView.h"

#include <sstream>

#include "engine/asset/Atlas.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<ParticleView>;

void ParticleView::Fields(FieldList& f) {
    Graphic::Fields(f);
    ParticleStyle& s = particles.style;
    f("rate", s.rate)("burst", s.burst)("duration", s.duration)("most", s.most)("area", s.area)("life", s.life);
    f("speed", s.speed)("angle", s.angle)("spread", s.spread)("gravity", s.gravity)("drag", s.drag)("sway", s.sway);
    f("swayTime", s.swayTime)("particleSize", s.size)("grow", s.grow)("turn", s.turn)("spin", s.spin)("along", s.along);
    f("from", s.from)("to", s.to)("fadeIn", s.fadeIn)("fadeOut", s.fadeOut);
    f("ahead", ahead)("destroyAtEnd", destroyAtEnd);
    std::string pictures;
    f.Name("pictures", pictures, "ui/{}");
    std::istringstream names(pictures);
    for (std::string name; names >> name;) {
        if (SpritePtr sprite = theSprites.Find(name))
            s.sprites.push_back(sprite);
        else
            Warn(Path() + ": no picture named " + name);
    }
}

void ParticleView::LateUpdate() {
    particles.Step(theClock.Delta());
    if (destroyAtEnd && particles.Finished()) GetNode().Destroy();
}

void ParticleView::Show(DrawList& list, float alpha) { particles.Draw(list, GetNode().World(), alpha, color); }

} // namespace engine
