/*
 * Loads the data tables into the indexed views that the game reads. InitDB rebuilds them one after
 * another, and the order counts: settings come before the organic seeds, tickets and login rewards
 * that read them, seeds before the creature lists, stories before the explorations. TableRows
 * raises DataError for a table without rows, while OptionalTableRows lets it be empty. Most
 * look-ups fall back to a default or an empty row instead of failing.
 */
#include "core/LocalDB.h"

#include "core/TableRows.h"
#include "core/data/QorExtensions.h"
#include "core/rules/ForbiddenWords.h"
#include "engine/text/Utf.h"

DataRows OptionalTableRows(const std::string& table) {
    QorDataAssetManager& tables = QorDataAssetManager::Instance();
    return tables.LocalizationList(table, tables.language);
}

DataRows TableRows(const std::string& table) {
    DataRows rows = OptionalTableRows(table);
    if (rows.empty()) throw DataError(table + " is missing or empty");
    return rows;
}

void IndexRows(RowIndex& index, const DataRows& rows, std::string_view keyColumn) {
    index.Clear();
    index.Reserve(rows.size());
    for (const DataRow& row : rows) index.Add(row, keyColumn);
}

void LocalDB::InitTextDB(const std::string& language) {
    QorDataAssetManager::Instance().language = language;
    // Raises before Text is cleared, so after a failure the former texts are still there, though
    // the language is already the new one.
    DataRows rows = TableRows(DBNames::TEXT);
    Text.clear();
    Text.reserve(rows.size());
    for (const DataRow& row : rows) Text[row.Int("id")] = row["text"];
    // The cells in Text rely on these rows, so the rows must be kept. The former rows are let go
    // only here, after Text has dropped its cells for them.
    textRows = std::move(rows);
}

void LocalDB::InitDB(const std::string& language) {
    InitTextDB(language);
    CreateSettings();
    CreateResourceVersions();
    InviteData = OptionalTableRows(DBNames::FRIEND_INVITE);
    DataRows machines = TableRows(DBNames::GACHA_MACHINE);
    // The list takes only the machines marked as shown, while the index below takes all of them,
    // so a hidden machine can still be found by id.
    GachaMachine = Select(machines, "show", "1");
    IndexRows(GachaMachineData, machines, "id");
    IndexRows(InventoryItems, TableRows(DBNames::INVENTORY_ITEM), "id");
    InitTicketItems();
    IndexRows(Materials, TableRows(DBNames::MATERIAL_LIST), "id");
    CreateSeedList();
    CreateOrganicSeedList();
    CreateMakeGnarletList();
    CreateIllustList();
    CreateStoryList();
    CreateCollectionRewardList();
    NGWords = ForbiddenWords::Read(TableRows(DBNames::WORD_FILTERING));
    CreateEquipItemData();
    CreateSkinItemData();
    CreateVezezuData(); // asks the stories
    CreateGardenItemData();
    CreateHouseBlockData();
    CreateCombineGnarData();
    CreateConditionData();
    CreateGameServiceData();
    CreateRewardData();
    CreateRePottingData();
    IndexRows(VipLocalData, OptionalTableRows(DBNames::VIP), "id");
    QuestDB = OptionalTableRows(DBNames::QUEST);
}

void LocalDB::CreateSettings() {
    IndexRows(Setting, TableRows(DBNames::SETTING), "name");
    VidReel.Clear();
    for (const DataRow& row : TableRows(DBNames::VIDREEL)) VidReel.AddFirst(row, "id");
}

void LocalDB::CreateResourceVersions() {
    AvataIDConvert.clear();
    for (const DataRow& row : TableRows(DBNames::AVATA_ICON)) {
        int oldID = row.Int("id");
        // Rows with ids from 10000 up are skipped, as that is where the newer avatar ids begin.
        // emplace refuses a second row with the same old id, which then raises DataError.
        if (oldID <= 9999 && !AvataIDConvert.emplace(oldID, row.Int("new_id")).second)
            throw DataError(std::string(DBNames::AVATA_ICON) + ": id " + std::to_string(oldID) + " stands there twice");
    }
    ResourceVersionList.clear();
    for (const DataRow& row : OptionalTableRows(DBNames::RES_LIST))
        SetResourceVersionList(static_cast<WebResourceType>(row.Int("type")), row["file_name"], row.Int("version"));
}

void LocalDB::SetResourceVersionList(WebResourceType type, std::string_view fileName, int version) {
    // Cuts at the first dot, not the last: "a.b.png" is stored as "a". A name without a dot is
    // kept whole.
    ResourceVersionList[type][std::string(fileName.substr(0, fileName.find('.')))] = version;
}

int LocalDB::GetResourceVersion(WebResourceType type, const std::string& fileName) const {
    auto files = ResourceVersionList.find(type);
    if (files == ResourceVersionList.end()) return 0;
    auto file = files->second.find(fileName);
    return file == files->second.end() ? 0 : file->second;
}

std::string LocalDB::TextLoad(int id, std::string_view byDefault) const {
    auto found = Text.find(id);
    return found == Text.end() || found->second == "-" ? std::string(byDefault)
                                                       : QorExtensions::ToReplaceNewline(found->second);
}

std::string LocalDB::SettingLoad(std::string_view name, std::string_view byDefault) const {
    DataRow setting = Setting[name];
    return setting ? setting["value"] : Cell(byDefault);
}

bool LocalDB::SettingLoad_BoolType(std::string_view name, bool byDefault) const {
    DataRow setting = Setting[name];
    return setting ? setting.Bool("value") : byDefault;
}

std::string LocalDB::GetVidReelDB(std::string_view id) const { return VidReel[id].Text("value"); }

int LocalDB::ConvertAvataID(int oldID) const {
    auto found = AvataIDConvert.find(oldID);
    // An unknown id takes the entry of old id 1. Where the table lacks that too, the answer is
    // 10001, which is creature 1 of grade 0: 10000 + 10000 x 0 + 1.
    if (found == AvataIDConvert.end()) found = AvataIDConvert.find(1);
    return found == AvataIDConvert.end() ? 10001 : found->second;
}

void LocalDB::CreateConditionData() {
    Conditions.ConditionList.clear();
    for (const DataRow& row : TableRows(DBNames::CONDITIONS))
        Conditions.AddData(
            row["key"], {static_cast<ConditionType>(row.Int("check_type")), row.Int("check_id"), row.Int("check_cnt")});
}
