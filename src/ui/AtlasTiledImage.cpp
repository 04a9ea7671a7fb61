/*
 * Looks the chosen name up again in the present collection, and calls SpriteChanged only if it is
 * found.
 */
#include "ui/AtlasTiledImage.h"

template class engine::Kind<AtlasTiledImage>;

void AtlasTiledImage::ForceBuild() {
    if (SetSprite(chosen) && SpriteChanged) SpriteChanged(*this);
}
