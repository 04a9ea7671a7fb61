#pragma once
#include "pack/Bundles.h"
#include "pack/Tables.h"

// The parts of the build configuration that packing follows.
struct Names {
    std::string dataFile, oldDataFile; // the game data, and the bundle of tables to fall back on
    std::string dataList, bundleList;  // the update lists that name them and the bundles
    std::string key;                   // of the data file
};
Names ReadNames(const std::filesystem::path& content);

// Writes the game data.
std::vector<PackedBundle> PackData(TableSet tables, const Names& names, const std::vector<SingleFile>& singles,
                                   Ledger& ledger, const std::filesystem::path& out);

// What the game compares with its own copy to learn which files to fetch.
std::string WriteUpdateList(const std::vector<PackedBundle>& files);
