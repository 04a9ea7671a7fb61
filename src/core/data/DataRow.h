#pragma once
#include <cstdint>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "core/DataError.h"

// The text of a cell, held by its table. Turns into a std::string by itself where one is wanted.
struct Cell : std::string_view {
    using std::string_view::string_view;
    constexpr Cell(std::string_view text) : std::string_view(text) {}
    operator std::string() const { return std::string(data(), size()); }
};

class OwnRow;

// One row of game data, to read: cells of text by column name, "-" meaning no value. A handle that costs nothing to
// copy: all copies show the same row. An empty handle reads "-" everywhere.
class DataRow {
public:
    DataRow() = default;
    explicit operator bool() const { return row != nullptr; }
    bool operator==(const DataRow& o) const { return row == o.row; }

    // A row without a table.
    static OwnRow New(std::initializer_list<std::pair<std::string_view, std::string>> cells = {});

    // "-" when there is no such column. The text stays valid as long as some handle on the row or its table lives,
    // and the cell is not set anew.
    Cell operator[](std::string_view column) const;
    bool Has(std::string_view column) const;

    // The cell as players read it: with its line breaks, which tables write as "/n".
    std::string Text(std::string_view column) const;
    // The cell as a number; the default for "-" and where there is no such column. Any other text raises DataError.
    int Int(std::string_view column, int byDefault = 0) const;
    float Float(std::string_view column, float byDefault = 0) const;
    bool Bool(std::string_view column) const;

    // In the table's order; columns that were set come last.
    std::vector<std::string> Columns() const;

private:
    friend class DataRowSet;
    friend class OwnRow;
    struct Row;
    explicit DataRow(std::shared_ptr<Row> row) : row(std::move(row)) {}
    const std::string_view* Find(std::string_view column) const;
    std::shared_ptr<Row> row;
};

using DataRows = std::vector<DataRow>;

// A row that belongs to no table: whoever made it sets its cells, and all handles on it show them.
class OwnRow : public DataRow {
public:
    OwnRow() = default;
    // Setting a cell of an empty handle does nothing.
    void Set(std::string_view column, std::string value);
    // The same for a text that lives as long as the program.
    void Mark(std::string_view column, const char* value);

private:
    friend class DataRow;
    friend class LocalDB; // completes the tables' own rows
    explicit OwnRow(DataRow row) : DataRow(std::move(row)) {}
    void Keep(std::string_view column, std::unique_ptr<const std::string> text, std::string_view view);
};
