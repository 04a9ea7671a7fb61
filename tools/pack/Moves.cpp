/*
 * Writes animation clips as text: a `clip` line with speed and wrap, then a `frame` line for each
 * picture shown. ClipsByName strings together pictures numbered by name. Moves bends one picture
 * by a pose function, which Write samples at even steps over a `t` from 0 to 1.
 */
#include "pack/Moves.h"

#include <cmath>
#include <numbers>

namespace {

struct Pose {
    float wide = 1, high = 1, turn = 0, up = 0;
};

// Counts in whole turns: Wave(0.25) is 1, Wave(0.75) is -1.
float Wave(float turns) { return std::sin(turns * 2 * std::numbers::pi_v<float>); }

Pose Breathe(float t) {
    float breath = 0.022f * Wave(t);
    return {1 - breath, 1 + breath};
}

// Two steps: off the ground in the middle of each, leaning over the foot that carries.
Pose Waddle(float t) {
    // Two humps a cycle: at t = 0.25 and 0.75 `up` is 1, while the turn is 6 and then -6.
    float up = std::abs(Wave(t));
    return {1.03f - 0.05f * up, 0.96f + 0.07f * up, 6 * Wave(t), 10 * up};
}

// Crouches, jumps and turns a little in the air, lands and springs back.
Pose Jump(float t) {
    if (t < 0.15f) return {1 + 0.8f * t, 1 - 1.1f * t};
    if (t < 0.65f) {
        float k = (t - 0.15f) / 0.5f;
        // 4k(1 - k) is 0 at both ends and 1 at k = 0.5, so the jump peaks at 36.
        return {0.95f, 1.06f, 9 * Wave(k), 4 * k * (1 - k) * 36};
    }
    // Starts at 0.14, which is 1.14 wide and 0.86 high, and dies out as k nears 1.
    float k = (t - 0.65f) / 0.35f, spring = 0.14f * std::cos(k * 9) * (1 - k);
    return {1 + spring, 1 - spring};
}

void Write(std::string& text, const std::string& clip, const char* wrap, const std::string& picture, int frames,
           Pose (*pose)(float)) {
    text += "clip " + clip + " fps=24 wrap=" + wrap + "\n";
    for (int i = 0; i < frames; ++i) {
        // Divides by `frames`, so t = 1 is left out: in a loop it would show the first pose twice.
        Pose p = pose(float(i) / float(frames));
        char line[80];
        snprintf(line, sizeof line, " scale=%.3f,%.3f turn=%.1f shift=0,%.1f\n", p.wide, p.high, p.turn, p.up);
        text += "frame " + picture + line;
    }
}

} // namespace

std::string ClipsByName(const engine::SpriteAtlas& pictures) {
    std::string text;
    for (const std::string& name : pictures.Names()) {
        size_t bar = name.rfind('_');
        bool follows = bar != std::string::npos && pictures.Has(name.substr(0, bar)) &&
                       name.find_first_not_of("0123456789", bar + 1) == std::string::npos;
        if (follows) continue;
        text += "clip " + name + " fps=3\nframe " + name + "\n";
        // Numbers must run on from 2 without a gap, as the first missing one ends the clip.
        for (int next = 2; pictures.Has(name + "_" + std::to_string(next)); ++next)
            text += "frame " + name + "_" + std::to_string(next) + "\n";
    }
    return text;
}

std::string Moves(const std::string& creature, const std::string& clip) {
    std::string text;
    Write(text, clip + "_1", "loop", creature, 48, Breathe);
    Write(text, clip + "_2", "loop", creature, 16, Waddle);
    Write(text, clip + "_3", "once", creature + "_2", 30, Jump);
    return text;
}
