/*
 * Turns the finished tables into the data files of the game. Versions of single files are first
 * worked into the tables as rows and columns, then the lists of files and of tables are added, and
 * only then is everything encoded, because one digest over all of it decides what is written and
 * becomes the version of the data files. The update list is made from the file names, versions and
 * sizes that packing gives back.
 */
#include "pack/Data.h"

#include "core/GameConfigData.h"
#include "engine/asset/BundleFile.h"
#include "engine/store/Xml.h"

namespace fs = std::filesystem;
using namespace engine;

namespace {

const std::string bundles = "resource/bundles/";

// The game asks for these by kind, name and version.
Table ListSingles(const std::vector<SingleFile>& singles) {
    // The position is the number that goes into the column "type": "gnarlt" is 0, "voices" is 3.
    // Another order would give files another type. Groups that are not named here are left out of
    // the list.
    static const std::vector<std::string> kinds = {"gnarlt",      "micons",  "iicons",   "voices",
                                                   "collections", "gardens", "story_bg", "town"};
    Table table{"db_res_list", {"type", "file_name", "version"}, {}, {}};
    for (const SingleFile& single : singles)
        if (const auto kind = std::ranges::find(kinds, single.group); kind != kinds.end())
            table.rows.push_back({{std::to_string(kind - kinds.begin()), single.name, std::to_string(single.version)}});
    return table;
}

// The collection's pictures and those beside a gardener's name have their version where the game looks for it: in
// their row, or in a setting for those that everybody has.
void SetPictureVersions(TableSet& tables, const std::vector<SingleFile>& singles) {
    std::map<std::string_view, int> versions;
    Digest everybodys;
    for (const SingleFile& single : singles) {
        if (single.group != "collections") continue;
        versions[single.name] = single.version;
        if (single.name.starts_with("illust_avata_")) everybodys.Add(std::to_string(single.version));
    }
    Table& settings = tables["db_setting"];
    const std::string version = std::to_string(everybodys.Number());
    // The row has no column names with it: its cells must match the order of columns in
    // db_setting.
    settings.rows.push_back({{"illust_0_ver", version, version}});

    Table& pictures = tables["db_illust_list_v2"];
    // Goes last, as does the cell that each row gets below, so that columns and cells stay in
    // step.
    pictures.columns.push_back("ver");
    for (Table::Row& row : pictures.rows) {
        Digest digest;
        for (const char* column : {"file_name", "illust_avata"})
            digest.Add(std::to_string(versions[pictures.Cell(row, column)]));
        row.cells.push_back(std::to_string(digest.Number()));
    }
}

Table ListTables(const TableSet& tables) {
    Table table{"db_list", {"db_name"}, {}, {}};
    for (const auto& [name, other] : tables) table.rows.push_back({{name}});
    return table;
}

} // namespace

Names ReadNames(const fs::path& content) {
    GameConfigData config;
    config.Load(content / "config/GameConfigData.json");
    const auto& server = config.TestServerSetting;
    if (server.UpdateListCFGs.size() != 2)
        throw std::runtime_error("config/GameConfigData.json:1: UpdateListCFGs: must name two lists");
    // Fills Names by position, so the order here must be that of its fields.
    return {server.DatabaseName, server.DatabaseNameOld, server.UpdateListCFGs[0], server.UpdateListCFGs[1],
            config.Keys.DataFileKey};
}

std::vector<PackedBundle> PackData(TableSet tables, const Names& names, const std::vector<SingleFile>& singles,
                                   Ledger& ledger, const fs::path& out) {
    const std::string outputs[] = {bundles + names.dataFile, bundles + names.oldDataFile, "app/db_text_v2_db.json",
                                   "app/db_tip_db.json"};
    SetPictureVersions(tables, singles);
    tables["db_res_list"] = ListSingles(singles);
    // The right side is worked out first, so the list has db_res_list in it, but not itself unless
    // the tables came with a db_list.
    tables["db_list"] = ListTables(tables);

    // One digest for all four outputs: a change in any table, or in the key, gives each of them a
    // new one.
    Digest digest;
    digest.Add(names.key);
    std::vector<BundleEntry> entries;
    for (const auto& [name, table] : tables) {
        entries.push_back({AssetKind::File, name + "_db", EncodeTable(table)});
        digest.Add(name).Add(entries.back().data);
    }
    if (ledger.Outdated(outputs[0], digest)) MustWrite(out / outputs[0], EncodeDataFile(tables, names.key));
    if (ledger.Outdated(outputs[1], digest)) MustWrite(out / outputs[1], EncodeBundle(entries));
    // Texts and tips that the game shows while it fetches the rest.
    if (ledger.Outdated(outputs[2], digest)) MustWrite(out / outputs[2], EncodeTable(tables["db_text_v2"]));
    if (ledger.Outdated(outputs[3], digest)) MustWrite(out / outputs[3], EncodeTable(tables["db_tip"]));
    // Names go without the folder here, unlike in `outputs`. Sizes are read from the files on
    // disk, so they must be there even when this run did not write them.
    return {{names.dataFile, digest.Text(), fs::file_size(out / outputs[0])},
            {names.oldDataFile, digest.Text(), fs::file_size(out / outputs[1])}};
}

std::string WriteUpdateList(const std::vector<PackedBundle>& files) {
    pugi::xml_document document;
    pugi::xml_node list = document.append_child("updatelist");
    for (const PackedBundle& file : files) {
        pugi::xml_node node = list.append_child("file");
        node.append_attribute("name") = file.file.c_str();
        node.append_attribute("version") = file.version.c_str();
        // The cast picks the same pugixml overload whatever type size_t is on the platform.
        node.append_attribute("size") = static_cast<unsigned long long>(file.size);
    }
    return WriteXml(document);
}
