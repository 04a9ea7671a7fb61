/*
 * Reads the tab-separated files of a folder into tables, answers lookups in them and encodes them
 * as JSON or as the enciphered data file. Files that share the name before the first dot are
 * joined into one table, and each row keeps its file and line so that later faults can point to
 * it. Entries and the strings handed out by lookups refer into the tables, so the TableSet must
 * outlive them.
 */
#include "pack/Tables.h"

#include <algorithm>

#include "engine/asset/BundleFile.h"
#include "engine/store/Crypto.h"
#include "engine/store/Json.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"
#include "pack/Work.h"

namespace fs = std::filesystem;

namespace {

// Appends one file's rows to the table, which may already hold rows of earlier parts. Faults are
// gathered and the reading goes on, except where the header differs from the first part's.
void ReadPart(const fs::path& path, const std::string& file, Table& table, Faults& faults) {
    std::string text = MustRead(path);
    table.files.push_back(file);
    int line = 0;
    std::vector<std::string> columns;
    // Kept so that the end can tell whether this part added rows, and can take back the faults it
    // told.
    const size_t faultsBefore = faults.size(), rowsBefore = table.rows.size();
    auto fault = [&](const std::string& what) { faults.push_back(file + ":" + std::to_string(line) + ": " + what); };
    for (size_t from = 0; from < text.size();) {
        // The last line may lack its newline: npos is then cut down to the text's size. A newline
        // at the very end opens no further line.
        size_t end = std::min(text.find('\n', from), text.size());
        std::string content = text.substr(from, end - from);
        from = end + 1;
        ++line;
        // Taken off after the fault, or it would stick to the last cell and make the last column's
        // name differ too.
        if (content.ends_with('\r')) {
            fault("the line ends with a carriage return");
            content.pop_back();
        }
        const std::vector<std::string_view> pieces = engine::Split(content, '\t');
        std::vector<std::string> cells(pieces.begin(), pieces.end());
        if (line == 1) {
            columns = cells;
            if (table.columns.empty()) {
                table.columns = cells;
                std::set<std::string> known;
                for (const std::string& column : cells)
                    if (column.empty() || !known.insert(column).second)
                        fault("the column name '" + column + "' " + (column.empty() ? "is empty" : "comes twice"));
            } else if (cells != table.columns) {
                // The order of the columns counts as well, since rows are found by position.
                // Nothing below a differing header is read.
                fault("the columns differ from those of " + table.files.front());
                return;
            }
            continue;
        }
        // A row with a wrong count is left out, so each row kept has a cell for every column and
        // Cell can index without a test. With 3 cells under 5 columns the fault names columns[3],
        // the fourth.
        if (cells.size() != columns.size()) {
            fault(std::to_string(cells.size()) + " cells under " + std::to_string(columns.size()) + " columns" +
                  (cells.size() < columns.size() ? ": '" + columns[cells.size()] + "' is the first without one" : ""));
            continue;
        }
        // The file was added to table.files at the start, so its index is the last one. The cells
        // are moved away here; the checks below go through the stored row.
        table.rows.push_back({std::move(cells), int(table.files.size()) - 1, line});
        const Table::Row& row = table.rows.back();
        for (size_t i = 0; i < columns.size(); ++i)
            if (row.cells[i].empty())
                faults.push_back(table.Fault(row, columns[i], "the cell is empty; write - for no value"));
            else if (row.cells[i].front() == ' ' || row.cells[i].back() == ' ')
                faults.push_back(table.Fault(row, columns[i], "a blank at the cell's edge"));
    }
    if (line == 0) faults.push_back(file + ":1: the file is empty");
    // With two or more lines below the header and none taken, the header is the likelier culprit:
    // 300 faults for 300 lines shrink to one. A single bad line keeps its own exact fault.
    if (line > 2 && table.rows.size() == rowsBefore) {
        faults.resize(faultsBefore);
        faults.push_back(file + ":1: no row has these " + std::to_string(columns.size()) + " columns");
    }
}

void WriteTable(engine::JsonWriter& json, const Table& table) {
    // The positions are gathered once, so that headers and rows leave out the same columns and
    // stay aligned.
    std::vector<size_t> delivered;
    for (size_t i = 0; i < table.columns.size(); ++i)
        if (!table.columns[i].starts_with('_')) delivered.push_back(i);
    json.BeginObject().Name("headers").BeginArray();
    for (size_t i : delivered) json.Text(table.columns[i]);
    json.EndArray().Name("rows").BeginArray();
    for (const Table::Row& row : table.rows) {
        json.BeginArray();
        for (size_t i : delivered) json.Text(row.cells[i]);
        json.EndArray();
    }
    json.EndArray().EndObject();
}

} // namespace

int Table::Column(std::string_view column) const {
    auto found = std::ranges::find(columns, column);
    return found == columns.end() ? -1 : int(found - columns.begin());
}

const std::string& Table::Cell(const Row& row, std::string_view column) const {
    // Static, because a reference to it is returned. "-" is also what a cell without a value
    // holds, so callers treat a missing column and no value alike.
    static const std::string none = "-";
    int at = Column(column);
    return at < 0 ? none : row.cells[size_t(at)];
}

int Entry::Int(std::string_view column) const { return engine::ParseInt((*this)[column]).value_or(0); }

// An unknown table gives an empty list, not an error.
std::vector<Entry> Entries(const TableSet& tables, std::string_view name) {
    std::vector<Entry> all;
    if (auto table = tables.find(name); table != tables.end())
        for (const Table::Row& row : table->second.rows) all.push_back({table->second, row});
    return all;
}

// The first row with the id wins. The Entry may leave this function although the list dies here,
// as it refers to the tables themselves. A missing table throws just like a missing id.
Entry FindEntry(const TableSet& tables, std::string_view name, std::string_view id) {
    for (const Entry& entry : Entries(tables, name))
        if (entry["id"] == id) return entry;
    throw std::runtime_error(std::string(name) + " has no id '" + std::string(id) + "'");
}

// The first row of that name wins.
const std::string& SettingOf(const TableSet& tables, std::string_view name) {
    static const std::string none = "-";
    const auto settings = tables.find("db_setting");
    if (settings == tables.end()) return none;
    for (const Table::Row& row : settings->second.rows)
        if (settings->second.Cell(row, "name") == name) return settings->second.Cell(row, "value");
    return none;
}

std::string Table::Fault(const Row& row, std::string_view column, std::string_view reason) const {
    return files[size_t(row.file)] + ":" + std::to_string(row.line) + ": " + std::string(column) + ": " +
           std::string(reason);
}

TableSet ReadAsWritten(const fs::path& content, const std::string& folder, Faults& faults) {
    std::vector<fs::path> paths;
    for (const auto& entry : fs::directory_iterator(content / folder))
        if (entry.path().extension() == ".tsv") paths.push_back(entry.path());
    // By stem, so that db_x.tsv comes before db_x.more.tsv.
    std::ranges::sort(paths, {}, [](const fs::path& path) { return path.stem().string(); });
    // A folder is listed in no certain order; sorting makes the rows come in the same order on
    // each run. The first part of a table also sets the columns that its other parts must repeat.
    TableSet tables;
    for (const fs::path& path : paths) {
        // "db_x.more.tsv" has the stem "db_x.more" and so the name "db_x".
        std::string stem = path.stem().string(), name = stem.substr(0, stem.find('.'));
        Table& table = tables[name];
        table.name = name;
        ReadPart(path, folder + "/" + path.filename().string(), table, faults);
    }
    return tables;
}

TableSet ReadTables(const fs::path& content, const std::string& folder, Faults& faults) {
    TableSet tables = ReadAsWritten(content, folder, faults);
    // Cells are filled in only while there is no fault at all, including those the caller brought
    // along. Both kinds of fault then go to the same list.
    if (faults.empty()) FillInWhatFollows(tables, faults, faults);
    return tables;
}

std::string EncodeTable(const Table& table) {
    engine::JsonWriter json;
    WriteTable(json, table);
    return json.Take();
}

// The steps are JSON, gzip, cipher, then the head in front. The map keeps the tables sorted by
// name, so their order in the file doesn't depend on the order of reading.
std::string EncodeDataFile(const TableSet& tables, std::string_view key) {
    engine::JsonWriter json;
    json.BeginObject().Name("tables").BeginObject();
    for (const auto& [name, table] : tables) {
        json.Name(name);
        WriteTable(json, table);
    }
    json.EndObject().EndObject();
    std::string packed = engine::Gzip(json.Take());
    // The same tables give the same file: its digest is its version.
    std::string start = engine::Sha256(packed).substr(0, 16);
    auto cipher = engine::AesEncrypt(packed, key, start);
    if (!cipher) throw std::runtime_error("config/GameConfigData.json:1: DataFileKey: is no key of 32 characters");
    engine::ByteWriter file;
    file.bytes = "PWDB";
    file.Put(int32_t(2));
    // The start stands unenciphered before the cipher text, in the same block.
    file.Block(start + *cipher);
    return std::move(file.bytes);
}
