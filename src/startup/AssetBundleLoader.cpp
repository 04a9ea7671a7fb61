#include "startup/AssetBundleLoader.h"

#include <thread>

#include "engine/base/Dispatcher.h"
#include "engine/store/Files.h"

void AssetBundleLoader::GetSingleAssetBundle(const std::string& name, Loaded done) {
    Log("로드 에셋번들 : " + name);
    auto open = [path = engine::theDataFolder.PathOf(name), name, done = std::move(done)] {
        auto bundle = path ? engine::Bundle::Open(*path) : nullptr;
        engine::theDispatcher.Enqueue([bundle, done] { done(bundle); });
    };
    // A played script wants the answer in the same frame each time.
    if (theClock.Stepped())
        open();
    else
        std::thread(std::move(open)).detach();
}
