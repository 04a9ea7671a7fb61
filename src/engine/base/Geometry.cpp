/*
 * Computes rectangle overlap and fitting, and builds and inverts the affine maps that place nodes.
 */
#include "engine/base/Geometry.h"

#include <algorithm>

namespace engine {

// Rectangles that do not meet give a size of 0, never a negative one.
Rect Intersect(const Rect& a, const Rect& b) {
    float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
    return {x, y, std::max(0.f, std::min(a.Right(), b.Right()) - x), std::max(0.f, std::min(a.Top(), b.Top()) - y)};
}

// The tighter side sets the scale: a 16 by 9 shape in 100 by 100 becomes 100 by 56.25. Both sides
// of the shape must be above 0.
Rect FitInside(Vec2 shape, const Rect& place) {
    Vec2 size = shape * std::min(place.w / shape.x, place.h / shape.y), middle = place.Center();
    return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

Affine Affine::Placed(Vec2 position, float degrees, Vec2 scale) {
    if (degrees == 0) return {scale.x, 0, 0, scale.y, position.x, position.y};
    float angle = degrees * pi / 180, cosine = std::cos(angle), sine = std::sin(angle);
    return {cosine * scale.x, sine * scale.x, -sine * scale.y, cosine * scale.y, position.x, position.y};
}

Vec2 Affine::Inverse(Vec2 p) const {
    float determinant = a * d - b * c;
    if (std::abs(determinant) < 1e-12f) return {};
    Vec2 moved{p.x - tx, p.y - ty};
    return {(d * moved.x - c * moved.y) / determinant, (a * moved.y - b * moved.x) / determinant};
}

} // namespace engine
