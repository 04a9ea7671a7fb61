/*
 * Reads a bundle file into assets sorted by kind and hands them out by name. Open decodes the
 * entries and passes them to Add one by one in the file's order, which matters because clips and
 * figures look up their pictures in the atlases added before them. The lookups give null for an
 * unknown name.
 */
#include "engine/asset/Bundle.h"

#include "engine/base/Log.h"
#include "engine/store/Files.h"

namespace engine {

namespace {

template <class Asset>
std::unique_ptr<Asset> Whole(std::unique_ptr<Asset> read) {
    // Turns a reader's null into an exception, so that Open reports it like any other fault.
    if (!read) throw std::runtime_error("can't be used");
    return read;
}

} // namespace

std::shared_ptr<Bundle> Bundle::Open(const std::filesystem::path& file) {
    std::shared_ptr<Bundle> bundle(new Bundle(file.filename().string()));
    try {
        auto bytes = ReadFile(file);
        if (!bytes) throw std::runtime_error("can't be read");
        for (BundleEntry& entry : DecodeBundle(*bytes)) bundle->Add(std::move(entry));
    } catch (const std::exception& fault) {
        // One fault in any entry gives up the whole bundle, with what was already added. The
        // messages thrown are worded to follow the file's name.
        Error("Bundle " + file.string() + " " + fault.what());
        return nullptr;
    }
    return bundle;
}

Bundle::~Bundle() = default;

void Bundle::Add(BundleEntry entry) {
    // What names pictures comes behind the atlas that holds them.
    auto findSprite = [this](const std::string& sprite) -> SpritePtr {
        for (const auto& [asset, atlas] : atlases)
            if (SpritePtr found = atlas->Find(sprite)) return found;
        // Thrown through the reader that asked, so a missing picture makes Open fail.
        throw std::runtime_error("lacks the picture '" + sprite + "'");
    };
    switch (entry.kind) {
    case AssetKind::Atlas:
        atlases[entry.name] = SpriteAtlas::Decode(entry.data, entry.name);
        break;
    case AssetKind::Clips:
        clips[entry.name] = Whole(ClipLibrary::Read(entry.data, entry.name, findSprite));
        break;
    case AssetKind::Figure:
        figures[entry.name] = Whole(FigureData::Read(entry.data, entry.name, findSprite));
        break;
    case AssetKind::Sound:
        // A sound that can't be decoded is left out without failing the bundle; Sound then returns
        // null for it.
        if (auto sound = AudioClip::Decode(std::as_bytes(std::span(entry.data)), entry.name))
            sounds[entry.name] = std::move(sound);
        break;
    default:
        files[entry.name] = std::move(entry.data);
        break;
    }
}

Ref<const SpriteAtlas> Bundle::Atlas(const std::string& asset) const {
    auto found = atlases.find(asset);
    return found == atlases.end() ? nullptr : found->second.get();
}

const std::string* Bundle::File(const std::string& asset) const {
    auto found = files.find(asset);
    // Points into the map: it holds only until Unload or until the bundle is gone.
    return found == files.end() ? nullptr : &found->second;
}

Ref<const ClipLibrary> Bundle::Clips(const std::string& asset) const {
    auto found = clips.find(asset);
    return found == clips.end() ? nullptr : found->second.get();
}

Ref<const FigureData> Bundle::Figure(const std::string& asset) const {
    auto found = figures.find(asset);
    return found == figures.end() ? nullptr : found->second.get();
}

std::shared_ptr<const AudioClip> Bundle::Sound(const std::string& asset) const {
    auto found = sounds.find(asset);
    // Shares ownership, unlike the other lookups, so a clip that is still held outlives Unload.
    return found == sounds.end() ? nullptr : found->second;
}

void Bundle::Unload() {
    // The bundle itself stays, and every lookup finds nothing from here on.
    atlases.clear();
    clips.clear();
    figures.clear();
    sounds.clear();
    files.clear();
}

} // namespace engine
