/*
 * Gathers a frame's quads into vertices, indices and batches, in drawing order. Add places them in
 * the world and compares them with the clip in force: those inside go straight to Join, those at
 * its edge pass through AddCut, and those outside are dropped. Join writes the indices and asks
 * BatchFor whether the last batch can take them. Only the last clip pushed counts, so PushClip and
 * PopClip must enclose the drawing they are meant for.
 */
#include "engine/render/DrawList.h"

#include <algorithm>

#include "engine/render/AtlasPages.h"

namespace engine {

namespace {
bool Inside(const Rect& inner, const Rect& outer) {
    return inner.x >= outer.x && inner.y >= outer.y && inner.Right() <= outer.Right() && inner.Top() <= outer.Top();
}

// Needs at least one vertex, as the first one is read before the loop.
Rect Bounds(const Vertex* vertices, size_t count) {
    Vec2 low = vertices->position, high = low;
    for (size_t i = 1; i < count; ++i) {
        Vec2 p = vertices[i].position;
        low = {std::min(low.x, p.x), std::min(low.y, p.y)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

uint8_t Faded(uint8_t a, float alpha) { return static_cast<uint8_t>(static_cast<float>(a) * alpha + 0.5f); }

// The point between two vertices, colour and all.
Vertex Between(const Vertex& from, const Vertex& to, float t) {
    // The difference is taken as int, so a falling channel works too: from 100 to 50, halfway is
    // 75.
    auto part = [t](uint8_t a, uint8_t b) { return static_cast<uint8_t>(a + (b - a) * t + 0.5f); };
    return {Lerp(from.position, to.position, t),
            part(from.r, to.r),
            part(from.g, to.g),
            part(from.b, to.b),
            part(from.a, to.a),
            Lerp(from.uv, to.uv, t)};
}

// Shortens the edge from `a` to `b`, and the one from `d` to `c`, to what lies in [low, high] on one axis.
void CutAxis(Vertex& a, Vertex& b, Vertex& d, Vertex& c, float Vec2::* axis, float low, float high) {
    float from = a.position.*axis, length = b.position.*axis - from;
    if (length == 0) return;
    // Shares of the edge: from 0 to 10 with limits 2 and 6 they are 0.2 and 0.6. An edge that runs
    // backwards gives them in reverse, hence the swap.
    float start = (low - from) / length, end = (high - from) / length;
    if (start > end) std::swap(start, end);
    start = std::clamp(start, 0.f, 1.f);
    end = std::clamp(end, 0.f, 1.f);
    if (start == 0 && end == 1) return;
    // Both ends are measured from the old start, which the next lines overwrite. Colour and uv are
    // cut along with the position, so the picture isn't squeezed.
    Vertex a0 = a, d0 = d;
    a = Between(a0, b, start);
    d = Between(d0, c, start);
    b = Between(a0, b, end);
    c = Between(d0, c, end);
}

// A rectangle with edges along the axes, turned by quarters at most.
bool Upright(const Vertex* q) {
    // Compares exactly: a quad turned by a trace is not upright and is left to the batch's clip.
    auto level = [q](int a, int b, float Vec2::* axis) { return q[a].position.*axis == q[b].position.*axis; };
    return (level(0, 3, &Vec2::x) && level(1, 2, &Vec2::x) && level(0, 1, &Vec2::y) && level(2, 3, &Vec2::y)) ||
           (level(0, 1, &Vec2::x) && level(2, 3, &Vec2::x) && level(0, 3, &Vec2::y) && level(1, 2, &Vec2::y));
}
} // namespace

void DrawList::Clear() {
    vertices.clear();
    indices.clear();
    batches.clear();
    clips.clear();
}

// Each entry is already cut to the ones below it, so looking at the last is enough.
void DrawList::PushClip(const Rect& world) { clips.push_back(clips.empty() ? world : Intersect(world, clips.back())); }

void DrawList::PopClip() {
    if (!clips.empty()) clips.pop_back();
}

DrawList::Batch& DrawList::BatchFor(const Texture* texture, const Rect& bounds, bool cut) {
    if (!batches.empty()) {
        // Only the last batch is considered, since joining an earlier one would change the drawing
        // order.
        Batch& last = batches.back();
        // What lies inside anyway may share a batch that is clipped for the sake of others.
        bool fits = cut ? last.clipped && last.clip == clips.back() : !last.clipped || Inside(bounds, last.clip);
        if (last.texture.get() == texture && fits) return last;
    }
    return batches.emplace_back(Batch{texture->shared_from_this(), cut ? clips.back() : Rect{}, cut,
                                      static_cast<int>(vertices.size()), 0, static_cast<int>(indices.size()), 0});
}

void DrawList::Add(const Texture* texture, const Quad* quads, int count, const Affine& toWorld, float alpha) {
    if (alpha <= 0 || count <= 0) return;
    const Texture* page = texture ? texture : theAtlasPages.WhitePage().get();
    size_t start = vertices.size();
    vertices.insert(vertices.end(), quads->corners, quads->corners + 4 * count);
    // Positions go to world space first, because the clips they are compared with are in world
    // space.
    for (size_t i = start; i < vertices.size(); ++i) vertices[i].position = toWorld(vertices[i].position);
    if (alpha < 1)
        for (size_t i = start; i < vertices.size(); ++i) vertices[i].a = Faded(vertices[i].a, alpha);
    if (!texture)
        for (size_t i = start; i < vertices.size(); ++i) vertices[i].uv = theAtlasPages.WhiteUv();

    // What is wholly inside or outside needs no look at single quads.
    constexpr Rect anywhere{-1e9f, -1e9f, 2e9f, 2e9f};
    // Without a clip the bounds are made huge, so that these quads don't pass as lying inside the
    // clip of an earlier clipped batch.
    Rect bounds = clips.empty() ? anywhere : Bounds(&vertices[start], vertices.size() - start);
    if (clips.empty() || Inside(bounds, clips.back()))
        Join(page, start, count, bounds, false);
    else if (clips.back().Overlaps(bounds))
        AddCut(page, start, count);
    else
        vertices.resize(start);
}

// Quads at the clip's edge: moves those that stay together, as cut ones and lost ones leave gaps.
void DrawList::AddCut(const Texture* page, size_t start, int count) {
    const Rect& clip = clips.back();
    size_t kept = start;
    for (int i = 0; i < count; ++i) {
        // `kept` never runs ahead of the quad being read, so nothing unread is overwritten. Join
        // grows the indices but not the vertices, so `q` stays valid.
        Vertex* q = &vertices[kept];
        std::copy_n(&vertices[start + 4 * static_cast<size_t>(i)], 4, q);
        Rect bounds = Bounds(q, 4);
        if (!clip.Overlaps(bounds)) continue;
        bool cut = !Inside(bounds, clip);
        if (cut && Upright(q)) {
            // Only along each edge: across it, what rounding leaves would count as a length.
            if (q[0].position.y == q[1].position.y) {
                // The first edge runs along x here; after a quarter turn it runs along y, so the
                // axes change places below.
                CutAxis(q[0], q[1], q[3], q[2], &Vec2::x, clip.x, clip.Right());
                CutAxis(q[0], q[3], q[1], q[2], &Vec2::y, clip.y, clip.Top());
            } else {
                CutAxis(q[0], q[1], q[3], q[2], &Vec2::y, clip.y, clip.Top());
                CutAxis(q[0], q[3], q[1], q[2], &Vec2::x, clip.x, clip.Right());
            }
            bounds = Intersect(bounds, clip);
            // The quad now ends at the clip by itself and can share a batch that has none.
            cut = false;
        }
        Join(page, kept, 1, bounds, cut);
        kept += 4;
    }
    vertices.resize(kept);
}

void DrawList::Join(const Texture* page, size_t firstVertex, int count, const Rect& bounds, bool cut) {
    Batch& batch = BatchFor(page, bounds, cut);
    // The vertices are in the list before their batch is made, so BatchFor's guess from the list's
    // size lies too far on.
    if (batch.vertexCount == 0) batch.firstVertex = static_cast<int>(firstVertex);
    size_t next = indices.size();
    indices.resize(next + 6 * static_cast<size_t>(count));
    // Two triangles per quad, numbered within the batch: its second quad gets 4, 5, 6 and 4, 6, 7.
    for (int i = 0, first = batch.vertexCount; i < count; ++i, first += 4)
        for (int corner : {0, 1, 2, 0, 2, 3}) indices[next++] = first + corner;
    batch.vertexCount += 4 * count;
    batch.indexCount += 6 * count;
}

} // namespace engine
