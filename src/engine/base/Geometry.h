#pragma once
#include <cmath>
#include <cstdint>
#include <numbers>

namespace engine {

inline constexpr float pi = std::numbers::pi_v<float>;

// Canvas units; y runs up.
struct Vec2 {
    float x = 0, y = 0;

    constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    constexpr Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
    constexpr Vec2 operator*(float k) const { return {x * k, y * k}; }
    constexpr Vec2 operator/(float k) const { return {x / k, y / k}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
    constexpr Vec2& operator-=(Vec2 o) { return *this = *this - o; }
    constexpr bool operator==(const Vec2&) const = default;
    float Length() const { return std::hypot(x, y); }
};

// Exact at both ends.
constexpr Vec2 Lerp(Vec2 from, Vec2 to, float t) { return from * (1 - t) + to * t; }
constexpr float Lerp(float from, float to, float t) { return from * (1 - t) + to * t; }

// A rectangle by its lower left corner and its size.
struct Rect {
    float x = 0, y = 0, w = 0, h = 0;

    constexpr float Right() const { return x + w; }
    constexpr float Top() const { return y + h; }
    constexpr Vec2 Size() const { return {w, h}; }
    constexpr Vec2 Center() const { return {x + w / 2, y + h / 2}; }
    constexpr bool Contains(Vec2 p) const { return p.x >= x && p.x < x + w && p.y >= y && p.y < y + h; }
    constexpr bool Overlaps(const Rect& o) const {
        return x < o.Right() && o.x < Right() && y < o.Top() && o.y < Top();
    }
    constexpr bool operator==(const Rect&) const = default;
};

Rect Intersect(const Rect& a, const Rect& b);
// The largest rectangle of that shape in the middle of another.
Rect FitInside(Vec2 shape, const Rect& place);

// Distances from the left, top, right and bottom edge: the corners of a nine-slice, the padding of a layout.
struct Edges {
    float left = 0, top = 0, right = 0, bottom = 0;
    constexpr bool operator==(const Edges&) const = default;
};

// Straight (not premultiplied) colour, each part 0 to 1.
struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    static constexpr Color Bytes(int r, int g, int b, int a = 255) {
        return {r / 255.f, g / 255.f, b / 255.f, a / 255.f};
    }
    constexpr Color operator*(const Color& o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    constexpr bool operator==(const Color&) const = default;
};

constexpr Color Lerp(const Color& from, const Color& to, float t) {
    return {Lerp(from.r, to.r, t), Lerp(from.g, to.g, t), Lerp(from.b, to.b, t), Lerp(from.a, to.a, t)};
}

// Where a node's own plane lies in the world: p -> (a*x + c*y + tx, b*x + d*y + ty).
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    // Scaled, then turned by `degrees` against the clock, then moved.
    static Affine Placed(Vec2 position, float degrees, Vec2 scale);
    constexpr Vec2 operator()(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    // First `o`, then this.
    constexpr Affine operator*(const Affine& o) const {
        return {a * o.a + c * o.b, b * o.a + d * o.b,        a * o.c + c * o.d,
                b * o.c + d * o.d, a * o.tx + c * o.ty + tx, b * o.tx + d * o.ty + ty};
    }
    // The point that this maps onto `p`; the origin where nothing does (a scale of 0).
    Vec2 Inverse(Vec2 p) const;
};

} // namespace engine
