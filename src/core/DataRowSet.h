#pragma once
#include "core/data/DataRow.h"
#include "core/data/QorDataAssetDB.h"

// The names by which some rows' cells are found. Rows of one query share them.
class DataColumns {
public:
    static constexpr int none = -1;

    int Find(std::string_view name) const {
        auto found = byName.find(name);
        return found == byName.end() ? none : found->second;
    }
    // Makes the name known without a cell where it is not.
    int FindOrAdd(std::string_view name);
    // Reads the name from that cell of each row from now on.
    void Point(std::string_view name, int cell);

    struct Column {
        std::unique_ptr<const std::string> name;
        int cell = none; // none: only rows that were given one have it
    };
    std::vector<Column> columns;

private:
    std::unordered_map<std::string_view, int> byName;
};

// Rows as one query gave them. Each is a pointer to its cells in the table; only cells that were set are its own.
struct DataRow::Row {
    struct Own {
        int column;
        std::unique_ptr<const std::string> text; // stays where it is when others are set
        std::string_view view;
    };
    class DataRowSet* set = nullptr;
    const std::string_view* cells = nullptr;
    std::vector<Own> own;
};

class DataRowSet {
public:
    // The table's rows, or those whose cell reads so. With a language, "name_kor" also reads as "name".
    static DataRows Query(const QorDataAssetDB& table, std::string_view language, std::string_view column = {},
                          std::string_view value = {});

    std::shared_ptr<DataColumns> columns;
    std::shared_ptr<const void> keeper; // of the cells
    std::vector<DataRow::Row> rows;
};
