#pragma once
#include "engine/asset/Atlas.h"

// Clips as text, see engine/render/Clip.h.

// From pictures that are named after them: `name`, `name_2`, `name_3`... are shown in turn.
std::string ClipsByName(const engine::SpriteAtlas& pictures);

// What every creature can do, from its calm picture and its happy one, `_2`: `clip_1` stands and breathes, `clip_2`
// waddles along, `clip_3` jumps for joy.
std::string Moves(const std::string& creature, const std::string& clip);
