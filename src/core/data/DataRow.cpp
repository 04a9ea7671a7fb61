/*
 * Turns a table into handles on its rows and reads their cells by column name. A query builds one
 * shared set with the column map, the table's content and the rows; each handle shares ownership
 * of that whole set while pointing at one row in it. A lookup goes from the name to a column
 * number, then to cells set on the row itself, and after those to the table's cells. Typed reads
 * fetch their text the same way and leave the parsing to QorExtensions.
 */
#include "core/data/DataRow.h"

#include "core/DataRowSet.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Utf.h"

int DataColumns::FindOrAdd(std::string_view name) {
    if (int found = Find(name); found != none) return found;
    int index = static_cast<int>(columns.size());
    // The name gets its own heap block, so the view of it in byName still holds when columns grows
    // and moves its entries. A new column has no table cell until Point gives it one.
    columns.push_back({std::make_unique<const std::string>(name), none});
    byName.emplace(*columns.back().name, index);
    return index;
}

void DataColumns::Point(std::string_view name, int cell) { columns[static_cast<size_t>(FindOrAdd(name))].cell = cell; }

DataRows DataRowSet::Query(const QorDataAssetDB& table, std::string_view language, std::string_view column,
                           std::string_view value) {
    auto set = std::make_shared<DataRowSet>();
    set->columns = std::make_shared<DataColumns>();
    set->keeper = table.content;
    const std::vector<std::string>& names = table.GetChunkNames();
    int wanted = -1;
    for (size_t i = 0; i < names.size(); ++i) {
        if (set->columns->Find(names[i]) != DataColumns::none) throw DataError("two columns '" + names[i] + "'");
        set->columns->Point(names[i], static_cast<int>(i));
        if (names[i] == column) wanted = static_cast<int>(i);
    }
    // With language "en", a column "name_en" makes "name" read its cell, whatever "name" pointed
    // at before; "name_en" stays readable too. The filter is not redirected, as wanted was settled
    // above.
    if (!language.empty()) {
        const std::string suffix = "_" + std::string(language);
        for (size_t i = 0; i < names.size(); ++i) {
            if (names[i].find(suffix) == std::string::npos) continue;
            set->columns->Point(engine::Replace(names[i], suffix, ""), static_cast<int>(i));
        }
    }

    const std::string_view* cells = table.content->cells.data();
    const size_t width = names.size(), count = table.RowCount();
    set->rows.reserve(column.empty() ? count : 0);
    for (size_t i = 0; i < count; ++i, cells += width) {
        // Filtering by a column the table lacks leaves wanted at -1 and gives no rows, rather than
        // the whole table.
        if (!column.empty() && (wanted < 0 || cells[wanted] != value)) continue;
        DataRow::Row& row = set->rows.emplace_back();
        row.set = set.get();
        row.cells = cells;
    }
    DataRows result;
    result.reserve(set->rows.size());
    // Handles are made after the last row is in, because growth of rows could move the entries
    // they point at.
    for (DataRow::Row& row : set->rows) result.push_back(DataRow(std::shared_ptr<DataRow::Row>(set, &row)));
    return result;
}

OwnRow DataRow::New(std::initializer_list<std::pair<std::string_view, std::string>> cells) {
    auto set = std::make_shared<DataRowSet>();
    set->columns = std::make_shared<DataColumns>();
    set->rows.push_back({.set = set.get()});
    OwnRow row(DataRow(std::shared_ptr<Row>(set, &set->rows[0])));
    for (const auto& [column, text] : cells) row.Set(column, text);
    return row;
}

const std::string_view* DataRow::Find(std::string_view name) const {
    if (!row) return nullptr;
    const DataColumns& columns = *row->set->columns;
    int column = columns.Find(name);
    if (column == DataColumns::none) return nullptr;
    // Own cells are searched first, so a value that was set hides the table's. A column added for
    // another row of the same set has no table cell and counts as missing here.
    for (const Row::Own& cell : row->own)
        if (cell.column == column) return &cell.view;
    int cell = columns.columns[static_cast<size_t>(column)].cell;
    return cell == DataColumns::none || !row->cells ? nullptr : row->cells + cell;
}

Cell DataRow::operator[](std::string_view column) const {
    const std::string_view* text = Find(column);
    return text ? *text : std::string_view("-");
}

bool DataRow::Has(std::string_view column) const { return Find(column) != nullptr; }

void OwnRow::Set(std::string_view column, std::string value) {
    auto text = std::make_unique<const std::string>(std::move(value));
    std::string_view view = *text;
    Keep(column, std::move(text), view);
}

void OwnRow::Mark(std::string_view column, const char* value) { Keep(column, nullptr, value); }

void OwnRow::Keep(std::string_view name, std::unique_ptr<const std::string> text, std::string_view view) {
    if (!row) return;
    int column = row->set->columns->FindOrAdd(name);
    for (Row::Own& cell : row->own)
        if (cell.column == column) {
            // Replacing a cell frees the text it owned, which ends the life of Cells read from it
            // earlier.
            cell = {column, std::move(text), view};
            return;
        }
    row->own.push_back({column, std::move(text), view});
}

namespace {
template <class Convert>
auto Converted(const DataRow& row, std::string_view column, Convert convert) {
    try {
        return convert(row[column]);
    } catch (const DataError& wrong) {
        // A bad "abc" in column "count" is reported as "count: 'abc' is no whole number".
        throw DataError(std::string(column) + ": " + wrong.what());
    }
}
} // namespace

std::string DataRow::Text(std::string_view column) const { return QorExtensions::ToReplaceNewline((*this)[column]); }

int DataRow::Int(std::string_view column, int byDefault) const {
    return Converted(*this, column, [&](Cell cell) { return QorExtensions::ToInt(cell, byDefault); });
}

float DataRow::Float(std::string_view column, float byDefault) const {
    // ToSingle rejects "-", so the default has to be chosen before calling it.
    return Converted(*this, column, [&](Cell cell) { return cell == "-" ? byDefault : QorExtensions::ToSingle(cell); });
}

bool DataRow::Bool(std::string_view column) const {
    return Converted(*this, column, [&](Cell cell) { return QorExtensions::ToBoolean(cell); });
}

std::vector<std::string> DataRow::Columns() const {
    std::vector<std::string> names;
    if (row)
        for (const DataColumns::Column& column : row->set->columns->columns)
            if (Has(*column.name)) names.push_back(*column.name);
    return names;
}
