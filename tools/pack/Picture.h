#pragma once
#include <filesystem>
#include <optional>

#include "engine/asset/Atlas.h"

// A drawn picture, ready to be cut to size and placed.
struct Picture {
    std::string name;
    std::shared_ptr<engine::Texture> image;
    float scale = 1; // pixels a canvas unit
    engine::Vec2 pivot{0.5f, 0.5f};
    engine::Edges border;
};

// Draws an SVG file, at `scale` pixels a canvas unit in place of what the file asks for.
Picture DrawSvg(const std::filesystem::path& file, std::optional<float> scale = {});

// In canvas units.
engine::Vec2 SvgSize(const std::filesystem::path& file);

std::string EncodeJpeg(const engine::Texture& image); // without transparency

// Trims the pictures. Each has a texture of its own, so that a device holds those alone that are on show.
std::unique_ptr<engine::SpriteAtlas> MakeAtlas(const std::string& name, const std::vector<Picture>& pictures);
