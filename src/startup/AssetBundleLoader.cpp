/*
 * Opens a bundle on another thread and delivers it through the dispatcher; a name without a path
 * in the data folder gives null.
 */
#include "startup/AssetBundleLoader.h"

#include <future>
#include <thread>

#include "engine/base/Dispatcher.h"
#include "engine/store/Files.h"

void AssetBundleLoader::GetSingleAssetBundle(const std::string& name, Loaded done) {
    Log("로드 에셋번들 : " + name);
    auto open = [path = engine::theDataFolder.PathOf(name)] { return path ? engine::Bundle::Open(*path) : nullptr; };
    if (!theClock.Stepped())
        return std::thread([open, done = std::move(done)] {
                   auto bundle = open();
                   engine::theDispatcher.Enqueue([bundle, done] { done(bundle); });
               })
            .detach();
    // A played script wants the answer in the same frame each time.
    auto opened = std::async(std::launch::async, open).share();
    // get() waits until the bundle is open, so the frame of the answer does not depend on how fast
    // the disk is.
    engine::theDispatcher.Enqueue([opened, done = std::move(done)] { done(opened.get()); });
}
