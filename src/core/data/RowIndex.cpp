/*
 * Finds rows by the text of a key column, one row for each key or a group of them. The maps' keys
 * are views into the cells of the stored rows, whose handles keep that text alive, so a key cell
 * must not be set anew while its row is in here. Number keys are turned into text and must match
 * the cell exactly.
 */
#include "core/data/RowIndex.h"

#include "engine/text/Numbers.h"

DataRow RowIndex::operator[](std::string_view key) const {
    auto found = positions.find(key);
    return found == positions.end() ? DataRow() : rows[found->second];
}

DataRow RowIndex::operator[](int key) const { return (*this)[engine::ToText(key)]; }

bool RowIndex::Has(int key) const { return Has(engine::ToText(key)); }

void RowIndex::Clear() {
    positions.clear();
    rows.clear();
}

void RowIndex::Reserve(size_t count) {
    rows.reserve(count);
    positions.reserve(count);
}

bool RowIndex::AddFirst(const DataRow& row, std::string_view keyColumn) {
    // The position is the index the row gets just below. Rows without the key column share the key
    // "-", so a second one is refused.
    if (!positions.emplace(row[keyColumn], static_cast<uint32_t>(rows.size())).second) return false;
    rows.push_back(row);
    return true;
}

void RowIndex::Add(const DataRow& row, std::string_view keyColumn) {
    if (!AddFirst(row, keyColumn))
        throw DataError(std::string(keyColumn) + " '" + std::string(row[keyColumn]) + "' stands there twice");
}

const DataRows& RowGroups::operator[](std::string_view key) const {
    static const DataRows none;
    auto found = groups.find(key);
    return found == groups.end() ? none : found->second;
}

const DataRows& RowGroups::operator[](int key) const { return (*this)[engine::ToText(key)]; }

void RowGroups::Add(const DataRow& row, std::string_view keyColumn) { groups[row[keyColumn]].push_back(row); }

DataRows Select(const DataRows& rows, std::string_view column, std::string_view value, bool except) {
    DataRows found;
    // With except set, the comparison flips and the rows that differ are kept.
    for (const DataRow& row : rows)
        if ((row[column] == value) != except) found.push_back(row);
    return found;
}
