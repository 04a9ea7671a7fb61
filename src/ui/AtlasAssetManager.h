#pragma once
#include <map>

#include "core/Game.h"
#include "engine/asset/Atlas.h"

// Atlases that many screens draw from, entered at start-up. An entry ends with its bundle.
class AtlasAssetManager {
public:
    enum ColName { BadgeAndEmoticons = 0 };

    // The first of a name stays as long as it lives.
    static void RegistCollections(ColName name, Ref<const engine::SpriteAtlas> collection);
    static Ref<const engine::SpriteAtlas> Col(ColName name); // empty when there is none

private:
    static std::map<ColName, Ref<const engine::SpriteAtlas>> preloadCollections;
};
