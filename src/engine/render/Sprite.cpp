#include "engine/render/Sprite.h"

namespace engine {

SpritePtr Sprite::Whole(std::shared_ptr<const Texture> texture, Vec2 pivot) {
    if (!texture) return nullptr;
    auto sprite = std::make_shared<Sprite>();
    sprite->size = {static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
    sprite->pixels = {0, 0, sprite->size.x, sprite->size.y};
    sprite->pivot = pivot;
    sprite->name = texture->name;
    sprite->texture = std::move(texture);
    return sprite;
}

} // namespace engine
