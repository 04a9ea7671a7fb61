#include "core/QorDataAssetManager.h"

#include "core/DataRowSet.h"
#include "core/data/PWDBLoader.h"
#include "engine/asset/Bundle.h"
#include "engine/store/Files.h"

namespace {
constexpr const char* invalid = "QorDataAssetComponent.DataAssetManager.Exception:invalid update db";
}

QorDataAssetManager& QorDataAssetManager::Instance() {
    static QorDataAssetManager manager;
    return manager;
}

DataTable QorDataAssetManager::GetDB(const std::string& name) {
    if (auto found = cached_db.find(name); found != cached_db.end()) return found->second;
    std::filesystem::path file = builtIn / (name + "_db.json");
    std::error_code none;
    if (builtIn.empty() || !std::filesystem::exists(file, none)) return nullptr;
    std::optional<std::string> json = engine::ReadFile(file);
    return json ? cached_db[name] = PWDBLoader::ReadTable(std::move(*json)) : nullptr;
}

void QorDataAssetManager::UpdateDB(const std::string& name, DataTable table) {
    if (!table) throw DataError(std::string(invalid) + " (null instance)");
    DataTable& place = cached_db[name];
    if (place && place != table) place->Clear();
    place = std::move(table);
}

bool QorDataAssetManager::UpdateDBs(const std::string& dataFile, std::string_view key) {
    if (!PWDBLoader::Load(dataFile, key)) return false;
    for (const std::string& name : PWDBLoader::GetTableNames()) UpdateDB(name, PWDBLoader::GetTable(name));
    return true;
}

void QorDataAssetManager::UpdateDB(const engine::Bundle& source, const std::string& name) {
    const std::string* json = source.File(name + "_db");
    if (!json) throw DataError(std::string(invalid) + ": " + name);
    UpdateDB(name, PWDBLoader::ReadTable(*json));
}

DataRows QorDataAssetManager::FindList(const std::string& table) { return LocalizationList(table, ""); }

DataRows QorDataAssetManager::FindList(const std::string& table, std::string_view column, std::string_view value) {
    return LocalizationList(table, "", column, value);
}

DataRows QorDataAssetManager::LocalizationList(const std::string& name, std::string_view language) {
    DataTable table = GetDB(name);
    return table ? DataRowSet::Query(*table, language) : DataRows();
}

DataRows QorDataAssetManager::LocalizationList(const std::string& name, std::string_view language,
                                               std::string_view column, std::string_view value) {
    DataTable table = GetDB(name);
    return table ? DataRowSet::Query(*table, language, column, value) : DataRows();
}

std::vector<std::string> QorDataAssetManager::GetStringDataAll(const std::string& name, std::string_view column) {
    std::vector<std::string> texts;
    DataTable table = GetDB(name);
    for (size_t i = 0; table && i < table->RowCount(); ++i)
        texts.emplace_back(table->Row(i).GetChunkByName(column).Value);
    return texts;
}
