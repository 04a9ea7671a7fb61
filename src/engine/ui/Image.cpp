/*
 * Turns a sprite, or a plain colour, into quads for the node's rectangle. Fields and the setters
 * only store what is wanted; Graphic::Show calls Build when the picture is stale or its colour has
 * changed. The setters compare first and call Changed only for a real difference. Code that writes
 * `plain` or `keepAspect` directly has to call Changed itself.
 */
#include "engine/ui/Image.h"

#include "engine/asset/Atlas.h"
#include "engine/base/Log.h"
#include "engine/render/AtlasPages.h"
#include "engine/scene/Node.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<Image>;

void Image::Fields(FieldList& f) {
    Graphic::Fields(f);
    // Stays empty without the attribute, and also while names are only checked; the sprite is then
    // left alone.
    std::string picture;
    f.Name("picture", picture, "ui/{}")("plain", plain)("keepAspect", keepAspect)("amount", amount);
    f.Choice("fill", fill, {"whole", "sliced", "tiled", "horizontal", "vertical", "radial"});
    if (!picture.empty()) SetSprite(picture);
}

void Image::SetSprite(SpritePtr shown) {
    if (sprite == shown) return;
    sprite = std::move(shown);
    Changed();
}

void Image::SetSprite(const std::string& name) {
    if (SpritePtr found = theSprites.Find(name))
        SetSprite(std::move(found));
    else
        Warn(Path() + ": no picture named " + name);
}

void Image::SetNativeSize() {
    if (sprite) GetNode().SetSize(sprite->size);
}

void Image::SetFill(ImageFill kindOfFill, float share) {
    // Clamped before the comparison: 1.4 on a gauge that is already full becomes 1 and causes no
    // rebuild.
    share = std::clamp(share, 0.f, 1.f);
    if (fill == kindOfFill && amount == share) return;
    fill = kindOfFill;
    amount = share;
    Changed();
}

void Image::Build(std::vector<Quad>& quads, std::vector<QuadRun>& runs) {
    Rect place = GetNode().LocalRect();
    if (sprite) {
        if (keepAspect && sprite->size.x > 0 && sprite->size.y > 0) place = FitInside(sprite->size, place);
        // A picture with borders is never stretched whole, as that would distort its edges.
        ImageFill how = fill == ImageFill::Whole && sprite->border != Edges{} ? ImageFill::Sliced : fill;
        BuildSpriteQuads(*sprite, place, color, how, amount, quads);
        // The run takes in all of `quads`, which is right because Show empties both lists before
        // it calls Build.
        runs.push_back({sprite->texture.get(), static_cast<int>(quads.size())});
    } else if (plain) {
        // Clamping keeps a part above 1 from wrapping round in the byte; 0.5 becomes 127.5 and
        // rounds to 128.
        auto byte = [](float part) { return static_cast<uint8_t>(std::lround(std::clamp(part, 0.f, 1.f) * 255)); };
        Vertex vertex{.r = byte(color.r),
                      .g = byte(color.g),
                      .b = byte(color.b),
                      .a = byte(color.a),
                      .uv = theAtlasPages.WhiteUv()};
        Quad quad;
        Vec2 corners[]{
            {place.x, place.y}, {place.Right(), place.y}, {place.Right(), place.Top()}, {place.x, place.Top()}};
        for (int i = 0; i < 4; ++i) quad.corners[i] = vertex, quad.corners[i].position = corners[i];
        quads.push_back(quad);
        runs.push_back({theAtlasPages.WhitePage().get(), 1});
    }
}

} // namespace engine
