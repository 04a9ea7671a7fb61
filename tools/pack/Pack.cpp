#include "pack/Pack.h"

#include <iostream>

#include "engine/store/Xml.h"
#include "pack/Data.h"
#include "pack/Odds.h"
#include "pack/Reading.h"
#include "pack/sound/RenderSounds.h"

namespace fs = std::filesystem;

namespace {

// Raised when the same content is to be packed in another way: everything is made again.
constexpr const char* edition = "5";

// Files that are delivered as they are, in the same folders.
void CopyFolder(const fs::path& from, const std::string& to, Ledger& ledger, const fs::path& out,
                const std::function<bool(const fs::path&)>& wanted = nullptr) {
    if (!fs::exists(from)) return;
    for (const auto& entry : fs::recursive_directory_iterator(from)) {
        if (!entry.is_regular_file() || (wanted && !wanted(entry.path()))) continue;
        std::string output = to + "/" + fs::relative(entry.path(), from).generic_string();
        std::string bytes = MustRead(entry.path());
        if (ledger.Outdated(output, Digest().Add(bytes))) MustWrite(out / output, bytes);
    }
}

// By this file a running game learns that its data is no longer the newest.
std::string ContentVersion(const TableSet& tables) {
    pugi::xml_document document;
    document.append_child("content").append_child("version").append_attribute("value") =
        SettingOf(tables, "Version_contents").c_str();
    return engine::WriteXml(document);
}

void WriteText(const std::string& output, const std::string& text, Ledger& ledger, const fs::path& out) {
    if (ledger.Outdated(output, Digest().Add(text))) MustWrite(out / output, text);
}

TableSet ReadFolder(const fs::path& content, const std::string& folder, Faults& faults) {
    const size_t before = faults.size();
    TableSet tables = ReadTables(content / folder, faults);
    for (size_t i = before; i < faults.size(); ++i) faults[i] = folder + "/" + faults[i];
    for (auto& [name, table] : tables)
        for (std::string& file : table.files) file = folder + "/" + file;
    return tables;
}

std::set<std::string> FirstStoryVoices(const TableSet& tables) {
    const Table& stories = tables.at("db_story_list");
    const auto first =
        std::ranges::find_if(stories.rows, [&](const Table::Row& row) { return stories.Cell(row, "id") == "1"; });
    auto packs = StoryVoices(tables);
    return first == stories.rows.end() ? std::set<std::string>() : packs[stories.Cell(*first, "voice_asset")];
}

} // namespace

Faults Pack(const fs::path& content, const fs::path& out) {
    Faults faults;
    const TableSet tables = ReadFolder(content, "tables", faults),
                   serverTables = ReadFolder(content, "tables/server", faults);
    TableSet all = tables;
    all.insert(serverTables.begin(), serverTables.end());
    const Drawings drawings = DrawArt(content, out / ".cache/art", faults);
    const fs::path sounds = out / ".cache/sound";
    RenderSounds(content / "sound", sounds, faults);
    ReadAsTheGame(content, tables, drawings, sounds, faults);
    if (faults.empty()) CheckTables(all, faults);
    if (faults.empty()) CheckPictures(all, drawings, faults);
    const fs::path files = content / "config/files", odds = files / "web/odds.html";
    std::string oddsPage;
    if (faults.empty()) try {
            oddsPage = WriteOdds(MustRead(odds), tables);
        } catch (const std::runtime_error& fault) {
            faults.push_back(fault.what());
        }
    if (!faults.empty()) return faults;

    Ledger ledger(out, out / ".cache/edition" / edition);
    Names names = ReadNames(content);
    std::vector<SingleFile> singles = PackSingles(drawings, ledger, out);
    for (const std::string& voice : DetailVoices(tables))
        singles.push_back({"voices", voice, Digest().Add(MustRead(sounds / (voice + ".ogg"))).Number()});
    const std::string served = "resource/bundles/";
    WriteText(served + names.dataList, WriteUpdateList(PackData(tables, names, singles, ledger, out)), ledger, out);
    WriteText("server/tables.dat", EncodeDataFile(serverTables, names.key), ledger, out);
    std::vector<PackedBundle> bundles = PackBundles(content, tables, drawings, sounds, ledger, out);
    // Players fetch a story's voices when they want to hear them: each pack has an update list of its own.
    const auto storyVoices = StoryVoices(tables);
    std::erase_if(bundles, [&](const PackedBundle& bundle) {
        const std::string pack = fs::path(bundle.file).stem().string();
        if (!storyVoices.contains(pack)) return false;
        WriteText(served + pack + ".cfg", WriteUpdateList({bundle}), ledger, out);
        return true;
    });
    WriteText(served + names.bundleList, WriteUpdateList(bundles), ledger, out);
    WriteText(served + "Con_Version.cfg", ContentVersion(tables), ledger, out);

    CopyFolder(files, "resource", ledger, out, [&](const fs::path& file) { return file != odds; });
    WriteText("resource/web/odds.html", oddsPage, ledger, out);
    CopyFolder(content / "ui", "app/ui", ledger, out);
    // Music, the interface's sounds and the first story are there from the first touch on; other voices come in
    // bundles.
    const std::set<std::string> firstStory = FirstStoryVoices(tables);
    CopyFolder(sounds, "app/sound", ledger, out, [&](const fs::path& file) {
        const std::string name = file.stem().string();
        return file.extension() == ".ogg" && (!name.starts_with("voice_") || firstStory.contains(name));
    });
    CopyFolder(content / "config", "app", ledger, out,
               [](const fs::path& file) { return file.filename() == "GameConfigData.json"; });
    CopyFolder(content / "config/files", "app", ledger, out,
               [](const fs::path& file) { return file.filename() == "localizing_code.cfg"; });
    ledger.Close();
    if (ledger.made) std::cout << ledger.made << " files made\n";
    return faults;
}
