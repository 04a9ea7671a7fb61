#pragma once
#include "engine/render/Sprite.h"

#include <string>
#include <unordered_map>

namespace engine {

// The interface's own pictures by name: what layout files and styles show. Small ones lie on the shared pages, beside
// the letters, so that a panel is drawn in one go.
class Sprites {
public:
    // None, without a word, when there is no such picture.
    SpritePtr Find(const std::string& name) const;
    void Add(SpritePtr sprite);
    void Clear() { sprites.clear(); }

private:
    std::unordered_map<std::string, SpritePtr> sprites;
};

extern Sprites theSprites;

} // namespace engine
