#pragma once
#include "pack/Art.h"

// A bundle as the game fetches it.
struct PackedBundle {
    std::string file;    // below the folder of bundles
    std::string version; // changes with its content
    size_t size = 0;
};

// Writes every bundle for which there is content.
std::vector<PackedBundle> PackBundles(const std::filesystem::path& content, const Drawings& drawings, Ledger& ledger,
                                      const std::filesystem::path& out);
