#pragma once
#include "core/QorDataAssetDB.h"

// Reads the game data file: "PWDB", version and length, then all tables as one enciphered, mostly compressed JSON
// document. `tools/pack` writes it with the same key.
class PWDBLoader {
public:
    // A file of the data folder. False, with the reason in the log, for anything but a whole, readable file.
    static bool Load(const std::string& databaseFileName);
    static bool IsLoaded() { return _isLoaded; }

    // Of the last successful load; none when there is no such table.
    static DataTable GetTable(const std::string& tableName);
    // In the file's order.
    static std::vector<std::string> GetTableNames();

    // The same from the file's bytes; raises DataError.
    static std::vector<std::pair<std::string, DataTable>> Read(std::string_view file, std::string_view key);
    // From the JSON inside.
    static std::vector<std::pair<std::string, DataTable>> ParseAndBuildTables(std::string json);

private:
    static inline std::vector<std::pair<std::string, DataTable>> _tables;
    static inline bool _isLoaded = false;
};
