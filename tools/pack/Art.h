#pragma once
#include <filesystem>
#include <map>
#include <vector>

#include "pack/Tables.h"
#include "pack/Work.h"

// The SVG files of each group, as content/art draws them.
using Drawings = std::map<std::string, std::vector<std::filesystem::path>>;
Drawings DrawArt(const std::filesystem::path& content, const std::filesystem::path& to, Faults& faults);

// A picture or voice that the game fetches by itself, and the number that changes with its content.
struct SingleFile {
    std::string group, name;
    int version = 0;
};
// Renders the pictures that are served one by one.
std::vector<SingleFile> PackSingles(const Drawings& drawings, Ledger& ledger, const std::filesystem::path& out);
