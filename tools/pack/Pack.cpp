/*
 * Takes the content from its tables and drawings to the delivered files. Pack first reads, draws,
 * renders and checks, and returns early when faults are found; up to then its own steps hand out
 * no place to write but OUT/.cache. After that the outputs go through one Ledger, which decides by
 * a digest of the content whether a file has to be made again, and which is closed after the last
 * of them.
 */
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

void WriteText(const std::string& output, const std::string& text, Ledger& ledger, const fs::path& out) {
    if (ledger.Outdated(output, Digest().Add(text))) MustWrite(out / output, text);
}

// Files that are delivered as they are, in the same folders.
void CopyFolder(const fs::path& from, const std::string& to, Ledger& ledger, const fs::path& out,
                const std::function<bool(const fs::path&)>& wanted = nullptr) {
    // A folder that is not there is no fault: there is nothing to copy then.
    if (!fs::exists(from)) return;
    for (const auto& entry : fs::recursive_directory_iterator(from)) {
        if (!entry.is_regular_file() || (wanted && !wanted(entry.path()))) continue;
        // The path below `from` is kept, with forward slashes on every platform: `web/a.html` in
        // `from` becomes `to/web/a.html`.
        WriteText(to + "/" + fs::relative(entry.path(), from).generic_string(), MustRead(entry.path()), ledger, out);
    }
}

// By this file a running game learns that its data is no longer the newest.
std::string ContentVersion(const TableSet& tables) {
    pugi::xml_document document;
    document.append_child("content").append_child("version").append_attribute("value") =
        SettingOf(tables, "Version_contents").c_str();
    return engine::WriteXml(document);
}

} // namespace

void AddNames(TableSet& tables, const fs::path& content, const fs::path& out) {
    auto add = [&](const std::string& group, const std::string& name, const char* from) {
        // The first name of a group makes its table. For later ones try_emplace leaves the table
        // as it is and gives it back, so that the row is added to it.
        tables.try_emplace(group, Table{group, {"name"}, {}, {from}}).first->second.rows.push_back({{name}, 0, 1});
    };
    // The folders below `.cache/art` are the groups. Iterating a folder that is missing throws, so
    // the art must be drawn and the sounds rendered before this.
    for (const auto& group : fs::directory_iterator(out / ".cache/art"))
        if (group.is_directory())
            for (const auto& picture : fs::directory_iterator(group))
                add(group.path().filename().string(), picture.path().stem().string(), "art/draw.py");
    for (const auto& sound : fs::directory_iterator(out / ".cache/sound"))
        if (const std::string name = sound.path().stem().string(); sound.path().extension() == ".ogg")
            add(name.starts_with("voice_") ? "voices" : "sounds", name, "sound/voices.txt");
    for (const auto& effect : fs::directory_iterator(content / "fx"))
        add("main_fx", effect.path().stem().string(), "fx");
    for (const auto& layout : fs::recursive_directory_iterator(content / "ui"))
        if (layout.is_regular_file()) {
            const std::string text = MustRead(layout.path()), digits = "0123456789";
            for (size_t at = 0, end; (at = text.find_first_of(digits, at)) != text.npos; at = end) {
                // A number at the very end of the text has nothing after it: find gives npos, and
                // the size takes its place. From `x12 y305` come 12 and 305; a sign or a decimal
                // point parts numbers, so 1.5 gives 1 and 5.
                end = std::min(text.find_first_not_of(digits, at), text.size());
                add("layouts", text.substr(at, end - at), "ui");
            }
        }
}

Faults Pack(const fs::path& content, const fs::path& out) {
    // Where a row is lost or hidden by another, all that points to it is wrong: that much is told alone.
    Faults faults, following;
    TableSet tables = ReadAsWritten(content, "tables", faults);
    const TableSet serverTables = ReadAsWritten(content, "tables/server", faults);
    if (faults.empty()) FillInWhatFollows(tables, faults, following);
    if (!faults.empty()) return faults;
    // A copy for the checks, which need the server's tables and the names from AddNames as well.
    // What is packed for players further down comes from `tables`, so neither of them gets in
    // there.
    TableSet all = tables;
    all.insert(serverTables.begin(), serverTables.end());
    const std::string rules = MustRead(content / "tables/rules.txt");
    CheckKeys(all, rules, faults);
    if (!faults.empty()) return faults;
    const Drawings drawings = DrawArt(content, out / ".cache/art", faults);
    // `faults` was empty before the drawing, so the first entry comes from DrawArt. Other faults
    // in drawings do not stop here, so that the sounds and tables are checked in the same run.
    if (!faults.empty() && faults[0].starts_with("tables/")) return faults; // a recipe: its pictures would be missed
    const fs::path sounds = out / ".cache/sound";
    RenderSounds(content / "sound", sounds, faults);
    // Has to come after the drawing and the rendering, whose folders it lists, and before the two
    // checks that look these names up.
    AddNames(all, content, out);
    ReadAsTheGame(content, all, sounds, faults);
    CheckTables(all, rules, faults, following);
    const fs::path files = content / "config/files", odds = files / "web/odds.html";
    std::string oddsPage;
    // Waits for tables without faults, since the odds follow ids from row to row. The page is made
    // before anything is delivered, so that a missing mark can still stop the whole run.
    if (faults.empty()) try {
            oddsPage = WriteOdds(MustRead(odds), tables);
        } catch (const std::runtime_error& fault) {
            faults.push_back(fault.what());
        }
    if (!faults.empty()) return faults;

    Ledger ledger(out, out / ".cache/edition" / edition);
    Names names = ReadNames(content);
    std::vector<SingleFile> singles = PackSingles(drawings, ledger, out);
    // The digest of the sound goes in with the name, so that a changed voice changes its entry.
    for (const std::string& voice : DetailVoices(tables))
        singles.push_back({"voices", voice, Digest().Add(MustRead(sounds / (voice + ".ogg"))).Number()});
    const std::string served = "resource/bundles/";
    WriteText(served + names.dataList, WriteUpdateList(PackData(tables, names, singles, ledger, out)), ledger, out);
    WriteText("server/tables.dat", EncodeDataFile(serverTables, names.key), ledger, out);
    std::vector<PackedBundle> bundles = PackBundles(content, tables, drawings, sounds, ledger, out);
    // Players fetch a story's voices when they want to hear them: each pack has an update list of its own.
    const auto storyVoices = StoryVoices(tables);
    // The condition also does work: for a story's pack it writes the list and then has the bundle
    // removed, so the general list below holds just the rest.
    std::erase_if(bundles, [&](const PackedBundle& bundle) {
        const std::string pack = fs::path(bundle.file).stem().string();
        if (!storyVoices.contains(pack)) return false;
        WriteText(served + pack + ".cfg", WriteUpdateList({bundle}), ledger, out);
        return true;
    });
    WriteText(served + names.bundleList, WriteUpdateList(bundles), ledger, out);
    WriteText(served + "Con_Version.cfg", ContentVersion(tables), ledger, out);

    // The page of odds still has its marks here, so it is left out and the filled one is written
    // to the same place. The comparison works because both paths are built from `files`.
    CopyFolder(files, "resource", ledger, out, [&](const fs::path& file) { return file != odds; });
    WriteText("resource/web/odds.html", oddsPage, ledger, out);
    CopyFolder(content / "ui", "app/ui", ledger, out);
    // Music, the interface's sounds and the first story are there from the first touch on; other voices come in
    // bundles.
    const std::set<std::string> firstStory =
        StoryVoices(tables)[FindEntry(tables, "db_story_list", "1")["voice_asset"]];
    CopyFolder(sounds, "app/sound", ledger, out, [&](const fs::path& file) {
        const std::string name = file.stem().string();
        // `voice_` sounds outside the first story are left out, and so is whatever is not an .ogg
        // file.
        return file.extension() == ".ogg" && (!name.starts_with("voice_") || firstStory.contains(name));
    });
    WriteText("app/GameConfigData.json", MustRead(content / "config/GameConfigData.json"), ledger, out);
    WriteText("app/localizing_code.cfg", MustRead(files / "localizing_code.cfg"), ledger, out);
    ledger.Close();
    if (ledger.made) std::cout << ledger.made << " files made\n";
    return faults;
}
