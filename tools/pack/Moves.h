#pragma once
#include <string>

#include "engine/asset/Clips.h"

// Clips from pictures that are named after them: `name`, `name_2`, `name_3`... are shown in turn.
std::vector<engine::Clip> ClipsByName(const engine::SpriteAtlas& pictures);

// What every creature can do, from its calm picture and its happy one: `name_1` stands and breathes, `name_2` waddles
// along, `name_3` jumps for joy.
void AddMoves(std::vector<engine::Clip>& clips, const engine::SpriteAtlas& pictures, const std::string& creature,
              const std::string& clip);
