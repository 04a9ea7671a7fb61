#pragma once
#include "core/Game.h"
#include "engine/asset/Atlas.h"

// A picture from one of the game's own atlases, by its name: badges, emoticons, price icons. As large as fits in its
// node.
class AtlasImage : public Image {
public:
    AtlasImage() { keepAspect = true; }
    void Fields(FieldList& f) override;

    // From its collection, or from that of badges and emoticons where it has none. False, with a word in the log, for
    // an unknown name; the picture then stays.
    bool SetSprite(const std::string& spriteName);
    bool SetSprite(Ref<const engine::SpriteAtlas> newCollection, const std::string& spriteName);
    using Image::SetSprite;

    Ref<const engine::SpriteAtlas> collection;

protected:
    void FieldsUnshown(FieldList& f); // as Fields, but its `sprite` is only noted
    std::string chosen;               // the layout's, then the last that was found
};
