#include "pack/Bundles.h"

#include "engine/asset/BundleFile.h"
#include "pack/Picture.h"

namespace fs = std::filesystem;
using namespace engine;

namespace {

constexpr std::string_view bundleFolder = "resource/bundles/";

// One asset of a bundle and the group of drawings or the folder it is made from.
struct Piece {
    std::string_view bundle;
    AssetKind kind;
    std::string_view asset, source;
};
constexpr Piece pieces[] = {
    {"app/ui.vbdl", AssetKind::Atlas, "ui", "ui"},
    {"resource/bundles/icons.vbdl", AssetKind::Atlas, "sprite_default_atlas", "icons"},
    {"resource/bundles/skins2.vbdl", AssetKind::Atlas, "sprite_skins_atlas2", "skins"},
    {"resource/bundles/towns.vbdl", AssetKind::Atlas, "sprite_town_atlas", "towns"},
    {"resource/bundles/treasure.vbdl", AssetKind::Atlas, "sprite_treasure_atlas", "treasure"},
    {"resource/bundles/icon_badge.vbdl", AssetKind::Atlas, "atlas_equip", "equip"},
};

std::string PackPictures(const std::string& name, const std::vector<fs::path>& files) {
    std::vector<Picture> pictures(files.size());
    InParallel(files.size(), [&](size_t i) { pictures[i] = DrawSvg(files[i]); });
    return PackAtlas(name, pictures)->Encode();
}

} // namespace

std::vector<PackedBundle> PackBundles(const fs::path&, const Drawings& drawings, Ledger& ledger, const fs::path& out) {
    std::map<std::string, std::vector<const Piece*>> plans;
    for (const Piece& piece : pieces)
        if (drawings.contains(std::string(piece.source))) plans[std::string(piece.bundle)].push_back(&piece);

    std::vector<PackedBundle> packed;
    for (const auto& [output, plan] : plans) {
        Digest digest;
        for (const Piece* piece : plan)
            for (const fs::path& drawing : drawings.at(std::string(piece->source)))
                digest.Add(drawing.filename().string()).Add(MustRead(drawing));
        if (ledger.Outdated(output, digest)) {
            std::vector<BundleEntry> entries;
            for (const Piece* piece : plan)
                entries.push_back({piece->kind, std::string(piece->asset),
                                   PackPictures(std::string(piece->asset), drawings.at(std::string(piece->source)))});
            MustWrite(out / output, EncodeBundle(entries));
        }
        if (output.starts_with(bundleFolder))
            packed.push_back({output.substr(bundleFolder.size()), digest.Text(), fs::file_size(out / output)});
    }
    return packed;
}
