#pragma once
#include "core/DataError.h"

// One table of game data: its column names and, row by row, as many cells of text. Tables are shared, never copied; the
// cells stay where the file's text lies in memory.
class QorDataAssetDB {
public:
    // A cell read on its own; each reading raises DataError when the text is no such value.
    struct Chunk {
        std::string_view Name, Value;
        int Int() const;
        float Float() const;
        bool Bool() const;
    };
    // A row as it stands in the table. GetChunk raises DataError where there is no such cell.
    class Data {
    public:
        size_t Length() const { return table.columns.size(); }
        Chunk GetChunk(size_t index) const;
        Chunk GetChunkByName(std::string_view name) const;
        std::vector<std::string> ToStringList() const;

    private:
        friend class QorDataAssetDB;
        Data(const QorDataAssetDB& table, size_t row) : table(table), row(row) {}
        const QorDataAssetDB& table;
        size_t row;
    };

    // `keeper` holds the memory in which the cells' texts lie; Add needs none.
    explicit QorDataAssetDB(std::vector<std::string> columns, std::shared_ptr<const void> keeper = nullptr);

    const std::vector<std::string>& GetChunkNames() const { return columns; }
    size_t RowCount() const { return columns.empty() ? 0 : content->cells.size() / columns.size(); }
    Data Row(size_t index) const { return {*this, index}; }

    // Cells beyond the columns are ignored, missing ones are empty.
    void Add(const std::vector<std::string>& cells);
    // For loaders, before anybody has asked the table: the cells, row after row, as texts that the keeper holds.
    std::vector<std::string_view>& Cells() { return content->cells; }
    // Rows handed out before keep their cells.
    void Clear() { content = std::make_shared<Content>(); }

private:
    friend class DataRowSet;
    struct Content {
        std::vector<std::string_view> cells;
        std::vector<std::shared_ptr<const std::string>> texts; // of added rows
        std::shared_ptr<const void> keeper;
    };
    std::vector<std::string> columns;
    std::shared_ptr<Content> content;
};

using DataTable = std::shared_ptr<QorDataAssetDB>;
