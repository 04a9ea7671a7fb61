#include "ui/AtlasImage.h"

#include "ui/AtlasAssetManager.h"

template class engine::Kind<AtlasImage>;

void AtlasImage::Fields(FieldList& f) {
    Image::Fields(f);
    std::string name;
    f.Name("sprite", name, "equip/{}");
    if (!name.empty()) SetSprite(name);
}

bool AtlasImage::SetSprite(const std::string& spriteName) {
    auto from = collection ? collection : AtlasAssetManager::Col(AtlasAssetManager::BadgeAndEmoticons);
    SpritePtr found = from ? from->Find(spriteName) : nullptr;
    if (found)
        Image::SetSprite(found);
    else
        Log("SetSprite - Sprite not found in collection: " + spriteName);
    return found != nullptr;
}

bool AtlasImage::SetSprite(Ref<const engine::SpriteAtlas> newCollection, const std::string& spriteName) {
    collection = newCollection;
    return SetSprite(spriteName);
}
