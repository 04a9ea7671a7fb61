#pragma once
#include "engine/render/Sprite.h"

namespace engine {

// The pages on which everything small is drawn from: glyphs, plain fills and interface pictures lie side by side, so
// that a whole panel is one batch. Grows a page when full; what was placed stays where it is.
class AtlasPages {
public:
    struct Place {
        std::shared_ptr<Texture> page;
        int x = 0, y = 0; // pixels from the page's top left corner
    };

    // Room for width x height pixels with a clear border of one pixel around.
    Place Reserve(int width, int height);
    // Copies a cut of another texture onto the pages.
    SpritePtr Adopt(const Sprite& sprite);
    // A white pixel's middle, for plain fills; always on the first page.
    const std::shared_ptr<Texture>& WhitePage();
    Vec2 WhiteUv();

    static constexpr int pageSize = 2048;

private:
    void AddPage();

    struct Shelf {
        int page, y, height, used;
    };
    std::vector<std::shared_ptr<Texture>> pages;
    std::vector<Shelf> shelves;
};

extern AtlasPages theAtlasPages;

} // namespace engine
