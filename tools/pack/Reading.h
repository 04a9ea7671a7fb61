#pragma once
#include <filesystem>

#include "pack/Tables.h"

// Reads the screens, effects, figures and lists of content/, and looks for the sounds that the game plays, with the
// game's own readers: what they complain about, and what they would pass over, is a fault. The tables know the pictures
// by AddNames.
void ReadAsTheGame(const std::filesystem::path& content, const TableSet& tables, const std::filesystem::path& sounds,
                   Faults& faults);
