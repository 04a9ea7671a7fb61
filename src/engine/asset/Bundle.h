#pragma once
#include <filesystem>
#include <map>

#include "engine/asset/Atlas.h"
#include "engine/asset/BundleFile.h"
#include "engine/audio/AudioClip.h"
#include "engine/render/Clip.h"
#include "engine/render/Figure.h"

namespace engine {

// An opened content file and what it holds, by name. It belongs to whoever opened it; several may have the same file
// open, each with contents of its own.
class Bundle {
public:
    // None, with one error that names the file, when it is missing or broken.
    static std::shared_ptr<Bundle> Open(const std::filesystem::path& file);
    ~Bundle();

    // The file's name with its extension.
    const std::string& Name() const { return name; }

    // Each gives none when the bundle has nothing of that kind and name.
    Ref<const SpriteAtlas> Atlas(const std::string& asset) const;
    Ref<const ClipLibrary> Clips(const std::string& asset) const;
    Ref<const FigureData> Figure(const std::string& asset) const;
    std::shared_ptr<const AudioClip> Sound(const std::string& asset) const;
    const std::string* File(const std::string& asset) const;

    const std::map<std::string, std::shared_ptr<const AudioClip>>& Sounds() const { return sounds; }
    // Templates of effects and whatever else stays as it was written.
    const std::map<std::string, std::string>& Files() const { return files; }

    // Lets go of everything: each `Ref` to an asset tests false, while what is shown or heard goes on to its end.
    void Unload();

private:
    explicit Bundle(std::string name) : name(std::move(name)) {}
    void Add(BundleEntry entry);

    std::string name;
    std::map<std::string, std::unique_ptr<SpriteAtlas>> atlases;
    std::map<std::string, std::unique_ptr<ClipLibrary>> clips;
    std::map<std::string, std::unique_ptr<FigureData>> figures;
    std::map<std::string, std::shared_ptr<const AudioClip>> sounds;
    std::map<std::string, std::string> files;
};

} // namespace engine
