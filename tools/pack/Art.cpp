#include "pack/Art.h"

#include <algorithm>

#include "engine/render/Png.h"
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

std::string Quoted(const fs::path& path) {
    std::string text = "'";
    for (char c : path.string()) text += c == '\'' ? "'\\''" : std::string(1, c);
    return text + "'";
}

} // namespace

Drawings DrawArt(const fs::path& content, const fs::path& to) {
    fs::create_directories(to);
    std::string command = "python3 " + Quoted(content / "art/draw.py") + " " + Quoted(to);
    if (std::system(command.c_str()) != 0) throw std::runtime_error("content/art/draw.py failed");
    Drawings drawings;
    for (const auto& entry : fs::recursive_directory_iterator(to))
        if (entry.path().extension() == ".svg")
            drawings[entry.path().parent_path().filename().string()].push_back(entry.path());
    for (auto& [group, files] : drawings) std::ranges::sort(files);
    return drawings;
}

std::vector<SingleFile> PackSingles(const Drawings& drawings, Ledger& ledger, const fs::path& out) {
    struct Job {
        fs::path drawing;
        std::string output;
    };
    std::vector<Job> jobs;
    std::vector<SingleFile> pictures;
    for (auto [group, folder] : singles) {
        auto found = drawings.find(std::string(group));
        if (found == drawings.end()) continue;
        for (const fs::path& drawing : found->second) {
            std::string name = drawing.stem().string();
            std::string output = std::string(folder) + "/" + name + ".png";
            if (auto other = renamed.find(output); other != renamed.end()) output = other->second;
            jobs.push_back({drawing, output});
            pictures.push_back({found->first, name});
        }
    }
    InParallel(jobs.size(), [&](size_t i) {
        Digest digest;
        digest.Add(MustRead(jobs[i].drawing));
        pictures[i].version = digest.Number();
        if (ledger.Outdated(jobs[i].output, digest))
            MustWrite(out / jobs[i].output, jobs[i].output.ends_with(".jpg")
                                                ? EncodeJpeg(*DrawSvg(jobs[i].drawing).image)
                                                : engine::EncodePng(*DrawSvg(jobs[i].drawing).image));
    });
    return pictures;
}
