#include "pack/Moves.h"

#include <cmath>
#include <numbers>

using namespace engine;

std::vector<Clip> ClipsByName(const SpriteAtlas& pictures) {
    std::vector<Clip> clips;
    for (const std::string& name : pictures.Names()) {
        size_t bar = name.rfind('_');
        bool follows = bar != std::string::npos && name.find_first_not_of("0123456789", bar + 1) == std::string::npos &&
                       pictures.Has(name.substr(0, bar));
        if (follows) continue;
        Clip clip;
        clip.name = name;
        clip.fps = 3;
        clip.frames.push_back({pictures.Find(name)});
        for (int next = 2; SpritePtr sprite = pictures.Find(name + "_" + std::to_string(next)); ++next)
            clip.frames.push_back({sprite});
        clips.push_back(std::move(clip));
    }
    return clips;
}

void AddMoves(std::vector<Clip>& clips, const SpriteAtlas& pictures, const std::string& creature,
              const std::string& clip) {
    SpritePtr calm = pictures.Find(creature), happy = pictures.Find(creature + "_2");
    if (!calm || !happy) return;
    auto wave = [](float turns) { return std::sin(turns * 2 * std::numbers::pi_v<float>); };
    auto add = [&](int number, int frames, Clip::Wrap wrap, auto pose) {
        Clip& move = clips.emplace_back();
        move.name = clip + "_" + std::to_string(number);
        move.fps = 24;
        move.wrap = wrap;
        for (int i = 0; i < frames; ++i) move.frames.push_back(pose(float(i) / float(frames)));
    };
    add(1, 48, Clip::Wrap::Loop, [&](float t) {
        float breath = 0.022f * wave(t);
        return ClipFrame{calm, false, {1 - breath, 1 + breath}};
    });
    add(2, 16, Clip::Wrap::Loop, [&](float t) {
        // Two steps: off the ground in the middle of each, leaning over the foot that carries.
        float up = std::abs(wave(t));
        return ClipFrame{calm, false, {1.03f - 0.05f * up, 0.96f + 0.07f * up}, 6 * wave(t), {0, 10 * up}};
    });
    add(3, 30, Clip::Wrap::Once, [&](float t) {
        if (t < 0.15f) { // crouches
            float k = t / 0.15f;
            return ClipFrame{happy, false, {1 + 0.12f * k, 1 - 0.16f * k}};
        }
        if (t < 0.65f) { // jumps, and turns a little in the air
            float k = (t - 0.15f) / 0.5f, up = 4 * k * (1 - k);
            return ClipFrame{happy, false, {0.95f, 1.06f}, 9 * wave(k), {0, 46 * up}};
        }
        float k = (t - 0.65f) / 0.35f; // lands and springs back
        float spring = 0.14f * std::cos(k * 9) * (1 - k);
        return ClipFrame{happy, false, {1 + spring, 1 - spring}};
    });
}
