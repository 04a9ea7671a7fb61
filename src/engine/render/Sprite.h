#pragma once
#include "engine/render/Texture.h"

namespace engine {

// A named cut of a texture, as widgets and scene pictures show it.
struct Sprite {
    std::shared_ptr<const Texture> texture;
    Rect pixels;             // in the texture, from its top left corner
    float unitsPerPixel = 1; // canvas units
    Vec2 size;               // in canvas units, with what a packer trimmed away
    Vec2 trim;               // from the lower left corner of `size` to that of the pixels, canvas units
    Vec2 pivot{0.5f, 0.5f};  // of `size`, from its lower left corner
    Edges border;            // nine-slice corners in canvas units; all 0: stretched whole
    std::string name;

    // The whole texture at one pixel a unit.
    static std::shared_ptr<const Sprite> Whole(std::shared_ptr<const Texture> texture, Vec2 pivot = {0.5f, 0.5f});
};
using SpritePtr = std::shared_ptr<const Sprite>;

} // namespace engine
