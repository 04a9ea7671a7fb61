#include "engine/ui/Graphic.h"

#include "engine/scene/Node.h"
#include "engine/text/TextLayout.h"
#include "engine/ui/FieldList.h"

namespace engine {

void Graphic::Fields(FieldList& f) { f("color", color)("touch", takesTouches); }

void Graphic::Show(DrawList& list, float alpha) {
    // A line that is longer than its field slides along in it, further than its own box is wide.
    const bool mayStandOut = letters && GetNode().Parent() && GetNode().Parent()->clips;
    if (!mayStandOut && !list.Visible(GetNode().WorldRect())) return;
    bool blurred = letters && builtScale != Font::ScreenScale();
    if (stale || blurred || color != builtColor) {
        quads.clear();
        runs.clear();
        stale = false;
        builtColor = color;
        builtScale = Font::ScreenScale();
        Build(quads, runs);
    }
    Affine place = letters ? OnWholePixels(GetNode().World()) : GetNode().World();
    const Quad* next = quads.data();
    for (const QuadRun& run : runs) {
        list.Add(run.texture, next, run.count, place, alpha);
        next += run.count;
    }
}

} // namespace engine
