#include "engine/asset/Bundle.h"

#include "engine/base/Log.h"
#include "engine/store/Files.h"

namespace engine {

std::shared_ptr<Bundle> Bundle::Open(const std::filesystem::path& file) {
    std::shared_ptr<Bundle> bundle(new Bundle(file.filename().string()));
    try {
        auto bytes = ReadFile(file);
        if (!bytes) throw std::runtime_error("can't be read");
        for (BundleEntry& entry : DecodeBundle(*bytes)) bundle->Add(std::move(entry));
    } catch (const std::exception& fault) {
        Error("Bundle " + file.string() + " " + fault.what());
        return nullptr;
    }
    return bundle;
}

Bundle::~Bundle() = default;

void Bundle::Add(BundleEntry entry) {
    switch (entry.kind) {
    case AssetKind::Atlas:
        atlases[entry.name] = SpriteAtlas::Decode(entry.data, entry.name);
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
    return found == files.end() ? nullptr : &found->second;
}

std::vector<std::string> Bundle::FileNames() const {
    std::vector<std::string> names;
    for (const auto& [asset, data] : files) names.push_back(asset);
    return names;
}

void Bundle::Unload() {
    atlases.clear();
    files.clear();
}

} // namespace engine
