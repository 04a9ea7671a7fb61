#include "assets/AssetBundleLoader.h"

#include "assets/UpdateList.h"
#include "engine/base/Dispatcher.h"
#include "engine/store/Files.h"

void AssetBundleLoader::GetSingleAssetBundle(const std::string& name, Loaded done) {
    Log("로드 에셋번들 : " + name);
    auto answer = [name, done = std::move(done)](const std::shared_ptr<engine::Bundle>& bundle) {
        if (!bundle) UpdateList::Forget(name);
        done(bundle);
    };
    auto open = [path = engine::theDataFolder.PathOf(name)] { return path ? engine::Bundle::Open(*path) : nullptr; };
    if (theClock.Stepped()) {
        // A played script wants the answer in the same frame each time.
        auto opened = std::async(std::launch::async, open).share();
        return engine::theDispatcher.Enqueue([opened, answer] { answer(opened.get()); });
    }
    std::erase_if(opening,
                  [](auto& load) { return load.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
    opening.push_back(std::async(std::launch::async, [open, answer] {
        auto bundle = open();
        engine::theDispatcher.Enqueue([bundle, answer] { answer(bundle); });
    }));
}
