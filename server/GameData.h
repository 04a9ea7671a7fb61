#pragma once
#include <filesystem>
#include <map>

#include "core/data/RowIndex.h"

// The same data tables as the players have, and some of the server's own: what it charges, gives and allows is read
// here, not taken from requests.
class GameData {
public:
    // Of game data files; raises DataError or std::runtime_error.
    GameData(const std::vector<std::filesystem::path>& files, const std::string& key);

    // All rows of one of DBNames; none where there is no such table.
    const DataRows& Rows(const std::string& table) const;
    // The row whose cell reads so (the first of several); an empty row otherwise. Quick, however long the table.
    DataRow Find(const std::string& table, const std::string& column, std::string_view value) const;
    DataRow Find(const std::string& table, const std::string& column, int64_t value) const {
        return Find(table, column, std::string_view(std::to_string(value)));
    }
    DataRow ById(const std::string& table, int64_t id) const { return Find(table, "id", id); }
    // By its grade as GnarType numbers them; an empty row for what is none.
    DataRow Creature(int grade, int64_t id) const;
    // The highest number in a column: lists by id reach as far.
    int Highest(const std::string& table, const std::string& column = "id") const;

    std::string Setting(std::string_view name, std::string_view byDefault = "-") const;
    int SettingInt(std::string_view name, int byDefault = 0) const;

private:
    std::map<std::string, DataRows, std::less<>> tables;
    mutable std::map<std::pair<std::string, std::string>, RowIndex> indexes; // made when first asked for
};
