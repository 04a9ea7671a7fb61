#pragma once
#include "core/LocalDB.h"

// The game's data: its tables, texts and settings, to read.
const LocalDB& Tables();
// For each start, which fills them anew.
LocalDB& TablesToFill();
// In the player's language.
std::string Text(int id, std::string_view byDefault = "");
std::string Setting(std::string_view name, std::string_view byDefault = "-");
int SettingInt(std::string_view name, int byDefault = 0); // 0 for what is no number
