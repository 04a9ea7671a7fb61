#pragma once
#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

// What is wrong with the content: one line each, with file, line and column.
using Faults = std::vector<std::string>;

// The game's tables as they stand in content/tables: rows of text cells under named columns.
struct Table {
    struct Row {
        std::vector<std::string> cells;
        int file = 0, line = 0; // where it is written
    };

    std::string name;
    std::vector<std::string> columns;
    std::vector<Row> rows;
    std::vector<std::string> files;
    std::set<std::string, std::less<>> filled; // columns that nobody has written: they follow from others

    int Column(std::string_view column) const; // -1: there is none
    // The cell's text; "-" where the table has no such column.
    const std::string& Cell(const Row& row, std::string_view column) const;
    // "db_x.tsv:12: column: reason"
    std::string Fault(const Row& row, std::string_view column, std::string_view reason) const;
};
using TableSet = std::map<std::string, Table, std::less<>>;

// A row with what is asked of it most.
struct Entry {
    const Table& table;
    const Table::Row& row;

    const std::string& operator[](std::string_view column) const { return table.Cell(row, column); }
    int Int(std::string_view column) const; // 0 for what is no number
};
std::vector<Entry> Entries(const TableSet& tables, std::string_view name);
// The row with that id; throws when there is none.
Entry FindEntry(const TableSet& tables, std::string_view name, std::string_view id);

// The value of one of the game's settings; "-" when there is none of that name.
const std::string& SettingOf(const TableSet& tables, std::string_view name);

// Reads every table of a folder of the content, its parts joined: db_x.tsv and db_x.anything.tsv are one.
TableSet ReadAsWritten(const std::filesystem::path& content, const std::string& folder, Faults& faults);
// Cells that can't be filled go to `following`.
void FillInWhatFollows(TableSet& tables, Faults& faults, Faults& following);
// Both: the tables as the game gets them.
TableSet ReadTables(const std::filesystem::path& content, const std::string& folder, Faults& faults);

// Whether the tables keep to the rules of content/tables/rules.txt. A group of pictures or sounds that tables name is a
// table, too, with one column: `name`. What is wrong in filled columns mostly follows from another fault: like those in
// `following` it is told only where there is no other, and once for its line.
void CheckTables(const TableSet& tables, std::string_view rules, Faults& faults, Faults following = {});
// Of those rules only that no key comes twice.
void CheckKeys(const TableSet& tables, std::string_view rules, Faults& faults);

// The game data file: the tables as JSON, compressed and enciphered under the key. Columns whose name begins with "_"
// are for tools and stay out.
std::string EncodeDataFile(const TableSet& tables, std::string_view key);
// One table in the same JSON shape.
std::string EncodeTable(const Table& table);
