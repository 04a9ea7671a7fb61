#include "engine/render/AtlasPages.h"

#include <algorithm>

namespace engine {

AtlasPages theAtlasPages;

namespace {
// Two pixels on each side: half-size and quarter-size copies of a page must not mix neighbours either.
constexpr int border = 2;
constexpr int whiteSize = 4;
} // namespace

const std::shared_ptr<Texture>& AtlasPages::WhitePage() {
    if (pages.empty()) {
        AddPage();
        shelves.push_back({0, 0, whiteSize + 2 * border, whiteSize + 2 * border});
        for (int y = 0; y < whiteSize + border; ++y)
            for (int x = 0; x < whiteSize + border; ++x) pages[0]->SetPixel(x, y, {});
    }
    return pages[0];
}

Vec2 AtlasPages::WhiteUv() { return {whiteSize / 2.f / pageSize, whiteSize / 2.f / pageSize}; }

AtlasPages::Place AtlasPages::Reserve(int width, int height) {
    int w = width + 2 * border, h = height + 2 * border;
    // Too big to share: a page of its own, left out of the list.
    if (w > pageSize || h > pageSize) return {std::make_shared<Texture>(w, h), border, border};

    WhitePage();
    Shelf* best = nullptr;
    int end = 0; // the free part of the last page
    for (Shelf& shelf : shelves) {
        if (shelf.page == static_cast<int>(pages.size()) - 1) end = std::max(end, shelf.y + shelf.height);
        if (shelf.height < h || shelf.used + w > pageSize) continue;
        if (!best || shelf.height < best->height) best = &shelf;
    }
    // A low piece on a high shelf wastes the rest of it, unless there is no room for a new one.
    int rounded = std::min((h + 3) / 4 * 4, pageSize);
    bool wasteful = !best || best->height > h + h / 3 + 4;
    if (wasteful && (end + rounded <= pageSize || !best)) {
        if (end + rounded > pageSize) {
            AddPage();
            end = 0;
        }
        best = &shelves.emplace_back(Shelf{static_cast<int>(pages.size()) - 1, end, rounded, 0});
    }
    Place place{pages[best->page], best->used + border, best->y + border};
    best->used += w;
    place.page->Changed(best->y, best->y + h); // its clear border too must reach the device
    return place;
}

void AtlasPages::AddPage() {
    pages.push_back(std::make_shared<Texture>(pageSize, pageSize));
    pages.back()->StartsUnused();
}

SpritePtr AtlasPages::Adopt(const Sprite& sprite) {
    if (!sprite.texture) return nullptr;
    int x = static_cast<int>(sprite.pixels.x), y = static_cast<int>(sprite.pixels.y);
    int w = static_cast<int>(sprite.pixels.w), h = static_cast<int>(sprite.pixels.h);
    Place place = Reserve(w, h);
    Texture& page = *place.page;
    page.Paste(*sprite.texture, x, y, w, h, place.x, place.y);
    // The edge pixels go on into the border, so that tiles and stretched middles show no seams.
    for (int i = 1; i <= border; ++i) {
        page.Paste(*sprite.texture, x, y, w, 1, place.x, place.y - i);
        page.Paste(*sprite.texture, x, y + h - 1, w, 1, place.x, place.y + h - 1 + i);
    }
    for (int i = 1; i <= border; ++i) {
        page.Paste(page, place.x, place.y - border, 1, h + 2 * border, place.x - i, place.y - border);
        page.Paste(page, place.x + w - 1, place.y - border, 1, h + 2 * border, place.x + w - 1 + i, place.y - border);
    }
    sprite.texture->LetGo();
    auto adopted = std::make_shared<Sprite>(sprite);
    adopted->texture = place.page;
    adopted->pixels = {static_cast<float>(place.x), static_cast<float>(place.y), sprite.pixels.w, sprite.pixels.h};
    return adopted;
}

} // namespace engine
