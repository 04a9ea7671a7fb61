#pragma once
#include "engine/ui/Graphic.h"

namespace engine {

// A picture in the node's rectangle: stretched, nine-sliced where it has borders, tiled or partly filled. Without a
// sprite it is a plain fill when `plain` is set, else nothing: an icon whose picture failed looks empty, never white.
class Image : public Graphic {
public:
    void Fields(FieldList& f) override;

    const SpritePtr& GetSprite() const { return sprite; }
    void SetSprite(SpritePtr shown);
    // From the interface's own pictures; an unknown name is logged and leaves the picture as it was.
    void SetSprite(const std::string& name);
    // The node becomes as large as the picture.
    void SetNativeSize();

    // For gauges: the share shown, clamped to 0..1.
    void SetFill(ImageFill kind, float amount);
    void SetFillAmount(float amount) { SetFill(fill, amount); }

    bool plain = false;
    bool keepAspect = false; // as large as fits in the rectangle, undistorted

protected:
    void Build(std::vector<Quad>& quads, std::vector<QuadRun>& runs) override;

private:
    SpritePtr sprite;
    ImageFill fill = ImageFill::Whole;
    float amount = 1;
};

} // namespace engine
