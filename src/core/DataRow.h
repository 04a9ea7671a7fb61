#pragma once
#include <cstdint>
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

// One row of game data: cells of text by column name, "-" meaning no value. A handle that costs nothing to copy: all
// copies show the same row, and what is set through one is seen by all. Each query of the table store gives rows of its
// own. An empty handle reads "-" everywhere.
class DataRow {
public:
    DataRow() = default;
    explicit operator bool() const { return row != nullptr; }
    bool operator==(const DataRow& o) const { return row == o.row; }

    // A row without a table.
    static DataRow New();
    // An independent row with the same cells.
    DataRow Copy() const;

    // "-" when there is no such column. The text stays valid as long as some handle on the row or its table lives,
    // and the cell is not set anew.
    Cell operator[](std::string_view column) const;
    bool Has(std::string_view column) const;
    // Setting a cell of an empty handle does nothing.
    void Set(std::string_view column, std::string value);
    // The same for a text that lives as long as the program.
    void Mark(std::string_view column, const char* value);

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
    struct Row;
    explicit DataRow(std::shared_ptr<Row> row) : row(std::move(row)) {}
    const std::string_view* Find(std::string_view column) const;
    void Keep(std::string_view column, std::unique_ptr<const std::string> text, std::string_view view);
    std::shared_ptr<Row> row;
};

using DataRows = std::vector<DataRow>;
