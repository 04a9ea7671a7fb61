#pragma once
#include "core/MonoSingleton.h"
#include "engine/store/Xml.h"

// How much the next update will download, over all lists: the player is asked first.
class AssetBundleFileSize : public MonoSingleton<AssetBundleFileSize> {
public:
    using Done = std::function<void(bool ok, int64_t bytes)>;

    void GetDownloadSize(Done done) { LoadStep(0, 0, std::move(done)); }

private:
    void LoadStep(size_t loadIndex, int64_t totalSize, Done done);
};
