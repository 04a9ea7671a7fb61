#pragma once
#include "core/Memory.h"

// What nearly every part of the game reads: the tables, the texts in the player's language, the pictures of things.
LocalDB& Tables();
std::string Text(int id, std::string_view byDefault = "");
// Nothing until the pictures are loaded, and for a name that is none.
SpritePtr Icon(std::string_view name);
