#pragma once
#include "core/Game.h"

// Where a skin's picture stands in the windows that offer skins, and how large: pictures of each kind have a size of
// their own.
struct SkinPlacement {
    Vec2 position;
    float scale = 1;

    static SkinPlacement InSlot(SkinType type);        // of a list
    static SkinPlacement InAppliedSlot(SkinType type); // of what the garden wears
    static SkinPlacement InPreview(SkinType type);     // up close

    void Show(Image& image, const SpritePtr& picture) const;
};
