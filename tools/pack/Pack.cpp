#include "pack/Pack.h"

#include <iostream>

#include "pack/Data.h"

namespace fs = std::filesystem;

namespace {

// Files that are delivered as they are, in the same folders.
void CopyFolder(const fs::path& from, const std::string& to, Ledger& ledger, const fs::path& out) {
    if (!fs::exists(from)) return;
    for (const auto& entry : fs::recursive_directory_iterator(from)) {
        if (!entry.is_regular_file()) continue;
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
    Ledger ledger(out, out / ".cache/ledger");
    Names names = ReadNames(content);
    Drawings drawings = DrawArt(content, out / ".cache/art");

    std::vector<SinglePicture> pictures = PackSingles(drawings, ledger, out);
    std::vector<PackedBundle> data = PackData(content, names, pictures, ledger, out, faults);
    if (faults.empty())
        WriteList(names.dataList, data, ledger, out);
    else
        ledger.Keep("resource/bundles/" + names.dataList);
    WriteList(names.bundleList, PackBundles(content, drawings, ledger, out), ledger, out);

    CopyFolder(content / "config/files", "resource", ledger, out);
    CopyFolder(content / "ui", "app/ui", ledger, out);
    std::string config = MustRead(content / "config/GameConfigData.json");
    if (ledger.Outdated("app/GameConfigData.json", Digest().Add(config)))
        MustWrite(out / "app/GameConfigData.json", config);
    ledger.Close();
    std::cout << ledger.made << " files made\n";
    return faults;
}
