/*
 * Reads cells of a table by row and column and appends rows to it. Cells lie in one flat list of
 * views, row after row, so a position follows from the row number and the column count. The
 * content is shared with row sets made from the table, and Add copies it first if someone else
 * holds it.
 */
#include "core/data/QorDataAssetDB.h"

#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"

namespace {
[[noreturn]] void Raise(const char* what) {
    throw DataError(std::string("QorDataAssetComponent.DataAssetDB.Data.Chunk.Exception:") + what);
}
} // namespace

int QorDataAssetDB::Chunk::Int() const {
    auto number = engine::ParseInt(Value);
    if (!number) Raise("parse_int_error");
    return *number;
}

// Commas are dropped wherever they stand: "1,234.5" gives 1234.5, and "1,5" gives 15.
float QorDataAssetDB::Chunk::Float() const {
    auto number = engine::ParseFloat(engine::Replace(Value, ",", "")); // group separators are allowed here
    if (!number) Raise("parse_float_error");
    return *number;
}

bool QorDataAssetDB::Chunk::Bool() const {
    auto flag = engine::ParseBool(Value);
    if (!flag) Raise("parse_bool_error");
    return *flag;
}

// With four columns, cell 1 of row 2 lies at 2 * 4 + 1 = 9. Row() accepts any number, so the row
// is checked here too.
QorDataAssetDB::Chunk QorDataAssetDB::Data::GetChunk(size_t index) const {
    if (index >= Length() || row >= table.RowCount()) throw DataError("overflow_index:'" + std::to_string(index) + "'");
    return {table.columns[index], table.content->cells[row * Length() + index]};
}

QorDataAssetDB::Chunk QorDataAssetDB::Data::GetChunkByName(std::string_view name) const {
    for (size_t i = 0; i < Length(); ++i)
        if (table.columns[i] == name) return GetChunk(i);
    Raise("chunk_not_exist");
}

std::vector<std::string> QorDataAssetDB::Data::ToStringList() const {
    std::vector<std::string> texts;
    for (size_t i = 0; i < Length(); ++i) texts.emplace_back(GetChunk(i).Value);
    return texts;
}

QorDataAssetDB::QorDataAssetDB(std::vector<std::string> columns, std::shared_ptr<const void> keeper)
    : columns(std::move(columns)), content(std::make_shared<Content>()) {
    content->keeper = std::move(keeper);
}

void QorDataAssetDB::Add(const std::vector<std::string>& cells) {
    // Whoever holds rows of this table goes on with the cells he has.
    if (content.use_count() > 1) content = std::make_shared<Content>(*content);
    for (size_t i = 0; i < columns.size(); ++i) {
        // Each text has its own heap block, so its view stays valid when the lists grow or the
        // content is copied.
        auto text = std::make_shared<const std::string>(i < cells.size() ? cells[i] : std::string());
        content->cells.emplace_back(*text);
        content->texts.push_back(std::move(text));
    }
}
