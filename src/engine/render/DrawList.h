#pragma once
#include <memory>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/render/Sprite.h"

namespace engine {

// As the graphics device takes it.
struct Vertex {
    Vec2 position; // canvas units
    uint8_t r = 255, g = 255, b = 255, a = 255;
    Vec2 uv; // 0..1 from the texture's top left corner
};

// Four corners: lower left, lower right, upper right, upper left.
struct Quad {
    Vertex corners[4];
};

// What one graphic shows, in its own plane, kept by it until it changes: quads, each run with its texture.
struct QuadRun {
    const Texture* texture = nullptr; // owned by the graphic through its sprite or font; none: plain white
    int count = 0;
};

// A frame's picture as one list: triangles in drawing order, cut into batches only where the texture changes. Upright
// quads are cut at the clip's edge right here, so that a scrolled list still is one batch.
class DrawList {
public:
    struct Batch {
        std::shared_ptr<const Texture> texture; // whoever showed it may be gone when the list is drawn
        Rect clip;                              // canvas units; counts while `clipped`
        bool clipped;
        int firstVertex, vertexCount, firstIndex, indexCount; // its indices count from its first vertex
    };

    void Clear();

    // Later drawing is cut to this world rectangle, within the one already set.
    void PushClip(const Rect& world);
    void PopClip();
    // Nothing that lies wholly outside is worth adding.
    bool Visible(const Rect& world) const { return clips.empty() || clips.back().Overlaps(world); }

    // Places quads of a graphic into the world, their alpha multiplied. No texture: plain white.
    void Add(const Texture* texture, const Quad* quads, int count, const Affine& toWorld, float alpha);

    const std::vector<Vertex>& Vertices() const { return vertices; }
    const std::vector<int>& Indices() const { return indices; }
    const std::vector<Batch>& Batches() const { return batches; }

private:
    void AddCut(const Texture* page, size_t start, int count);
    void Join(const Texture* page, size_t firstVertex, int count, const Rect& bounds, bool cut);
    Batch& BatchFor(const Texture* texture, const Rect& bounds, bool cut);

    std::vector<Vertex> vertices;
    std::vector<int> indices;
    std::vector<Batch> batches;
    std::vector<Rect> clips;
};

// The quads of a sprite in a rectangle of its own plane. Kinds of filling for images.
enum class ImageFill { Whole, Sliced, Tiled, Horizontal, Vertical, Radial };
// Appends to `out`. `amount` counts for the last three (0 nothing, 1 all). A radial fill grows clockwise from the top.
void BuildSpriteQuads(const Sprite& sprite, const Rect& place, Color color, ImageFill fill, float amount,
                      std::vector<Quad>& out);

} // namespace engine
