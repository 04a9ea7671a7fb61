/*
 * Scales the node by needed height over own height, anew at creation and at each update, never
 * below 1.
 */
#include "engine/ui/TallEnough.h"

#include "engine/scene/Stage.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<TallEnough>;

void TallEnough::Fit() {
    // The distance from the middle counts twice, as the scale grows both ways: a screen of 1000
    // and an offset of 100 need 1200.
    const float needed = theStage.Root().Size().y + 2 * std::abs(GetNode().WorldPosition().y);
    GetNode().SetScale(std::max(1.f, needed / GetNode().Size().y));
}

} // namespace engine
