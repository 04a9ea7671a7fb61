/*
 * Data files are built here byte by byte to see which of them load and which tables come out. A
 * file is the mark PWDB, a version, a payload length and the payload: a 16-byte start vector, then
 * the encrypted JSON, which is gzipped from version 2 on. The first test spoils one part of that
 * layout at a time, the second spoils the JSON inside a sound file.
 */
#include "StarterData.h"
#include "engine/store/Crypto.h"

namespace {

// The lowest byte goes first, so 16 becomes the bytes 16, 0, 0, 0.
std::string Number(uint32_t value) {
    std::string bytes;
    for (int i = 0; i < 4; ++i) bytes += static_cast<char>(value >> (8 * i));
    return bytes;
}

// A data file around any JSON.
std::string FileOf(const std::string& json, const std::string& key, int version = 2) {
    std::string start(16, '7');
    std::string payload = start + *engine::AesEncrypt(version < 2 ? json : engine::Gzip(json), key, start);
    return "PWDB" + Number(static_cast<uint32_t>(version)) + Number(static_cast<uint32_t>(payload.size())) + payload;
}

using DataFile = StarterData;

TEST_F(DataFile, OnlyWholeReadableFilesLoad) {
    const std::string tables = R"({"tables":{"db_x":{"headers":["id","name","desc"],"rows":[["1",null]]}}})";
    const std::string good = FileOf(tables, Key());
    // The mark fills bytes 0 to 3, the version 4 to 7 and the length 8 to 11, which is why the
    // cases cut at 4, 8 and 12.
    struct Case {
        const char* what;
        std::string bytes;
        bool loads;
    } cases[] = {
        {"whole", good, true},
        {"with more behind it", good + "more", true},
        {"not compressed, first version", FileOf(tables, Key(), 1), true},
        {"a byte short", good.substr(0, good.size() - 1), false},
        {"no longer than its mark", "PWDB", false},
        {"empty", "", false},
        {"another mark", "PWDX" + good.substr(4), false},
        {"a length below 0", good.substr(0, 8) + Number(0xFFFFFFF0u) + good.substr(12), false},
        {"nothing but a start vector", "PWDB" + Number(2) + Number(16) + std::string(16, 'x'), false},
        {"another build's key", FileOf(tables, std::string(32, 'K')), false},
        {"said to be compressed but is not", "PWDB" + Number(2) + FileOf(tables, Key(), 1).substr(8), false},
        {"no JSON", FileOf("{\"tables\":", Key()), false},
        {"no tables", FileOf(R"({"other":{}})", Key()), false},
        {"tables in a list", FileOf(R"({"tables":[]})", Key()), false},
        {"a list as a cell", FileOf(R"({"tables":{"db_x":{"headers":["id"],"rows":[[["1"]]]}}})", Key()), false},
    };
    for (const Case& each : cases) {
        EXPECT_EQ(Load(each.bytes), each.loads) << each.what;
        EXPECT_EQ(PWDBLoader::IsLoaded(), each.loads) << each.what;
    }
    EXPECT_FALSE(PWDBLoader::Load("missing.pwdb", Key()));
    EXPECT_FALSE(PWDBLoader::Load("../data.pwdb", Key()));
}

// A short row is filled up with empty cells, a long one is cut, and one that is no list keeps its
// place with nothing in it. A table that is no object is left out without failing the load.
TEST_F(DataFile, RowsGetExactlyTheTablesColumns) {
    ASSERT_TRUE(Load(FileOf(R"({"tables":{
        "db_x":{"headers":["id","name"],"rows":[["1"],["2","b","too many"],"no row",[3,true]]},
        "db_broken":[],
        "db_y":{"headers":["id"],"rows":[]}}})",
                            Key())));
    EXPECT_EQ(PWDBLoader::GetTableNames(), (std::vector<std::string>{"db_x", "db_y"}));
    DataTable table = PWDBLoader::GetTable("db_x");
    std::vector<std::vector<std::string>> rows;
    for (size_t i = 0; i < table->RowCount(); ++i) rows.push_back(table->Row(i).ToStringList());
    EXPECT_EQ(rows, (std::vector<std::vector<std::string>>{{"1", ""}, {"2", "b"}, {"", ""}, {"3", "true"}}));
    EXPECT_EQ(PWDBLoader::GetTable("db_broken"), nullptr);
}

} // namespace
