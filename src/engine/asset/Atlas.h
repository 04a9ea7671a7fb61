#pragma once
#include <map>

#include "engine/base/Ref.h"
#include "engine/render/Sprite.h"

namespace engine {

class Bundle;

// Pictures that travel together, found by name. Refer to one by `Ref`: it goes with its bundle, while a picture that
// is on screen keeps what it shows.
class SpriteAtlas : public Mortal {
public:
    explicit SpriteAtlas(std::string name) : name(std::move(name)) {}

    // None when there is no such picture; asking is no fault.
    SpritePtr Find(const std::string& sprite) const;
    bool Has(const std::string& sprite) const { return sprites.contains(sprite); }
    std::vector<std::string> Names() const;

    void Add(Sprite sprite);

    // The form in which a bundle holds it. Decoding throws `std::runtime_error` that says what is wrong.
    std::string Encode() const;
    static std::unique_ptr<SpriteAtlas> Decode(std::string_view data, const std::string& name);

    const std::string name;

private:
    std::map<std::string, SpritePtr, std::less<>> sprites;
};

// The interface's own pictures, there from the first frame on, by the names that layout files use. All but the large
// ones lie on the pages of the glyphs, so that a panel is drawn in one go.
class InterfaceSprites {
public:
    // Opens a bundle that is shipped beside the program, with an atlas of its own name. False, with one error, when it
    // can't be read. Several add up.
    bool Load(const std::filesystem::path& bundle);
    SpritePtr Find(const std::string& name);
    std::vector<std::string> Names() const;

private:
    std::map<std::string, std::shared_ptr<Bundle>> bundles; // by the name of their atlas
    std::map<std::string, SpritePtr> adopted;
};

extern InterfaceSprites theSprites;

} // namespace engine
