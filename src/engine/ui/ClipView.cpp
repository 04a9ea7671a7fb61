/*
 * Steps a clip player each frame and reports a change only when the clip or frame differs from the
 * one last shown.
 */
#include "engine/ui/ClipView.h"

#include "engine/base/Clock.h"
#include "engine/scene/Node.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<ClipView>;

void ClipView::LateUpdate() {
    if (!paused) player.Step(theClock.Delta());
    // Compared while paused too, so a clip changed through the public `player` still shows.
    if (shownClip == player.Current() && shownFrame == player.Frame()) return;
    shownClip = player.Current();
    shownFrame = player.Frame();
    Changed();
}

void ClipView::Build(std::vector<Quad>& quads, std::vector<QuadRun>& runs) {
    SpritePtr sprite = player.Sprite();
    if (!sprite || sprite->size.x <= 0 || sprite->size.y <= 0) return;
    player.Build(FitInside(sprite->size, GetNode().LocalRect()), color, quads);
    // The run holds the count of quads so far, so it must follow the player's Build.
    runs.push_back({sprite->texture.get(), static_cast<int>(quads.size())});
}

} // namespace engine
