#include "pack/Pack.h"

#include <iostream>

#include "pack/Data.h"
#include "pack/sound/RenderSounds.h"

namespace fs = std::filesystem;

namespace {

// Raised when the same content is to be packed in another way: everything is made again.
constexpr const char* edition = "3";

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

void WriteList(const std::string& name, const std::vector<PackedBundle>& files, Ledger& ledger, const fs::path& out) {
    std::string output = "resource/bundles/" + name, list = WriteUpdateList(files);
    if (ledger.Outdated(output, Digest().Add(list))) MustWrite(out / output, list);
}

} // namespace

Faults Pack(const fs::path& content, const fs::path& out) {
    Faults faults;
    Tables tables = ReadTables(content / "tables", faults);
    if (faults.empty()) CheckTables(tables, faults);
    if (!faults.empty()) return faults;

    Ledger ledger(out, out / ".cache/edition" / edition);
    Names names = ReadNames(content);
    const fs::path sounds = out / ".cache/sound";
    RenderSounds(content / "sound", sounds);
    Drawings drawings = DrawArt(content, out / ".cache/art");
    std::vector<SinglePicture> pictures = PackSingles(drawings, ledger, out);
    WriteList(names.dataList, PackData(tables, names, pictures, ledger, out), ledger, out);
    WriteList(names.bundleList, PackBundles(content, tables, drawings, sounds, ledger, out), ledger, out);

    CopyFolder(content / "config/files", "resource", ledger, out);
    CopyFolder(content / "ui", "app/ui", ledger, out);
    // Music and the interface's sounds are there from the first touch on; voices come in bundles.
    CopyFolder(sounds, "app/sound", ledger, out, [](const fs::path& file) {
        return file.extension() == ".ogg" && !file.filename().string().starts_with("voice_");
    });
    CopyFolder(content / "config", "app", ledger, out,
               [](const fs::path& file) { return file.filename() == "GameConfigData.json"; });
    ledger.Close();
    std::cout << ledger.made << " files made\n";
    return faults;
}
