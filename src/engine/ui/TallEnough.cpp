#include "engine/ui/TallEnough.h"

#include "engine/scene/Stage.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<TallEnough>;

void TallEnough::Fit() { GetNode().SetScale(std::max(1.f, theStage.Root().Size().y / GetNode().Size().y)); }

} // namespace engine
