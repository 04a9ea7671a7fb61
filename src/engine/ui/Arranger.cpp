/*
 * Gathers requests to arrange: while `dirty` is set, further ones add no entry with the stage.
 */
#include "engine/ui/Arranger.h"

#include "engine/base/Guard.h"
#include "engine/scene/Stage.h"

namespace engine {

void Arranger::MarkDirty() {
    if (std::exchange(dirty, true)) return;
    theStage.NeedsArranging(*this);
}

void Arranger::ArrangeIfNeeded() {
    // Cleared before the work, so a MarkDirty from within Arrange asks for another pass.
    if (!std::exchange(dirty, false)) return;
    arranging = true;
    Guard(this, "Arrange", [&] { Arrange(); });
    arranging = false;
}

} // namespace engine
