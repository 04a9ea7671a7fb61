/*
 * Keeps pictures in a map under their own names; adding another of the same name replaces the
 * first.
 */
#include "engine/asset/Sprites.h"

namespace engine {

Sprites theSprites;

SpritePtr Sprites::Find(const std::string& name) const {
    auto found = sprites.find(name);
    return found == sprites.end() ? nullptr : found->second;
}

void Sprites::Add(SpritePtr sprite) {
    std::string name = sprite->name;
    sprites[name] = std::move(sprite);
}

} // namespace engine
