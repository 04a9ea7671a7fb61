#include "engine/ui/MaximumRect.h"

#include "engine/scene/Stage.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<MaximumRect>;

void MaximumRect::Fields(FieldList& f) { f("ratio", ratio)("margin", margin); }

void MaximumRect::Fit() {
    Node& node = GetNode();
    Vec2 canvas = theStage.Root().Size();
    float height = canvas.y, limit = canvas.x * ratio;
    if (height > limit) height = margin > 0 ? height - margin : limit;
    if (node.Size().y == height) return;
    node.SetPivot({node.Pivot().x, 0.5f});
    node.SetAnchors({node.AnchorMin().x, 0.5f}, {node.AnchorMax().x, 0.5f});
    node.SetPosition({node.Position().x, 0});
    node.SetHeight(height);
}

} // namespace engine
