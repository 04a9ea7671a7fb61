/*
 * Loads the data files into rows by table name once, then answers lookups from them. The tables do
 * not change after construction, so an index built at the first lookup of a column stays right.
 * Even a const lookup may therefore write to the indexes.
 */
#include "GameData.h"

#include <algorithm>

#include "core/DataRowSet.h"
#include "core/data/ClientConsts.h"
#include "core/data/PWDBLoader.h"
#include "engine/store/Files.h"
#include "engine/text/Numbers.h"

GameData::GameData(const std::vector<std::filesystem::path>& files, const std::string& key) {
    for (const std::filesystem::path& file : files) {
        auto bytes = engine::ReadFile(file);
        if (!bytes || bytes->size() < 12 || !bytes->starts_with("PWDB"))
            throw std::runtime_error(file.string() + " is no game data file; tools/pack writes it");
        // A table that comes again in a later file replaces the earlier one whole, so the order of
        // files matters.
        for (const auto& [name, table] : PWDBLoader::ParseAndBuildTables(PWDBLoader::Decipher(*bytes, key)))
            tables[name] = DataRowSet::Query(*table, "");
    }
}

const DataRows& GameData::Rows(const std::string& table) const {
    // Static, because a reference to it is returned.
    static const DataRows none;
    auto found = tables.find(table);
    return found == tables.end() ? none : found->second;
}

DataRow GameData::Find(const std::string& table, const std::string& column, std::string_view value) const {
    auto [index, isNew] = indexes.try_emplace({table, column});
    // Filled once for each pair of table and column; an unknown table leaves an empty index.
    if (isNew)
        for (const DataRow& row : Rows(table)) index->second.AddFirst(row, column);
    return index->second[value];
}

DataRow GameData::Creature(int grade, int64_t id) const {
    constexpr std::array tables = {DBNames::GNARLET_N, DBNames::GNARLET_R, DBNames::GNARLET_M};
    // The range is checked before the cast: -1 and 3 both give an empty row.
    return grade < 0 || grade >= std::ssize(tables) ? DataRow() : ById(tables[static_cast<size_t>(grade)], id);
}

int GameData::Highest(const std::string& table, const std::string& column) const {
    // Also the answer for an unknown or empty table; cells that are no number count as 0.
    int highest = 0;
    for (const DataRow& row : Rows(table)) highest = std::max(highest, engine::ParseInt(row[column]).value_or(0));
    return highest;
}

std::string GameData::Setting(std::string_view name, std::string_view byDefault) const {
    DataRow row = Find(DBNames::SETTING, "name", name);
    // The default stands in for a missing row only, not for an empty cell.
    return std::string(row ? row["value"] : Cell(byDefault));
}

int GameData::SettingInt(std::string_view name, int byDefault) const {
    return engine::ParseInt(Setting(name)).value_or(byDefault);
}
