#pragma once
#include "pack/Art.h"
#include "pack/Tables.h"

// Reads the screens, effects, figures and lists of content/, and looks for the sounds that the game plays, with the
// game's own readers: what they complain about, and what they would pass over, is a fault.
void ReadAsTheGame(const std::filesystem::path& content, const TableSet& tables, const Drawings& drawings,
                   const std::filesystem::path& sounds, Faults& faults);
