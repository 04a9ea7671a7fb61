#pragma once
#include "pack/Tables.h"

// Plays everything that stands in content/sound/ into Ogg Vorbis files in `outDir`, named after the clips:
//   music/<name>.txt   one piece that loops               -> <name>.ogg
//   effects.txt        the sounds of the interface        -> <name>.ogg
//   voices.txt         what the creatures say, by family  -> voice_<family>_<number>.ogg
//   instruments.txt    what all of them are played with
// Only what has changed since the last time is made again, and files that nothing makes any more are taken away. A text
// that is wrong is a fault, and what it made before stays.
void RenderSounds(const std::filesystem::path& contentSound, const std::filesystem::path& outDir, Faults& faults);
