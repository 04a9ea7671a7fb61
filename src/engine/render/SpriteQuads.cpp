// How an image's rectangle is filled from its sprite.
#include <algorithm>

#include "engine/render/DrawList.h"

namespace engine {

namespace {
// Maps points of the image's rectangle to the texture.
struct Painter {
    Vec2 texture; // its size in pixels
    Vertex blank;
    std::vector<Quad>& out;

    Painter(const Sprite& sprite, Color color, std::vector<Quad>& out)
        : texture{static_cast<float>(sprite.texture->Width()), static_cast<float>(sprite.texture->Height())}, out(out) {
        auto byte = [](float v) { return static_cast<uint8_t>(std::clamp(v, 0.f, 1.f) * 255 + 0.5f); };
        blank = {{}, byte(color.r), byte(color.g), byte(color.b), byte(color.a), {}};
    }

    Vertex At(Vec2 position, Vec2 pixel) const {
        Vertex vertex = blank;
        vertex.position = position;
        vertex.uv = {pixel.x / texture.x, pixel.y / texture.y};
        return vertex;
    }

    // `pixels` counts from the texture's top left, `place` from its lower left corner.
    void Put(const Rect& place, const Rect& pixels) {
        if (place.w <= 0 || place.h <= 0) return;
        out.push_back({{At({place.x, place.y}, {pixels.x, pixels.Top()}),
                        At({place.Right(), place.y}, {pixels.Right(), pixels.Top()}),
                        At({place.Right(), place.Top()}, {pixels.Right(), pixels.y}),
                        At({place.x, place.Top()}, {pixels.x, pixels.y})}});
    }
};

// Where the pixels lie once the untrimmed sprite is stretched to `place`.
Rect PixelPlace(const Sprite& sprite, const Rect& place) {
    if (sprite.size.x <= 0 || sprite.size.y <= 0) return place;
    float sx = place.w / sprite.size.x, sy = place.h / sprite.size.y;
    return {place.x + sprite.trim.x * sx, place.y + sprite.trim.y * sy, sprite.pixels.w * sprite.unitsPerPixel * sx,
            sprite.pixels.h * sprite.unitsPerPixel * sy};
}

void Slice(const Sprite& sprite, const Rect& whole, Painter& painter) {
    // Clear margins that a packer trimmed away keep their width, like the corners.
    const Rect& p = sprite.pixels;
    Vec2 cut = p.Size() * sprite.unitsPerPixel, rest = sprite.size - sprite.trim - cut;
    Edges border = sprite.border;
    border.left = std::max(border.left - sprite.trim.x, 0.f);
    border.bottom = std::max(border.bottom - sprite.trim.y, 0.f);
    border.right = std::max(border.right - rest.x, 0.f);
    border.top = std::max(border.top - rest.y, 0.f);
    Rect place{whole.x + sprite.trim.x, whole.y + sprite.trim.y, whole.w - sprite.size.x + cut.x,
               whole.h - sprite.size.y + cut.y};
    // Corners keep their size; where there is no room for both, they shrink together.
    float across = border.left + border.right, up = border.top + border.bottom;
    float shrink = std::min({1.f, across > 0 ? place.w / across : 1.f, up > 0 ? place.h / up : 1.f});
    float unit = 1 / sprite.unitsPerPixel;
    float xs[4] = {place.x, place.x + border.left * shrink, place.Right() - border.right * shrink, place.Right()};
    float ys[4] = {place.y, place.y + border.bottom * shrink, place.Top() - border.top * shrink, place.Top()};
    float us[4] = {p.x, p.x + border.left * unit, p.Right() - border.right * unit, p.Right()};
    float vs[4] = {p.Top(), p.Top() - border.bottom * unit, p.y + border.top * unit, p.y};
    // Where the middle is narrower than in the sprite, a part of it is shown: squeezed, it would be drawn from a
    // coarser picture, into which its neighbours run.
    auto shown = [&](int part, float pixels, float units) {
        return part == 1 ? std::min(pixels, units * unit) : pixels;
    };
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            const Vec2 size{xs[column + 1] - xs[column], ys[row + 1] - ys[row]};
            painter.Put({xs[column], ys[row], size.x, size.y},
                        {us[column], vs[row + 1], shown(column, us[column + 1] - us[column], size.x),
                         shown(row, vs[row] - vs[row + 1], size.y)});
        }
}

void Tile(const Sprite& sprite, const Rect& place, Painter& painter) {
    Vec2 tile{sprite.pixels.w * sprite.unitsPerPixel, sprite.pixels.h * sprite.unitsPerPixel};
    if (tile.x <= 0 || tile.y <= 0) return;
    for (float y = 0; y < place.h - 0.01f; y += tile.y)
        for (float x = 0; x < place.w - 0.01f; x += tile.x) {
            float w = std::min(tile.x, place.w - x), h = std::min(tile.y, place.h - y);
            Rect cut{sprite.pixels.x, sprite.pixels.Top() - h / sprite.unitsPerPixel, w / sprite.unitsPerPixel,
                     h / sprite.unitsPerPixel};
            painter.Put({place.x + x, place.y + y, w, h}, cut);
        }
}

// One quad a quarter: middle, where the quarter begins, its corner, where it ends.
void Turn(const Sprite& sprite, const Rect& place, float amount, Painter& painter) {
    // The edge of the square -1..1 in the direction that lies `turn` eighths clockwise from the top.
    auto edge = [](float turn) -> Vec2 {
        float x = std::sin(turn * pi / 4), y = std::cos(turn * pi / 4);
        return Vec2{x, y} / std::max(std::abs(x), std::abs(y));
    };
    auto at = [&](Vec2 p) {
        Vec2 share = (p + Vec2{1, 1}) / 2;
        return painter.At(
            {place.x + share.x * place.w, place.y + share.y * place.h},
            {sprite.pixels.x + share.x * sprite.pixels.w, sprite.pixels.Top() - share.y * sprite.pixels.h});
    };
    float end = amount * 8;
    for (int quarter = 0; quarter < 4 && quarter * 2 < end; ++quarter) {
        float begin = static_cast<float>(quarter * 2);
        Vec2 corner = edge(std::min(begin + 1, end)), last = edge(std::min(begin + 2, end));
        painter.out.push_back({{at({0, 0}), at(edge(begin)), at(corner), at(last)}});
    }
}
} // namespace

void BuildSpriteQuads(const Sprite& sprite, const Rect& place, Color color, ImageFill fill, float amount,
                      std::vector<Quad>& out) {
    if (!sprite.texture) return;
    Painter painter(sprite, color, out);
    Rect shown = PixelPlace(sprite, place), pixels = sprite.pixels;
    amount = std::clamp(amount, 0.f, 1.f);
    switch (fill) {
    case ImageFill::Sliced:
        if (sprite.border != Edges{}) return Slice(sprite, place, painter);
        [[fallthrough]];
    case ImageFill::Whole:
        return painter.Put(shown, pixels);
    case ImageFill::Tiled:
        return Tile(sprite, place, painter);
    case ImageFill::Horizontal:
        return painter.Put({shown.x, shown.y, shown.w * amount, shown.h},
                           {pixels.x, pixels.y, pixels.w * amount, pixels.h});
    case ImageFill::Vertical:
        return painter.Put({shown.x, shown.y, shown.w, shown.h * amount},
                           {pixels.x, pixels.Top() - pixels.h * amount, pixels.w, pixels.h * amount});
    case ImageFill::Radial:
        return Turn(sprite, shown, amount, painter);
    }
}

} // namespace engine
