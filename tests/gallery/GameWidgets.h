#pragma once
#include <filesystem>

// What the game's own widgets need to be looked at: its texts, icons and clips, as packed below that folder.
void OpenGameContent(const std::filesystem::path& packed);
