/*
 * Has the Python scripts draw the SVG files and renders those that the game fetches one by one.
 * DrawArt runs the scripts only when a digest of them and their tables differs from the one noted
 * in drawn_from, then lists the drawings by folder. PackSingles takes that list and renders, in
 * parallel, what the ledger calls outdated. What a failing script printed goes to the caller's
 * faults, and the drawings found are returned all the same.
 */
#include "pack/Art.h"

#include <algorithm>
#include <iostream>

#include "engine/render/Png.h"
#include "engine/store/Files.h"
#include "pack/Picture.h"

namespace fs = std::filesystem;

namespace {

// Where each group of single pictures goes.
constexpr std::pair<std::string_view, std::string_view> singles[] = {
    {"gnarlt", "resource/res/gnarlt"},
    {"micons", "resource/res/micons"},
    {"iicons", "resource/res/iicons"},
    {"collections", "resource/res/collections"},
    {"gardens", "resource/res/gardens"},
    {"story_bg", "resource/res/story_bg"},
    {"town", "resource/res/town"},
    {"store", "resource/res/store"},
    {"notice", "resource/notice"},
    {"logo", "resource/logo"},
    {"title", "app/title"},
};
// The game asks for these under names of their own.
const std::map<std::string, std::string> renamed = {
    {"resource/notice/permissioninfo_v2.png", "resource/notice/permissioninfo_v2.jpg"},
    {"resource/logo/sample.png", "resource/logo/Logo/sample.png"},
};

// Makes one word for the shell. Nothing is special within single quotes but the quote itself, so
// that one closes them, stands escaped and opens them again: it's becomes 'it'\''s'.
std::string Quoted(const fs::path& path) {
    std::string text = "'";
    for (char c : path.string()) text += c == '\'' ? "'\\''" : std::string(1, c);
    return text + "'";
}

} // namespace

Drawings DrawArt(const fs::path& content, const fs::path& to, Faults& faults) {
    fs::create_directories(to);
    // Drawn from the scripts, and from the tables that they name.
    std::string scripts;
    // File names go in with the contents, so renaming a script also counts as a change.
    for (const auto& entry : fs::recursive_directory_iterator(content / "art"))
        if (entry.path().extension() == ".py") scripts += entry.path().filename().string() + MustRead(entry.path());
    Digest digest;
    digest.Add(scripts);
    // A table counts if its name up to the first dot occurs anywhere in the scripts: colours.csv
    // is sought as colours. A chance match costs no more than a needless redrawing.
    for (const auto& entry : fs::directory_iterator(content / "tables"))
        if (const std::string file = entry.path().filename().string();
            entry.is_regular_file() && scripts.find(file.substr(0, file.find('.'))) != scripts.npos)
            digest.Add(file).Add(MustRead(entry.path()));
    const fs::path drawnFrom = to / "drawn_from";
    if (engine::ReadFile(drawnFrom) != digest.Text()) {
        fs::remove(drawnFrom); // from here on nobody knows what is drawn, should this run end early
        const std::string command = "python3 " + Quoted(content / "art/draw.py") + " " + Quoted(to);
        FILE* script = popen(command.c_str(), "r");
        std::vector<std::string> said;
        // A longer line arrives in pieces of at most 999 characters, each kept as a line of its
        // own.
        char line[1000];
        while (script && fgets(line, sizeof line, script)) said.emplace_back(line, strcspn(line, "\n"));
        // The digest is noted only after the script ended with 0, so a failed drawing is tried
        // again next time.
        if (!script || pclose(script) != 0)
            faults.insert(faults.end(), said.begin(), said.end());
        else
            MustWrite(drawnFrom, digest.Text());
        if (faults.empty())
            for (const std::string& news : said) std::cout << news << '\n';
    }
    Drawings drawings;
    // The folder's name is the group: icons/a.svg below the target goes to the group icons.
    for (const auto& entry : fs::recursive_directory_iterator(to))
        if (entry.path().extension() == ".svg")
            drawings[entry.path().parent_path().filename().string()].push_back(entry.path());
    // Directories are listed in no particular order; sorted, the same drawings give the same
    // atlases and digests.
    for (auto& [group, files] : drawings) std::ranges::sort(files);
    return drawings;
}

std::vector<SingleFile> PackSingles(const Drawings& drawings, Ledger& ledger, const fs::path& out) {
    struct Job {
        fs::path drawing;
        std::string output;
    };
    // Both lists grow together, so one index means the same picture in each.
    std::vector<Job> jobs;
    std::vector<SingleFile> pictures;
    for (auto [group, folder] : singles) {
        auto found = drawings.find(std::string(group));
        if (found == drawings.end()) continue;
        for (const fs::path& drawing : found->second) {
            std::string name = drawing.stem().string();
            std::string output = std::string(folder) + "/" + name + ".png";
            // Only the path changes, not the name reported: the logo sample is written to
            // resource/logo/Logo/sample.png and still called sample.
            if (auto other = renamed.find(output); other != renamed.end()) output = other->second;
            jobs.push_back({drawing, output});
            pictures.push_back({found->first, name});
        }
    }
    // Each call writes only its own element and the lists no longer grow, so they need no lock.
    // The ledger is asked from several calls at once.
    InParallel(jobs.size(), [&](size_t i) {
        Digest digest;
        digest.Add(MustRead(jobs[i].drawing));
        // Taken from the SVG and not from the rendered picture, so it is known even when nothing
        // is rendered.
        pictures[i].version = digest.Number();
        if (ledger.Outdated(jobs[i].output, digest))
            MustWrite(out / jobs[i].output, jobs[i].output.ends_with(".jpg")
                                                ? EncodeJpeg(*DrawSvg(jobs[i].drawing).image)
                                                : engine::EncodePng(*DrawSvg(jobs[i].drawing).image));
    });
    return pictures;
}
