#pragma once
#include "core/data/QorDataAssetDB.h"

// Reads the game data file: "PWDB", version and length, then all tables as one enciphered, mostly compressed JSON
// document: {"tables": {name: {"headers": [...], "rows": [[...]]}}}. `tools/pack` writes it with the same key.
class PWDBLoader {
public:
    using Tables = std::vector<std::pair<std::string, DataTable>>; // in the file's order

    // A file of the data folder. False, with the reason in the log, for anything but a whole, readable file.
    static bool Load(const std::string& databaseFileName, std::string_view key);
    static bool IsLoaded() { return _isLoaded; }
    // Of the last successful load; null when there is no such table.
    static DataTable GetTable(const std::string& tableName);
    static std::vector<std::string> GetTableNames();

    // The steps of Load, for tools and measurements; each raises std::runtime_error.
    static std::string Decipher(std::string_view file, std::string_view key); // the JSON
    static Tables ParseAndBuildTables(std::string json);
    // One table by itself, as the program and older bundles carry it.
    static DataTable ReadTable(std::string json);

private:
    static inline Tables _tables;
    static inline bool _isLoaded = false;
};
