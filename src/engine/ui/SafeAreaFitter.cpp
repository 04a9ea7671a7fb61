#include "engine/ui/SafeAreaFitter.h"

#include "engine/scene/Stage.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<SafeAreaFitter>;

void SafeAreaFitter::FitToSafeArea() {
    Vec2 screen = theStage.Root().Size() * theStage.PixelsPerUnit();
    const Edges& taken = theStage.safeArea;
    Vec2 min{taken.left / screen.x, taken.bottom / screen.y}, max{1 - taken.right / screen.x, 1 - taken.top / screen.y};
    if (GetNode().AnchorMin() != min || GetNode().AnchorMax() != max) GetNode().SetAnchors(min, max);
}

} // namespace engine
