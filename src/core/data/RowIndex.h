#pragma once
#include "core/data/DataRow.h"

// Rows by a key that each has once, mostly its id. Finding one costs the same in a small table as in a huge one; going
// through them keeps the table's order.
class RowIndex {
public:
    // An empty row when there is none.
    DataRow operator[](std::string_view key) const;
    DataRow operator[](int key) const;
    bool Has(std::string_view key) const { return positions.contains(key); }
    bool Has(int key) const;

    void Clear();
    // Under the cell of that column. A key that is there already raises DataError.
    void Add(const DataRow& row, std::string_view keyColumn);
    // The same, but the first row of a key stays. False when it was there.
    bool AddFirst(const DataRow& row, std::string_view keyColumn);
    void Reserve(size_t count);

    size_t Size() const { return rows.size(); }
    bool Empty() const { return rows.empty(); }
    auto begin() const { return rows.begin(); }
    auto end() const { return rows.end(); }

private:
    DataRows rows;
    std::unordered_map<std::string_view, uint32_t> positions; // keys are held by the rows
};

// Rows by a key that several share, each group in the table's order.
class RowGroups {
public:
    // No rows for an unknown key.
    const DataRows& operator[](std::string_view key) const;
    const DataRows& operator[](int key) const;
    bool Has(std::string_view key) const { return groups.contains(key); }

    void Clear() { groups.clear(); }
    void Add(const DataRow& row, std::string_view keyColumn);

    size_t Size() const { return groups.size(); }

private:
    std::unordered_map<std::string_view, DataRows> groups;
};

// The rows whose cell reads so, in their order.
DataRows Select(const DataRows& rows, std::string_view column, std::string_view value, bool except = false);
