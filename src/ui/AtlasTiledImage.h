#pragma once
#include "ui/AtlasImage.h"

// For patterns: a picture of an atlas that fills its whole node. It shows the layout's `picture`, and nothing of its
// collection until it is told to, by SetSprite or ForceBuild.
class AtlasTiledImage : public AtlasImage {
public:
    AtlasTiledImage() { keepAspect = false; }
    void Fields(FieldList& f) override { FieldsUnshown(f); }

    // Takes its picture from the collection as that is now, then says so. Nothing where there is no such picture.
    void ForceBuild();
    std::function<void(AtlasTiledImage&)> SpriteChanged;
};
