#pragma once
#include <set>

#include "pack/Art.h"
#include "pack/Tables.h"

// A file as the game fetches it.
struct PackedBundle {
    std::string file;    // below the folder of bundles
    std::string version; // changes with its content
    size_t size = 0;
};

// What is said in stories: the names of the sounds, by the pack that holds them.
std::map<std::string, std::set<std::string>> StoryVoices(const TableSet& tables);

// What creatures and pictures say when they are looked at: fetched one by one.
std::set<std::string> DetailVoices(const TableSet& tables);

// Writes every bundle: the atlases, and as the tables ask for them the creatures' moves and voices. `sounds` holds the
// rendered sounds. Gives those that the game fetches.
std::vector<PackedBundle> PackBundles(const std::filesystem::path& content, const TableSet& tables,
                                      const Drawings& drawings, const std::filesystem::path& sounds, Ledger& ledger,
                                      const std::filesystem::path& out);
