/*
 * Finds a sprite by name in an atlas and hands it to Image. The name is remembered only when it is
 * found, and Fields takes the same way to show the layout's picture.
 */
#include "ui/AtlasImage.h"

#include "ui/AtlasAssetManager.h"

template class engine::Kind<AtlasImage>;

void AtlasImage::Fields(FieldList& f) {
    FieldsUnshown(f);
    if (!chosen.empty()) SetSprite(chosen);
}

void AtlasImage::FieldsUnshown(FieldList& f) {
    Image::Fields(f);
    f.Name("sprite", chosen, "equip/{}");
}

bool AtlasImage::SetSprite(const std::string& spriteName) {
    auto from = collection ? collection : AtlasAssetManager::Col(AtlasAssetManager::BadgeAndEmoticons);
    SpritePtr found = from ? from->Find(spriteName) : nullptr;
    if (!found) {
        Log("SetSprite - Sprite not found in collection: " + spriteName);
        return false;
    }
    chosen = spriteName;
    Image::SetSprite(found);
    return true;
}

bool AtlasImage::SetSprite(Ref<const engine::SpriteAtlas> newCollection, const std::string& spriteName) {
    // Kept even when the name turns out unknown, so later calls with a name alone search here too.
    collection = newCollection;
    return SetSprite(spriteName);
}
