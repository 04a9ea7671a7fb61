#pragma once
#include "engine/render/Clip.h"
#include "engine/ui/Graphic.h"

namespace engine {

// Plays a clip in the node's rectangle, as large as fits and undistorted.
class ClipView : public Graphic {
public:
    void LateUpdate() override;

    ClipPlayer player;
    bool paused = false;

protected:
    void Build(std::vector<Quad>& quads, std::vector<QuadRun>& runs) override;

private:
    ClipPtr shownClip;
    int shownFrame = 0;
};

} // namespace engine
