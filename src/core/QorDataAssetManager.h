#pragma once
#include <filesystem>

#include "core/data/DataRow.h"
#include "core/data/QorDataAssetDB.h"

namespace engine {
class Bundle;
}

// The data tables by name, and questions to them. The game reads most of them through LocalDB's views, built once at
// start; what no view holds is asked for here.
//
// With a language, a column "name_kor" also reads as "name" where the language is "kor".
class QorDataAssetManager {
public:
    static QorDataAssetManager& Instance();

    // Null when there is no such table. One that was never installed is looked for among those built into the program.
    DataTable GetDB(const std::string& name);
    // Forgets all tables; the ones built in are found again.
    void ResetQorDatabase() { cached_db.clear(); }
    // Puts a table in place of the one of that name, which is emptied.
    void UpdateDB(const std::string& name, DataTable table);
    // All tables of a game data file in the data folder. False, and nothing changes, when PWDBLoader can't read it.
    bool UpdateDBs(const std::string& dataFile, std::string_view key);
    // The table "<name>_db" of a bundle. Raises DataError when the bundle has none.
    void UpdateDB(const engine::Bundle& source, const std::string& name);

    // All rows in order, or those whose cell reads so. A missing table has no rows.
    DataRows FindList(const std::string& table);
    DataRows FindList(const std::string& table, std::string_view column, std::string_view value);
    DataRows LocalizationList(const std::string& table, std::string_view language);
    DataRows LocalizationList(const std::string& table, std::string_view language, std::string_view column,
                              std::string_view value);
    // One column of all rows. Raises DataError when the table has no such column.
    std::vector<std::string> GetStringDataAll(const std::string& table, std::string_view column);

    // Of the player, in which LocalDB shows the tables; set with each start.
    std::string language;
    // Where the program's own files lie, with the tables built in. Set at start.
    std::filesystem::path builtIn;

private:
    std::unordered_map<std::string, DataTable> cached_db;
};
