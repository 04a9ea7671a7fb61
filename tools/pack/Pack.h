#pragma once
#include <filesystem>

#include "pack/Tables.h"

// Turns content/ into what the game opens and what the servers deliver:
//   OUT/app/       ships with the program: interface pictures, layouts, the first texts, the build configuration
//   OUT/resource/  served as files: the game data, bundles, single pictures, lists, configuration
//   OUT/server/    for the server alone: the tables of content/tables/server/
// Only what has changed is made again. Returns the faults of the content, each with its file and place; with any
// there, nothing is delivered that depends on them.
Faults Pack(const std::filesystem::path& content, const std::filesystem::path& out);

// Adds what tables can name, or be named by, each group as a table of one column `name`: the pictures and sounds that
// lie ready in OUT, effects, and the numbers in layouts, which may be those of texts.
void AddNames(TableSet& tables, const std::filesystem::path& content, const std::filesystem::path& out);

// Pictures of many pictures, with their names, to judge them by.
void MakeSheets(const std::filesystem::path& content, const std::filesystem::path& out,
                const std::filesystem::path& sheets);
