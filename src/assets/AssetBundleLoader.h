#pragma once
#include "core/MonoSingleton.h"
#include "engine/asset/Bundle.h"

// Opens content that was downloaded. It belongs to the caller, who unloads it.
class AssetBundleLoader : public MonoSingleton<AssetBundleLoader> {
public:
    using Loaded = std::function<void(const std::shared_ptr<engine::Bundle>&)>;

    // By its name in the data folder, "icons.vbdl". Answers later, with none for a file that is missing or broken; the
    // next update fetches that again. It is read beside the game, which goes on meanwhile.
    void GetSingleAssetBundle(const std::string& name, Loaded done);
};
