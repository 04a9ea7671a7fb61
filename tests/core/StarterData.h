#pragma once
#include <gtest/gtest.h>

#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/QorDataAssetManager.h"
#include "core/Tables.h"
#include "core/data/PWDBLoader.h"
#include "engine/store/Files.h"
#include "pack/Tables.h"

// The tables of content/ in the data file that the game is given, in a data folder that goes with the test.
class StarterData : public testing::Test {
protected:
    static void SetUpTestSuite() {
        ASSERT_TRUE(PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json"));
        Faults faults;
        file = EncodeDataFile(ReadTables(SOURCE_DIR "/content", "tables", faults), Key());
    }
    void SetUp() override {
        folder = std::filesystem::path(testing::TempDir()) / ("plumwick-" + std::to_string(getpid()));
        engine::theDataFolder = engine::Folder(folder);
        db = &TablesToFill();
    }
    void TearDown() override { std::filesystem::remove_all(folder); }

    static const std::string& Key() { return PublicManager::configData.Keys.DataFileKey; }
    bool Load(const std::string& bytes) {
        engine::theDataFolder.Write("data.pwdb", bytes);
        return PWDBLoader::Load("data.pwdb", Key());
    }
    // As the update scene does it at each start.
    void Install() {
        QorDataAssetManager& manager = QorDataAssetManager::Instance();
        manager.ResetQorDatabase();
        for (const std::string& name : PWDBLoader::GetTableNames()) manager.UpdateDB(name, PWDBLoader::GetTable(name));
    }
    // One table of the test's own in place of the starter one.
    static void Replace(const std::string& name, std::vector<std::string> columns,
                        const std::vector<std::vector<std::string>>& rows) {
        auto table = std::make_shared<QorDataAssetDB>(std::move(columns));
        for (const auto& row : rows) table->Add(row);
        QorDataAssetManager::Instance().UpdateDB(name, table);
    }

    static inline std::string file;
    std::filesystem::path folder;
    LocalDB* db = nullptr;
};
