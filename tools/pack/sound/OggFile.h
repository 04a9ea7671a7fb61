#pragma once
#include <filesystem>

#include "Mix.h"

namespace sound {

// Writes Ogg Vorbis. `quality` runs from -0.1 (small) to 1 (large); where both sides are wanted as one, it is mono.
void WriteOgg(const std::filesystem::path& file, const Stereo& sound, float quality, bool mono);

} // namespace sound
