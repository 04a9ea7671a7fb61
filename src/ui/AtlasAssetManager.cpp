/*
 * Keeps shared atlases by name in one static map.
 */
#include "ui/AtlasAssetManager.h"

std::map<AtlasAssetManager::ColName, Ref<const engine::SpriteAtlas>> AtlasAssetManager::preloadCollections;

void AtlasAssetManager::RegistCollections(ColName name, Ref<const engine::SpriteAtlas> collection) {
    auto& entry = preloadCollections[name];
    // An entry whose atlas is gone counts as empty, so a bundle that is loaded again can enter its
    // atlas anew.
    if (!entry) entry = std::move(collection);
}

Ref<const engine::SpriteAtlas> AtlasAssetManager::Col(ColName name) { return preloadCollections[name]; }
