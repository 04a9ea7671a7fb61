// The game's data: how much time goes beyond what reading the file takes in any case.
#include <filesystem>

#include "Bench.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/QorDataAssetManager.h"
#include "core/Tables.h"
#include "core/data/PWDBLoader.h"
#include "engine/store/Json.h"
#include "pack/Tables.h"

namespace {

// All tables into the views, against deciphering, unpacking and scanning the same file.
double DataRatio() {
    PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json");
    const std::string key = PublicManager::configData.Keys.DataFileKey;
    Faults faults;
    const std::string file = EncodeDataFile(ReadTables(SOURCE_DIR "/content", "tables", faults), key);
    LocalDB& db = TablesToFill();
    Pair times = QuickestOf(
        60,
        [&] {
            QorDataAssetManager& manager = QorDataAssetManager::Instance();
            manager.ResetQorDatabase();
            for (auto& [name, table] : PWDBLoader::ParseAndBuildTables(PWDBLoader::Decipher(file, key)))
                manager.UpdateDB(name, table);
            db.InitDB("kor");
            db.TownData.InitData();
        },
        [&] { engine::JsonDocument::Parse(PWDBLoader::Decipher(file, key)); });
    return times.first / times.second;
}
const BenchEntry data("game data against its bare scan", 2, DataRatio);

// A row found by its id in a table of a hundred thousand rows, against one of a hundred.
double LookupRatio() {
    auto idOf = [](size_t row) { return std::to_string(1'000'000 + row); }; // all of one length
    auto indexed = [&](size_t rows) {
        auto table = std::make_shared<QorDataAssetDB>(std::vector<std::string>{"id"});
        for (size_t i = 0; i < rows; ++i) table->Cells().push_back(*new std::string(idOf(i)));
        QorDataAssetManager::Instance().UpdateDB("db_bench", table);
        RowIndex index;
        for (const DataRow& row : QorDataAssetManager::Instance().FindList("db_bench")) index.Add(row, "id");
        return index;
    };
    const RowIndex large = indexed(100000), small = indexed(100);
    // From all over the table, and so few that both sides find them in the processor's cache.
    auto find = [&](const RowIndex& index) {
        constexpr size_t asked = 50, each = 20;
        std::vector<std::string> ids;
        for (size_t i = 0; i < asked; ++i) ids.push_back(idOf(index.Size() * i / asked));
        return [&index, ids] {
            for (size_t i = 0; i < asked * each; ++i)
                if (!index[ids[i % asked]]) std::abort();
        };
    };
    Pair times = QuickestOf(100, find(large), find(small));
    return times.first / times.second;
}
const BenchEntry lookup("a row by id: 100000 rows against 100", 1.3, LookupRatio);

} // namespace
