/*
 * Checks a data file's header, deciphers and unpacks its payload, and builds tables from the JSON
 * inside. Load runs these steps in order and turns exceptions into log entries and a false result,
 * while the single steps throw. The tables' cells are views into the parsed document, which the
 * tables of one file share and keep alive. The finished list replaces the static one in a single
 * assignment at the end.
 */
#include "core/data/PWDBLoader.h"

#include "engine/base/Log.h"
#include "engine/store/Crypto.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"
#include "engine/text/Format.h"

using engine::Error;
using engine::Format;
using engine::JsonDocument;
using engine::JsonValue;
using engine::Log;
using engine::Warn;

namespace {

constexpr std::string_view magic = "PWDB";
constexpr size_t headerLength = 12, vectorLength = 16;
constexpr size_t largest = size_t(1) << 30; // of the JSON; a damaged length must not eat the memory

// Lowest byte first: 00 01 00 00 reads as 256. The cast to unsigned char keeps bytes from 0x80 up
// from spilling sign bits into the higher ones. The caller must make sure that four bytes follow
// `at`.
int64_t ReadInt32(std::string_view bytes, size_t at) {
    uint32_t number = 0;
    for (size_t i = 0; i < 4; ++i) number |= uint32_t(static_cast<unsigned char>(bytes[at + i])) << (8 * i);
    return static_cast<int32_t>(number);
}

std::string_view CellText(JsonValue value) {
    if (value.IsArray() || value.IsObject()) throw DataError("a cell holds a list or an object");
    return value.Text();
}

std::shared_ptr<const JsonDocument> Parse(std::string json) {
    std::string error;
    auto document = JsonDocument::Parse(std::move(json), &error);
    if (!document) throw DataError("no JSON: " + error);
    if (!document->Root().IsObject()) throw DataError("the JSON is no object");
    return document;
}

// Null when the value is no table.
DataTable Build(JsonValue value, const std::shared_ptr<const JsonDocument>& document) {
    JsonValue headers = value["headers"], rows = value["rows"];
    if (!headers.IsArray() || !rows.IsArray()) return nullptr;
    std::vector<std::string> columns;
    for (auto [name, header] : headers.Members()) columns.emplace_back(CellText(header));

    // Column names are copied, but cells stay views into the document, so the table takes it as
    // its keeper.
    auto table = std::make_shared<QorDataAssetDB>(std::move(columns), document);
    const size_t width = table->GetChunkNames().size();
    std::vector<std::string_view>& cells = table->Cells();
    for (auto [none, row] : rows.Members()) {
        // Each row must fill exactly width cells, since the table finds rows by dividing and
        // multiplying by that number. With three columns, ["a"] becomes "a" and two empty cells, a
        // fourth cell is dropped unread, and a row that is no array turns into three empty cells.
        const size_t end = cells.size() + width;
        if (row.IsArray())
            for (auto [name, cell] : row.Members()) {
                if (cells.size() == end) break;
                cells.push_back(CellText(cell));
            }
        cells.resize(end);
    }
    return table;
}

} // namespace

// Expects a complete header, with magic and length already checked as Load does. The payload
// starts with the 16 bytes of the initialization vector; the enciphered text follows. Bytes behind
// the declared length are ignored.
std::string PWDBLoader::Decipher(std::string_view file, std::string_view key) {
    std::string_view payload = file.substr(headerLength, static_cast<size_t>(ReadInt32(file, 8)));
    if (payload.size() <= vectorLength) throw DataError("Payload가 너무 짧습니다 (IV 16바이트 미만).");
    auto plain = engine::AesDecrypt(payload.substr(vectorLength), key, payload.substr(0, vectorLength));
    if (!plain) throw DataError("the payload was not enciphered with this build's key, or is damaged");
    // Payloads below version 2 are plain JSON once deciphered; from 2 on they are gzipped as well.
    if (ReadInt32(file, 4) < 2) return std::move(*plain);
    auto json = engine::Gunzip(*plain, largest);
    if (!json) throw DataError("the payload does not unpack");
    return std::move(*json);
}

PWDBLoader::Tables PWDBLoader::ParseAndBuildTables(std::string json) {
    auto document = Parse(std::move(json));
    JsonValue all = document->Root()["tables"];
    if (!all.IsObject()) throw DataError("JSON 에 'tables' 필드가 없거나 Object 타입이 아닙니다.");
    Tables tables;
    for (auto [name, value] : all.Members()) {
        DataTable table = Build(value, document);
        if (!table) {
            Warn("[PWDBLoader] 테이블 '" + std::string(name) + "' 에 headers/rows 가 없습니다. 건너뜁니다.");
            continue;
        }
        // When a name comes twice, the later table wins but takes the place of the first in the
        // order.
        auto same = std::find_if(tables.begin(), tables.end(), [&](auto& each) { return each.first == name; });
        if (same != tables.end())
            same->second = std::move(table);
        else
            tables.emplace_back(name, std::move(table));
    }
    return tables;
}

DataTable PWDBLoader::ReadTable(std::string json) {
    auto document = Parse(std::move(json));
    DataTable table = Build(document->Root(), document);
    if (!table) throw DataError("the JSON is no table: it has no headers or no rows");
    return table;
}

bool PWDBLoader::Load(const std::string& databaseFileName, std::string_view key) {
    // Only the flag is reset here. The tables of an earlier load stay available through GetTable
    // if this one fails.
    _isLoaded = false;
    if (!engine::theDataFolder.Has(databaseFileName)) {
        Error("[PWDBLoader] 파일을 찾을 수 없습니다: " + databaseFileName);
        return false;
    }
    try {
        std::optional<std::string> file = engine::theDataFolder.Read(databaseFileName);
        if (!file) throw DataError("the file can't be read");
        Log(Format("[PWDBLoader] 파일 크기: {0} bytes", {file->size()}));
        // Must come before the reads at offsets 4 and 8, which check no bounds themselves.
        if (file->size() < headerLength) throw DataError("the file is cut off");
        if (!file->starts_with(magic)) {
            Error("[PWDBLoader] Magic 불일치 — 'PWDB' 가 아닙니다.");
            return false;
        }
        // Signed 64-bit numbers let a negative length show as such; as a size_t it would become
        // huge.
        int64_t length = ReadInt32(*file, 8), there = static_cast<int64_t>(file->size() - headerLength);
        if (length < 0) throw DataError("the payload's length is negative");
        if (length > there) {
            Error(Format("[PWDBLoader] 파일 크기 부족. 선언된 payload={0}B, 실제={1}B", {length, there}));
            return false;
        }
        // An exception in either step leaves _tables as it was, because the assignment comes last.
        _tables = ParseAndBuildTables(Decipher(*file, key));
        _isLoaded = true;
        Log(Format("[PWDBLoader] 로드 완료 — version={0}, tables={1}", {ReadInt32(*file, 4), _tables.size()}));
    } catch (const std::exception& failure) {
        Error(std::string("[PWDBLoader] 로드 실패: ") + failure.what());
    }
    return _isLoaded;
}

DataTable PWDBLoader::GetTable(const std::string& tableName) {
    for (const auto& [name, table] : _tables)
        if (name == tableName) return table;
    return nullptr;
}

std::vector<std::string> PWDBLoader::GetTableNames() {
    std::vector<std::string> names;
    for (const auto& [name, table] : _tables) names.push_back(name);
    return names;
}
